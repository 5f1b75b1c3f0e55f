import { ReportScreen } from '@/features/reports/ReportScreen';

export default function ReportCatalogRoute() {
  return <ReportScreen />;
}
