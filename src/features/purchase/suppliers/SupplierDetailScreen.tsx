import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { supplierDetail } from '@/frame/api/purchase/suppliers';
import { Permissions } from '@/frame/permissions';
import { display, joined } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { FactsCard } from '@/ui/FactsCard';
import { useRecordRefusal } from '@/ui/PageScreen';
import { RecordActions } from '@/ui/RecordActions';
import { RecordScreen } from '@/ui/RecordScreen';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { SupplierStatus } from '../SupplierStatus';

export function SupplierDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const canView = useCanAccess([Permissions.supplierView]);
  const refusal = useRecordRefusal(canView, id, { noRight: 'purchase.supplier.permission.view' });
  const supplier = useQuery({ ...supplierDetail(id), enabled: !refusal });

  const actions = (
    <RecordActions
      record={['supplier', id]}
      actions={{
        edit: {
          label: t('purchase.supplier.action.edit'),
          right: Permissions.supplierUpdate,
          href: { pathname: '/(app)/business/purchase/supplier/[id]/edit', params: { id } },
        },
      }}
    />
  );
  return (
    <RecordScreen
      title={t('purchase.supplier.title.detail')}
      parent="/(app)/business/purchase/supplier"
      refusal={refusal && { ...refusal, footer: id > 0 ? actions : undefined }}
      query={supplier}
      footer={() => actions}
    >
      {(record) => (
        <>
          <SurfaceCard>
            <CardHead
              large
              title={display(record.name)}
              lines={[joined(record.code, record.categoryName)]}
              end={<SupplierStatus status={record.status} />}
            />
          </SurfaceCard>
          <FactsCard
            facts={[
              [t('purchase.supplier.field.contact'), display(record.contactName)],
              [t('purchase.supplier.field.phone'), display(record.phone)],
              [t('purchase.supplier.field.address'), display(record.address)],
              [t('purchase.supplier.field.creditCode'), display(record.creditCode)],
              [
                t('purchase.supplier.field.paymentCycle'),
                `${display(record.paymentCycleDays, '0')} ${t('purchase.common.unit.days')}`,
              ],
              [
                t('purchase.supplier.field.qualification'),
                t(`purchase.common.status.${record.qualificationUrl ? 'uploaded' : 'notUploaded'}`),
              ],
              [t('purchase.common.field.remark'), display(record.remark)],
            ]}
          />
        </>
      )}
    </RecordScreen>
  );
}
