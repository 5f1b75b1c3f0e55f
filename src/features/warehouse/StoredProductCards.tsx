/*
 * Draws the cards for products held in a warehouse: one for beginning inventory, one for shelf
 * places. Both exported cards build their own badge, metrics and facts and pass them to
 * StoredProductCard, which adds the picture, the names and the two links. The record travels down
 * unchanged, so the shared frame reads the ids, image and SKU fields that both record types carry.
 * Nothing is fetched or kept here; what is shown follows from the record alone.
 */
import Box from 'lucide/dist/esm/icons/box.mjs';
import { router, type Href } from 'expo-router';
import type { ReactNode } from 'react';
import type { BeginningInventoryRecord } from '@/frame/api/warehouse/inventory';
import type { ShelfRecord } from '@/frame/api/warehouse/locations';
import { positiveId } from '@/frame/positiveId';
import { display, formatDate, joinedTexts, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { CardHead } from '@/ui/CardHead';
import { FactPairs } from '@/ui/FactPairs';
import { Metric, Metrics } from '@/ui/Metric';
import { ProductPicture } from '@/ui/ProductPicture';
import { RecordCard } from '@/ui/RecordCard';
import { StatusBadge } from '@/ui/StatusBadge';
import { inventoryAddress } from './inventoryAddress';

type Props = { record: BeginningInventoryRecord | ShelfRecord; badge: ReactNode; children: ReactNode };

/** A product in a warehouse, with links to both. */
function StoredProductCard({ record, badge, children }: Props) {
  const { t } = useI18n();
  // The product link needs an id that positiveId accepts. It is worked out apart from the
  // inventory link, so a record can have one link and lack the other.
  const productId = positiveId(record.productId);
  // The type annotation holds the object to the routes that expo-router knows. Undefined stands
  // for no link, and the button below is then left out instead of leading to a page without an id.
  const product: Href | undefined = productId
    ? { pathname: '/(app)/business/product-detail/[id]', params: { id: productId } }
    : undefined;
  // The card itself leads to the stock of this SKU in this warehouse, and inventoryAddress gives
  // undefined unless both ids are usable. The product page is the second way out, as a button in
  // the actions.
  return (
    <RecordCard
      detail={inventoryAddress(record)}
      detailLabel={t('details.stock.title.inventory')}
      actions={
        product ? (
          <Button tone="ghost" size="sm" onPress={() => router.push(product)}>
            {t('operations.warehouse.action.viewProductDetail')}
          </Button>
        ) : null
      }
    >
      <CardHead
        start={<ProductPicture uri={record.productImage} Icon={Box} />}
        title={display(record.productName)}
        lines={[`${display(record.skuName)} / ${display(record.skuCode)}`]}
        end={badge}
      />
      {children}
    </RecordCard>
  );
}

/** What there was of a product when the company began. */
export function BeginningInventoryCard({ record }: { record: BeginningInventoryRecord }) {
  const { t } = useI18n();
  // The badge is the same for each record, because having a beginning inventory is not a state
  // that changes. The status "completed" is picked for the badge's look, while its label says what
  // is meant.
  return (
    <StoredProductCard
      record={record}
      badge={<StatusBadge status="completed" label={t('operations.warehouse.status.beginningInventory')} />}
    >
      <Metrics>
        <Metric label={t('operations.warehouse.field.beginningStock')} value={quantity(record.quantity)} />
        <Metric label={t('operations.warehouse.field.beginningAmount')} value={money(record.amount)} />
      </Metrics>
      <FactPairs
        facts={[
          [t('operations.warehouse.field.warehouse'), display(record.warehouseName)],
          [t('operations.warehouse.field.unit'), display(record.unitName)],
          [t('details.stock.field.batch'), display(record.batchNo)],
          [t('operations.warehouse.field.location'), display(record.locationPath)],
          [t('operations.warehouse.field.production'), formatDate(record.productionDate)],
          [t('operations.warehouse.field.expiry'), formatDate(record.expiryDate)],
        ]}
      />
    </StoredProductCard>
  );
}

/** Where a product lies. */
export function ShelfCard({ record }: { record: ShelfRecord }) {
  const { t } = useI18n();
  // These fields are taken out because they are tested or joined before they are shown; the others
  // are read straight from the record below.
  const { locationPath, batchNos, firstCategoryName, secondCategoryName } = record;
  // The batch numbers may come as a list or as one value. A list such as A1 and B2 becomes
  // "A1、B2"; anything else passes through as it is, and display deals with a missing value later.
  const batches = Array.isArray(batchNos) ? joinedTexts('、', ...batchNos) : batchNos;
  // The empty string as fallback makes display usable as a test: without it, a missing path would
  // give a placeholder text, which counts as true, and the product would be shown as mapped.
  const badge = display(locationPath, '')
    ? { status: 'active', label: t('operations.warehouse.field.mapped') }
    : { status: 'inactive', label: t('operations.warehouse.field.unmapped') };
  // The location fact reads the same path as the badge but with a word for "unassigned" as its
  // fallback, so an unmapped product says so in both places. Area and rack counts share one fact:
  // 2 areas and 5 racks read "2 / 5".
  return (
    <StoredProductCard record={record} badge={<StatusBadge {...badge} />}>
      <Metrics>
        <Metric label={t('details.stock.field.currentQuantity')} value={quantity(record.currentQuantity)} />
        <Metric label={t('operations.warehouse.field.bins')} value={quantity(record.shelfBinCount)} />
      </Metrics>
      <FactPairs
        facts={[
          [t('operations.warehouse.field.warehouse'), display(record.warehouseName)],
          [t('operations.warehouse.field.unit'), display(record.unitName)],
          [
            t('operations.warehouse.field.areaShelf'),
            `${quantity(record.shelfAreaCount)} / ${quantity(record.shelfRackCount)}`,
          ],
          [t('operations.warehouse.field.category'), display(joinedTexts('/', firstCategoryName, secondCategoryName))],
          [t('operations.warehouse.field.location'), display(locationPath, t('operations.warehouse.field.unassigned'))],
          [t('details.stock.field.batch'), display(batches)],
        ]}
      />
    </StoredProductCard>
  );
}
