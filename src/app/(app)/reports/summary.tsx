import { ReportScreen } from '@/features/reports/ReportScreen';

export default function ReportSummaryRoute() {
  return <ReportScreen />;
}
