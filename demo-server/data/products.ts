import { part, type Company } from '../company';
import { round } from '../values';
import { buyersOf } from './buyers';
import type { Customer } from './customers';
import { masterDataOf, type MasterRecord } from './masterData';
import { drawPicture } from './picture';
import { suppliersOf, type Supplier } from './suppliers';

export type Product = {
  id: number;
  code: string;
  name: string;
  image: string;
  category: MasterRecord;
  supplier: Supplier;
  buyerName: string;
  /** Priced by the day's market, so that earlier orders have other prices. */
  isTimePrice: boolean;
};

export type Sku = {
  id: number;
  product: Product;
  skuName: string;
  skuCode: string;
  unit: MasterRecord;
  /** The list price; groups of customers pay more or less. */
  price: number;
  purchasePrice: number;
  minOrderQuantity: number;
  stepQuantity: number;
  /** What each warehouse has when the company opens, by its id. `stockQuantity` tells what it has now. */
  startStock: Record<number, number>;
};

type Offer = [name: string, unit: string, price: number, follows?: 'market'];

/** By category, in the order of the master data. */
const offers: { supplierId: number; products: Offer[] }[] = [
  {
    supplierId: 1,
    products: [
      ['Pak Choi 上海青', 'kg', 9.8, 'market'],
      ['Spinach 菠菜', 'kg', 12.6, 'market'],
      ['Feldsalat', 'kg', 38],
      ['Water spinach 空心菜', 'kg', 10.4, 'market'],
      ['春菊', 'bunch', 8.5],
      ['Romaine lettuce', 'head', 6.9],
    ],
  },
  {
    supplierId: 2,
    products: [
      ['Daikon 大根', 'kg', 5.6],
      ['Lotus root 莲藕', 'kg', 13.2, 'market'],
      ['Rote Bete', 'kg', 7.8],
      ['Carrots, washed', 'kg', 5.2],
      ['里芋', 'kg', 16.8],
      ['Pastinaken', 'kg', 14.5],
    ],
  },
  {
    supplierId: 1,
    products: [
      ['Vine tomatoes', 'kg', 15.9, 'market'],
      ['Japanese aubergine 長茄子', 'kg', 14.2, 'market'],
      ['Okra', 'kg', 22],
      ['Hokkaido-Kürbis', 'kg', 8.8],
      ['Mini cucumbers 小黄瓜', 'kg', 11.6, 'market'],
    ],
  },
  {
    supplierId: 2,
    products: [
      ['King oyster mushrooms 杏鲍菇', 'kg', 18],
      ['Shiitake 椎茸', 'kg', 42],
      ['Pfifferlinge', 'kg', 128, 'market'],
      ['Black truffle', 'kg', 6800, 'market'],
      ['金针菇', 'kg', 12],
    ],
  },
  {
    supplierId: 1,
    products: [
      ['Mandarins 蜜橘', 'kg', 11.8, 'market'],
      ['Boskoop Äpfel', 'kg', 13.6],
      ['Nashi pears 梨', 'kg', 19.8],
      ['Salak', 'kg', 27.5],
      ['Lychees 荔枝', 'kg', 36, 'market'],
      ['Yuzu 柚子', 'kg', 88],
    ],
  },
  {
    supplierId: 3,
    products: [
      ['Sea bass 鲈鱼', 'kg', 68, 'market'],
      ['Mackerel 鯖', 'kg', 39, 'market'],
      ['Räucherforelle', 'piece', 24.5],
      ['Tiger prawns', 'kg', 118, 'market'],
      ['Littleneck clams 花蛤', 'kg', 21],
      ['Squid, cleaned', 'kg', 56],
    ],
  },
  {
    supplierId: 2,
    products: [
      ['Free-range chicken 三黄鸡', 'piece', 58],
      ['Pork belly 五花肉', 'kg', 46, 'market'],
      ['Rinderbrust', 'kg', 92],
      ['Duck legs', 'kg', 54],
      ['和牛切り落とし', 'kg', 268],
    ],
  },
  {
    supplierId: 2,
    products: [
      ['Free-range eggs', 'tray', 32],
      ['Bergkäse, 12 months', 'kg', 158],
      ['Fresh cream 35%', 'litre', 36],
      ['Quark', 'kg', 22],
      ['Salted duck eggs 咸鸭蛋', 'tray', 48],
    ],
  },
  {
    supplierId: 4,
    products: [
      ['Silken tofu 绢豆腐', 'block', 4.2],
      ['Firm tofu 木綿豆腐', 'block', 4.6],
      ['うどん, fresh', 'pack', 9.9],
      ['Tempe', 'pack', 8.8],
      ['Spätzle, fresh', 'kg', 26],
      ['Rice noodles 河粉', 'kg', 9.2],
    ],
  },
  {
    supplierId: 5,
    products: [
      ['Coriander 香菜', 'bunch', 3.8, 'market'],
      ['Thai basil', 'bunch', 5.2],
      ['大葉', 'pack', 7.5],
      ['Schnittlauch', 'bunch', 4.1],
      ['Lemongrass 香茅', 'kg', 24],
      ['Saffron', 'g', 38],
    ],
  },
  {
    supplierId: 5,
    products: [
      ['Jasmine rice 茉莉香米', 'kg', 9.6],
      ['こしひかり', 'kg', 21.5],
      ['Rote Linsen', 'kg', 14.8],
      ['Dried wood ear 木耳', 'kg', 86],
      ['Basmati rice', 'kg', 17.2],
    ],
  },
  {
    supplierId: 4,
    products: [
      ['Oolong tea 冻顶乌龙', 'pack', 78],
      ['Apfelsaft, naturtrüb', 'crate', 96],
      ['Ramune ラムネ', 'crate', 132],
      ['Soy milk, unsweetened 豆浆', 'litre', 8.9],
      ['Sparkling water', 'crate', 42],
    ],
  },
];

/** Every product as a single unit and as a case, with fresh stock. */
function createCatalogue(company: Company): Catalogue {
  const { productCategories, productUnits } = masterDataOf(company);
  const suppliers = suppliersOf(company);
  const buyers = buyersOf(company);
  const unitOf = (name: string) => productUnits.find((unit) => unit.name === name)!;
  const catalogue: Catalogue = { products: [], skus: [] };
  let id = 300;
  for (const [index, category] of productCategories.entries()) {
    const { supplierId, products } = offers[index]!;
    for (const [name, unit, price, follows] of products) {
      id++;
      const weighed = unit === 'kg';
      const inCase = price > 500 || weighed ? 5 : 10;
      const step = weighed ? (price > 500 ? 0.1 : 0.5) : 1;
      const product = {
        id,
        code: `P${id}`,
        name,
        // One in seven has no picture yet.
        image: id % 7 ? drawPicture(index) : '',
        category,
        supplier: suppliers[supplierId - 1]!,
        buyerName: buyers[id % buyers.length]!.name,
        isTimePrice: follows === 'market',
      };
      // A few products have nearly run out.
      const stock = (share: number) => {
        const quantity = id % 23 ? round((90 + ((id * 37) % 160)) * share, 0) : 4;
        return { 1: quantity, 2: round(quantity * 0.8, 0), 3: round(quantity * 0.6, 0) };
      };
      catalogue.products.push(product);
      catalogue.skus.push(
        {
          id: id * 10 + 1,
          product,
          skuName: weighed ? 'Loose' : 'Single',
          skuCode: `P${id}-1`,
          unit: unitOf(unit),
          price,
          purchasePrice: round(price * 0.72),
          minOrderQuantity: step,
          stepQuantity: step,
          startStock: stock(1),
        },
        {
          id: id * 10 + 2,
          product,
          skuName: `Case (${inCase} × ${unit})`,
          skuCode: `P${id}-${inCase}`,
          unit: unitOf('case'),
          price: round(price * inCase * 0.94),
          purchasePrice: round(price * inCase * 0.7),
          minOrderQuantity: 1,
          stepQuantity: 1,
          startStock: stock(0.4),
        },
      );
    }
  }
  return catalogue;
}

type Catalogue = { products: Product[]; skus: Sku[] };

const catalogueOf = part<Catalogue>({ empty: () => ({ products: [], skus: [] }), filled: createCatalogue });

export const productsOf = (company: Company): Product[] => catalogueOf(company).products;
export const skusOf = (company: Company): Sku[] => catalogueOf(company).skus;

/** The texts in which a product is searched for. */
export const skuTexts = ({ product, skuName, skuCode }: Sku): string[] => [
  product.name,
  product.code,
  skuName,
  skuCode,
];

/** What a customer paid for one unit so many days ago. Market prices have moved since. */
export function priceOf(sku: Sku, customer: Customer, age = 0): number {
  const market = sku.product.isTimePrice ? 1 + 0.07 * Math.sin(age * (1 + (sku.product.id % 3))) : 1;
  return round(sku.price * (customer.group.discountRate ?? 1) * market);
}
