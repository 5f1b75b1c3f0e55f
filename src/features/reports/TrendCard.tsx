import ChartColumn from 'lucide/dist/esm/icons/chart-column.mjs';
import type { ReportRecord } from '@/frame/api/finance/reports';
import { numberOrZero } from '@/frame/numbers';
import { display, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AmountBar } from '@/ui/AmountBar';
import { DetailPanel } from '@/ui/DetailPanel';

/** What was ordered, day by day. */
export function TrendCard({ days }: { days: ReportRecord[] }) {
  const { t } = useI18n();
  const largest = Math.max(1, ...days.map(({ orderAmount }) => numberOrZero(orderAmount)));
  return (
    <DetailPanel Icon={ChartColumn} title={t('reports.trend.order')}>
      {days.map(({ date, orderAmount }, place) => (
        <AmountBar
          key={place}
          label={display(date)}
          value={money(orderAmount)}
          // A day with next to nothing keeps a stub.
          percent={Math.max(8, Math.round((numberOrZero(orderAmount) / largest) * 100))}
        />
      ))}
    </DetailPanel>
  );
}
