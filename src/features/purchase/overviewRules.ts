import type { PurchaseDay, PurchaseFigure } from '@/frame/api/purchase/overview';
import { firstPresent } from '@/frame/firstPresent';
import { numberOrZero } from '@/frame/numbers';
import { money, quantity } from '@/frame/values';

const moneyKeys = /amount|payable|price|fee|cost|total/i;
const moneyUnits = ['amount', 'money', 'price', 'yuan', 'cny', 'rmb'];
const moneyTypes = ['amount', 'money', 'currency'];
const lowerCase = (value: unknown) => String(value ?? '').toLowerCase();

/** The server names its figures; whether one is money shows in its key, unit or type. */
export function figureText(figure: PurchaseFigure): string {
  const isMoney =
    moneyKeys.test(String(figure.key ?? '')) ||
    moneyUnits.includes(lowerCase(firstPresent(figure, 'unit', 'valueUnit'))) ||
    moneyTypes.includes(lowerCase(firstPresent(figure, 'type', 'valueType')));
  return isMoney ? money(figure.value) : quantity(figure.value);
}

/** The last seven days, each with the length of its bar in percent. Also a day without purchases has a stub. */
export function trendBars(trend: readonly PurchaseDay[]) {
  const days = trend.slice(-7).map((day) => {
    const amount = firstPresent(day, 'payableAmount', 'purchaseAmount');
    return { day, amount, value: numberOrZero(amount) };
  });
  const longest = Math.max(1, ...days.map(({ value }) => value));
  return days.map(({ day, amount, value }) => ({
    day,
    amount,
    percent: Math.min(100, Math.max(6, Math.round((value / longest) * 100))),
  }));
}
