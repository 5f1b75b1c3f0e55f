import { router, type Href } from 'expo-router';
import Boxes from 'lucide/dist/esm/icons/boxes.mjs';
import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import { Fragment, type ReactNode } from 'react';
import type { OrderRecord } from '@/frame/api/orders/orders';
import type { DeliveryTaskRecord } from '@/frame/api/warehouse/deliveryTasks';
import type { InventoryBalanceRecord } from '@/frame/api/warehouse/inventory';
import type { ScanResolveResult } from '@/frame/api/warehouse/scan';
import { firstPresent } from '@/frame/firstPresent';
import { asArray, display, formatDate, money, quantity, type PagedResult } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { CardHead } from '@/ui/CardHead';
import { EmptyState } from '@/ui/EmptyState';
import { FactPairs } from '@/ui/FactPairs';
import type { Fact } from '@/ui/FactsCard';
import { IconTile } from '@/ui/IconTile';
import { Metric, Metrics } from '@/ui/Metric';
import { ProductPicture } from '@/ui/ProductPicture';
import { RecordCard } from '@/ui/RecordCard';
import { SectionHeader } from '@/ui/SectionHeader';
import { orderStatusLabel, outboundStatusLabel } from '../orders/orderRecord';
import type { ScanAddresses } from './scanAddresses';

type Props = { result: ScanResolveResult | undefined; addresses: ScanAddresses };

/** All that a code may mean; the account's rights decide only what opens. */
export function ScanResults({ result, addresses }: Props) {
  const { t } = useI18n();
  const { orders, deliveryTasks, inventoryBatches, inventoryStocks } = result ?? {};
  if (![orders, deliveryTasks, inventoryBatches, inventoryStocks].some((rows) => asArray<unknown>(rows).length)) {
    return <EmptyState description={t('details.inventoryScan.empty.noMatches')} />;
  }
  const stockCard = (stock: InventoryBalanceRecord) => (
    <InventoryScanResultCard record={stock} product={addresses.product(stock)} inventory={addresses.inventory(stock)} />
  );
  return (
    <>
      <ScanResultGroup title={t('orders.title.orders')} rows={orders}>
        {(order) => <OrderScanResultCard record={order} detail={addresses.order(order)} />}
      </ScanResultGroup>
      <ScanResultGroup title={t('details.inventoryScan.group.deliveryTasks')} rows={deliveryTasks}>
        {(task) => <DeliveryScanResultCard record={task} detail={addresses.delivery(task)} />}
      </ScanResultGroup>
      <ScanResultGroup title={t('details.inventoryScan.group.batchInventory')} rows={inventoryBatches}>
        {stockCard}
      </ScanResultGroup>
      <ScanResultGroup title={t('details.inventoryScan.group.stockBalance')} rows={inventoryStocks}>
        {stockCard}
      </ScanResultGroup>
    </>
  );
}

type GroupProps<Row> = { title: string; rows: PagedResult<Row>; children: (row: Row) => ReactNode };

function ScanResultGroup<Row>({ title, rows, children }: GroupProps<Row>) {
  const found = asArray(rows);
  if (found.length === 0) return null;
  return (
    <>
      <SectionHeader title={title} />
      {found.map((row, index) => (
        <Fragment key={index}>{children(row)}</Fragment>
      ))}
    </>
  );
}

type CardProps<Row> = { record: Row; detail: Href | undefined };

function OrderScanResultCard({ record, detail }: CardProps<OrderRecord>) {
  const { t } = useI18n();
  return (
    <RecordCard detail={detail} detailLabel={t('details.order.title.detail')}>
      <CardHead
        start={<IconTile Icon={ReceiptText} />}
        title={display(record.orderNo)}
        lines={[`${display(record.customerName)} / ${display(record.contactPhone)}`]}
      />
      <FactPairs
        facts={[
          [t('details.order.field.deliveryDate'), formatDate(record.deliveryDate)],
          [t('details.field.warehouse'), display(record.warehouseName)],
        ]}
      />
      <Metrics>
        <Metric label={t('details.inventoryScan.field.orderStatus')} value={orderStatusLabel(record, t)} />
        <Metric label={t('details.inventoryScan.field.outboundStatus')} value={outboundStatusLabel(record, t)} />
        <Metric label={t('details.order.field.totalAmount')} value={money(record.totalAmount)} />
      </Metrics>
    </RecordCard>
  );
}

function DeliveryScanResultCard({ record, detail }: CardProps<DeliveryTaskRecord>) {
  const { t } = useI18n();
  return (
    <RecordCard detail={detail} detailLabel={t('details.delivery.title.detail')}>
      <CardHead
        start={<IconTile Icon={ReceiptText} />}
        title={display(record.deliveryNo)}
        lines={[`${display(record.orderNo)} / ${display(record.customerName)}`]}
      />
      <FactPairs
        facts={[
          [t('details.order.field.deliveryDate'), formatDate(record.deliveryDate)],
          [t('details.delivery.field.route'), display(record.routeName)],
        ]}
      />
      <Metrics>
        <Metric
          label={t('details.inventoryScan.field.deliveryStatus')}
          value={display(firstPresent(record, 'statusText', 'status'))}
        />
        <Metric label={t('details.inventoryScan.field.orderAmount')} value={money(record.orderAmount)} />
        <Metric label="COD" value={money(record.codAmount)} />
      </Metrics>
    </RecordCard>
  );
}

type StockProps = { record: InventoryBalanceRecord; product: Href | undefined; inventory: Href | undefined };

function InventoryScanResultCard({ record, product, inventory }: StockProps) {
  const { t } = useI18n();
  const batch: Fact[] = record.batchNo
    ? [
        [t('details.stock.field.batch'), record.batchNo],
        [t('details.stock.field.expiry'), formatDate(record.expiryDate)],
      ]
    : [];
  return (
    <RecordCard
      detail={inventory}
      detailLabel={t('details.stock.title.inventory')}
      actions={
        product ? (
          <Button tone="ghost" size="sm" onPress={() => router.push(product)}>
            {t('details.title.product')}
          </Button>
        ) : null
      }
    >
      <CardHead
        start={<ProductPicture uri={firstPresent(record, 'mainImage', 'productImage', 'imageUrl')} Icon={Boxes} />}
        title={display(firstPresent(record, 'productName', 'skuName'))}
        lines={[`${display(record.skuName)} / ${display(firstPresent(record, 'skuCode', 'skuBarcode', 'barcode'))}`]}
      />
      <FactPairs
        facts={[
          [t('details.field.warehouse'), display(record.warehouseName)],
          [t('details.product.field.unit'), display(record.unitName)],
          ...batch,
        ]}
      />
      <Metrics>
        <Metric
          label={t('details.stock.field.currentQuantity')}
          value={quantity(firstPresent(record, 'currentQuantity', 'quantity'))}
        />
        <Metric label={t('details.stock.field.availableQuantity')} value={quantity(record.availableQuantity)} />
        <Metric label={t('details.stock.field.stockAmount')} value={money(record.stockAmount)} />
      </Metrics>
    </RecordCard>
  );
}
