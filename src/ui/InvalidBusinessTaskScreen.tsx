import { useI18n } from '@/i18n/i18n';
import { EmptyState } from './EmptyState';
import { PageScreen } from './PageScreen';

/** For an address that names no task, queue or record kind of this app. One that lacks its id has a refusal of its page. */
export function InvalidBusinessTaskScreen({ title }: { title: string }) {
  const { t } = useI18n();
  return (
    <PageScreen title={title}>
      <EmptyState title={t('operations.route.invalidTitle')} description={t('operations.route.invalidDescription')} />
    </PageScreen>
  );
}
