import { part, type Company } from '../company';
import { ago, day } from '../values';
import { withValues, type Text } from '../words';
import { customerTexts } from './customerTexts';
import { masterDataOf } from './masterData';
import { regionNames, type Region } from './masterDataTexts';

type Row = [name: string, group: number, contact: string, address: string, region: Region, creditLimit?: number];

const rows: Row[] = [
  ['雾松小馆', 0, '顾云舟', '示例市雾松路 18 号', 'North'],
  ['Gasthaus Moosbirkel', 0, 'Friedhelm Ostertanne', 'Birkelweg 12, 00000 Musterstadt', 'South'],
  ['The Copper Turnip', 0, 'Imogen Larkwhistle', '14 Sample Quay, Exampleton', 'Harbour'],
  ['旬菜ゆきのや', 0, '雪野 ひより', '見本市みなと町 1-2-3', 'Harbour'],
  ['Hotel Tannwinkelhof', 1, 'Annegret Silberfurth', 'Am Tannwinkel 1, 00000 Musterstadt', 'South'],
  ['青藤里社区食堂', 2, '沈知夏', '示例市青藤里 6 号楼一层', 'North'],
  [
    'Landhotel zum Blauen Storch, Familie Freudenreich-Wiesentau und Söhne',
    1,
    'Leopold Freudenreich-Wiesentau',
    'Storchenallee 100, Hinterhaus, Anlieferung über den Hof, 00000 Musterstadt an der Beispielach',
    'South',
  ],
  ['Kantine Nebelkai', 2, 'Torben Achterlund', 'Nebelkai 40, 00000 Musterhafen', 'Harbour'],
  ['Warung Sari Ombak', 0, 'Ratna Ombakwati', 'Jl. Contoh No. 7, Kota Contoh', 'Harbour'],
  ['Quince Harbour Café', 0, 'Barnaby Thistlemere', '3 Specimen Lane, Exampleton', 'Harbour', 9000],
  ['鹭影楼宴会厅', 1, '陆鹭鸣', '示例市湖滨东路 200 号', 'North'],
  ['麺処くもかぜ', 0, '雲居 そうた', '見本市駅前通り 8-1', 'North'],
  ['Feinkost Eulenspatz', 3, 'Roswitha Eulenspatz', 'Spatzengasse 5, 00000 Musterstadt', 'South'],
  ['云边素食坊', 0, '白一帆', '示例市云边巷 33 号', 'North'],
  ['Bistro Thistle & Pear', 0, 'Cordelia Pearwood', '77 Placeholder Road, Exampleton', 'Harbour'],
  ['割烹みずあかり', 0, '水無瀬 あかり', '見本市川端 4-15', 'North'],
  ['小满生鲜超市', 3, '季小满', '示例市南桥路 9 号', 'South'],
  ['Pension Haselglück', 1, 'Wendelin Haselglück', 'Haselsteig 3, 00000 Musterdorf', 'South'],
  ['Rumah Makan Daun Pagi', 0, 'Surya Daunpagi', 'Jl. Misal No. 21, Kota Contoh', 'Harbour'],
  ['星禾幼儿园', 2, '苏星禾', '示例市星禾路 1 号', 'South'],
  ['Marmalade & Moss Deli', 3, 'Percival Mossgrove', '9 Dummy Street, Exampleton', 'Harbour'],
  ['居酒屋ほしくず', 0, '星名 りく', '見本市夜町 2-7', 'Harbour'],
  ['Schulküche Regenbogental', 2, 'Mechthild Regenbach', 'Regenbogental 8, 00000 Musterdorf', 'South'],
  ['海棠里私房菜', 0, '叶海棠', '示例市海棠里 12 号', 'North'],
];

const namedCount = rows.length;

/** Made-up names of small places, each for one of each kind in the order of the groups, and of those who apply. */
const lands: { kinds: string[]; names: string[]; applicants: string[]; address: (street: number) => string }[] = [
  {
    kinds: ['Gasthaus *', 'Hotel *', 'Kantine *', 'Feinkost *'],
    names: 'Hollerbusch Krähenwinkel Distelfink Mohnblick Quellenhof Wacholder Lindengrund Sonnentau'.split(' '),
    applicants: 'Zaunkönig Birnengarten Siebenbach Kornblume Eichkater Fliederhof Nebelhorn Ginster Walnuss'.split(' '),
    address: (street) => `Beispielweg ${street}, 00000 Musterdorf`,
  },
  {
    kinds: ['The * Bistro', 'The * Inn', '* School Kitchen', '* Deli'],
    names: 'Pepperwick Thimbleford Larkmeadow Brambledown Otterbrook Fernhollow Marrowby Tansyfield'.split(' '),
    applicants: 'Quillbury Sorrelton Gooseacre Plumstone Dapplewood Nettleby Wrenfold Hazelmere Cloverick'.split(' '),
    address: (street) => `${street} Sample Street, Exampleton`,
  },
  {
    kinds: ['*小吃店', '*宾馆', '*幼儿园', '*鲜果店'],
    names: '雨燕 柳絮 石榴 稻香 竹影 白鹭 青瓦 晚樱'.split(' '),
    applicants: '梧桐 小溪 橘灯 云雀 麦浪 青苔 萤火 荷塘 松果'.split(' '),
    address: (street) => `示例市样本路 ${street} 号`,
  },
  {
    kinds: ['*食堂', '旅館*', '*保育園', '*青果店'],
    names: '月見草 すずかぜ ひだまり あさぎり こもれび つゆくさ みちしお ゆうなぎ'.split(' '),
    applicants: 'はるかぜ 花筏 ささぶね 夕映え ほたるび 麦わら 潮騒 わたぐも 小径'.split(' '),
    address: (street) => `見本市例町 ${street}`,
  },
  {
    kinds: ['Warung *', 'Losmen *', 'Kantin *', 'Toko *'],
    names: 'Melati Cempaka Kenanga Rimba Ombak Senja Kemuning Serunai'.split(' '),
    applicants: 'Seruling Pelangi Kelapa Gerimis Bintang Teratai Sawah Kunang Nusa'.split(' '),
    address: (street) => `Jl. Contoh No. ${street}, Kota Contoh`,
  },
];

const regionOf = (land: number, index: number) => (['North', 'South', 'Harbour'] as const)[(land + index) % 3]!;

/** They are on the books but hardly ever order. */
const occasional = lands.flatMap(({ kinds, names, address }, land) =>
  names.flatMap((name, index) =>
    kinds.flatMap((kind, group) =>
      [1, 2].map((street): Row => {
        const title = `${kind.replace('*', name)}${street > 1 ? ` ${street}` : ''}`;
        return [title, group, name, address(10 * index + street), regionOf(land, index)];
      }),
    ),
  ),
);

const applicants = Array.from({ length: 9 }, (_, index) =>
  lands.map(({ kinds, applicants: names, address }, land): Row => {
    const group = (land + index) % kinds.length;
    const name = names[index]!;
    return [kinds[group]!.replace('*', name), group, name, address(90 + index), regionOf(land, index), 20_000];
  }),
).flat();

const firstId = 201;

function createCustomer(company: Company, id: number, row: Row) {
  const [name, group, contactName, address, region, creditLimit = 400_000] = row;
  const { customerGroups, customerAreas } = masterDataOf(company);
  return {
    id,
    code: `C${id}`,
    name,
    group: customerGroups[group]!,
    area: customerAreas.find((area) => area.name === regionNames[region])!,
    contactName,
    phone: `000-5550-${String(id - 100).padStart(4, '0')}`,
    address,
    deliveryTimeSlot: (id - firstId) % 3 ? '06:00-08:00' : '09:00-11:00',
    expectedReceiveTime: (id - firstId) % 3 ? '07:30' : '',
    defaultWarehouseId: region === 'North' ? 2 : region === 'South' ? 3 : 1,
    paymentMethodCode: 'account_period',
    creditLimit,
    creditDays: [14, 30, 30, 7][group]!,
    /** The number under which the authorities have the business. */
    creditCode: `92000000DEMO${id}X`,
    createdAt: day(-400 + ((id - firstId) % namedCount) * 11),
    remark: undefined as Text | undefined,
  };
}

export type Customer = ReturnType<typeof createCustomer>;

export const customersOf = part<Customer[]>({
  empty: () => [],
  filled: (company) => [...rows, ...occasional].map((row, index) => createCustomer(company, firstId + index, row)),
});

/** Those whose orders, payments and alarms the company has from the start. */
export const regularsOf = (company: Company): Customer[] => customersOf(company).slice(0, namedCount);

/** Somebody who wants to become a customer, as they would stand on the books. */
export type Application = Customer & { auditStatus: 'pending' | 'approved' | 'rejected'; rejectReason?: string };

export const applicationsOf = part<Application[]>({
  empty: () => [],
  filled: (company) =>
    applicants.map((row, index) => {
      // Some want a second account for a business that has one.
      const known = index % 16 === 1 ? regularsOf(company)[index % namedCount] : undefined;
      return {
        ...createCustomer(company, 801 + index, row),
        ...(known && {
          creditCode: known.creditCode,
          remark: withValues(customerTexts.secondBranch, { name: known.name }),
        }),
        createdAt: ago(40 + index * 170),
        auditStatus: 'pending',
      };
    }),
});
