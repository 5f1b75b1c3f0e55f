import { allActive } from '../../allActive';
import { positiveId } from '../../positiveId';
import type { RequestParams } from '../../restClient';
import { asArray, statedTotalOf, type PagedResult } from '../../values';
import type { Amount, Id, Text } from '../fields';
import { warehouseApi } from './calls';
import { defaultWarehouse } from './warehouses';

type Location = { id?: Id; type?: Text };
type Level = 'area' | 'shelf' | 'bin';

/** All locations of a warehouse in one list; some replies also hold a list for each level. */
export type WarehouseLocations = PagedResult<Location> & {
  [Field in 'areas' | 'shelves' | 'bins']?: Location[] | null;
};

/** Where a product lies in a warehouse. */
export type ProductLocationRecord = {
  id?: Id;
  productId?: Id;
  skuId?: Id;
  warehouseId?: Id;
  locationId?: Id;
  productName?: Text;
  productImage?: Text;
  skuName?: Text;
  skuCode?: Text;
  unitName?: Text;
  firstCategoryName?: Text;
  secondCategoryName?: Text;
  /** Empty as long as the product has no location. */
  locationPath?: Text;
  batchNos?: (Text | undefined)[] | Text;
  currentQuantity?: Amount;
};

/** The same with its warehouse, and how many locations that has. */
export type ShelfRecord = ProductLocationRecord & {
  warehouseName?: Text;
  shelfAreaCount: number;
  shelfRackCount: number;
  shelfBinCount: number;
};

/** What lies where in the default warehouse. */
export async function shelfRecords(params: RequestParams): Promise<PagedResult<ShelfRecord>> {
  const warehouses = await allActive(warehouseApi.warehouses);
  const warehouse = defaultWarehouse(asArray(warehouses));
  const warehouseId = positiveId(warehouse);
  if (!warehouseId) return { items: [], total: 0 };
  const [locations, products] = await Promise.all([
    warehouseApi.locations({ warehouseId }),
    warehouseApi.productLocations({ ...params, warehouseId }),
  ]);
  const facts = {
    warehouseId,
    warehouseName: warehouse?.name,
    shelfAreaCount: countOf(locations, 'areas', 'area'),
    shelfRackCount: countOf(locations, 'shelves', 'shelf'),
    shelfBinCount: countOf(locations, 'bins', 'bin'),
  };
  const items = asArray(products).map((product) => ({ ...product, ...facts }));
  return { items, total: statedTotalOf(products) };
}

const countOf = (locations: WarehouseLocations, field: 'areas' | 'shelves' | 'bins', level: Level) =>
  locations?.[field]?.length || asArray(locations).filter(({ type }) => type === level).length;
