import type { OrderRecord } from '@/frame/api/orders/orders';
import { display } from '@/frame/values';
import { AppText } from '@/ui/AppText';
import { SurfaceCard } from '@/ui/SurfaceCard';

/** Which order a form changes. */
export function OrderSummaryCard({ caption, order, line }: { caption: string; order: OrderRecord; line: string }) {
  return (
    <SurfaceCard>
      <AppText size="sm" color="secondary">
        {caption}
      </AppText>
      <AppText size="lg" weight="bold">
        {display(order.orderNo)}
      </AppText>
      <AppText size="sm" color="secondary">
        {line}
      </AppText>
    </SurfaceCard>
  );
}
