import { part } from '../company';
import { at, day, round } from '../values';
import { appText, withValues, type Text } from '../words';
import { marketingTexts as texts } from './marketingTexts';
import { skusOf, type Sku } from './products';

const statusNames = {
  active: appText('operations.marketing.metric.active'),
  pending: texts.notStarted,
  ended: texts.ended,
  disabled: appText('operations.marketing.metric.disabled'),
  sold_out: appText('operations.marketing.metric.soldOut'),
  on_shelf: appText('operations.marketing.metric.onShelf'),
  off_shelf: appText('operations.marketing.metric.offShelf'),
} satisfies Record<string, Text>;

type Status = keyof typeof statusNames;
type Facts = { status: Status; issuedQuantity?: number; [field: string]: unknown };
export type Campaign = Facts & { id: number };

const withStatus = (status: Status) => ({ status, statusName: statusNames[status] });

/** The newest first: the next ones haven't started, the oldest are over, and one in nine was switched off. */
function schedule(index: number, startsIn: number, days: number) {
  const start = startsIn - index * 4;
  const status = start > 0 ? 'pending' : start + days < 0 ? 'ended' : index % 9 === 5 ? 'disabled' : 'active';
  return {
    ...withStatus(status),
    startAt: at(start, 8),
    endAt: at(start + days, 20),
    createdAt: at(Math.min(0, start) - 6, 10, (index * 7) % 60),
    remark: index % 5 === 2 ? texts.agreed : '',
  };
}

const numbered = (firstId: number, count: number, factsOf: (index: number, id: number) => Facts) =>
  Array.from({ length: count }, (_, index): Campaign => {
    const id = firstId + count - 1 - index;
    return { ...factsOf(index, id), id };
  });

const couponNames = ['Stammkunden-Gutschein', '生鲜满减券', 'Weekend fish', 'お得意様クーポン', 'Kupon akhir bulan'];
const rechargeNames = ['Frühjahrsguthaben', '', '夏季充值有礼', 'Top up and save', '年末チャージ特典'];
const moneyOffNames = ['Obst für die Theke', '整单满减', 'Restaurant week', '野菜まとめ買い'];

/** Every fifth product, so that a campaign's products differ from one to the next. */
const pick = (skus: Sku[], index: number) => skus[(index * 10) % skus.length]!;

/** The lists, by the last part of their address. */
export const campaignLists = [
  'product-promotions',
  'coupons',
  'recharge-activities',
  'money-off',
  'register-coupons',
  'packages',
  'presales',
] as const;

type Campaigns = Record<(typeof campaignLists)[number], Campaign[]>;

const createCampaigns = (skus: Sku[]): Campaigns => ({
  'product-promotions': numbered(100, 26, (index) => {
    const sku = pick(skus, index);
    const remainingStock = index % 8 === 3 ? 0 : 12 + ((index * 17) % 90);
    const facts = schedule(index, 6, 45);
    return {
      ...facts,
      ...(remainingStock ? {} : withStatus('sold_out')),
      productName: sku.product.name,
      skuName: sku.skuName,
      skuCode: sku.skuCode,
      salePrice: sku.price,
      promotionPrice: round(sku.price * 0.85),
      remainingStock,
      soldQuantity: facts.status === 'pending' ? 0 : (index * 23) % 140,
    };
  }),
  coupons: numbered(200, 60, (index, id) => {
    const amount = 10 * (1 + (index % 6));
    const facts = schedule(index, 5, 90);
    const issuedQuantity = facts.status === 'pending' ? 0 : 40 + ((index * 31) % 400);
    return {
      ...facts,
      couponNo: `CP-${id}`,
      couponName: `${couponNames[index % couponNames.length]} ¥${amount}`,
      issuedQuantity,
      usedQuantity: Math.floor((issuedQuantity * (index % 9)) / 10),
      contentText: withValues(texts.amountOff, { amount }),
      thresholdText: withValues(texts.fromAmount, { amount: amount * 15 }),
      validTimeText: withValues(texts.validDays, { days: 7 + (index % 4) * 7 }),
    };
  }),
  'recharge-activities': numbered(300, 8, (index, id) => {
    const amount = 1000 * (index + 1);
    const reward = amount * 0.05;
    return {
      ...schedule(index, 3, 30),
      activityNo: `RC-${id}`,
      activityName: rechargeNames[index % rechargeNames.length],
      rechargeAmount: amount,
      rewardBalanceAmount: reward,
      rewardContentText: withValues(texts.bonus, { amount, reward }),
    };
  }),
  'money-off': numbered(400, 12, (index, id) => {
    const [threshold, amount, isGift] = [500 + 250 * index, 20 + 10 * index, index % 3 === 1];
    const rule = { threshold, amount, product: pick(skus, index + 3).product.name };
    return {
      ...schedule(index, 2, 30),
      activityNo: `MO-${id}`,
      activityName: moneyOffNames[index % moneyOffNames.length],
      thresholdAmount: threshold,
      activityType: isGift ? 'gift' : 'money_off',
      typeName: isGift ? texts.gift : texts.moneyOff,
      promotionContentText: withValues(isGift ? texts.giftRule : texts.moneyOffRule, rule),
    };
  }),
  'register-coupons': numbered(500, 3, (index, id) => {
    const rewardItems = Array.from({ length: index + 1 }, (_, extra) => ({ couponNo: `CP-${200 + extra}` }));
    return {
      ...schedule(index, -1, 60),
      activityNo: `RG-${id}`,
      activityName: ['Willkommen bei uns', '新客礼包', 'First order'][index],
      rewardItems,
      rewardContentText: withValues(texts.welcome, { count: rewardItems.length }),
    };
  }),
  packages: numbered(600, 9, (index, id) => {
    const products = [pick(skus, index), pick(skus, index + 1), pick(skus, index + 2)].slice(index % 2);
    return {
      ...withStatus(index % 4 === 3 ? 'off_shelf' : 'on_shelf'),
      packageNo: `PK-${id}`,
      packageName: products.map(({ product }) => product.name).join(' + '),
      salePrice: round(products.reduce((total, { price }) => total + price, 0) * 0.9),
      availableQuantity: (index * 13) % 40,
      componentCount: products.length,
      createdAt: at(-40 + index, 9),
      updatedAt: at(-1 - index, 16, 20),
    };
  }),
  presales: numbered(700, 4, (index, id) => {
    const items = [pick(skus, index + 4), pick(skus, index + 7), pick(skus, index + 9)].slice(index && 1);
    const { startAt, endAt, ...campaign } = schedule(index, 0, 10);
    return {
      ...campaign,
      startAt,
      endAt,
      activityNo: `PS-${id}`,
      items: items.map(({ product, skuName }) => ({ productName: product.name, skuName })),
      itemCount: items.length,
      soldCount: 18 * (index + 1),
      presaleTimeText: `${startAt.slice(0, 10)} - ${endAt.slice(0, 10)}`,
      deliveryDateText: withValues(texts.fromDay, { day: day(14 - index * 4) }),
    };
  }),
});

export const campaignsOf = part<Campaigns>({
  empty: () => Object.fromEntries(campaignLists.map((list) => [list, [] as Campaign[]])) as Campaigns,
  filled: (company) => createCampaigns(skusOf(company)),
});
