import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { orderApi } from '@/frame/api/orders/calls';
import { receivedConfirmDetail, type ReceivedConfirmItemRecord } from '@/frame/api/orders/receivedConfirms';
import { Permissions } from '@/frame/permissions';
import { asArray, display, formatDate, formatDateTime, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { DetailActionBar } from '@/ui/DetailActionBar';
import { FactsCard } from '@/ui/FactsCard';
import { useRecordRefusal } from '@/ui/PageScreen';
import { LineFigures, ProductLineCard, ProductLines } from '@/ui/ProductLines';
import { RecordHero } from '@/ui/RecordHero';
import { RecordScreen } from '@/ui/RecordScreen';
import { StatusBadge } from '@/ui/StatusBadge';
import { useWrite } from '@/ui/useWrite';
import { WriteSheet } from '@/ui/WriteSheet';
import { receiveConfirmStatusLabel } from './orderRecord';
import { SummaryData, SummaryDatum } from './SummaryDatum';

/** What arrived of an order, where that isn't what was shipped. `id` is 0 where the address names none. */
export function OrderReceivedConfirmDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const canView = useCanAccess([Permissions.orderReceivedConfirmView]);
  const canConfirm = useCanAccess([Permissions.orderReceivedConfirm]);
  const refusal = useRecordRefusal(canView, id, {
    noRight: 'details.receivedConfirm.permission.view',
    noRecord: 'details.receivedConfirm.empty.invalidId',
  });
  const detail = useQuery({ ...receivedConfirmDetail(id), enabled: !refusal });

  const confirmation = useWrite({
    name: ['order-received-confirm', id],
    run: () => orderApi.confirmReceived(id),
    refresh: [['orders'], receivedConfirmDetail(id).queryKey],
    success: { title: t('details.common.done'), message: t('details.receivedConfirm.message.confirmed') },
  });

  return (
    <>
      <RecordScreen
        title={t('details.receivedConfirm.title.detail')}
        parent={{ pathname: '/(app)/(tabs)/orders', params: { queue: 'received' } }}
        refusal={refusal}
        query={detail}
        footer={(order) =>
          canConfirm && order.receiveConfirmStatus === 'pending' ? (
            <DetailActionBar>
              <Button
                tone="secondary"
                disabled={detail.isFetching}
                loading={confirmation.running}
                onPress={confirmation.sheet.open}
              >
                {t('details.receivedConfirm.action.confirmDifference')}
              </Button>
            </DetailActionBar>
          ) : null
        }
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
                [
                  t('details.receivedConfirm.field.itemKinds'),
                  quantity(order.itemCount ?? asArray(order.items).length),
                ],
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
      <WriteSheet
        write={confirmation}
        title={t('details.receivedConfirm.title.confirm')}
        description={t('details.receivedConfirm.confirm.description')}
        confirmLabel={t('details.receivedConfirm.action.confirm')}
        cancelLabel={t('details.common.review')}
      />
    </>
  );
}

function ReceivedLineCard({ line }: { line: ReceivedConfirmItemRecord }) {
  const { t } = useI18n();
  const status = line.receiveConfirmedAt ? 'confirmed' : 'pending';
  return (
    <ProductLineCard line={line} corner={<StatusBadge status={status} label={receiveConfirmStatusLabel(status, t)} />}>
      <SummaryData>
        <SummaryDatum label={t('details.receivedConfirm.field.shippedQty')} value={quantity(line.shippedQuantity)} />
        <SummaryDatum
          label={t('details.receivedConfirm.field.customerReceived')}
          value={quantity(line.customerReceivedQuantity)}
        />
        <SummaryDatum
          label={t('details.receivedConfirm.field.diffQty')}
          value={quantity(line.differenceQuantity)}
          tone={Number(line.differenceQuantity) ? 'danger' : undefined}
        />
      </SummaryData>
      <LineFigures
        figures={[
          [t('details.receivedConfirm.field.diffAmount'), money(line.differenceAmount)],
          [t('details.receivedConfirm.field.confirmQty'), quantity(line.receiveConfirmQuantity)],
        ]}
      />
    </ProductLineCard>
  );
}
