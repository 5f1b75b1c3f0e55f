import { part } from '../company';
import { appText, joined, type Text, type Words } from '../words';
import { purchaseNoOf, purchaseOrdersOf } from './purchaseOrders';
import { documentNoOf, stockDocumentsOf } from './stockDocuments';

export type LogEntry = {
  id: number;
  description: Text;
  category: Text;
  action: string;
  actionText?: Words;
  result: 'success' | 'fail';
  createdAt: string;
  sourceIp: string;
  operatorName: string;
  businessType: Text;
  businessId?: number;
  errorMessage?: Text;
  requestSummary: unknown;
  responseSummary: unknown;
};

const actions: Record<string, string> = {
  create: 'settings.master.action.new',
  update: 'settings.master.action.edit',
  delete: 'settings.master.action.delete',
  approve: 'details.action.approve',
  audit: 'details.action.approve',
  reject: 'details.action.reject',
  cancel: 'details.stock.action.confirmCancel',
  complete: 'details.stock.action.confirmComplete',
  confirm: 'details.receivedConfirm.action.confirm',
  print: 'orders.filter.print',
  'sync-price': 'details.order.action.syncPrice',
  'update-address': 'details.order.action.updateAddress',
  'block-customer': 'details.action.saveBlockList',
  outbound: 'details.stock.action.confirmOutbound',
  load: 'details.delivery.action.load',
  arrive: 'details.delivery.action.arrive',
  sign: 'details.delivery.action.sign',
  'partial-sign': 'details.delivery.action.partialSign',
  exception: 'details.delivery.action.exception',
  'cod-collect': 'details.delivery.action.collectCod',
  'receipt-submit': 'details.delivery.action.submitReceipt',
  'location-report': 'details.delivery.action.reportLocation',
  pay: 'settings.notification.type.payment',
  recharge: 'finance.customerCapital.action.recharge',
  deduct: 'finance.customerCapital.action.deduct',
  issue: 'finance.invoice.action.markIssued',
  void: 'finance.invoice.action.void',
  handle: 'operations.alarm.action.markProcessed',
  process: 'customers.action.processFeedback',
  reopen: 'customers.action.reopen',
};

/** What the codes of rights speak of, by how they begin; the first that fits. */
const subjects: [code: string, category: string, subject?: string][] = [
  ['order-return', 'tabs.orders', 'orders.title.returns'],
  ['order-received', 'tabs.orders', 'orders.title.receiptDifferences'],
  ['order', 'tabs.orders'],
  ['customer', 'workbench.shortcut.customers'],
  ['product-image', 'operations.module.product', 'operations.product.tab.image'],
  ['product-comment', 'operations.module.product', 'operations.product.tab.comment'],
  ['product', 'operations.module.product', 'operations.product.tab.product'],
  ['purchase-order', 'operations.module.purchase', 'operations.purchase.tab.order'],
  ['purchase-return', 'operations.module.purchase', 'operations.purchase.action.return'],
  ['purchase-inquiry', 'operations.module.purchase', 'operations.purchase.tab.inquiry'],
  ['purchase-task', 'operations.module.purchase', 'operations.purchase.tab.task'],
  ['supplier', 'operations.module.purchase', 'operations.purchase.tab.supplier'],
  ['supply-price', 'operations.module.purchase', 'operations.purchase.tab.audit'],
  ['stock-inbound', 'operations.module.warehouse', 'operations.warehouse.tab.inbound'],
  ['stock-outbound', 'operations.module.warehouse', 'operations.warehouse.tab.outbound'],
  ['stock-shipments', 'operations.module.warehouse', 'operations.warehouse.tab.shipment'],
  ['stock-transfer', 'operations.module.warehouse', 'operations.warehouse.tab.transfer'],
  ['stock-check', 'operations.module.warehouse', 'operations.warehouse.tab.check'],
  ['stock-breakage', 'operations.module.warehouse', 'operations.warehouse.tab.breakage'],
  ['cost-adjustment', 'operations.module.warehouse', 'operations.warehouse.tab.costAdjustment'],
  ['picking', 'operations.module.warehouse', 'operations.warehouse.tab.picking'],
  ['delivery-resource', 'operations.warehouse.tab.delivery', 'operations.route.title.deliveryResource'],
  ['delivery', 'operations.warehouse.tab.delivery'],
  ['finance-cod', 'tabs.finance', 'finance.title.cod'],
  ['finance-driver-receipt', 'tabs.finance', 'finance.title.driver'],
  ['finance-account-period', 'tabs.finance', 'finance.title.accountPeriod'],
  ['finance-balance-debt', 'tabs.finance', 'finance.title.balanceDebt'],
  ['finance-customer-capital', 'tabs.finance', 'finance.title.customerCapital'],
  ['finance-supplier-settlement', 'tabs.finance', 'finance.title.supplier'],
  ['invoice', 'tabs.finance', 'finance.mode.invoice'],
  ['alarm', 'operations.alarm.title.generic'],
  ['setting-product-category', 'settings.business.title', 'settings.tile.productCategory'],
  ['setting-supplier-category', 'settings.business.title', 'settings.tile.supplierCategory'],
  ['setting-product-unit', 'settings.business.title', 'settings.tile.unit'],
  ['setting-customer-group', 'settings.business.title', 'settings.tile.customerGroup'],
  ['setting-customer-area', 'settings.business.title', 'settings.tile.customerArea'],
  ['setting-delivery-area', 'settings.business.title', 'settings.tile.deliveryArea'],
  ['setting-deliveryman-category', 'settings.business.title', 'settings.tile.deliverymanCategory'],
];

type Facts = Pick<LogEntry, 'createdAt' | 'operatorName' | 'businessId'> & {
  /** The right that it needed, such as "erp:order:create", and the verb of its address, where that says more. */
  right: string;
  verb?: string;
  /** The record's number or name. */
  name?: Text;
  sourceIp?: string;
  errorMessage?: Text;
  request?: unknown;
  response?: unknown;
};

/** Puts an entry before all others. */
export function log(entries: LogEntry[], facts: Facts) {
  const [, code = '', done = ''] = facts.right.split(':');
  const [, category = 'tabs.me', subject = category] = subjects.find(([start]) => code.startsWith(start)) ?? [];
  const action = facts.verb && facts.verb in actions ? facts.verb : done;
  const actionText = actions[action] ? appText(actions[action]) : undefined;
  const { businessId, createdAt, operatorName, sourceIp = '10.0.0.12', errorMessage, name } = facts;
  entries.unshift({
    id: (entries[0]?.id ?? 0) + 1,
    description: joined(' · ', actionText ?? action, appText(subject), ...(name ? [name] : [])),
    category: appText(category),
    action,
    actionText,
    result: errorMessage ? 'fail' : 'success',
    createdAt,
    sourceIp,
    operatorName,
    businessType: appText(subject),
    businessId,
    errorMessage,
    requestSummary: facts.request ?? null,
    responseSummary: facts.response ?? null,
  });
}

/** The newest first. */
export const operationLogOf = part<LogEntry[]>({
  empty: () => [],
  filled: (company) => {
    const keeper = company.accounts.find(({ username }) => username === 'warehouse');
    const documents = stockDocumentsOf(company).map((document): Facts => ({
      right: `erp:${document.kind === 'cost-adjustment' ? '' : 'stock-'}${document.kind}:create`,
      name: documentNoOf(document),
      businessId: document.id,
      createdAt: document.createdAt,
      operatorName: document.operatorName ?? keeper?.nickname ?? '',
      request: { warehouseId: document.warehouseId, items: document.items.length },
      response: { id: document.id },
    }));
    const purchases = purchaseOrdersOf(company).map((order): Facts => ({
      right: 'erp:purchase-order:create',
      name: purchaseNoOf(order),
      businessId: order.id,
      createdAt: order.createdAt,
      operatorName: order.buyerName,
      request: { supplierId: order.supplierId, items: order.items.length },
      response: { id: order.id },
    }));
    const entries: LogEntry[] = [];
    for (const facts of [...documents, ...purchases].sort((a, b) => a.createdAt.localeCompare(b.createdAt))) {
      log(entries, facts);
    }
    return entries;
  },
});
