import { useMutationState, type QueryKey } from '@tanstack/react-query';
import { router, type Href } from 'expo-router';
import { useState } from 'react';
import { isPermitted } from '@/frame/access';
import type { PermissionCode } from '@/frame/permissions';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { ActionBar, ActionCard, type OfferedAction } from './ActionBar';
import { useWrite, type WriteOptions } from './useWrite';
import { WriteSheet, type WriteSheetTexts } from './WriteSheet';

type RecordAction<Id extends string = string> = Omit<OfferedAction, 'id' | 'locked' | 'loading' | 'onPress'> & {
  /** An account without it never sees the action. */
  right?: PermissionCode;
  /** Whether the state of the record allows it. */
  offered?: boolean;
  /** The actions whose running writes lock this one. By default a write waits for all others, and a link for none. */
  waitsFor?: readonly Id[];
} & (LinkAction | WriteAction);

/** Leads to another page. It isn't offered while that page doesn't exist. */
type LinkAction = { href: Href | undefined; write?: undefined };

/** Asks in a sheet before it writes. */
type WriteAction = { href?: undefined; write: ActionWrite; sheet: WriteSheetTexts };

// Each call has a reply of its own.
type CallOptions = WriteOptions<string, any>;

type ActionWrite = Omit<CallOptions, 'name' | 'about' | 'refresh' | 'success' | 'sheet' | 'failureInDialog'> & {
  /** In place of those that all writes to the record outdate. */
  refresh?: QueryKey[];
  /** Actions with the same name share one `useWrite`: only one of them runs at a time, and all show its failure. */
  name?: string;
  /** A text alone becomes the message under the title "Done". */
  success?: string | CallOptions['success'];
};

type Props<Id extends string> = {
  /** The kind of record and its id. The mutation keys of all writes to it begin with them. */
  record: readonly unknown[];
  /** What people call the record, such as its number. */
  recordName?: unknown;
  /** The most urgent first. */
  actions: { [Key in Id]: RecordAction<NoInfer<Id>> };
  /** The record is being read again, and may not allow the same afterwards. */
  refreshing?: boolean;
  /** The title of the sheet with the actions that are needed less often. */
  moreTitle?: string;
  /** Shows the actions in a card on the page in place of the bar in its footer. */
  card?: { title: string; description?: string };
} & (
  | {
      /** The cache keys that each write to the record outdates, unless the write names its own. */
      refresh: QueryKey[];
    }
  // Links outdate nothing.
  | { refresh?: undefined; actions: { [Key in Id]: { write?: undefined } } }
);

/** The buttons for what the account may do with a record now, if anything. */
export function RecordActions<Id extends string>(props: Props<Id>) {
  const { record, recordName, refresh = [], actions, refreshing, moreTitle, card } = props;
  const granted = useSessionStore((session) => session.permissions);
  const running = useMutationState({
    filters: { mutationKey: record, status: 'pending' },
    select: ({ options }) => options.mutationKey?.[record.length],
  });
  // At most one action is being confirmed. Any write that succeeds closes that: it belongs to the record as it was.
  const [asked, setAsked] = useState({ id: '', showing: false });
  // Only writes that were begun are mounted: so a page with ten actions opens faster.
  const [begun, setBegun] = useState<string[]>([]);

  const writeNameOf = (id: string) => (actions as Record<string, RecordAction>)[id]?.write?.name ?? id;
  const all = Object.entries<RecordAction>(actions).map(([id, action]) => ({ ...action, id }));
  const writes = all.filter((action) => action.write !== undefined);
  const writeNames = [...new Set(writes.map(({ id }) => writeNameOf(id)))].filter((name) => begun.includes(name));

  const offered = all
    .filter(({ right, offered = true }) => offered && isPermitted(granted, right ? [right] : []))
    .filter(({ href, write }) => href || write)
    .map(({ id, href, write, waitsFor, ...look }) => {
      const writeName = writeNameOf(id);
      const locks = waitsFor?.map(writeNameOf) ?? (write ? running : []);
      // Where several actions share the write, only the one that was taken is busy.
      const takenByOther = asked.id !== id && writeNameOf(asked.id) === writeName;
      return {
        ...look,
        id,
        locked: refreshing || running.some((name) => locks.includes(name)),
        loading: !!write && running.includes(writeName) && !takenByOther,
        onPress: () => {
          if (href) return router.push(href);
          setAsked({ id, showing: true });
          if (!begun.includes(writeName)) setBegun([...begun, writeName]);
        },
      };
    });

  return (
    <>
      {offered.length === 0 ? null : card ? (
        <ActionCard {...card} actions={offered} />
      ) : (
        <ActionBar actions={offered} moreTitle={moreTitle} />
      )}
      {writeNames.map((name) => (
        <SharedWrite
          key={name}
          name={[...record, name]}
          recordName={recordName}
          refresh={refresh}
          actions={writes.filter(({ id }) => writeNameOf(id) === name)}
          asked={asked.showing ? asked.id : undefined}
          locked={running.length > 0}
          onClose={() => setAsked({ ...asked, showing: false })}
        />
      ))}
    </>
  );
}

type SharedWriteProps = {
  name: readonly unknown[];
  recordName: unknown;
  refresh: QueryKey[];
  actions: (WriteAction & { id: string; label: string })[];
  asked: string | undefined;
  locked: boolean;
  onClose: () => void;
};

function SharedWrite({ name, recordName, refresh, actions, asked, locked, onClose }: SharedWriteProps) {
  const { t } = useI18n();
  const current = actions.find(({ id }) => id === asked);
  const { label, write: call } = current ?? actions[0]!;
  const { success, ...options } = call;
  const write = useWrite({
    refresh,
    ...options,
    name,
    about: [label, recordName],
    success: typeof success === 'string' ? { title: t('details.common.done'), message: success } : success,
    sheet: { visible: !!current, open: () => {}, close: onClose },
  });
  return actions.map(({ id, sheet }) => (
    <WriteSheet
      key={id}
      {...sheet}
      write={{ ...write, running: write.running || locked, sheet: { ...write.sheet, visible: id === asked } }}
    />
  ));
}
