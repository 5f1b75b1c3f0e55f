import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useCanAccess } from '@/frame/access';
import { outdatedByPurchase } from '@/frame/api/purchase/orders';
import { activeWarehouses } from '@/frame/api/warehouse/warehouses';
import { Permissions } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { asArray, display, type PagedResult } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { useRefusal } from '@/ui/PageScreen';
import { offeredId } from '@/ui/recordOptions';
import { useForm } from '@/ui/useForm';
import {
  operationProblem,
  purchaseForms,
  type PurchaseOperationDraft,
  type PurchaseOperationKind,
} from './purchaseForms';

/** Whether the account may write the document, and the queries for the lists that all of them offer. */
export function usePurchaseChoices(kind: PurchaseOperationKind) {
  const canCreate = useCanAccess([purchaseForms[kind].create]);
  const canViewWarehouses = useCanAccess([Permissions.warehouseView]);
  const warehouses = useQuery({ ...activeWarehouses, enabled: canCreate && canViewWarehouses });
  return { canCreate, warehouses };
}

type List = { data?: PagedResult<{ id?: unknown }> };
type Choices = ReturnType<typeof usePurchaseChoices> & { suppliers?: List; buyers?: List };

/** The form of one kind of document, and the props of its page: `<DocumentForm {...page} …>`. */
export function usePurchaseOperation(
  kind: PurchaseOperationKind,
  filled: PurchaseOperationDraft,
  { canCreate, warehouses, suppliers, buyers }: Choices,
) {
  const { t } = useI18n();
  const { Icon, risk, view, send, detail } = purchaseForms[kind];
  const canView = useCanAccess([view]);
  const name = `details.purchaseOperation.${kind}` as const;
  const refusal = useRefusal([canCreate, 'details.purchaseOperation.permission.create']);
  const warehouseWith = (id: number | undefined) => asArray(warehouses.data).find((row) => positiveId(row) === id);

  /** A field is empty once its choice has ended, and so is what is sent. */
  const offered = (draft: PurchaseOperationDraft) => ({
    ...draft,
    supplierId: offeredId(draft.supplierId, suppliers?.data),
    buyerId: offeredId(draft.buyerId, buyers?.data),
    warehouseId: offeredId(draft.warehouseId, warehouses.data),
  });

  const form = useForm({
    filled,
    check: (draft) => operationProblem(kind, offered(draft), t),
    question: {
      title: t(`${name}.confirmTitle`),
      message: t(`${name}.confirmMessage`),
      confirmLabel: t('details.purchaseOperation.action.confirmSubmit'),
      cancelLabel: t('details.common.review'),
    },
    body: (draft) => ({
      ...offered(draft),
      warehouseName: display(warehouseWith(draft.warehouseId)?.name, '') || undefined,
    }),
    name: ({ items, ...head }) => {
      // Less can be returned once it is booked, and the same document entered again has to be known.
      const typed = items.map((item) => ({ ...item, returnableQuantity: undefined }));
      return ['purchase', 'create', kind, head, typed];
    },
    run: send,
    refresh: outdatedByPurchase,
    success: { title: t('details.purchaseOperation.alert.submittedTitle'), message: t(`${name}.success`) },
    about: ({ items }) => [t(`${name}.title`), items[0]?.name],
    whereToLook: canView
      ? {
          title: t(`operations.purchase.title.${kind}`),
          address: { pathname: '/(app)/business/purchase/[task]', params: { task: kind } },
        }
      : undefined,
    finish: (created) => {
      const id = positiveId(created);
      const record = id ? { pathname: detail, params: { id } } : undefined;
      return {
        label: t('details.purchaseOperation.action.viewResult'),
        go: () => router.replace(record ?? '/(app)/business/purchase'),
      };
    },
  });

  const page = {
    title: t(`${name}.title`),
    parent: '/(app)/business/purchase',
    refusal,
    hero: {
      Icon,
      title: t(`${name}.heroTitle`),
      description: t(`${name}.heroDescription`),
      risk: { ...risk, label: t(risk.label) },
    },
    form,
    submitLabel: t(`${name}.submit`),
  } as const;
  return { form, values: offered(form.values), page, warehouse: warehouseWith(form.values.warehouseId) };
}
