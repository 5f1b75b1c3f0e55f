import { useI18n } from '@/i18n/i18n';
import { AppTopBar, BackButton } from './AppTopBar';
import { EmptyState } from './EmptyState';
import { Screen } from './Screen';

/** For an address that names no task, queue or record kind of this app. */
export function InvalidBusinessTaskScreen({ title }: { title: string }) {
  const { t } = useI18n();
  return (
    <Screen>
      <AppTopBar title={title} left={<BackButton />} />
      <EmptyState title={t('operations.route.invalidTitle')} description={t('operations.route.invalidDescription')} />
    </Screen>
  );
}
