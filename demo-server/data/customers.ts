import { part, type Company } from '../company';
import { day } from '../values';
import { masterDataOf } from './masterData';

type Row = [name: string, group: number, contact: string, address: string, region: string, creditLimit?: number];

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

/** Small places that are on the books but hardly ever order: of each kind, in the order of the groups, one by each name. */
const smallPlaces: { kinds: string[]; names: string[] }[] = [
  {
    kinds: ['Gasthaus *', 'Hotel *', 'Kantine *', 'Feinkost *'],
    names: 'Hollerbusch Krähenwinkel Distelfink Mohnblick Quellenhof Wacholder Lindengrund Sonnentau'.split(' '),
  },
  {
    kinds: ['The * Bistro', 'The * Inn', '* School Kitchen', '* Deli'],
    names: 'Pepperwick Thimbleford Larkmeadow Brambledown Otterbrook Fernhollow Marrowby Tansyfield'.split(' '),
  },
  {
    kinds: ['*小吃店', '*宾馆', '*幼儿园', '*鲜果店'],
    names: '雨燕 柳絮 石榴 稻香 竹影 白鹭 青瓦 晚樱'.split(' '),
  },
  {
    kinds: ['*食堂', '旅館*', '*保育園', '*青果店'],
    names: '月見草 すずかぜ ひだまり あさぎり こもれび つゆくさ みちしお ゆうなぎ'.split(' '),
  },
  {
    kinds: ['Warung *', 'Losmen *', 'Kantin *', 'Toko *'],
    names: 'Melati Cempaka Kenanga Rimba Ombak Senja Kemuning Serunai'.split(' '),
  },
];

const occasional = smallPlaces.flatMap(({ kinds, names }, land) =>
  names.flatMap((name, place) =>
    kinds.flatMap((kind, group) =>
      [1, 2].map((street): Row => {
        const address = `${10 * place + street} Sample Street, Exampleton`;
        const region = ['North', 'South', 'Harbour'][(land + place) % 3]!;
        return [`${kind.replace('*', name)}${street > 1 ? ` ${street}` : ''}`, group, name, address, region];
      }),
    ),
  ),
);

function createCustomers(company: Company) {
  const { customerGroups, customerAreas } = masterDataOf(company);
  return [...rows, ...occasional].map(([name, group, contactName, address, region, creditLimit = 400_000], index) => ({
    id: 201 + index,
    code: `C${201 + index}`,
    name,
    group: customerGroups[group]!,
    area: customerAreas.find((area) => area.name === region)!,
    contactName,
    phone: `000-5550-${String(101 + index).padStart(4, '0')}`,
    address,
    deliveryTimeSlot: index % 3 ? '06:00-08:00' : '09:00-11:00',
    expectedReceiveTime: index % 3 ? '07:30' : '',
    defaultWarehouseId: region === 'North' ? 2 : region === 'South' ? 3 : 1,
    creditLimit,
    createdAt: day(-400 + (index % namedCount) * 11),
  }));
}

export type Customer = ReturnType<typeof createCustomers>[number];

export const customersOf = part<Customer[]>({ empty: () => [], filled: createCustomers });

/** Those whose orders, payments and alarms the company has from the start. */
export const regularsOf = (company: Company): Customer[] => customersOf(company).slice(0, namedCount);
