import { part } from '../company';
import { ago, day, round } from '../values';
import { withValues, type Text } from '../words';
import { alarmTexts } from './alarmTexts';
import { customersOf, type Customer } from './customers';
import { skusOf, type Sku } from './products';
import { warehousesOf, type Warehouse } from './warehouses';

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

export type Alarm = Message & {
  alarmMessageId: number;
  /** 0 waits, 1 is processed. */
  status: 0 | 1;
  creationTime: string;
  handledAt?: string;
};

const productOf = ({ productName, productCode, skuName, skuCode }: Sku) => ({
  productName,
  productCode,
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
    .filter((sku) => sku.isTimePrice && sku.skuCode.endsWith('-1'))
    .slice(0, 11)
    .map((sku, index) => {
      const market = sku.purchasePrice;
      const offered = round(market * (1.12 + index / 50));
      return {
        ...productOf(sku),
        ...textsOf('price', {
          product: sku.productName,
          supplier: sku.supplier.name,
          percent: Math.round((offered / market - 1) * 100),
        }),
        supplierName: sku.supplier.name,
        supplierPrice: offered,
        marketInquiryPrice: market,
        marketInquiryAveragePrice: round(market * 1.02),
        purchaseAveragePrice: round(market * 0.98),
        date: day(0),
      };
    });

const warehouseAlarms = (skus: Sku[], warehouses: Warehouse[]) =>
  skus
    .filter((_, index) => index % 4 === 1)
    .slice(0, 27)
    .map((sku, index) => {
      const warehouse = warehouses[index % warehouses.length]!;
      const base = { ...productOf(sku), warehouseName: warehouse.name };
      if (index % 3 === 1) {
        const remainingDays = 1 + (index % 4);
        return {
          ...base,
          ...textsOf('expiry', { product: sku.productName, date: day(remainingDays) }),
          batchNo: `B-${sku.productCode}-${10 + index}`,
          currentQuantity: 4 + index,
          expiryDate: day(remainingDays),
          remainingDays,
        };
      }
      const minQuantity = 20 + index;
      const low = index % 3 === 0;
      const currentQuantity = low ? Math.max(0, minQuantity - 12 - index) : minQuantity * 6;
      return {
        ...base,
        ...textsOf(low ? 'low' : 'high', { product: sku.productName, warehouse: warehouse.name }),
        currentQuantity,
        availableQuantity: currentQuantity,
        minQuantity,
        maxQuantity: minQuantity * 4,
      };
    });

export const alarmsOf = part<Record<'sale' | 'supply' | 'warehouse', Alarm[]>>({
  empty: () => ({ sale: [], supply: [], warehouse: [] }),
  filled: (company) => ({
    sale: numbered(1001, 6, saleAlarms(customersOf(company)).slice(-8).reverse()),
    supply: numbered(2001, 7, supplyAlarms(skusOf(company))),
    warehouse: numbered(3001, 21, warehouseAlarms(skusOf(company), warehousesOf(company))),
  }),
});
