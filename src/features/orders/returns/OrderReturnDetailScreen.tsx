import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { orderReturnDetail } from '@/frame/api/orders/returns';
import { Permissions } from '@/frame/permissions';
import { asArray, display, formatDateTime, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { FactPairs } from '@/ui/FactPairs';
import { FactsCard } from '@/ui/FactsCard';
import { useRecordRefusal } from '@/ui/PageScreen';
import { LineQuantity, ProductLineCard, ProductLines } from '@/ui/ProductLines';
import { RecordHero } from '@/ui/RecordHero';
import { RecordScreen } from '@/ui/RecordScreen';
import { StatusBadge } from '@/ui/StatusBadge';
import { returnTypeLabel } from '../orderRecord';
import { ReturnActions } from './ReturnActions';

/** One return, from its approval to its end. `id` is 0 where the address names none. */
export function OrderReturnDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const canView = useCanAccess([Permissions.orderReturnView]);
  const refusal = useRecordRefusal(canView, id, {
    noRight: 'details.returnDetail.permission.view',
    noRecord: 'details.returnDetail.empty.invalidId',
  });
  const detail = useQuery({ ...orderReturnDetail(id), enabled: !refusal });

  return (
    <RecordScreen
      title={t('details.returnDetail.title.detail')}
      parent={{ pathname: '/(app)/(tabs)/orders', params: { queue: 'returns' } }}
      refusal={refusal}
      query={detail}
      footer={(record) => <ReturnActions id={id} record={record} />}
    >
      {(record) => (
        <>
          <RecordHero
            title={display(record.customerName ?? record.returnNo)}
            number={display(record.returnNo)}
            badge={<StatusBadge status={record.status} label={display(record.statusText ?? record.status)} />}
          />
          <FactsCard
            facts={[
              [t('details.returnDetail.field.originalOrderNo'), display(record.orderNo)],
              [t('details.field.warehouse'), display(record.warehouseName)],
              [t('details.returnCreate.field.returnType'), returnTypeLabel(record.returnType, t)],
              [t('details.returnCreate.field.reason'), display(record.returnReason)],
              [t('details.returnDetail.field.returnAmount'), money(record.returnAmount)],
              [t('details.returnDetail.field.refundAmount'), money(record.refundAmount)],
              [t('details.returnDetail.field.appliedAt'), formatDateTime(record.createdAt)],
              [t('details.field.remark'), display(record.remark)],
            ]}
          />
          <FactsCard
            facts={[
              [t('details.returnDetail.field.originalOrderAmount'), money(record.orderTotalAmount)],
              [t('details.returnDetail.field.paidAmount'), money(record.orderPaidAmount)],
              [t('details.returnDetail.field.payStatus'), display(record.orderPayStatus)],
              [t('details.order.field.settlement'), display(record.settlementMethod)],
              [t('details.delivery.field.driver'), display(record.deliveryDriverName)],
              [t('details.delivery.field.route'), display(record.deliveryRouteName)],
            ]}
          />
          <ProductLines
            title={t('details.returnDetail.section.items')}
            empty={t('details.returnDetail.empty.items')}
            lines={asArray(record.items)}
          >
            {(line) => (
              <ProductLineCard line={line} corner={<LineQuantity value={line.quantity} />}>
                <FactPairs
                  facts={[
                    [t('details.returnCreate.item.ordered'), quantity(line.orderedQuantity)],
                    [t('details.returnCreate.item.returned'), quantity(line.returnedBeforeQuantity)],
                    [t('details.returnDetail.field.returnPrice'), money(line.unitPrice)],
                    [t('details.field.amount'), money(line.amount)],
                  ]}
                />
              </ProductLineCard>
            )}
          </ProductLines>
        </>
      )}
    </RecordScreen>
  );
}
