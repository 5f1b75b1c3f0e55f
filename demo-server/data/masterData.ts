import { part } from '../company';
import { joined, type Text } from '../words';
import {
  customerGroupNames,
  driverCategoryNames,
  productCategoryNames,
  regionNames,
  supplierCategoryNames,
  unitNames,
} from './masterDataTexts';

/** What the settings keep, and all other records choose from. They hold the record itself, so that a new name shows everywhere. */
export type MasterRecord = {
  id: number;
  code: string;
  name: Text;
  sort: number;
  /** 0 can't be chosen any more. */
  status: 0 | 1;
  remark?: string;
  parentId?: number;
  decimalPrecision?: number;
  allowDecimal?: 0 | 1;
  /** What a group of customers pays of the list price: 0.95 is 5 % less. */
  discountRate?: number;
  deliveryFee?: number;
};

export type MasterKind =
  | 'productCategories'
  | 'productUnits'
  | 'customerGroups'
  | 'customerAreas'
  | 'deliveryAreas'
  | 'deliverymanCategories'
  | 'supplierCategories';

const records = <Row extends Pick<MasterRecord, 'name'> & Partial<MasterRecord>>(code: string, rows: Row[]) =>
  rows.map((row, index): MasterRecord => ({
    id: index + 1,
    code: `${code}-${String(index + 1).padStart(2, '0')}`,
    sort: index,
    status: 1,
    ...row,
  }));

const regions = Object.values(regionNames);

export const masterDataOf = part<Record<MasterKind, MasterRecord[]>>({
  empty: () => ({
    productCategories: [],
    productUnits: [],
    customerGroups: [],
    customerAreas: [],
    deliveryAreas: [],
    deliverymanCategories: [],
    supplierCategories: [],
  }),
  filled: () => ({
    productCategories: records(
      'CAT',
      productCategoryNames.map((name) => ({ name })),
    ),
    productUnits: records(
      'UNIT',
      Object.values(unitNames).map((name) => {
        const isWeighed = name === unitNames.kg;
        return { name, allowDecimal: isWeighed ? 1 : 0, decimalPrecision: isWeighed ? 3 : 0 };
      }),
    ),
    customerGroups: records('GROUP', [
      { code: 'restaurant', name: customerGroupNames[0], discountRate: 1 },
      { code: 'hotel', name: customerGroupNames[1], discountRate: 0.95 },
      { code: 'canteen', name: customerGroupNames[2], discountRate: 0.9 },
      { code: 'shop', name: customerGroupNames[3], discountRate: 1.06 },
    ]),
    // Each region with its quarters.
    customerAreas: records('AREA', [
      ...regions.map((name) => ({ name, deliveryFee: 15 })),
      ...Array.from({ length: 54 }, (_, index) => ({
        name: joined(' ', regions[index % 3]!, `${Math.floor(index / 3) + 1}`),
        parentId: (index % 3) + 1,
        deliveryFee: 15,
      })),
    ]),
    deliveryAreas: records(
      'TOUR',
      regions.map((name) => ({ name, deliveryFee: 15 })),
    ),
    deliverymanCategories: records(
      'DRIVER',
      driverCategoryNames.map((name) => ({ name })),
    ),
    supplierCategories: records(
      'SUP',
      supplierCategoryNames.map((name) => ({ name })),
    ),
  }),
});
