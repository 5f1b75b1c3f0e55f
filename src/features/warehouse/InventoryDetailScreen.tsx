/*
 * Shows one stock balance, found by its warehouse and SKU, with its batches and its movements. A
 * refusal is worked out first and holds back all three queries; the movements need a further right
 * of their own. The balance is the main query and its record fills the facts, while the two lists
 * are read beside it and turn their pages separately. The page numbers live in the route's
 * parameters, so turning a page changes the query options and with them what is read.
 */
import { useQuery } from '@tanstack/react-query';
import Boxes from 'lucide/dist/esm/icons/boxes.mjs';
import { useCanAccess } from '@/frame/access';
import {
  inventoryBatches,
  inventoryDetail,
  stockTransactions,
  type InventoryBalanceRecord,
} from '@/frame/api/warehouse/inventory';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { display, formatDateTime, joinedTexts, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { NoPermissionState } from '@/ui/EmptyState';
import { FactsCard } from '@/ui/FactsCard';
import { ListTitle } from '@/ui/ListTitle';
import { Metric, Metrics } from '@/ui/Metric';
import { PagedList } from '@/ui/PagedList';
import { useRefusal } from '@/ui/PageScreen';
import { ProductPicture } from '@/ui/ProductPicture';
import { RecordScreen } from '@/ui/RecordScreen';
import { SectionHeader } from '@/ui/SectionHeader';
import { StatusBadge } from '@/ui/StatusBadge';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { pageParam, useRouteParams } from '@/ui/useRouteParams';
import { BatchCard, TransactionCard } from './StockHistoryCards';

/**
 * The two ids together name the balance: the same SKU may lie in several warehouses, and each
 * query below takes both.
 */
type Props = { warehouseId: number; skuId: number };

/** What a warehouse has of an SKU: in all, batch by batch, and how it came to that. */
export function InventoryDetailScreen({ warehouseId, skuId }: Props) {
  const { t } = useI18n();
  // Each pair holds a condition that must be true and the key of the message for when it isn't.
  // Zero, negative ids and NaN all fail the second one, as NaN > 0 is false: warehouse 3 with SKU
  // 0 is refused and nothing is asked of the server.
  const refusal = useRefusal(
    [useCanAccess([Permissions.warehouseInventoryView]), 'details.stock.permission.inventoryView'],
    [warehouseId > 0 && skuId > 0, 'details.empty.invalidBusinessId'],
  );
  // Lacking this right closes only the history, not the screen. The balance and the batches still
  // show, and a notice takes the place of the movements.
  const seesHistory = useCanAccess([Permissions.stockDocumentView]);
  // Each list passes only its own key to `setPages`: going to the third page of batches sets
  // `batchPage` to 3 and doesn't mention `transactionPage`.
  const [{ batchPage, transactionPage }, setPages] = useRouteParams({
    batchPage: pageParam,
    transactionPage: pageParam,
  });
  // `enabled` comes after the spread, so it wins over a value that the shared options might bring.
  // The refusal has to be known before this point, which is why its hook stands above the queries.
  const stock = useQuery({ ...inventoryDetail(warehouseId, skuId), enabled: !refusal });
  // Doesn't wait for the balance, as the ids from the route are all it needs. The page is an
  // argument too, so a new page gives new options and a new read.
  const batches = useQuery({ ...inventoryBatches(warehouseId, skuId, batchPage), enabled: !refusal });
  // Without the right to the history this query stays idle, though it is still handed on in
  // `reads`. The branch on `seesHistory` below must match this condition: a list drawn for a query
  // that doesn't run would have nothing to wait for.
  const transactions = useQuery({
    ...stockTransactions(warehouseId, skuId, transactionPage),
    enabled: !refusal && seesHistory,
  });

  // The lists stand inside the function that receives the record, so they appear only together
  // with a balance. Their keys fall back field by field: a batch without an `id` goes by its
  // `batchNo`, a movement by its document number and then by its time of creation.
  return (
    <RecordScreen
      title={t('details.stock.title.inventory')}
      parent={{ pathname: '/(app)/business/warehouse/[task]', params: { task: 'inventory' } }}
      refusal={refusal}
      query={stock}
      reads={[batches, transactions]}
      notFound={t('details.stock.empty.inventoryNotFound')}
    >
      {(record) => (
        <>
          <StockFacts record={record} />
          <ListTitle title={t('details.stock.section.batches')} query={batches} />
          <PagedList
            query={batches}
            page={batchPage}
            onPage={(page) => setPages({ batchPage: page })}
            empty={t('details.stock.empty.batches')}
            keyOf={(batch) => firstPresent(batch, 'id', 'batchNo')}
          >
            {(batch) => <BatchCard batch={batch} />}
          </PagedList>
          {seesHistory ? (
            <>
              <ListTitle title={t('details.stock.section.transactions')} query={transactions} />
              <PagedList
                query={transactions}
                page={transactionPage}
                onPage={(page) => setPages({ transactionPage: page })}
                empty={t('details.stock.empty.transactions')}
                keyOf={(move) => firstPresent(move, 'id', 'documentNo', 'createdAt')}
              >
                {(move) => <TransactionCard transaction={move} />}
              </PagedList>
            </>
          ) : (
            <>
              <SectionHeader title={t('details.stock.section.transactions')} />
              <NoPermissionState description={t('details.stock.permission.transactionsView')} />
            </>
          )}
        </>
      )}
    </RecordScreen>
  );
}

/**
 * The same fact may come under several field names, and the order of the names sets which one
 * wins. A record with `quantity` 40 and no `currentQuantity` shows 40 as its current quantity.
 */
function StockFacts({ record }: { record: InventoryBalanceRecord }) {
  const { t } = useI18n();
  // The available and the reserved quantity are read under one name each, so no other figure can
  // pass for them. The safety stock is a range made of two fields: a minimum of 10 and a maximum
  // of 50 read as "10 - 50".
  return (
    <>
      <SurfaceCard>
        <CardHead
          large
          start={<ProductPicture uri={firstPresent(record, 'productImage', 'mainImage', 'imageUrl')} Icon={Boxes} />}
          title={display(firstPresent(record, 'productName', 'skuName'), t('details.stock.title.inventory'))}
          lines={[display(firstPresent(record, 'skuCode', 'productCode'))]}
          end={
            <StatusBadge
              status={firstPresent(record, 'inventoryStatus', 'skuStatus', 'productStatus')}
              label={display(firstPresent(record, 'inventoryStatusText', 'skuStatusText', 'productStatusText'))}
            />
          }
        />
        <Metrics>
          <Metric
            label={t('details.stock.field.currentQuantity')}
            value={quantity(firstPresent(record, 'currentQuantity', 'quantity'))}
          />
          <Metric label={t('details.stock.field.availableQuantity')} value={quantity(record.availableQuantity)} />
          <Metric label={t('details.stock.field.reservedQuantity')} value={quantity(record.reservedQuantity)} />
        </Metrics>
      </SurfaceCard>
      <FactsCard
        facts={[
          [t('details.field.warehouse'), display(record.warehouseName)],
          [t('details.stock.field.location'), display(record.locationPath)],
          [
            t('details.product.field.category'),
            display(joinedTexts(' / ', record.firstCategoryName, record.secondCategoryName)),
          ],
          [t('operations.priceAudit.field.sku'), display(record.skuName)],
          [t('details.stock.field.barcode'), display(firstPresent(record, 'skuBarcode', 'productBarcode'))],
          [t('details.product.field.unit'), display(record.unitName)],
          [t('details.stock.field.costPrice'), money(firstPresent(record, 'costPrice', 'unitCost'))],
          [t('details.stock.field.stockAmount'), money(record.stockAmount)],
          [t('details.stock.field.safetyStock'), `${quantity(record.minQuantity)} - ${quantity(record.maxQuantity)}`],
          [t('details.product.field.updatedAt'), formatDateTime(firstPresent(record, 'updatedAt', 'createdAt'))],
        ]}
      />
    </>
  );
}
