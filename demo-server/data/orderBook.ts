import { ago, at, day, round } from '../values';
import type { Customer } from './customers';
import { openPayStatus, totalAmount, type Order, type OrderStatus } from './orders';
import { priceOf, type Sku } from './products';

type Plan = {
  id: number;
  customer: Customer;
  status: OrderStatus;
  /** Days since it was written, and until it is due. */
  age: number;
  due: number;
  lines: [sku: Sku, quantity: number][];
  facts?: Partial<Order>;
};

function planned({ id, customer, status, age, due, lines, facts = {} }: Plan): Order {
  const shipped = status === 'shipped' || status === 'completed';
  const settlementMethod = facts.settlementMethod ?? 'account_period';
  const order: Order = {
    id,
    customerId: customer.id,
    warehouseId: customer.defaultWarehouseId,
    status,
    payStatus: openPayStatus[settlementMethod] ?? 'unpaid',
    settlementMethod,
    orderSource: id % 4 ? 'shop' : id % 3 ? 'erp' : 'import',
    outboundStatus: shipped ? 'completed' : 'pending',
    printCount: shipped ? 1 + (id % 2) : 0,
    paidAmount: 0,
    discountAmount: 0,
    freightAmount: id % 5 ? 0 : 15,
    packageAmount: 0,
    additionalFee: 0,
    purchaseServiceFee: 0,
    contactName: customer.contactName,
    contactPhone: customer.phone,
    deliveryAddress: customer.address,
    deliveryDate: day(due),
    deliveryDistance: round(2 + ((id * 7) % 230) / 10, 1),
    deliveryTimeSlot: customer.deliveryTimeSlot,
    expectedReceiveTime: customer.expectedReceiveTime,
    createdAt: age ? at(-age, 8 + (id % 12), (id * 7) % 60) : ago(3 + ((id * 7) % 50)),
    updatedAt: age ? at(-Math.min(age, Math.max(1, -due)), 20, (id * 11) % 60) : ago(2),
    items: lines.map(([sku, quantity], index) => ({
      id: id * 1000 + index + 1,
      skuId: sku.id,
      quantity,
      shippedQuantity: shipped ? quantity : 0,
      unitPrice: priceOf(sku, customer, age),
    })),
    priceChanges: [],
    ...facts,
  };
  if (order.payStatus === 'settled') order.paidAmount = totalAmount(order);
  return order;
}

/** How many orders of each state there are besides those of namedOrders, and when they were written and are due. */
const usual: [OrderStatus, count: number, age: (index: number) => number, wait: (index: number) => number][] = [
  ['pending', 42, (index) => index % 3, (index) => 2 + (index % 5)],
  ['confirmed', 29, (index) => index % 4, (index) => (index % 6 === 5 ? 0 : 3 + (index % 2))],
  ['picking', 12, (index) => 1 + (index % 2), (index) => 1 + (index % 2)],
  ['shipped', 40, (index) => 1 + (index % 2), () => 1],
  ['completed', 150, (index) => 1 + (index % 29), () => 1],
  ['cancelled', 24, (index) => 2 + index, () => 2],
];

export function createOrders(customers: Customer[], skus: Sku[]): Order[] {
  // Always the same "chance", so that a test finds the same orders every time.
  let seed = 7;
  const chance = (sides: number) => {
    seed = (seed * 16807) % 2147483647;
    return seed % sides;
  };
  const regulars = customers.slice(0, -4).filter(({ creditLimit }) => creditLimit > 10_000);
  const everyday = skus.filter(({ price }) => price < 300);

  let id = 5000;
  const orders = usual.flatMap(([status, count, ageOf, waitOf]) =>
    Array.from({ length: count }, (_, index) => {
      const age = ageOf(index);
      const settlementMethod = ['account_period', 'cod', 'bank_transfer', 'balance'][chance(4)]!;
      const first = chance(everyday.length);
      const lines = Array.from({ length: 2 + chance(7) }, (_, line): [Sku, number] => {
        const item = everyday[(first + line * 17) % everyday.length]!;
        return [item, item.unit.allowDecimal ? 1 + chance(24) / 2 : 1 + chance(9)];
      });
      const payStatus =
        status === 'completed' && index % 5 ? 'settled' : status === 'cancelled' && !(index % 5) && 'refunded';
      return planned({
        id: ++id,
        customer: regulars[chance(regulars.length)]!,
        status,
        age,
        due: waitOf(index) - age,
        lines,
        facts: { settlementMethod, ...(payStatus && { payStatus }) },
      });
    }),
  );

  // Twelve deliveries arrived with something missing or too much; the older four have been settled.
  orders
    .filter(({ outboundStatus, deliveryDate }) => outboundStatus === 'completed' && deliveryDate < day(0))
    .filter((_, index) => index % 5 === 2)
    .slice(0, 12)
    .forEach((order, index) => {
      const done = index >= 8;
      order.receiveConfirmStatus = done ? 'confirmed' : 'pending';
      order.customerReceivedAt = `${order.deliveryDate} 08:15:00`;
      if (done) order.receiveConfirmedAt = `${order.deliveryDate} 17:40:00`;
      for (const line of order.items.slice(0, 1 + (index % 3))) {
        line.receivedQuantity = Math.max(0, line.quantity + (index % 4 === 3 ? 1 : -1));
      }
    });

  return [...orders, ...namedOrders(customers, skus)];
}

/** Orders that each show one thing. */
function namedOrders(customers: Customer[], skus: Sku[]): Order[] {
  const customer = (name: string) => customers.find((candidate) => candidate.name.includes(name))!;
  const lines = (...parts: [code: string, quantity: number][]): Plan['lines'] =>
    parts.map(([code, quantity]) => [skus.find(({ skuCode }) => skuCode === code)!, quantity]);

  // Over its credit limit until the delivered order before it is settled.
  const overLimit = planned({
    id: 9001,
    customer: customer('Quince'),
    status: 'pending',
    age: 1,
    due: 1,
    lines: lines(['P332-1', 20], ['P344-1', 4]),
  });
  const unsettled = planned({
    id: 9002,
    customer: customer('Quince'),
    status: 'shipped',
    age: 2,
    due: -1,
    lines: lines(['P332-1', 45], ['P339-1', 8]),
  });

  const oftenPriced = planned({
    id: 9003,
    customer: customer('雾松小馆'),
    status: 'confirmed',
    age: 6,
    due: 1,
    lines: lines(['P301-1', 12], ['P313-1', 8.5], ['P329-1', 6]),
    facts: { remark: 'Prices are agreed by phone every morning.' },
  });
  oftenPriced.priceChanges = Array.from({ length: 23 }, (_, index) => {
    const line = oftenPriced.items[index % 3]!;
    const newUnitPrice = round(line.unitPrice * (1 + (Math.floor(index / 3) % 4) / 50));
    return {
      id: 23 - index,
      orderItemId: line.id,
      skuId: line.skuId,
      createdAt: at(-Math.floor(index / 5) - 1, 18 - (index % 5) * 2, 10),
      quantity: line.quantity,
      oldUnitPrice: round(newUnitPrice * (index % 2 ? 1.04 : 0.97)),
      newUnitPrice,
      ...(index % 4 ? {} : { remark: 'Market price of the morning' }),
    };
  });

  // 0.3 kg of truffles, of which 0.1 come back.
  const smallQuantity = planned({
    id: 9004,
    customer: customer('Tannwinkelhof'),
    status: 'shipped',
    age: 2,
    due: -1,
    lines: lines(['P321-1', 0.3], ['P341-1', 2.5]),
  });

  const partlyShipped = planned({
    id: 9005,
    customer: customer('旬菜'),
    status: 'picking',
    age: 1,
    due: 0,
    lines: lines(['P307-1', 10], ['P328-1', 6]),
    facts: { outboundStatus: 'partial', settlementMethod: 'bank_transfer', paidAmount: 100 },
  });
  partlyShipped.items[0]!.shippedQuantity = 10;

  const lateWithoutContact = planned({
    id: 9006,
    customer: customer('Moosbirkel'),
    status: 'confirmed',
    age: 4,
    due: -2,
    lines: lines(['P320-1', 3]),
    facts: { contactName: undefined, contactPhone: undefined, settlementMethod: 'cod' },
  });

  const banquet = planned({
    id: 9007,
    customer: customer('鹭影楼'),
    status: 'pending',
    age: 1,
    due: 2,
    lines: skus.filter((_, index) => index % 4 === 0).map((sku) => [sku, sku.price > 500 ? 0.2 : 4]),
    facts: { remark: '婚宴 32 桌，请在 6 点前送到后厨。', orderAttribute: 'Banquet', packageAmount: 120 },
  });

  const longTexts = planned({
    id: 9008,
    customer: customer('Landhotel'),
    status: 'pending',
    age: 1,
    due: 1,
    lines: lines(['P365-1', 2]),
    facts: { remark: 'Bitte am Hintereingang klingeln, der Hof ist ab 7 Uhr zugeparkt.' },
  });

  // One product in two lines, as only an import brings it.
  const sameProductTwice = planned({
    id: 9009,
    customer: customer('青藤里'),
    status: 'confirmed',
    age: 1,
    due: 1,
    lines: lines(['P357-1', 25], ['P357-1', 5], ['P307-1', 8]),
    facts: { orderSource: 'import' },
  });
  sameProductTwice.items[0]!.remark = '周一用';
  sameProductTwice.items[1]!.remark = '周二用，分开装';

  return [
    overLimit,
    unsettled,
    oftenPriced,
    smallQuantity,
    partlyShipped,
    lateWithoutContact,
    banquet,
    longTexts,
    sameProductTwice,
  ];
}
