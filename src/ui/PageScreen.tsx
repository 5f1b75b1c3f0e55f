import type { Href } from 'expo-router';
import type { ReactNode } from 'react';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { AppTopBar, BackButton } from './AppTopBar';
import { EmptyState, NoPermissionState } from './EmptyState';
import { Screen, type ScreenProps } from './Screen';

/** Why a screen shows nothing and asks the server nothing: its address, or the account's rights. */
export type Refusal = {
  reason: 'address' | 'permission';
  description: string;
  /** Actions that the account may take all the same. */
  footer?: ReactNode;
};

export type PageScreenProps = ScreenProps & {
  title: string;
  subtitle?: string;
  /** Where Back leads when the screen was opened by a link. */
  parent?: Href;
  right?: ReactNode;
  refusal?: Refusal;
};

/** A page over the tabs: its title with the way back, then its content or the reason why there is none. */
export function PageScreen({ title, subtitle, parent, right, refusal, children, ...screen }: PageScreenProps) {
  const topBar = <AppTopBar title={title} subtitle={subtitle} left={<BackButton parent={parent} />} right={right} />;
  if (refusal) {
    const State = refusal.reason === 'permission' ? NoPermissionState : EmptyState;
    return (
      <Screen footer={refusal.footer}>
        {topBar}
        <State description={refusal.description} />
      </Screen>
    );
  }
  return (
    <Screen {...screen}>
      {topBar}
      {children}
    </Screen>
  );
}

type Check = [passes: boolean, otherwise: MessageKey, reason?: Refusal['reason']];

/** Checks what a page needs before it asks the server: the first check that fails gives the refusal. */
export function useRefusal(...checks: Check[]): Refusal | undefined {
  const { t } = useI18n();
  const failed = checks.find(([passes]) => !passes);
  if (!failed) return undefined;
  const [, description, reason = 'permission'] = failed;
  return { reason, description: t(description) };
}

export type RecordTexts = { noRight: MessageKey; noRecord?: MessageKey; reason?: Refusal['reason'] };

/**
 * The refusal of most pages of a record: the right first, then the address, which reads as the `id` 0 if it names none.
 */
export function useRecordRefusal(permitted: boolean, id: number, { noRight, noRecord, reason }: RecordTexts) {
  return useRefusal([permitted, noRight], [id > 0, noRecord ?? 'details.empty.invalidBusinessId', reason]);
}

/** Shown for an address that names no record. */
export function InvalidAddressScreen({ title, description }: { title: MessageKey; description: MessageKey }) {
  const { t } = useI18n();
  return <PageScreen title={t(title)} refusal={{ reason: 'address', description: t(description) }} />;
}
