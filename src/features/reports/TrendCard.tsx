import ChartColumn from 'lucide/dist/esm/icons/chart-column.mjs';
import type { ReportRecord } from '@/frame/api/finance/reports';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AmountBars } from '@/ui/AmountBars';
import { DetailPanel } from '@/ui/DetailPanel';

/** What was ordered, day by day. */
export function TrendCard({ days }: { days: ReportRecord[] }) {
  const { t } = useI18n();
  return (
    <DetailPanel Icon={ChartColumn} title={t('reports.trend.order')}>
      <AmountBars
        least={8}
        rows={days.map(({ date, orderAmount }) => ({ label: display(date), amount: orderAmount }))}
      />
    </DetailPanel>
  );
}
