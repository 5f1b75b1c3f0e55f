import { queryOptions } from '@tanstack/react-query';
import { recordFromList } from '../../findPagedRecordById';
import type { RequestParams } from '../../restClient';
import type { PagedResult } from '../../values';
import { keysOf } from '../areas';
import type { Amount, Flag, Id, Text } from '../fields';
import { businessSettingApi as api } from './calls';

/** What products, customers, suppliers and deliveries are sorted by. */
export type MasterDataRecord = {
  id?: Id;
  code?: Text;
  name?: Text;
  sort?: Amount;
  /** 1 where it can be chosen. */
  status?: Flag;
  remark?: Text;
  /** Of categories and areas; the top ones have none. */
  parentId?: Id;

  // Of a unit
  decimalPrecision?: Amount;
  allowDecimal?: Flag;

  /** What a group of customers pays of the list price: 0.95 is 5 % less. */
  discountRate?: Amount;
  /** Of an area. */
  deliveryFee?: Amount;
};

/** An update replaces the whole record: what it leaves out is cleared. */
export type MasterDataBody = {
  code: string;
  name: string;
  sort: number;
  status: 0 | 1;
  remark?: string | null;
} & Partial<Record<'parentId' | 'decimalPrecision' | 'allowDecimal' | 'discountRate' | 'deliveryFee', number>>;

type MasterDataCalls = {
  list: (params: RequestParams) => Promise<PagedResult<MasterDataRecord>>;
  create: (body: MasterDataBody) => Promise<unknown>;
  update: (id: number, body: MasterDataBody) => Promise<unknown>;
  remove: (id: number) => Promise<unknown>;
};

export const masterDataCalls = {
  'product-category': {
    list: api.productCategories,
    create: api.createProductCategory,
    update: api.updateProductCategory,
    remove: api.deleteProductCategory,
  },
  'supplier-category': {
    list: api.supplierCategories,
    create: api.createSupplierCategory,
    update: api.updateSupplierCategory,
    remove: api.deleteSupplierCategory,
  },
  unit: {
    list: api.productUnits,
    create: api.createProductUnit,
    update: api.updateProductUnit,
    remove: api.deleteProductUnit,
  },
  'customer-group': {
    list: api.customerGroups,
    create: api.createCustomerGroup,
    update: api.updateCustomerGroup,
    remove: api.deleteCustomerGroup,
  },
  'customer-area': {
    list: api.customerAreas,
    create: api.createCustomerArea,
    update: api.updateCustomerArea,
    remove: api.deleteCustomerArea,
  },
  'delivery-area': {
    list: api.deliveryAreas,
    create: api.createDeliveryArea,
    update: api.updateDeliveryArea,
    remove: api.deleteDeliveryArea,
  },
  'deliveryman-category': {
    list: api.deliverymanCategories,
    create: api.createDeliverymanCategory,
    update: api.updateDeliverymanCategory,
    remove: api.deleteDeliverymanCategory,
  },
} satisfies Record<string, MasterDataCalls>;

export type MasterKind = keyof typeof masterDataCalls;

export const masterDataPageSize = 20;

export const masterDataList = (kind: MasterKind, { keyword, page }: { keyword: string; page: number }) =>
  queryOptions({
    // An object, or the search for "detail" would be kept as a record.
    queryKey: ['settings', kind, { keyword, page }],
    queryFn: () => masterDataCalls[kind].list({ keyword: keyword.trim(), page, pageSize: masterDataPageSize }),
  });

/** The server has no call for one of them. */
export const masterDataDetail = (kind: MasterKind, id: number) =>
  recordFromList(['settings', kind, 'detail'], masterDataCalls[kind].list, id);

/** Whatever is sorted by it shows its name. */
export const outdatedByMasterData = keysOf(
  'settings',
  'choices',
  'product',
  'purchase',
  'customers',
  'orders',
  'warehouse',
);
