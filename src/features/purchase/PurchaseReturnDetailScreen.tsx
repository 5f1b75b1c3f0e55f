import { useQuery } from '@tanstack/react-query';
import ShoppingCart from 'lucide/dist/esm/icons/shopping-cart.mjs';
import { useCanAccess } from '@/frame/access';
import { purchaseReturnDetail, purchaseReturnTypes, type PurchaseReturnRecord } from '@/frame/api/purchase/returns';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { asArray, display, formatDateTime, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { DetailItems } from '@/ui/DetailItems';
import { FactsCard } from '@/ui/FactsCard';
import { useRecordRefusal } from '@/ui/PageScreen';
import { RecordHero } from '@/ui/RecordHero';
import { RecordScreen } from '@/ui/RecordScreen';
import { StatusBadge } from '@/ui/StatusBadge';

const returnTypeOf = ({ returnType }: PurchaseReturnRecord) =>
  purchaseReturnTypes.find((type) => type === returnType) ?? 'normal';

export function PurchaseReturnDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const refusal = useRecordRefusal(useCanAccess([Permissions.purchaseReturnView]), id, {
    noRight: 'details.purchase.permission.returnView',
  });
  const entry = useQuery({ ...purchaseReturnDetail(id), enabled: !refusal });

  return (
    <RecordScreen
      title={t('details.purchase.title.return')}
      parent={{ pathname: '/(app)/business/purchase/[task]', params: { task: 'return' } }}
      refusal={refusal}
      query={entry}
    >
      {(record) => (
        <>
          <RecordHero
            Icon={ShoppingCart}
            title={display(firstPresent(record, 'supplierName', 'purchaseNo'))}
            number={display(firstPresent(record, 'returnNo', 'id'))}
            badge={
              <StatusBadge
                status={record.status}
                label={display(firstPresent(record, 'statusText', 'settlementStatus', 'status'))}
              />
            }
          />
          <FactsCard
            facts={[
              [t('details.purchase.field.purchaseOrder'), display(record.purchaseNo)],
              [t('details.field.supplier'), display(record.supplierName)],
              [t('details.field.buyer'), display(record.buyerName)],
              [t('details.purchase.field.returnWarehouse'), display(record.warehouseName)],
              [t('details.purchase.field.returnType'), t(`details.purchase.returnType.${returnTypeOf(record)}`)],
              [
                t('details.purchase.field.settlement'),
                display(firstPresent(record, 'settlementStatusText', 'settlementStatus')),
              ],
              [t('details.purchase.field.returnAmount'), money(record.totalAmount)],
              [t('details.purchase.field.stockDocument'), display(record.stockDocumentNo)],
              [t('details.purchase.field.returnTime'), formatDateTime(firstPresent(record, 'returnTime', 'createdAt'))],
              [t('details.field.remark'), display(record.remark)],
            ]}
          />
          <DetailItems
            title={t('details.purchase.section.returnItems')}
            items={asArray(record.items)}
            emptyText={t('details.purchase.empty.returnItems')}
          />
        </>
      )}
    </RecordScreen>
  );
}
