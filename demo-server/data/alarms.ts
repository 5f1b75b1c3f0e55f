import { part, type Company } from '../company';
import { ago, day, round } from '../values';
import { withValues, type Text } from '../words';
import { alarmTexts } from './alarmTexts';
import { regularsOf, type Customer } from './customers';
import { skusOf, type Sku } from './products';
import { safetyStock, stockOf, stockQuantity } from './stock';
import { warehouseNameOf, warehousesOf } from './warehouses';

type Message = ReturnType<typeof textsOf> & {
  productName?: string;
  /** Whatever else this type of alarm tells. */
  [field: string]: Text | number | undefined;
};

const textsOf = (kind: keyof typeof alarmTexts, values: Record<string, string | number>) => ({
  alarmTypeText: alarmTexts[kind].type,
  messageTitle: withValues(alarmTexts[kind].title, values),
  messageContent: withValues(alarmTexts[kind].content, values),
});

type Alarm = Message & {
  alarmMessageId: number;
  /** 0 waits, 1 is processed. */
  status: 0 | 1;
  creationTime: string;
  handledAt?: string;
};

const productOf = ({ product, skuName, skuCode }: Sku) => ({
  productName: product.name,
  productCode: product.code,
  skuName,
  skuCode,
});

/** The newest first; the last ones of each kind have been dealt with. */
function numbered(firstId: number, pending: number, messages: Message[]): Alarm[] {
  return messages.map((message, index) => {
    const waits = index < pending;
    return {
      ...message,
      alarmMessageId: firstId + index,
      status: waits ? 0 : 1,
      creationTime: ago(25 + index * 290),
      ...(waits ? {} : { handledAt: ago(index * 260) }),
    };
  });
}

const saleAlarms = (customers: Customer[]) =>
  customers.map((customer, index) => {
    const base = { customerName: customer.name, customerCode: customer.code, date: day(0) };
    // The last customers of the list have no orders.
    if (index >= customers.length - 4) {
      return {
        ...base,
        ...textsOf('stopped', { customer: customer.name, days: index + 9 }),
        days: index + 9,
      };
    }
    return {
      ...base,
      ...textsOf('falling', { customer: customer.name, percent: 31 + index, contact: customer.contactName }),
    };
  });

const supplyAlarms = (skus: Sku[]) =>
  skus
    .filter((sku) => sku.product.isTimePrice && sku.skuCode.endsWith('-1'))
    .slice(0, 11)
    .map((sku, index) => {
      const market = sku.purchasePrice;
      const offered = round(market * (1.12 + index / 50));
      return {
        ...productOf(sku),
        ...textsOf('price', {
          product: sku.product.name,
          supplier: sku.product.supplier.name,
          percent: Math.round((offered / market - 1) * 100),
        }),
        supplierName: sku.product.supplier.name,
        supplierPrice: offered,
        marketInquiryPrice: market,
        marketInquiryAveragePrice: round(market * 1.02),
        purchaseAveragePrice: round(market * 0.98),
        date: day(0),
      };
    });

/** What the stock really is: too little, about to expire and too much, in turn. */
function warehouseAlarms(company: Company): Message[] {
  const about = (skuId: number, warehouseId: number) => {
    const sku = skusOf(company).find(({ id }) => id === skuId)!;
    return { ...productOf(sku), warehouseName: warehouseNameOf(company, warehouseId)! };
  };
  const level = (kind: 'low' | 'high', isWrong: (quantity: number) => boolean) =>
    warehousesOf(company)
      .flatMap((warehouse) => skusOf(company).map((sku) => ({ skuId: sku.id, warehouseId: warehouse.id })))
      .map((place) => ({ ...place, quantity: stockQuantity(company, place.skuId, place.warehouseId) }))
      .filter(({ quantity }) => isWrong(quantity))
      .map(({ skuId, warehouseId, quantity }) => {
        const base = about(skuId, warehouseId);
        const texts = textsOf(kind, { product: base.productName, warehouse: base.warehouseName });
        return { ...base, ...texts, ...safetyStock, currentQuantity: quantity, availableQuantity: quantity };
      });
  const low = level('low', (quantity) => quantity < safetyStock.minQuantity);
  const high = level('high', (quantity) => quantity > safetyStock.maxQuantity);
  const expiring = stockOf(company)
    .batches.filter(({ quantity, expiryDate }) => quantity > 0 && expiryDate && expiryDate <= day(4))
    .map(({ skuId, warehouseId, batchNo, quantity, expiryDate = '' }) => {
      const base = about(skuId, warehouseId);
      return {
        ...base,
        ...textsOf('expiry', { product: base.productName, date: expiryDate }),
        batchNo,
        currentQuantity: quantity,
        expiryDate,
        remainingDays: [1, 2, 3, 4].find((days) => day(days) === expiryDate),
      };
    });
  return low
    .slice(0, 9)
    .flatMap((alarm, index) => [alarm, expiring[index * 5], high[index]].filter((found) => !!found));
}

export const alarmsOf = part<Record<'sale' | 'supply' | 'warehouse', Alarm[]>>({
  empty: () => ({ sale: [], supply: [], warehouse: [] }),
  filled: (company) => ({
    sale: numbered(1001, 6, saleAlarms(regularsOf(company)).slice(-8).reverse()),
    supply: numbered(2001, 7, supplyAlarms(skusOf(company))),
    warehouse: numbered(3001, 21, warehouseAlarms(company)),
  }),
});
