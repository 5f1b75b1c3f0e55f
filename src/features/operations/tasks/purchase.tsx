/*
 * Defines the purchase module: an overview with a component of its own and ten lists. Each list
 * joins texts and a view right to a request, a row key and a card; inquiries and suppliers take
 * these parts from shared definitions. Documents with a detail page use one common card that is
 * told which route to open. Shortcuts for new documents are supplied as the part after the pages.
 */
import type { Href } from 'expo-router';
import ClipboardList from 'lucide/dist/esm/icons/clipboard-list.mjs';
import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import ShoppingCart from 'lucide/dist/esm/icons/shopping-cart.mjs';
import { purchaseApi } from '@/frame/api/purchase/calls';
import { purchaseHistory, type PurchaseHistoryRecord } from '@/frame/api/purchase/history';
import type { PurchaseInquiryRecord } from '@/frame/api/purchase/inquiries';
import type { PurchaseOrderRecord } from '@/frame/api/purchase/orders';
import type { PriceAuditRecord } from '@/frame/api/purchase/priceAudits';
import type { SupplierItemRecord } from '@/frame/api/purchase/products';
import type { PurchaseReturnRecord } from '@/frame/api/purchase/returns';
import type { SupplierRecord } from '@/frame/api/purchase/suppliers';
import type { CustomerSupplyRecord, RegionSupplyAreaRecord } from '@/frame/api/purchase/supplies';
import type { PurchaseTaskRecord } from '@/frame/api/purchase/tasks';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { PurchaseCard, PurchaseHistoryCard, PurchaseReturnCard } from '../../purchase/DocumentCards';
import { inquiryList, supplierList } from '../../purchase/lists';
import { PurchaseOverview } from '../../purchase/PurchaseOverview';
import { CustomerSupplyCard, RegionSupplyCard, SupplierItemCard } from '../../purchase/SupplyCards';
import type { ListTask, ModulePartProps, ModuleRows } from '../moduleTask';
import { QuickActions } from '../QuickActions';

/**
 * The overview isn't among these names, as it writes its text keys out and needs no text for an
 * empty list.
 */
type TextName =
  | 'task'
  | 'order'
  | 'return'
  | 'inquiry'
  | 'supplier'
  | 'supplierItem'
  | 'customerSupply'
  | 'regionSupply'
  | 'audit'
  | 'history';

/**
 * One name yields all four keys, so `supplierItem` needs an entry in each of the four text groups;
 * `as const` lets the compiler check that.
 */
const textsOf = <Name extends TextName>(name: Name) =>
  ({
    tab: `operations.purchase.tab.${name}`,
    title: `operations.purchase.title.${name}`,
    description: `operations.taskDescription.purchase.${name}`,
    empty: `operations.empty.purchase.${name}`,
  }) as const;

const task: ListTask<PurchaseTaskRecord> = {
  ...textsOf('task'),
  pageTitle: 'operations.purchase.tab.task',
  view: Permissions.purchaseTaskView,
  // The status comes after the paging and is fixed, so tasks in another state are not asked for,
  // even by a search.
  request: ({ keyword }, paging) => purchaseApi.tasks({ ...paging, keyword: keyword.trim(), status: 'pending' }),
  keyOf: (record) => record.id,
  // A task without a supplier name is titled with its number, which then also appears as the code.
  card: (record) => (
    <PurchaseCard
      record={record}
      title={firstPresent(record, 'supplierName', 'taskNo')}
      code={record.taskNo}
      amount={record.payableAmount}
      opens="/(app)/purchase-task/[id]"
      openLabel="operations.purchase.action.viewTask"
    />
  ),
};

const order: ListTask<PurchaseOrderRecord> = {
  ...textsOf('order'),
  view: Permissions.purchaseOrderView,
  // Limited to pending orders in the same way as the tasks.
  request: ({ keyword }, paging) => purchaseApi.orders({ ...paging, keyword: keyword.trim(), status: 'pending' }),
  keyOf: (record) => record.id,
  // The title is the supplier name alone; there is no fallback to the order number, which is
  // passed as the code.
  card: (record) => (
    <PurchaseCard
      record={record}
      title={record.supplierName}
      code={record.purchaseNo}
      amount={record.payableAmount}
      opens="/(app)/business/purchase-order/[id]"
      openLabel="operations.purchase.action.viewOrder"
    />
  ),
};

const returns: ListTask<PurchaseReturnRecord> = {
  ...textsOf('return'),
  view: Permissions.purchaseReturnView,
  // No status is sent, so unlike tasks and orders the returns are not narrowed down by state here.
  request: ({ keyword }, paging) => purchaseApi.returns({ ...paging, keyword: keyword.trim() }),
  // The return number identifies a record that has no `id`.
  keyOf: (record) => firstPresent(record, 'id', 'returnNo'),
  card: (record) => <PurchaseReturnCard record={record} />,
};

/**
 * The shared definition has to bring the right, the request, the key and the card, because
 * `textsOf` gives nothing but texts. It is spread last and would win if it had texts too.
 */
const inquiry: ListTask<PurchaseInquiryRecord> = { ...textsOf('inquiry'), ...inquiryList };

/**
 * `pageTitle` stands after both spreads so that neither can replace it.
 */
const supplier: ListTask<SupplierRecord> = {
  ...textsOf('supplier'),
  ...supplierList,
  pageTitle: 'operations.purchase.tab.supplier',
};

const supplierItem: ListTask<SupplierItemRecord> = {
  ...textsOf('supplierItem'),
  view: Permissions.purchaseSupplierItemView,
  // Asks for active items only, with the status again placed after the paging.
  request: ({ keyword }, paging) => purchaseApi.supplierItems({ ...paging, keyword: keyword.trim(), status: 'active' }),
  // A missing `id` is replaced by the pair that makes the row unique: supplier 3 with SKU 8 gives
  // `3-8`. The hyphen keeps 1 and 23 apart from 12 and 3. `??` steps in for null and undefined,
  // not for 0.
  keyOf: (record) => record.id ?? `${record.supplierId}-${record.skuId}`,
  card: (record) => <SupplierItemCard record={record} />,
};

const customerSupply: ListTask<CustomerSupplyRecord> = {
  ...textsOf('customerSupply'),
  view: Permissions.purchaseCustomerSupplyView,
  request: ({ keyword }, paging) => purchaseApi.customerSupplies({ ...paging, keyword: keyword.trim() }),
  // The customer is part of the substitute key because one supplier can deliver the same SKU to
  // several customers.
  keyOf: (record) => record.id ?? `${record.customerId}-${record.supplierId}-${record.skuId}`,
  card: (record) => <CustomerSupplyCard record={record} />,
};

const regionSupply: ListTask<RegionSupplyAreaRecord> = {
  ...textsOf('regionSupply'),
  view: Permissions.purchaseRegionSupplyView,
  // The search word is sent as the name of the region; this call gets no `keyword`.
  request: ({ keyword }, paging) => purchaseApi.regionSupplyAreas({ ...paging, regionName: keyword.trim() }),
  // The region name serves as the key where there is no `id`.
  keyOf: (record) => firstPresent(record, 'id', 'regionName'),
  card: (record) => <RegionSupplyCard record={record} />,
};

const audit: ListTask<PriceAuditRecord> = {
  ...textsOf('audit'),
  view: Permissions.supplyPriceAuditView,
  // The word is matched against the product name here, and the list is held to audits that are
  // still pending.
  request: ({ keyword }, paging) =>
    purchaseApi.priceAudits({ ...paging, productName: keyword.trim(), status: 'pending' }),
  keyOf: (record) => record.id,
  // The amount shown is the price awaiting approval, not a sum to be paid as on tasks and orders.
  card: (record) => (
    <PurchaseCard
      record={record}
      title={record.productName}
      code={record.skuCode}
      amount={record.pendingPrice}
      opens="/(app)/business/purchase/price-audit/[id]"
      openLabel="operations.purchase.action.viewPriceAudit"
    />
  ),
};

const history: ListTask<PurchaseHistoryRecord> = {
  ...textsOf('history'),
  view: Permissions.purchaseHistoryView,
  // Takes paging and word as two arguments, whereas the other calls get one merged object.
  request: ({ keyword }, paging) => purchaseHistory(paging, keyword.trim()),
  // Prefers `productId` to `id`, the reverse of the product lists, so a row is known by its
  // product first.
  keyOf: (record) => firstPresent(record, 'productId', 'id'),
  card: (record) => <PurchaseHistoryCard record={record} />,
};

/**
 * The keys follow the tab order's names. `return` is a reserved word and can't name a constant,
 * hence `returns`.
 */
export const purchase: ModuleRows<'purchase'> = {
  tasks: {
    overview: {
      view: Permissions.purchaseView,
      tab: 'operations.purchase.tab.overview',
      title: 'operations.purchase.title.overview',
      description: 'operations.taskDescription.purchase.overview',
      Content: PurchaseOverview,
    },
    task,
    order,
    return: returns,
    inquiry,
    supplier,
    'supplier-item': supplierItem,
    'customer-supply': customerSupply,
    'region-supply': regionSupply,
    audit,
    history,
  },
  AfterPages: NewPurchase,
};

/**
 * Renders nothing when `pinned` is set. Each shortcut names its own right, so a user who may
 * create returns but not orders is offered just the return.
 */
function NewPurchase({ pinned }: ModulePartProps) {
  const { t } = useI18n();
  if (pinned) return null;
  // The three forms share one route and differ in its `kind`: `formOf('order')` opens it with
  // `order`. The parameter is a plain string, so the compiler won't notice a misspelt kind.
  const formOf = (kind: string): Href => ({ pathname: '/(app)/business/purchase/action/[kind]', params: { kind } });
  return (
    <QuickActions
      wraps
      title={t('operations.purchase.action.title')}
      description={t('operations.purchase.action.description')}
      actions={[
        {
          Icon: ClipboardList,
          label: t('operations.purchase.action.manualTask'),
          description: t('operations.purchase.action.manualTaskDescription'),
          right: Permissions.purchaseTaskCreate,
          href: formOf('task'),
        },
        {
          Icon: ShoppingCart,
          label: t('operations.purchase.action.newOrder'),
          description: t('operations.purchase.action.newOrderDescription'),
          right: Permissions.purchaseOrderCreate,
          href: formOf('order'),
        },
        {
          Icon: ReceiptText,
          label: t('operations.purchase.action.return'),
          description: t('operations.purchase.action.returnDescription'),
          right: Permissions.purchaseReturnCreate,
          href: formOf('return'),
        },
      ]}
    />
  );
}
