/*
 * Draws the rows of a product's stock history, one card for a batch and one for a movement. Both
 * only format the record they are given and hold no state, so loading, paging and keys are left to
 * the list around them.
 */
import ArrowDownToLine from 'lucide/dist/esm/icons/arrow-down-to-line.mjs';
import ArrowUpFromLine from 'lucide/dist/esm/icons/arrow-up-from-line.mjs';
import Layers from 'lucide/dist/esm/icons/layers.mjs';
import type { InventoryBatchRecord, StockTransactionRecord } from '@/frame/api/warehouse/inventory';
import { display, formatDate, formatDateTime, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { FactPairs } from '@/ui/FactPairs';
import { knownFact } from '@/ui/FactsCard';
import { IconTile } from '@/ui/IconTile';
import { Pill } from '@/ui/Pill';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors } from '@/ui/theme';

export function BatchCard({ batch }: { batch: InventoryBatchRecord }) {
  const { t } = useI18n();
  // The expiry prefers the ready-made text of the time that remains. The date is formatted only
  // where that text is null or undefined.
  return (
    <SurfaceCard>
      <CardHead
        start={<IconTile small Icon={Layers} />}
        title={display(batch.batchNo)}
        lines={[`${display(batch.warehouseName)} · ${display(batch.skuCode)}`]}
        end={
          <AppText weight="bold" color="accent">
            {quantity(batch.quantity)}
          </AppText>
        }
      />
      <FactPairs
        facts={[
          [t('details.stock.field.unitCost'), money(batch.unitCost)],
          [t('details.stock.field.expiry'), display(batch.expiryRemainingText ?? formatDate(batch.expiryDate))],
        ]}
      />
    </SurfaceCard>
  );
}

/**
 * All but `label` is spread into `IconTile`, so the other names must be those of its props. `as
 * const` keeps the labels literal, so that `t` can check them as message keys.
 */
const directions = {
  in: {
    Icon: ArrowDownToLine,
    color: Colors.light.success,
    fill: Colors.light.successSoft,
    label: 'details.stock.field.directionInbound',
  },
  out: {
    Icon: ArrowUpFromLine,
    color: Colors.light.danger,
    fill: Colors.light.dangerSoft,
    label: 'details.stock.field.directionOutbound',
  },
} as const;

export function TransactionCard({ transaction }: { transaction: StockTransactionRecord }) {
  const { t } = useI18n();
  // Exactly 'in' counts as inbound; any other value, or none, is drawn as outbound. `label` is
  // split off because it belongs to the pill and not to the icon.
  const { label, ...icon } = directions[transaction.direction === 'in' ? 'in' : 'out'];
  const { beforeQuantity, afterQuantity, batchNo } = transaction;
  // Stock that went from 20 to 15 reads "20 / 15". The batch is spread in as a list of facts, so a
  // movement without one can leave the line out altogether.
  return (
    <SurfaceCard>
      <CardHead
        start={<IconTile small {...icon} />}
        title={display(transaction.documentNo)}
        lines={[display(transaction.transactionType), formatDateTime(transaction.createdAt)]}
        end={<Pill tone="muted" label={t(label)} />}
      />
      <FactPairs
        facts={[
          [t('details.stock.field.quantity'), quantity(transaction.quantity)],
          [t('details.stock.field.beforeAfter'), `${quantity(beforeQuantity)} / ${quantity(afterQuantity)}`],
          [t('details.stock.field.cost'), money(transaction.unitCost)],
          [t('details.stock.field.amount'), money(transaction.amount)],
          ...knownFact(t('details.stock.field.batch'), batchNo),
        ]}
      />
    </SurfaceCard>
  );
}
