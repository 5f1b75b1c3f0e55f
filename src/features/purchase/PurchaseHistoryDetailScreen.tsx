/*
 * Lists the individual purchases of one product, a page at a time. The page number lives in the
 * route parameters: PagedList reports a new page, setParams stores it, and the next render builds
 * the query from it. A refusal for a bad product id or a missing right keeps the query from
 * fetching.
 */
import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { purchaseBatches, type PurchaseBatchRecord } from '@/frame/api/purchase/history';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { display, formatDateTime, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { FactPairs } from '@/ui/FactPairs';
import { PagedList } from '@/ui/PagedList';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { refetchAll } from '@/ui/settlesOffline';
import { StatusBadge } from '@/ui/StatusBadge';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { pageParam, useRouteParams } from '@/ui/useRouteParams';
import { AmountLine, SmallText } from './DocumentCards';

/** Each purchase of one product. */
export function PurchaseHistoryDetailScreen({ productId }: { productId: number }) {
  const { t } = useI18n();
  // Keeping the page in the route instead of local state makes it part of the address. It is the
  // single source for both the query and the pager, so they can't drift apart.
  const [{ page }, setParams] = useRouteParams({ page: pageParam });
  // The id is tested before the right. Zero, negative numbers and NaN all fail productId > 0.
  const refusal = useRefusal(
    [productId > 0, 'operations.purchaseHistory.empty.invalidProductId', 'address'],
    [useCanAccess([Permissions.purchaseHistoryView]), 'operations.purchaseHistory.permission.view'],
  );
  // The options depend on page, so a page change leads to another request. Each asks for up to 20
  // batches; with pages counted from 1, page 3 would cover batches 41 to 60.
  const batches = useQuery({ ...purchaseBatches(productId, { page, pageSize: 20 }), enabled: !refusal });

  // Pulling to refresh reruns this one query for the page in view. A batch without an id is keyed
  // by its purchaseNo, so rows keep their identity between renders.
  return (
    <PageScreen
      title={t('operations.purchaseHistory.title.detail')}
      parent={{ pathname: '/(app)/business/purchase/[task]', params: { task: 'history' } }}
      refusal={refusal}
      onRefresh={() => refetchAll(batches)}
    >
      <PagedList
        query={batches}
        page={page}
        onPage={(next) => setParams({ page: next })}
        empty={t('operations.purchaseHistory.empty.noDetails')}
        keyOf={(batch) => firstPresent(batch, 'id', 'purchaseNo')}
        title={t('operations.purchaseHistory.section.batches')}
      >
        {(batch) => <BatchCard batch={batch} />}
      </PagedList>
    </PageScreen>
  );
}

/**
 * Uses a plain SurfaceCard, since a batch has no page of its own to open from here.
 */
function BatchCard({ batch }: { batch: PurchaseBatchRecord }) {
  const { t } = useI18n();
  // The actual quantity stands before the inbound one, as in 8 / 6 for 8 bought and 6 received.
  // The date prefers the completion time and falls back to the creation time.
  return (
    <SurfaceCard>
      <CardHead
        title={display(batch.purchaseNo)}
        lines={[display(batch.supplierName), display(batch.buyerName)]}
        end={<StatusBadge status={batch.status} label={batch.statusText} />}
      />
      <FactPairs
        facts={[
          ['', display(firstPresent(batch, 'skuName', 'skuCode'))],
          ['', display(batch.warehouseName)],
          [
            t('operations.purchaseHistory.field.actualInbound'),
            `${quantity(batch.actualQuantity)} / ${quantity(batch.inboundQuantity)}`,
          ],
          [t('operations.purchaseHistory.field.unitPrice'), money(batch.unitPrice)],
        ]}
      />
      <AmountLine
        amount={money(batch.actualAmount)}
        beside={<SmallText>{formatDateTime(firstPresent(batch, 'purchaseCompleteTime', 'createdAt'))}</SmallText>}
      />
    </SurfaceCard>
  );
}
