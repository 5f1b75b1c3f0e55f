/*
 * Provides the three warehouses of a company and the storage locations inside them. The locations
 * are not written out but generated for each warehouse, as a tree in which each shelf and bin
 * points to its parent by id. Two lookups turn the ids that other records hold into text: a
 * warehouse's name, and the path from the area down to a location.
 */
import { part, type Company } from '../company';
import { at } from '../values';

/** `isDefault` is 1 for the company's default; another value but 0 marks that of a region. */
export type Warehouse = {
  id: number;
  code: string;
  name: string;
  isDefault: number;
  status: string;
  contactName?: string;
  contactPhone?: string;
  address?: string;
  remark?: string;
  createdAt?: string;
};

/**
 * Other data names these ids directly, such as the stock documents entered by hand, so 1 to 3 must
 * keep their meaning.
 */
export const warehousesOf = part<Warehouse[]>({
  empty: () => [],
  filled: () => [
    {
      id: 1,
      code: 'WH-01',
      name: 'Harbour Cold Store',
      isDefault: 1,
      status: 'active',
      contactName: '佐野 健太',
      contactPhone: '000-0000-0401',
      address: '2 Sample Quay, Exampleton',
      remark: 'Gate B after 18:00',
      createdAt: at(-400, 9),
    },
    {
      id: 2,
      code: 'WH-02',
      name: '北园仓',
      isDefault: 2,
      status: 'active',
      contactName: '罗小满',
      contactPhone: '000-0000-0402',
      address: '示例市北园路 66 号',
      createdAt: at(-310, 9),
    },
    {
      id: 3,
      code: 'WH-03',
      name: 'Kühllager Süd',
      isDefault: 0,
      status: 'active',
      contactName: 'Henrike Südermann',
      contactPhone: '000-0000-0403',
      address: 'Storchenallee 3, 00000 Musterstadt',
      createdAt: at(-180, 9),
    },
  ],
});

/**
 * Gives undefined both for a missing id and for one that no warehouse has.
 */
export const warehouseNameOf = (company: Company, warehouseId: number | undefined): string | undefined =>
  warehousesOf(company).find(({ id }) => id === warehouseId)?.name;

/** An area of a warehouse, a shelf in it, or a bin of the shelf. */
type Location = {
  id: number;
  warehouseId: number;
  /**
   * Missing for an area; a shelf names its area and a bin its shelf.
   */
  parentId?: number;
  type: 'area' | 'shelf' | 'bin';
  code: string;
};

export const locationsOf = part<Location[]>({
  empty: () => [],
  filled: (company) => warehousesOf(company).flatMap(({ id }) => createLocations(id)),
});

/** Three areas of four shelves with four bins each. */
function createLocations(warehouseId: number): Location[] {
  // Each warehouse has its own thousand, so ids never meet. Warehouse 2 gets 2001 to 2003 for its
  // areas, 2004 to 2015 for the shelves and 2016 to 2063 for the bins.
  let id = warehouseId * 1000;
  const inside = (type: Location['type'], codes: string[], parent?: Location): Location[] =>
    codes.map((code) => ({
      id: ++id,
      warehouseId,
      parentId: parent?.id,
      type,
      code: parent ? `${parent.code}-${code}` : code,
    }));
  // Parents have to exist before their children, which take over the parent's id and begin their
  // code with the parent's: B, then B-03, then B-03-2.
  const areas = inside('area', ['A', 'B', 'C']);
  const shelves = areas.flatMap((area) => inside('shelf', ['01', '02', '03', '04'], area));
  return [...areas, ...shelves, ...shelves.flatMap((shelf) => inside('bin', ['1', '2', '3', '4'], shelf))];
}

/** "B / B-03 / B-03-2". */
export function locationPath(company: Company, locationId: number | undefined): string {
  // Calls itself for the parent until an area is reached. An area has no `parentId`, no location
  // matches undefined, and so the recursion ends with an empty text.
  const location = locationsOf(company).find(({ id }) => id === locationId);
  if (!location) return '';
  // `filter(Boolean)` drops the empty text above an area, which would otherwise put a slash in
  // front of the path.
  return [locationPath(company, location.parentId), location.code].filter(Boolean).join(' / ');
}
