import type { OrderRecord } from '@/frame/api/orders/orders';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { Pill } from '@/ui/Pill';
import { RecordHero } from '@/ui/RecordHero';
import { customerNameOf, orderStatusLabel, orderStatusTone } from './orderRecord';

export function OrderDetailHero({ order }: { order: OrderRecord }) {
  const { t } = useI18n();
  return (
    <RecordHero
      tinted
      title={customerNameOf(order)}
      number={`${t('details.order.field.orderNo')}: ${display(order.orderNo)}`}
      badge={<Pill label={orderStatusLabel(order, t)} tone={orderStatusTone(order)} />}
    />
  );
}
