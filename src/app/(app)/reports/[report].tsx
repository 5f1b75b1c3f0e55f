import { useLocalSearchParams } from 'expo-router';
import { reportKinds } from '@/features/reports/reportKinds';
import { ReportScreen } from '@/features/reports/ReportScreen';
import { keyIn } from '@/frame/codes';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function ReportRoute() {
  const { t } = useI18n();
  const kind = keyIn(reportKinds, useLocalSearchParams<{ report?: string }>().report);
  return kind ? (
    <ReportScreen kind={kind} />
  ) : (
    <InvalidBusinessTaskScreen title={t('operations.route.title.reports')} />
  );
}
