/*
 * Changes from which customers a product is hidden and saves the outcome in one call. The form
 * holds a draft of changes, not a copy of the list; the helpers from blockDraft combine that draft
 * with the list last read to show the choice, to tell whether anything differs and to build the
 * ids to send. BlockedCustomersSheet does the choosing and reports back each customer pressed.
 */
import { productApi } from '@/frame/api/products/calls';
import { blockedCustomers } from '@/frame/api/products/blockedCustomers';
import { outdatedByProduct } from '@/frame/api/products/products';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { RecordScreen } from '@/ui/RecordScreen';
import { useForm } from '@/ui/useForm';
import { useGoBack } from '@/ui/useGoBack';
import { useRecordToChange } from '@/ui/useRecordToChange';
import { blockedIds, changesList, chosenCustomers, nothingChanged, toggled, type BlockDraft } from './blockDraft';
import { BlockedCustomersSheet } from './BlockedCustomersSheet';

/** Chooses the customers from whom a product is hidden. */
export function BlockedCustomersScreen({ productId }: { productId: number }) {
  const { t } = useI18n();
  const product = { pathname: '/(app)/business/product-detail/[id]', params: { id: productId } } as const;
  const { screen, latest, back } = useRecordToChange({
    id: productId,
    read: blockedCustomers(productId),
    writes: ['product', productId],
    rights: [Permissions.productView, Permissions.productBlockCustomer],
    texts: { noRight: 'details.product.permission.blockedCustomers' },
    page: product,
    list: { pathname: '/(app)/business/product/[task]', params: { task: 'product' } },
  });
  // Leaves the sheet without saving. The button offered after a save uses the other way back, from
  // useRecordToChange.
  const close = useGoBack(product);
  // Hooks run on every render, even before the list is there, so the form needs a list to work
  // with from the start.
  const blocked = latest ?? [];
  const form = useForm({
    filled: nothingChanged,
    begun: (draft) => changesList(blocked, draft),
    // The ids come from list and draft together, because the draft starts as "nothing changed" and
    // does not tell by itself who is blocked already.
    body: (draft: BlockDraft) => blockedIds(blocked, draft),
    name: ['product', productId, 'blocked-customers'],
    run: (customerIds: number[]) => productApi.saveBlockedCustomers(productId, customerIds),
    refresh: outdatedByProduct,
    success: { title: t('details.common.saved'), message: t('details.product.message.blockedUpdated') },
    about: [t('details.title.manageBlockedCustomers')],
    whereToLook: { title: t('details.title.product'), address: product },
    finish: () => ({ label: t('details.action.backToProduct'), go: back }),
  });

  return (
    <RecordScreen title={t('details.title.manageBlockedCustomers')} {...screen}>
      {() => (
        <BlockedCustomersSheet
          chosen={chosenCustomers(blocked, form.values)}
          onToggle={(customer) => form.change((draft) => toggled(blocked, draft, customer))}
          form={form}
          onClose={close}
        />
      )}
    </RecordScreen>
  );
}
