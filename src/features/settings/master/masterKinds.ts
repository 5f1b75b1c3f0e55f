import type { MasterDataRecord, MasterKind } from '@/frame/api/settings/masterData';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import { display } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';

/** A number field of a record. */
export type NumberField = {
  name: 'sort' | 'parentId' | 'decimalPrecision' | 'allowDecimal' | 'discountRate' | 'deliveryFee';
  label: MessageKey;
  placeholder: MessageKey | '0';
  decimals?: true;
  /** The value that is sent for a blank field; without it nothing is sent. */
  blank?: 0;
  allows: (value: number) => boolean;
  /** The message for any other value. */
  otherwise: MessageKey;
};

const atLeast0 = (value: number) => value >= 0;
const whole = (value: number) => Number.isInteger(value) && value >= 0;
const recordId = (value: number) => Number.isInteger(value) && value > 0;

export const sort: NumberField = {
  name: 'sort',
  label: 'settings.master.field.sort',
  placeholder: '0',
  blank: 0,
  allows: whole,
  otherwise: 'settings.master.validation.sortNonNegativeInteger',
};
const parentCategory: NumberField = {
  name: 'parentId',
  label: 'settings.master.field.parentCategoryId',
  placeholder: 'settings.master.placeholder.topCategory',
  allows: recordId,
  otherwise: 'settings.master.validation.parentCategoryPositiveInteger',
};
const parentArea: NumberField = {
  name: 'parentId',
  label: 'settings.master.field.parentAreaId',
  placeholder: 'settings.master.placeholder.topArea',
  allows: recordId,
  otherwise: 'settings.master.validation.parentAreaPositiveInteger',
};
const decimalPrecision: NumberField = {
  name: 'decimalPrecision',
  label: 'settings.master.field.decimalPrecision',
  placeholder: '0',
  blank: 0,
  allows: whole,
  otherwise: 'settings.master.validation.decimalPrecisionNonNegativeInteger',
};
const allowDecimal: NumberField = {
  name: 'allowDecimal',
  label: 'settings.master.field.allowDecimal',
  placeholder: 'settings.master.placeholder.zeroNoOneYes',
  blank: 0,
  allows: (value) => value === 0 || value === 1,
  otherwise: 'settings.master.validation.allowDecimalZeroOne',
};
const discountRate: NumberField = {
  name: 'discountRate',
  label: 'settings.master.field.defaultDiscount',
  placeholder: 'settings.master.placeholder.discountExample',
  decimals: true,
  allows: atLeast0,
  otherwise: 'settings.master.validation.discountNonNegative',
};
const deliveryFee: NumberField = {
  name: 'deliveryFee',
  label: 'settings.master.field.defaultDeliveryFee',
  placeholder: '0',
  decimals: true,
  blank: 0,
  allows: atLeast0,
  otherwise: 'settings.master.validation.deliveryFeeNonNegative',
};

type MasterKindRow = {
  title: MessageKey;
  view: PermissionCode;
  create: PermissionCode;
  update: PermissionCode;
  remove: PermissionCode;
  /** The fields besides code, name, sort position and remark. */
  fields: NumberField[];
  noRemark?: boolean;
  /** The text after the code in a list. */
  summary: (record: MasterDataRecord, t: Translate) => string;
};

// An empty remark counts as one, too.
const remarkOrSort = ({ remark, sort }: MasterDataRecord) => display(remark ?? sort, '');

export const masterKinds: Record<MasterKind, MasterKindRow> = {
  'product-category': {
    title: 'settings.tile.productCategory',
    view: Permissions.settingProductCategoryView,
    create: Permissions.settingProductCategoryCreate,
    update: Permissions.settingProductCategoryUpdate,
    remove: Permissions.settingProductCategoryDelete,
    fields: [parentCategory],
    noRemark: true,
    summary: remarkOrSort,
  },
  'supplier-category': {
    title: 'settings.tile.supplierCategory',
    view: Permissions.settingSupplierCategoryView,
    create: Permissions.settingSupplierCategoryCreate,
    update: Permissions.settingSupplierCategoryUpdate,
    remove: Permissions.settingSupplierCategoryDelete,
    fields: [],
    summary: remarkOrSort,
  },
  unit: {
    title: 'settings.tile.unit',
    view: Permissions.settingProductUnitView,
    create: Permissions.settingProductUnitCreate,
    update: Permissions.settingProductUnitUpdate,
    remove: Permissions.settingProductUnitDelete,
    fields: [decimalPrecision, allowDecimal],
    summary: (unit, t) => `${t('settings.master.field.precisionShort')} ${display(unit.decimalPrecision, '0')}`,
  },
  'customer-group': {
    title: 'settings.tile.customerGroup',
    view: Permissions.settingCustomerGroupView,
    create: Permissions.settingCustomerGroupCreate,
    update: Permissions.settingCustomerGroupUpdate,
    remove: Permissions.settingCustomerGroupDelete,
    fields: [discountRate],
    summary: (group, t) => `${t('settings.master.field.discountShort')} ${display(group.discountRate)}`,
  },
  'customer-area': {
    title: 'settings.tile.customerArea',
    view: Permissions.settingCustomerAreaView,
    create: Permissions.settingCustomerAreaCreate,
    update: Permissions.settingCustomerAreaUpdate,
    remove: Permissions.settingCustomerAreaDelete,
    fields: [parentArea, deliveryFee],
    summary: areaSummary,
  },
  'delivery-area': {
    title: 'settings.tile.deliveryArea',
    view: Permissions.settingDeliveryAreaView,
    create: Permissions.settingDeliveryAreaCreate,
    update: Permissions.settingDeliveryAreaUpdate,
    remove: Permissions.settingDeliveryAreaDelete,
    fields: [parentArea, deliveryFee],
    summary: areaSummary,
  },
  'deliveryman-category': {
    title: 'settings.tile.deliverymanCategory',
    view: Permissions.settingDeliverymanCategoryView,
    create: Permissions.settingDeliverymanCategoryCreate,
    update: Permissions.settingDeliverymanCategoryUpdate,
    remove: Permissions.settingDeliverymanCategoryDelete,
    fields: [],
    summary: remarkOrSort,
  },
};

function areaSummary(area: MasterDataRecord, t: Translate): string {
  return `${t('settings.master.field.deliveryFee')} ${display(area.deliveryFee, '0')}`;
}
