/*
 * Shows one order whose received goods are to be confirmed, with its facts, its product lines and
 * the action that confirms the difference. Permission and id are checked first, and a refusal
 * keeps the query from running. Once loaded, the order is handed by RecordScreen to two functions,
 * one for the body and one for the footer with the action. After a confirmation, outdatedByOrder
 * tells RecordActions what to refresh, and the page shows the new state from the order it is then
 * given.
 */
import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { orderApi } from '@/frame/api/orders/calls';
import { outdatedByOrder } from '@/frame/api/orders/orders';
import {
  receivedConfirmDetail,
  type ReceivedConfirmItemRecord,
  type ReceivedConfirmRecord,
} from '@/frame/api/orders/receivedConfirms';
import { Permissions } from '@/frame/permissions';
import { asArray, display, formatDate, formatDateTime, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { FactPairs } from '@/ui/FactPairs';
import { FactsCard } from '@/ui/FactsCard';
import { Metric, Metrics } from '@/ui/Metric';
import { useRecordRefusal } from '@/ui/PageScreen';
import { ProductLineCard, ProductLines } from '@/ui/ProductLines';
import { RecordActions } from '@/ui/RecordActions';
import { RecordHero } from '@/ui/RecordHero';
import { RecordScreen } from '@/ui/RecordScreen';
import { StatusBadge } from '@/ui/StatusBadge';
import { receiveConfirmStatusLabel } from './orderRecord';

/** What arrived of an order, where that isn't what was shipped. `id` is 0 where the address names none. */
export function OrderReceivedConfirmDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const canView = useCanAccess([Permissions.orderReceivedConfirmView]);
  // The hooks below run even when there is a refusal, since React needs the same hooks on every
  // render; the refusal works through `enabled` and the screen's own prop.
  const refusal = useRecordRefusal(canView, id, {
    noRight: 'details.receivedConfirm.permission.view',
    noRecord: 'details.receivedConfirm.empty.invalidId',
  });
  // `enabled` stands after the spread so that nothing in the shared query options can override it.
  const detail = useQuery({ ...receivedConfirmDetail(id), enabled: !refusal });

  // Two fallbacks below guard against sparse replies. The hero is titled with the order number
  // when there is no customer name. The count of kinds uses itemCount if the server sends it, even
  // 0, and otherwise counts the lines: two items without an itemCount give 2, and no items at all
  // give 0.
  return (
    <RecordScreen
      title={t('details.receivedConfirm.title.detail')}
      parent={{ pathname: '/(app)/(tabs)/orders', params: { queue: 'received' } }}
      refusal={refusal}
      query={detail}
      footer={(order) => <ReceivedConfirmActions id={id} order={order} refreshing={detail.isFetching} />}
    >
      {(order) => (
        <>
          <RecordHero
            title={display(order.customerName ?? order.orderNo)}
            number={display(order.orderNo)}
            badge={
              <StatusBadge
                status={order.receiveConfirmStatus}
                label={receiveConfirmStatusLabel(order.receiveConfirmStatus, t)}
              />
            }
          />
          <FactsCard
            facts={[
              [t('details.receivedConfirm.field.customerCode'), display(order.customerCode)],
              [t('details.field.warehouse'), display(order.warehouseName)],
              [t('details.receivedConfirm.field.receivedAt'), formatDateTime(order.customerReceivedAt)],
              [t('details.receivedConfirm.field.orderCreatedAt'), formatDateTime(order.createdAt)],
              [t('details.order.field.deliveryDate'), formatDate(order.deliveryDate)],
              [t('details.receivedConfirm.field.itemKinds'), quantity(order.itemCount ?? asArray(order.items).length)],
              [t('details.receivedConfirm.field.modified'), quantity(order.modifiedItemCount)],
              [t('details.receivedConfirm.field.confirmed'), quantity(order.confirmedItemCount)],
              [t('details.receivedConfirm.field.pending'), quantity(order.pendingItemCount)],
              [t('details.receivedConfirm.field.confirmedAt'), formatDateTime(order.receiveConfirmedAt)],
            ]}
          />
          <ProductLines
            title={t('details.receivedConfirm.section.items')}
            empty={t('details.receivedConfirm.empty.items')}
            lines={asArray(order.items)}
          >
            {(line) => <ReceivedLineCard line={line} />}
          </ProductLines>
        </>
      )}
    </RecordScreen>
  );
}

/**
 * `refreshing` is the query's isFetching, so it is true for a background read as well as for the
 * first one.
 */
type ActionsProps = { id: number; order: ReceivedConfirmRecord; refreshing: boolean };

/**
 * The write goes by the id from the address, not by a field of the order, so it works even if the
 * reply leaves its own id out.
 */
function ReceivedConfirmActions({ id, order, refreshing }: ActionsProps) {
  const { t } = useI18n();
  // Offering the action takes two things: the right, and a status that is exactly 'pending'. An
  // order with another status, or with none, shows no confirm button, which is what keeps a
  // confirmed difference from being confirmed twice once the page has refreshed. The request runs
  // from the sheet's confirm button, not from the first press.
  return (
    <RecordActions
      record={['order-received-confirm', id]}
      recordName={order.orderNo}
      refresh={outdatedByOrder}
      refreshing={refreshing}
      actions={{
        confirm: {
          label: t('details.receivedConfirm.action.confirmDifference'),
          tone: 'secondary',
          right: Permissions.orderReceivedConfirm,
          offered: order.receiveConfirmStatus === 'pending',
          sheet: {
            title: t('details.receivedConfirm.title.confirm'),
            description: t('details.receivedConfirm.confirm.description'),
            confirmLabel: t('details.receivedConfirm.action.confirm'),
            cancelLabel: t('details.common.review'),
          },
          write: { run: () => orderApi.confirmReceived(id), success: t('details.receivedConfirm.message.confirmed') },
        },
      }}
    />
  );
}

/**
 * Sets shipped, received and difference side by side for one product, with the amount and the
 * confirmed quantity below.
 */
function ReceivedLineCard({ line }: { line: ReceivedConfirmItemRecord }) {
  const { t } = useI18n();
  // A line has no status of its own to read here, so it is derived from its confirmation time.
  // Lines of one order can therefore differ: one with a time shows as confirmed beside another
  // still pending, whatever the order's status says.
  const status = line.receiveConfirmedAt ? 'confirmed' : 'pending';
  // A difference in either direction is red. With 3 shipped and 1.5 received the difference is
  // -1.5, which counts as true; 0 and the text '0.00' become 0, a missing value becomes NaN or 0,
  // and these keep the default colour.
  return (
    <ProductLineCard line={line} corner={<StatusBadge status={status} label={receiveConfirmStatusLabel(status, t)} />}>
      <Metrics>
        <Metric label={t('details.receivedConfirm.field.shippedQty')} value={quantity(line.shippedQuantity)} />
        <Metric
          label={t('details.receivedConfirm.field.customerReceived')}
          value={quantity(line.customerReceivedQuantity)}
        />
        <Metric
          label={t('details.receivedConfirm.field.diffQty')}
          value={quantity(line.differenceQuantity)}
          color={Number(line.differenceQuantity) ? 'danger' : undefined}
        />
      </Metrics>
      <FactPairs
        facts={[
          [t('details.receivedConfirm.field.diffAmount'), money(line.differenceAmount)],
          [t('details.receivedConfirm.field.confirmQty'), quantity(line.receiveConfirmQuantity)],
        ]}
      />
    </ProductLineCard>
  );
}
