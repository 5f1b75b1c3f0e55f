import { part, type Company } from '../company';
import { pictureOf } from '../pictures';
import { ago, round } from '../values';
import { inAll, joined, type Text } from '../words';
import { buyersOf } from './buyers';
import type { Customer } from './customers';
import type { Good } from './goods';
import { masterDataOf, type MasterRecord } from './masterData';
import { unitNames, type UnitName } from './masterDataTexts';
import { suppliersOf, type Supplier } from './suppliers';

type Switch = 0 | 1;

export type Product = {
  id: number;
  code: string;
  name: string;
  /** What its pictures show, where the company opened with it. */
  good?: Good;
  image: string;
  gallery: { imageUrl?: string; objectKey?: string; sort?: number }[];
  category: MasterRecord;
  supplier: Supplier;
  buyerName: string;
  /** Priced by the day's market, so that earlier orders have other prices. */
  isTimePrice: boolean;
  isPackage: Switch;
  isBom: Switch;
  alias?: string;
  barcode?: string;
  baseUnit?: Text;
  description?: string;
  taxRate: number;
  sort: number;
  /** 1 is on the shelf. */
  status: Switch;
  /** What a supplier or a colleague has proposed isn't sold before somebody approves it. */
  auditStatus: 'pending' | 'approved' | 'rejected';
  rejectReason?: string;
  updatedAt: string;
};

export type Sku = {
  id: number;
  product: Product;
  skuName: Text;
  skuCode: string;
  unit: MasterRecord;
  /** The list price; groups of customers pay more or less. */
  price: number;
  purchasePrice: number;
  marketPrice?: number;
  minOrderQuantity: number;
  stepQuantity: number;
  specValue?: Text;
  barcode?: string;
  sort: number;
  /** 1 is on the shelf, and so is an SKU without a status. */
  status?: Switch;
  isWeight: Switch;
  /** What can be ordered, where that isn't what the warehouses have; null where nobody has said. */
  saleQuantity?: number | null;
  /** Taken out of its product; earlier documents still have it. */
  removed?: true;
  /** What each warehouse has when the company opens, by its id. `stockQuantity` tells what it has now. */
  startStock: Record<number, number>;
};

type Offer = [name: string, good: Good, unit: UnitName, price: number, follows?: 'market'];

const skuNames = {
  loose: inAll('散装', '散裝', 'Loose', 'Curah', 'バラ', 'Lose'),
  single: inAll('单件', '單件', 'Single', 'Satuan', '単品', 'Einzeln'),
  case: inAll('整箱', '整箱', 'Case', 'Dus', 'ケース', 'Karton'),
};

/** By category, in the order of the master data. */
const offers: { supplierId: number; products: Offer[] }[] = [
  {
    supplierId: 1,
    products: [
      ['Pak Choi 上海青', 'pakChoi', 'kg', 9.8, 'market'],
      ['Spinach 菠菜', 'spinach', 'kg', 12.6, 'market'],
      ['Feldsalat', 'lettuce', 'kg', 38],
      ['Water spinach 空心菜', 'spinach', 'kg', 10.4, 'market'],
      ['春菊', 'coriander', 'bunch', 8.5],
      ['Romaine lettuce', 'lettuce', 'head', 6.9],
    ],
  },
  {
    supplierId: 2,
    products: [
      ['Daikon 大根', 'daikon', 'kg', 5.6],
      ['Lotus root 莲藕', 'lotusRoot', 'kg', 13.2, 'market'],
      ['Rote Bete', 'beet', 'kg', 7.8],
      ['Carrots, washed', 'carrot', 'kg', 5.2],
      ['里芋', 'taro', 'kg', 16.8],
      ['Pastinaken', 'parsnip', 'kg', 14.5],
    ],
  },
  {
    supplierId: 1,
    products: [
      ['Vine tomatoes', 'tomato', 'kg', 15.9, 'market'],
      ['Japanese aubergine 長茄子', 'aubergine', 'kg', 14.2, 'market'],
      ['Okra', 'okra', 'kg', 22],
      ['Hokkaido-Kürbis', 'pumpkin', 'kg', 8.8],
      ['Mini cucumbers 小黄瓜', 'cucumber', 'kg', 11.6, 'market'],
    ],
  },
  {
    supplierId: 2,
    products: [
      ['King oyster mushrooms 杏鲍菇', 'kingOyster', 'kg', 18],
      ['Shiitake 椎茸', 'shiitake', 'kg', 42],
      ['Pfifferlinge', 'chanterelle', 'kg', 128, 'market'],
      ['Black truffle', 'truffle', 'kg', 6800, 'market'],
      ['金针菇', 'enoki', 'kg', 12],
    ],
  },
  {
    supplierId: 1,
    products: [
      ['Mandarins 蜜橘', 'mandarin', 'kg', 11.8, 'market'],
      ['Boskoop Äpfel', 'apple', 'kg', 13.6],
      ['Nashi pears 梨', 'pear', 'kg', 19.8],
      ['Salak', 'salak', 'kg', 27.5],
      ['Lychees 荔枝', 'lychee', 'kg', 36, 'market'],
      ['Yuzu 柚子', 'yuzu', 'kg', 88],
    ],
  },
  {
    supplierId: 3,
    products: [
      ['Sea bass 鲈鱼', 'seaBass', 'kg', 68, 'market'],
      ['Mackerel 鯖', 'mackerel', 'kg', 39, 'market'],
      ['Räucherforelle', 'trout', 'piece', 24.5],
      ['Tiger prawns', 'prawn', 'kg', 118, 'market'],
      ['Littleneck clams 花蛤', 'clam', 'kg', 21],
      ['Squid, cleaned', 'squid', 'kg', 56],
    ],
  },
  {
    supplierId: 2,
    products: [
      ['Free-range chicken 三黄鸡', 'chicken', 'piece', 58],
      ['Pork belly 五花肉', 'porkBelly', 'kg', 46, 'market'],
      ['Rinderbrust', 'steak', 'kg', 92],
      ['Duck legs', 'leg', 'kg', 54],
      ['和牛切り落とし', 'wagyu', 'kg', 268],
    ],
  },
  {
    supplierId: 2,
    products: [
      ['Free-range eggs', 'eggs', 'tray', 32],
      ['Bergkäse, 12 months', 'cheese', 'kg', 158],
      ['Fresh cream 35%', 'cream', 'litre', 36],
      ['Quark', 'quark', 'kg', 22],
      ['Salted duck eggs 咸鸭蛋', 'duckEggs', 'tray', 48],
    ],
  },
  {
    supplierId: 4,
    products: [
      ['Silken tofu 绢豆腐', 'tofu', 'block', 4.2],
      ['Firm tofu 木綿豆腐', 'tofu', 'block', 4.6],
      ['うどん, fresh', 'udon', 'pack', 9.9],
      ['Tempe', 'tempeh', 'pack', 8.8],
      ['Spätzle, fresh', 'eggNoodles', 'kg', 26],
      ['Rice noodles 河粉', 'udon', 'kg', 9.2],
    ],
  },
  {
    supplierId: 5,
    products: [
      ['Coriander 香菜', 'coriander', 'bunch', 3.8, 'market'],
      ['Thai basil', 'basil', 'bunch', 5.2],
      ['大葉', 'shiso', 'pack', 7.5],
      ['Schnittlauch', 'chives', 'bunch', 4.1],
      ['Lemongrass 香茅', 'lemongrass', 'kg', 24],
      ['Saffron', 'saffron', 'g', 38],
    ],
  },
  {
    supplierId: 5,
    products: [
      ['Jasmine rice 茉莉香米', 'rice', 'kg', 9.6],
      ['こしひかり', 'rice', 'kg', 21.5],
      ['Rote Linsen', 'lentils', 'kg', 14.8],
      ['Dried wood ear 木耳', 'darkGrain', 'kg', 86],
      ['Basmati rice', 'rice', 'kg', 17.2],
    ],
  },
  {
    supplierId: 4,
    products: [
      ['Oolong tea 冻顶乌龙', 'tea', 'pack', 78],
      ['Apfelsaft, naturtrüb', 'juice', 'crate', 96],
      ['Ramune ラムネ', 'lemonade', 'crate', 132],
      ['Soy milk, unsweetened 豆浆', 'soyMilk', 'litre', 8.9],
      ['Sparkling water', 'water', 'crate', 42],
    ],
  },
];

/** What suppliers and colleagues propose, each with its category. */
const proposals: [category: number, ...Offer][] = [
  [0, 'Mizuna 水菜', 'spinach', 'kg', 16.4],
  [0, 'Mangold, bunt', 'chard', 'kg', 11.2],
  [1, 'Purple yam 紫薯', 'yam', 'kg', 9.4],
  [1, 'Schwarzwurzeln', 'salsify', 'kg', 17.5],
  [2, 'Shishito ししとう', 'okra', 'kg', 34],
  [3, 'Enoki, golden', 'enoki', 'pack', 6.8],
  [3, 'Steinpilze', 'porcini', 'kg', 145],
  [4, 'Dragon fruit 火龙果', 'dragonFruit', 'kg', 22.5],
  [4, 'Mangga Harum Manis', 'mango', 'kg', 29],
  [5, 'Saibling, ganz', 'char', 'piece', 31],
  [5, '真鯛', 'seaBream', 'kg', 96],
  [6, 'Quail 鹌鹑', 'quail', 'piece', 18.5],
  [7, 'Buffalo mozzarella', 'mozzarella', 'pack', 26],
  [8, 'Soba 蕎麦', 'soba', 'pack', 12.4],
  [8, 'Maultaschen', 'maultaschen', 'pack', 19.8],
  [9, 'Daun Jeruk', 'limeLeaf', 'pack', 6.4],
  [9, 'Sichuan pepper 花椒', 'pepper', 'kg', 168],
  [10, 'Black rice 黑米', 'darkGrain', 'kg', 18.6],
  [10, 'Belugalinsen', 'darkGrain', 'kg', 23.5],
  [11, 'Hojicha ほうじ茶', 'roastedTea', 'pack', 64],
  [11, 'Kombucha, ginger', 'kombucha', 'crate', 118],
];

/** One in three pictures of a gallery has no file of its own, and one entry has lost its picture. */
const createGallery = (id: number, good: Good): Product['gallery'] =>
  Array.from({ length: id % 5 }, (_, index) => ({
    imageUrl: id === 304 && index === 1 ? '' : pictureOf(good, index + 1),
    ...(index % 3 ? {} : { objectKey: `gallery/${id}-${index}.png` }),
    ...(index % 4 === 2 ? {} : { sort: index }),
  }));

/** Every product as a single unit and as a case, with fresh stock. */
function createCatalogue(company: Company): Catalogue {
  const { productCategories, productUnits } = masterDataOf(company);
  const suppliers = suppliersOf(company);
  const buyers = buyersOf(company);
  const unitOf = (name: UnitName) => productUnits.find((unit) => unit.name === unitNames[name])!;
  let id = 300;

  const createProduct = (
    index: number,
    [name, good, unit, , follows]: Offer,
    facts: Partial<Product> = {},
  ): Product => {
    id++;
    return {
      id,
      code: `P${id}`,
      name,
      good,
      // One in eleven has no picture yet.
      image: id % 11 ? pictureOf(good) : '',
      gallery: createGallery(id, good),
      category: productCategories[index]!,
      supplier: suppliers[offers[index]!.supplierId - 1]!,
      buyerName: buyers[id % buyers.length]!.name,
      isTimePrice: follows === 'market',
      isPackage: 0,
      isBom: 0,
      baseUnit: unitNames[unit],
      taxRate: index > 9 ? 13 : 9,
      sort: id - 300,
      status: id % 17 ? 1 : 0,
      auditStatus: 'approved',
      updatedAt: ago(60 + (id % 50) * 333),
      ...facts,
    };
  };
  const createSkus = (product: Product, [, , unit, price]: Offer): Sku[] => {
    const weighed = unit === 'kg';
    const inCase = price > 500 || weighed ? 5 : 10;
    const step = weighed ? (price > 500 ? 0.1 : 0.5) : 1;
    // A few products have nearly run out.
    const stock = (share: number) => {
      const quantity = product.id % 23 ? round((90 + ((product.id * 37) % 160)) * share, 0) : 4;
      return { 1: quantity, 2: round(quantity * 0.8, 0), 3: round(quantity * 0.6, 0) };
    };
    return [
      {
        id: product.id * 10 + 1,
        product,
        skuName: weighed ? skuNames.loose : skuNames.single,
        skuCode: `${product.code}-1`,
        unit: unitOf(unit),
        price,
        purchasePrice: round(price * 0.72),
        minOrderQuantity: step,
        stepQuantity: step,
        barcode: `200000000${product.id}1`,
        sort: 0,
        status: product.id === 302 ? undefined : 1,
        isWeight: weighed ? 1 : 0,
        startStock: stock(1),
      },
      {
        id: product.id * 10 + 2,
        product,
        skuName: joined('', skuNames.case, ` (${inCase} `, unitNames[unit], ')'),
        skuCode: `${product.code}-${inCase}`,
        unit: unitOf('case'),
        price: round(price * inCase * 0.94),
        purchasePrice: round(price * inCase * 0.7),
        marketPrice: round(price * inCase),
        minOrderQuantity: 1,
        stepQuantity: 1,
        specValue: joined(' ', `${inCase}`, unitNames[unit]),
        barcode: `200000000${product.id}2`,
        sort: 1,
        status: 1,
        isWeight: 0,
        saleQuantity: product.id % 8 ? undefined : 40,
        startStock: stock(0.4),
      },
    ];
  };

  const skus = offers.flatMap(({ products }, index) =>
    products.flatMap((offer) => createSkus(createProduct(index, offer), offer)),
  );
  const proposed = proposals.flatMap(([index, ...offer]) =>
    createSkus(createProduct(index, offer, { auditStatus: 'pending', status: 1 }), offer),
  );
  return { products: [...new Set([...skus, ...proposed].map(({ product }) => product))], skus, proposed };
}

type Catalogue = {
  products: Product[];
  skus: Sku[];
  /** The SKUs of products that nobody has approved yet. */
  proposed: Sku[];
};

const catalogueOf = part<Catalogue>({
  empty: () => ({ products: [], skus: [], proposed: [] }),
  filled: createCatalogue,
});

export const productsOf = (company: Company): Product[] => catalogueOf(company).products;

/** What is bought, stored and sold, or once was. */
export const skusOf = (company: Company): Sku[] => catalogueOf(company).skus;

/** What a product consists of now, approved or not. */
export const skusOfProduct = (company: Company, product: Product): Sku[] => {
  const { skus, proposed } = catalogueOf(company);
  return [...skus, ...proposed]
    .filter((sku) => sku.product === product && !sku.removed)
    .sort((a, b) => a.sort - b.sort);
};

/** What all products consist of now. */
export const currentSkusOf = (company: Company): Sku[] =>
  productsOf(company).flatMap((product) => skusOfProduct(company, product));

/** Puts SKUs where their product stands: among what is sold, or among the proposals. */
export function fileSkus(company: Company, skus: Sku[]) {
  const catalogue = catalogueOf(company);
  for (const sku of skus) {
    catalogue.proposed = catalogue.proposed.filter((other) => other !== sku);
    if (catalogue.skus.includes(sku)) continue;
    (sku.product.auditStatus === 'approved' ? catalogue.skus : catalogue.proposed).push(sku);
  }
}

/** Whether customers can order it today. */
export const isOffered = ({ product, status, removed }: Sku): boolean =>
  product.auditStatus === 'approved' && product.status === 1 && status !== 0 && !removed;

/** The texts in which a product is searched for. */
export const skuTexts = ({ product, skuName, skuCode }: Sku): Text[] => [product.name, product.code, skuName, skuCode];

/** What a customer paid for one unit so many days ago. Market prices have moved since. */
export function priceOf(sku: Sku, customer: Customer, age = 0): number {
  const market = sku.product.isTimePrice ? 1 + 0.07 * Math.sin(age * (1 + (sku.product.id % 3))) : 1;
  return round(sku.price * (customer.group.discountRate ?? 1) * market);
}
