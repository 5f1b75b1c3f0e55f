/*
 * Describes the company's settings as data and turns a reply of the server into labelled texts.
 * Each block has a title, a right, the call that reads it and its rows in the order they are
 * shown; a row pairs a field with a function that puts its value into words. configFieldRowsFor
 * looks up the block, finds where the settings lie in the reply and runs through the rows. The
 * field names and option words are checked against the message keys at compile time, so a new row
 * needs its message first.
 */
import { businessSettingApi } from '@/frame/api/settings/calls';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { knownFact, type Fact } from '@/ui/FactsCard';
import {
  days,
  flag,
  list,
  option,
  optionList,
  plain,
  setting,
  switchedOn,
  timeRange,
  type Settings,
  type Show,
} from './configValues';

/**
 * The outer key is the setting, the inner keys are the values the server sends, and each leads to
 * the message that words it: '#3084f2' reads as Blue. The match is exact, so 'CASH' doesn't find
 * `cash` and is shown as it came. A test also demands that each option message written is used
 * here.
 */
export const options = {
  defaultSettlementMethod: {
    account_period: 'settings.config.option.settlement.accountPeriod',
    balance: 'settings.config.option.settlement.balance',
    bank_transfer: 'settings.config.option.settlement.bankTransfer',
    cash: 'settings.config.option.settlement.cash',
    cod: 'settings.config.option.settlement.cod',
  },
  purchaseProductSortMode: {
    buyer: 'settings.config.option.purchaseSort.buyer',
    category: 'settings.config.option.purchaseSort.category',
    supplier: 'settings.config.option.purchaseSort.supplier',
    table: 'settings.config.option.purchaseSort.table',
  },
  buyerPermissionMode: {
    all: 'settings.config.option.buyerPermission.all',
    own_only: 'settings.config.option.buyerPermission.ownOnly',
    own_with_config: 'settings.config.option.buyerPermission.ownWithConfig',
  },
  supplierShareFields: {
    plannedPurchaseAmount: 'settings.config.option.supplierShareField.plannedPurchaseAmount',
    productCode: 'settings.config.option.supplierShareField.productCode',
    referencePurchasePrice: 'settings.config.option.supplierShareField.referencePurchasePrice',
    skuBarcode: 'settings.config.option.supplierShareField.skuBarcode',
  },
  directPurchasePriceSource: {
    customer_order_price: 'settings.config.option.directPriceSource.customerOrderPrice',
    latest_sorting_price: 'settings.config.option.directPriceSource.latestSortingPrice',
  },
  purchaseSettlementMode: {
    actual_purchase_quantity: 'settings.config.option.purchaseSettlement.actualPurchaseQuantity',
    inbound_quantity: 'settings.config.option.purchaseSettlement.inboundQuantity',
  },
  allowNegativeStockMode: {
    all_products: 'settings.config.option.negativeStock.allProducts',
    custom_disabled: 'settings.config.option.negativeStock.customDisabled',
    custom_enabled: 'settings.config.option.negativeStock.customEnabled',
    disabled: 'settings.config.option.negativeStock.disabled',
  },
  autoEnableWarehouseStockButtonMode: {
    all_warehouses: 'settings.config.option.warehouseStockButton.allWarehouses',
    custom_enabled: 'settings.config.option.warehouseStockButton.customEnabled',
    disabled: 'settings.config.option.warehouseStockButton.disabled',
  },
  printMode: {
    browser: 'settings.config.option.printMode.browser',
    cloud: 'settings.config.option.printMode.cloud',
    thermal: 'settings.config.option.printMode.thermal',
  },
  themeColor: {
    '#006e2f': 'settings.config.option.themeColor.darkGreen',
    '#3084f2': 'settings.config.option.themeColor.blue',
    '#3dc88e': 'settings.config.option.themeColor.green',
    '#fc6e12': 'settings.config.option.themeColor.orange',
  },
} satisfies Record<string, Record<string, MessageKey>>;

/**
 * Cuts the prefix off a message key, so 'settings.config.field.enableCod' gives 'enableCod'. Other
 * keys become never and drop out of the union, which leaves just the fields that have a label.
 */
type FieldName<Key> = Key extends `settings.config.field.${infer Name}` ? Name : never;

/**
 * What a block must supply. The objects below are checked against it with `satisfies`, which keeps
 * their own keys for the union of block names.
 */
type ConfigBlock = {
  title: MessageKey;
  /**
   * The right that belongs to viewing this block. Nothing in configFieldRowsFor checks it, so
   * callers have to.
   */
  view: PermissionCode;
  /**
   * A reply of null is allowed and later reads like an empty object.
   */
  read: () => Promise<object | null>;
  /** The reply has the settings in `configValue`, and a remark beside it. */
  wrapped?: true;
  /**
   * The field gives the label and, as a rule, the setting to read. Without `show` the value goes
   * through plain. Where a field is no setting of its own, as with supplierQuoteTime, `show` takes
   * what it needs from the whole settings.
   */
  rows: { field: FieldName<MessageKey>; show?: Show }[];
};

/** The company's settings, by blocks. The app only shows them. */
const blocks = {
  enterprise: {
    title: 'settings.tile.enterprise',
    view: Permissions.settingEnterpriseView,
    read: businessSettingApi.enterpriseInfo,
    rows: [
      { field: 'enterpriseName' },
      { field: 'tenantCode' },
      { field: 'tenantId' },
      { field: 'contactName' },
      { field: 'contactPhone' },
      { field: 'versionNo' },
      { field: 'systemVersion' },
    ],
  },
  'order-config': {
    title: 'settings.tile.orderConfig',
    view: Permissions.settingOrderView,
    read: businessSettingApi.orderConfig,
    wrapped: true,
    rows: [
      { field: 'orderNoPrefix' },
      { field: 'deliveryDateOffset', show: days },
      { field: 'defaultSettlementMethod', show: option(options.defaultSettlementMethod) },
      { field: 'printOnCreate', show: flag('enabled') },
      { field: 'requireWarehouse', show: flag('required') },
      { field: 'allowCancelBeforeConfirmed', show: flag('allowed') },
      { field: 'allowManualPriceAdjust', show: flag('allowed') },
      { field: 'enableAccountPeriod', show: flag('enabled') },
      { field: 'enableCod', show: flag('enabled') },
      { field: 'enableAllCustomersCod', show: flag('on') },
      { field: 'forbidReturnWhenAccountOrCodPartiallySettled', show: flag('forbidden') },
    ],
  },
  'purchase-config': {
    title: 'settings.tile.purchaseConfig',
    view: Permissions.settingPurchaseView,
    read: businessSettingApi.purchaseConfig,
    wrapped: true,
    rows: [
      { field: 'purchaseProductSortMode', show: option(options.purchaseProductSortMode) },
      { field: 'buyerPermissionMode', show: option(options.buyerPermissionMode) },
      { field: 'autoSharePurchaseOrderToSupplier', show: flag('yesNo') },
      { field: 'supplierShareFields', show: optionList(options.supplierShareFields) },
      { field: 'allowSupplierSelfQuote', show: flag('allowed') },
      { field: 'supplierQuoteTime', show: timeRange('supplierQuoteStartTime', 'supplierQuoteEndTime') },
      { field: 'supplierQuoteRequireAudit', show: flag('required') },
      { field: 'allowDirectSupplierAdjustPrice', show: flag('adjustable') },
      { field: 'directAdjustTime', show: timeRange('directAdjustPriceStartTime', 'directAdjustPriceEndTime') },
      { field: 'syncDirectPriceToOrder', show: flag('sync') },
      { field: 'syncDirectPriceToSupplierQuote', show: flag('sync') },
      { field: 'directPurchasePriceSource', show: option(options.directPurchasePriceSource) },
      { field: 'requireDirectCompletionSignature', show: flag('required') },
      { field: 'supplierCanAdjustQuantityAndPrice', show: flag('allowed') },
      { field: 'showPurchasePriceAndAmount', show: flag('visible') },
      { field: 'purchaseSettlementMode', show: option(options.purchaseSettlementMode) },
      { field: 'requirePurchaseInboundAudit', show: flag('enabled') },
      { field: 'requirePurchaseReturnAudit', show: flag('enabled') },
      { field: 'purchaseReturnKeepCostPrice', show: flag('keep') },
      { field: 'normalBuyerOnlyOwnOrders', show: flag('yesNo') },
      { field: 'enablePurchaseOrderMultiple', show: flag('enabled') },
    ],
  },
  'warehouse-config': {
    title: 'settings.tile.warehouseConfig',
    view: Permissions.settingWarehouseConfigView,
    read: businessSettingApi.warehouseConfig,
    wrapped: true,
    rows: [
      { field: 'allowNegativeStockMode', show: option(options.allowNegativeStockMode) },
      { field: 'autoEnableWarehouseStockButtonMode', show: option(options.autoEnableWarehouseStockButtonMode) },
      { field: 'stockCheckRequireAudit', show: flag('required') },
      { field: 'breakageRequireAudit', show: flag('required') },
      { field: 'preserveCostWhenStockCheckClearZero', show: flag('keep') },
      { field: 'ignoreOutboundDecimalQuantity', show: flag('ignore') },
      { field: 'directInboundUpdateQuoteCost', show: flag('update') },
      { field: 'packageSplitRequireAudit', show: flag('required') },
      { field: 'costFromMarketInquiryWhenNoStockCost', show: flag('enabled') },
      { field: 'autoClearDailyNegativeStock', show: flag('enabled') },
      { field: 'inboundTypes', show: list },
      { field: 'outboundTypes', show: list },
    ],
  },
  'print-config': {
    title: 'settings.tile.printConfig',
    view: Permissions.settingPrintView,
    read: businessSettingApi.printConfig,
    wrapped: true,
    rows: [
      { field: 'inboundPrintEnabled', show: flag('enabled') },
      { field: 'outboundPrintEnabled', show: flag('enabled') },
      { field: 'shipmentPrintEnabled', show: flag('enabled') },
      { field: 'transferPrintEnabled', show: flag('enabled') },
      { field: 'pickingPrintEnabled', show: flag('enabled') },
      { field: 'deliveryPrintEnabled', show: flag('enabled') },
      { field: 'printMode', show: option(options.printMode) },
      { field: 'printTitle' },
      { field: 'showCompanyName', show: flag('visible') },
      { field: 'showOperator', show: flag('visible') },
      { field: 'showCustomerPhone', show: flag('visible') },
      { field: 'showDeliveryRoute', show: flag('visible') },
      { field: 'templateFooter' },
    ],
  },
  'shop-config': {
    title: 'settings.tile.shopConfig',
    view: Permissions.settingShopView,
    read: businessSettingApi.shopConfig,
    wrapped: true,
    rows: [
      { field: 'shopName' },
      { field: 'servicePhone' },
      { field: 'orderStartTime' },
      { field: 'orderEndTime' },
      { field: 'allowCustomerSelfOrder', show: flag('enabled') },
      { field: 'displayInventory', show: flag('visible') },
      { field: 'notice' },
      { field: 'miniProgramShareTitle' },
      { field: 'shopUrl' },
      { field: 'themeColor', show: option(options.themeColor) },
      { field: 'shopLogo' },
      { field: 'appSplash', show: switchedOn },
      { field: 'homeDialog', show: switchedOn },
    ],
  },
  'other-config': {
    title: 'settings.tile.otherConfig',
    view: Permissions.shopAboutView,
    read: businessSettingApi.shopAbout,
    rows: [
      { field: 'aboutTitle', show: setting('title') },
      { field: 'aboutContent', show: setting('content') },
      { field: 'updatedAt' },
    ],
  },
} satisfies Record<string, ConfigBlock>;

/**
 * Derived from the keys above, so a new block extends the names by itself.
 */
export type ConfigBlockName = keyof typeof blocks;
/**
 * The same object under a wider type. Seen through it, `wrapped` and `show` can be read on any
 * block, also on those that leave them out.
 */
export const configBlocks: Record<ConfigBlockName, ConfigBlock> = blocks;

/**
 * Null, undefined and plain values become an empty object, so reading a field from the result
 * can't throw. Arrays pass through, since they are objects too.
 */
const asObject = (value: unknown): Settings => (typeof value === 'object' && value !== null ? (value as Settings) : {});

/** Every setting of the block, also those that the reply says nothing of. */
export function configFieldRowsFor(block: ConfigBlockName, reply: unknown, t: Translate): Fact[] {
  // `wrapped` is undefined for a block that has its settings directly in the reply.
  const { rows, wrapped } = configBlocks[block];
  const record = asObject(reply);
  // Without a `configValue`, or with null, the reply itself is taken as the settings: { enableCod:
  // 'true' } still reads as Enabled. The fallback comes before asObject, so a `configValue` of
  // 'none' isn't replaced by the reply but becomes an empty object, and enableCod then reads as
  // Disabled.
  const settings = wrapped ? asObject(record.configValue ?? record) : record;
  // Runs over the rows and not over the reply, so the order is fixed and settings without a row
  // are passed over. The value may be undefined, and `show` must cope with that. It also gets the
  // whole settings: with supplierQuoteStartTime '14:00' and no end, supplierQuoteTime reads '14:00
  // to -'.
  const facts = rows.map(({ field, show = plain }): Fact => [
    t(`settings.config.field.${field}`),
    show(settings[field], t, settings),
  ]);
  // The remark is read from the reply itself, not from the settings inside `configValue`. It comes
  // last, and an empty one adds no row, unlike the settings above, which keep their row without a
  // value.
  return wrapped ? [...facts, ...knownFact(t('details.field.remark'), record.remark)] : facts;
}
