/*
 * Creates the suppliers of a company: five written out in full, followed by 60 generated from the
 * name patterns in `lands` (five lands with four names and three kinds each). One final step
 * treats both groups alike and derives id, code, phone and credit code from the position in the
 * list. The order therefore matters twice: it fixes the ids, and `regularSuppliersOf` takes its
 * share from the front.
 */
import { part, type Company } from '../company';
import { masterDataOf, type MasterRecord } from './masterData';

export type Supplier = {
  id: number;
  code: string;
  name: string;
  contactName: string;
  phone: string;
  /**
   * The whole record rather than its position, which serves only to look it up while the list is
   * created.
   */
  category?: MasterRecord;
  address?: string;
  creditCode?: string;
  paymentCycleDays?: number;
  /**
   * The suppliers created here have neither this key nor the URL below.
   */
  qualificationObjectKey?: string;
  qualificationUrl?: string;
  remark?: string;
  status: 'active' | 'inactive';
  /** Who purchases there, the first one first. */
  buyerIds: number[];
};

/** Made-up names of small places, each with a farm, a fishery and a trader. */
const lands: { kinds: string[]; names: string[]; contact: string; address: (street: number) => string }[] = [
  {
    kinds: ['Hof *', 'Fischzucht *', '* Feinkosthandel'],
    names: 'Dachsgrund Kiebitzau Holunderfeld Schlehental'.split(' '),
    contact: 'Adelheid *',
    // The street number is ten times the position of the name, plus the position of the kind, plus
    // one: the three suppliers of the first name get 1, 2 and 3, those of the second 11, 12 and
    // 13.
    address: (street) => `Beispielweg ${street}, 00000 Musterdorf`,
  },
  {
    kinds: ['* Farm', '* Fisheries', '* Provisions'],
    names: 'Thornapple Heronsgate Buttermere Foxbarrow'.split(' '),
    contact: 'Rowan *',
    address: (street) => `${street} Sample Street, Exampleton`,
  },
  {
    kinds: ['*农场', '*渔场', '*商行'],
    names: '芦花 杏林 白露 鹤鸣'.split(' '),
    contact: '*经理',
    address: (street) => `示例市样本路 ${street} 号`,
  },
  {
    kinds: ['*農園', '*水産', '*商店'],
    names: 'あおば 霧島田 つきかげ 野ばら'.split(' '),
    contact: '* 担当',
    address: (street) => `見本市例町 ${street}`,
  },
  {
    kinds: ['Kebun *', 'Tambak *', 'CV *'],
    names: 'Embun Cendana Rembulan Gelombang'.split(' '),
    contact: 'Wulan *',
    address: (street) => `Jl. Contoh No. ${street}, Kota Contoh`,
  },
];

/** They are on the books, but hardly anything is ordered from them. */
const occasional = lands.flatMap(({ kinds, names, contact, address }) =>
  names.flatMap((name, index) =>
    kinds.map((kind, category) => ({
      name: kind.replace('*', name),
      contactName: contact.replace('*', name),
      category,
      address: address(10 * index + category + 1),
      paymentCycleDays: 30,
      buyerIds: [(index % 3) + 1],
    })),
  ),
);

/**
 * Has to match the number of suppliers written out ahead of `occasional` below. If one is added
 * there without raising this, the last of them no longer counts as regular.
 */
const regularCount = 5;

/** Those whose goods the company has from the start. */
export const regularSuppliersOf = (company: Company): Supplier[] => suppliersOf(company).slice(0, regularCount);

/**
 * The first entry becomes id 1, `SUP-001` and phone 000-0000-0301, the thirteenth id 13, `SUP-013`
 * and 000-0000-0313. Add new ones at the end: one in between would shift the ids of all that
 * follow.
 */
export const suppliersOf = part<Supplier[]>({
  empty: () => [],
  // The entries give `category` as a position in the company's supplier categories. The last step
  // takes it out of the entry before spreading the rest, as the number would otherwise overwrite
  // the record that was looked up.
  filled: (company) =>
    [
      {
        name: '青禾合作社',
        contactName: '周小满',
        category: 0,
        address: '示例市青禾路 3 号',
        paymentCycleDays: 15,
        buyerIds: [2, 1],
      },
      {
        name: 'Moosbirkel Gemüsebau GmbH',
        contactName: 'Frieda Moosbirkel',
        category: 0,
        address: 'Birkelweg 2, 00000 Musterdorf',
        paymentCycleDays: 30,
        buyerIds: [1],
      },
      {
        name: 'Thistle & Brine Fisheries',
        contactName: 'Callum Thistle',
        category: 1,
        address: '1 Sample Quay, Exampleton',
        paymentCycleDays: 7,
        buyerIds: [3, 1],
      },
      {
        name: 'みずあかり水産',
        contactName: '水明 透',
        category: 1,
        address: '見本市みなと町 9-9',
        paymentCycleDays: 15,
        buyerIds: [3],
      },
      {
        name: 'CV Ombak Rempah',
        contactName: 'Sekar Ombak',
        category: 2,
        address: 'Jl. Contoh No. 40, Kota Contoh',
        paymentCycleDays: 30,
        buyerIds: [],
      },
      ...occasional,
    ].map(({ category, ...supplier }, index) => ({
      id: index + 1,
      code: `SUP-${String(index + 1).padStart(3, '0')}`,
      phone: `000-0000-0${301 + index}`,
      category: masterDataOf(company).supplierCategories[category],
      creditCode: `91000000DEMO00${301 + index}X`,
      status: 'active',
      ...supplier,
    })),
});
