import type { OrderRecord } from '@/frame/api/orders/orders';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { RecordHero } from '@/ui/RecordHero';
import { customerNameOf, orderStatusLabel, orderStatusTone } from './orderRecord';
import { StatusPill } from './StatusPill';

export function OrderDetailHero({ order }: { order: OrderRecord }) {
  const { t } = useI18n();
  return (
    <RecordHero
      tinted
      title={customerNameOf(order)}
      number={`${t('details.order.field.orderNo')}: ${display(order.orderNo)}`}
      badge={<StatusPill label={orderStatusLabel(order, t)} tone={orderStatusTone(order)} />}
    />
  );
}
