/*
 * Shows one product with its facts and its blocked customers, and under them what can be done with
 * it. The view right and the id decide first whether the page is refused, and the product is read
 * only if it is not. The loaded record goes to ProductFacts and ProductActions, while the panel of
 * blocked customers gets the id alone and runs its own query. Editing and blocking lead to other
 * pages; approving and rejecting ask in a sheet and write from here.
 */
import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { productApi } from '@/frame/api/products/calls';
import { isProductPending, outdatedByProduct, productDetail, type ProductRecord } from '@/frame/api/products/products';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { useRecordRefusal } from '@/ui/PageScreen';
import { RecordActions } from '@/ui/RecordActions';
import { RecordScreen } from '@/ui/RecordScreen';
import { BlockedCustomersPanel } from './blocked/BlockedCustomersPanel';
import { ProductFacts } from './ProductFacts';

export function ProductDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const refusal = useRecordRefusal(useCanAccess([Permissions.productView]), id, {
    noRight: 'details.product.permission.view',
  });
  // A refusal keeps the query off, so no product is requested for an account that may not see it.
  const product = useQuery({ ...productDetail(id), enabled: !refusal });

  // The panel stands inside the function that takes the record. Its own request therefore starts
  // when that content is rendered, not while the product is still loading.
  return (
    <RecordScreen
      title={t('details.title.product')}
      parent={{ pathname: '/(app)/business/product/[task]', params: { task: 'product' } }}
      refusal={refusal}
      query={product}
      notFound={t('operations.empty.product.default')}
      footer={(record) => <ProductActions id={id} record={record} />}
    >
      {(record) => (
        <>
          <ProductFacts record={record} />
          <BlockedCustomersPanel productId={id} />
        </>
      )}
    </RecordScreen>
  );
}

/**
 * An action here has one of two forms: a link to another page, or a sheet together with a write.
 * The right for the link to the blocked customers is the one that the linked page demands as well,
 * next to the view right, so the two should change together.
 */
function ProductActions({ id, record }: { id: number; record: ProductRecord }) {
  const { t } = useI18n();
  // Approval and rejection are offered while the product is pending and at no other time. Editing
  // and blocking have no such condition.
  const isPending = isProductPending(record);
  return (
    <RecordActions
      record={['product', id]}
      recordName={record.name}
      refresh={outdatedByProduct}
      actions={{
        edit: {
          label: t('details.action.editProduct'),
          tone: 'secondary',
          right: Permissions.productUpdate,
          href: { pathname: '/(app)/business/product/edit/[id]', params: { id } },
        },
        block: {
          label: t('details.action.blockedCustomers'),
          tone: 'ghost',
          right: Permissions.productBlockCustomer,
          href: { pathname: '/(app)/business/product/blocked-customers/[id]', params: { id } },
        },
        approve: {
          label: t('details.action.approve'),
          tone: 'success',
          right: Permissions.productPendingAudit,
          offered: isPending,
          sheet: {
            title: t('details.product.approveTitle'),
            description: t('details.product.approveDescription'),
            confirmLabel: t('details.action.confirmApprove'),
            cancelLabel: t('details.common.review'),
            tone: 'success',
          },
          write: { run: () => productApi.approve(id), success: t('details.product.message.approved') },
        },
        reject: {
          label: t('details.action.reject'),
          tone: 'danger',
          right: Permissions.productPendingAudit,
          offered: isPending,
          sheet: {
            title: t('details.product.rejectTitle'),
            description: t('details.product.rejectDescription'),
            confirmLabel: t('details.action.confirmReject'),
            tone: 'danger',
            reasonLabel: t('details.product.reason.reject'),
            reasonPlaceholder: t('details.product.placeholder.rejectReason'),
            reasonRequired: true,
            validationMessage: t('details.product.validation.rejectReason'),
            errorFallback: t('details.product.errorReject'),
          },
          write: {
            // The sheet demands a reason, and what was typed arrives here as the argument.
            // Approval asks for none, so its call sends just the id.
            run: (rejectReason) => productApi.reject(id, rejectReason),
            success: t('details.product.message.rejected'),
          },
        },
      }}
    />
  );
}
