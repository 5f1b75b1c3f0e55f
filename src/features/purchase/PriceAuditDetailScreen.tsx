/*
 * Shows one price audit and lets it be approved or rejected. Access and the id are checked first;
 * the query runs only if neither check refuses, and RecordScreen hands the loaded record to both
 * the body and the footer. The footer's actions write through purchaseApi and name
 * outdatedByPurchase as what to refresh, so the screen itself keeps no copy of the record to
 * update.
 */
import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { purchaseApi } from '@/frame/api/purchase/calls';
import { outdatedByPurchase } from '@/frame/api/purchase/orders';
import { priceAudit, type PriceAuditRecord } from '@/frame/api/purchase/priceAudits';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { display, formatDateTime, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { FactsCard } from '@/ui/FactsCard';
import { useRefusal } from '@/ui/PageScreen';
import { RecordActions } from '@/ui/RecordActions';
import { RecordScreen } from '@/ui/RecordScreen';
import { StatusBadge } from '@/ui/StatusBadge';
import { SurfaceCard } from '@/ui/SurfaceCard';

/**
 * The id comes from the route and may be unusable; it is checked below rather than assumed to be
 * positive.
 */
export function PriceAuditDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  // Each entry pairs a condition that must hold with the message for when it doesn't. NaN > 0 is
  // false, so an id that could not be parsed is refused just like 0 or -3. useCanAccess is a hook
  // and is called on every render, whatever the id, which keeps the hook order stable.
  const refusal = useRefusal(
    [id > 0, 'operations.priceAudit.empty.invalidId', 'address'],
    [useCanAccess([Permissions.supplyPriceAuditView]), 'operations.priceAudit.permission.view'],
  );
  // The query is created even when access is refused, since hooks can't be skipped; enabled keeps
  // it from fetching. Dropping that would send requests for invalid ids or without the view right.
  const audit = useQuery({ ...priceAudit(id), enabled: !refusal });

  // The previous price is read from originalPrice first and from oldPrice if that is absent. The
  // SKU fact prefers the name and falls back to the code that the heading already shows.
  return (
    <RecordScreen
      title={t('operations.priceAudit.title.detail')}
      parent={{ pathname: '/(app)/business/purchase/[task]', params: { task: 'audit' } }}
      refusal={refusal}
      query={audit}
      notFound={t('operations.priceAudit.empty.notFound')}
      footer={(record) => <PriceAuditActions id={id} audit={record} />}
    >
      {(record) => (
        <>
          <SurfaceCard>
            <CardHead
              large
              title={display(record.productName)}
              lines={[display(record.skuCode)]}
              end={<StatusBadge status={record.status} label={record.statusText} />}
            />
          </SurfaceCard>
          <FactsCard
            facts={[
              [t('operations.priceAudit.field.supplier'), display(record.supplierName)],
              [t('operations.priceAudit.field.sku'), display(firstPresent(record, 'skuName', 'skuCode'))],
              [
                t('operations.priceAudit.field.previousPrice'),
                money(firstPresent(record, 'originalPrice', 'oldPrice')),
              ],
              [t('operations.priceAudit.field.pendingPrice'), money(record.pendingPrice)],
              [t('operations.priceAudit.field.submittedAt'), formatDateTime(record.createdAt)],
              [t('operations.priceAudit.field.remark'), display(record.remark)],
              [t('operations.priceAudit.field.rejectReason'), display(record.rejectReason)],
            ]}
          />
        </>
      )}
    </RecordScreen>
  );
}

/**
 * Gets the loaded record, so the status it tests is the one on display. The id from the route is
 * used for the writes and for identifying the record.
 */
function PriceAuditActions({ id, audit }: { id: number; audit: PriceAuditRecord }) {
  const { t } = useI18n();
  // Spread into both actions, so approving and rejecting share one right and one condition. Any
  // status other than 'pending' withdraws the two together, which means an audit that has been
  // decided offers neither once its record is refreshed.
  const decision = { right: Permissions.supplyPriceAuditApprove, offered: audit.status === 'pending' };
  return (
    <RecordActions
      record={['price-audit', id]}
      recordName={audit.productName}
      refresh={outdatedByPurchase}
      actions={{
        approve: {
          ...decision,
          label: t('operations.priceAudit.action.approve'),
          tone: 'success',
          sheet: {
            title: t('operations.priceAudit.confirm.approveTitle'),
            description: t('operations.priceAudit.confirm.approveDescription'),
            confirmLabel: t('operations.priceAudit.action.approve'),
            tone: 'success',
          },
          write: { run: () => purchaseApi.approvePriceAudit(id), success: t('operations.priceAudit.message.approved') },
        },
        reject: {
          ...decision,
          label: t('operations.priceAudit.action.reject'),
          tone: 'danger',
          sheet: {
            title: t('operations.priceAudit.confirm.rejectTitle'),
            description: t('operations.priceAudit.confirm.rejectDescription'),
            confirmLabel: t('operations.priceAudit.action.reject'),
            tone: 'danger',
            reasonLabel: t('operations.priceAudit.field.rejectReason'),
            reasonPlaceholder: t('operations.priceAudit.placeholder.rejectReason'),
            reasonRequired: true,
          },
          write: {
            // The sheet sets reasonRequired, so the reason goes on as typed, with no fallback for
            // an empty one. Approving asks for no reason and ignores the argument.
            run: (reason) => purchaseApi.rejectPriceAudit(id, reason),
            success: t('operations.priceAudit.message.rejected'),
          },
        },
      }}
    />
  );
}
