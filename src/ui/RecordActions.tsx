import { useMutationState, type QueryKey } from '@tanstack/react-query';
import { router, type Href } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { isPermitted } from '@/frame/access';
import type { PermissionCode } from '@/frame/permissions';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { ActionBar, ActionCard, type OfferedAction } from './ActionBar';
import { ask, type Question } from './dialogs';
import { useWrite, type WriteOptions } from './useWrite';
import { WriteSheet, type WriteSheetTexts } from './WriteSheet';

/** One thing that can be done with a record. */
type RecordAction<Id extends string = string> = Omit<OfferedAction, 'id' | 'locked' | 'loading' | 'onPress'> & {
  /** Who doesn't have it never sees the action. */
  right?: PermissionCode;
  /** Whether the state of the record allows it. */
  offered?: boolean;
  /** The actions whose writes lock it. Where it names none, a write waits for all the others, and a link for none. */
  waitsFor?: readonly Id[];
} & (LinkAction | WriteAction);

/** Leads to another page. It isn't offered while that page doesn't exist. */
type LinkAction = { href: Href | undefined; write?: undefined };

/** Asks before it writes: in a sheet, which may take a reason, or in an alert with two buttons. */
type WriteAction = { href?: undefined; write: ActionWrite } & (
  { sheet: WriteSheetTexts; question?: undefined } | { sheet?: undefined; question: Question }
);

// Each call has a reply of its own.
type CallOptions = WriteOptions<string, any>;

type ActionWrite = Omit<CallOptions, 'name' | 'about' | 'success' | 'sheet' | 'failureInDialog'> & {
  /** Actions that give their writes one name share one write: it runs for one of them at a time, and fails for all. */
  name?: string;
  /** A text alone is told as "Done". */
  success?: string | CallOptions['success'];
};

type Props<Id extends string> = {
  /** The kind of record and its id: what the names of all writes to it begin with. */
  record: readonly unknown[];
  /** How people call it. */
  recordName?: unknown;
  /** What each write to it changes, by the beginnings of the keys; a write may name its own. */
  refresh?: QueryKey[];
  /** The most urgent first. */
  actions: { [Key in Id]: RecordAction<NoInfer<Id>> };
  /** The record is being read again, and may not allow the same afterwards. */
  refreshing?: boolean;
  /** Names the sheet of the rarer actions. */
  moreTitle?: string;
  /** Gives them a card within the page in place of the bar in its footer. */
  card?: { title: string; description?: string };
};

/** What the account may do with a record now. Nothing shows where that is nothing. */
export function RecordActions<Id extends string>(props: Props<Id>) {
  const { record, recordName, refresh, actions, refreshing, moreTitle, card } = props;
  const granted = useSessionStore((session) => session.permissions);
  const running = useMutationState({
    filters: { mutationKey: record, status: 'pending' },
    select: ({ options }) => options.mutationKey?.[record.length],
  });
  // One action at most is being confirmed. Any write that succeeds closes that: it belongs to the record as it was.
  const [asked, setAsked] = useState({ id: '', showing: false });
  // The others have nothing to keep yet, and a page with ten of them opens faster.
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
  refresh?: QueryKey[];
  actions: (WriteAction & { id: string; label: string })[];
  asked: string | undefined;
  locked: boolean;
  onClose: () => void;
};

/** One write, and what each of its actions asks before it. */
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
    sheet: { visible: !!current?.sheet, open: () => {}, close: onClose },
    failureInDialog: !!current?.question,
  });
  const answer = (confirmed: boolean) => {
    onClose();
    if (confirmed) write.start('');
  };
  return actions.map(({ id, sheet, question }) => {
    const visible = id === asked;
    if (question) return visible ? <AlertQuestion key={id} question={question} onAnswer={answer} /> : null;
    return (
      <WriteSheet
        key={id}
        {...sheet}
        write={{ ...write, running: write.running || locked, sheet: { ...write.sheet, visible } }}
      />
    );
  });
}

/** Asks once, as soon as it is there; an answer that comes when it is gone counts no more. */
function AlertQuestion({ question, onAnswer }: { question: Question; onAnswer: (confirmed: boolean) => void }) {
  const show = useEffectEvent(() => ask(question));
  const answer = useEffectEvent(onAnswer);
  useEffect(() => {
    let asking = true;
    void show().then((confirmed) => asking && answer(confirmed));
    return () => {
      asking = false;
    };
  }, []);
  return null;
}
