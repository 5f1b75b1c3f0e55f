import type { PurchaseFigure } from '@/frame/api/purchase/overview';
import { firstPresent } from '@/frame/firstPresent';
import { money, quantity } from '@/frame/values';

const moneyKeys = /amount|payable|price|fee|cost|total/i;
const moneyUnits = ['amount', 'money', 'price', 'yuan', 'cny', 'rmb'];
const moneyTypes = ['amount', 'money', 'currency'];
const lowerCase = (value: unknown) => String(value ?? '').toLowerCase();

/** The server names its figures; the key, the unit or the type of a figure tells whether it is money. */
export function figureText(figure: PurchaseFigure): string {
  const isMoney =
    moneyKeys.test(String(figure.key ?? '')) ||
    moneyUnits.includes(lowerCase(firstPresent(figure, 'unit', 'valueUnit'))) ||
    moneyTypes.includes(lowerCase(firstPresent(figure, 'type', 'valueType')));
  return isMoney ? money(figure.value) : quantity(figure.value);
}
