import { money } from '@/frame/values';

/** A price, where there is one: 0 is a price, too. */
export const knownPrice = (price: unknown, unknownText = '-') =>
  price === undefined || price === null ? unknownText : money(price);
