/** What is left, without the noise of binary fractions: 0.3 less 0.1 is 0.2. */
export function remainder(total: number, done: number): number {
  return withoutNoise(total - done);
}

/** How much of a quantity is still open, never below 0. Where one of the two can't be read, nothing is. */
export function openQuantity(total: unknown, done: unknown): number {
  const left = remainder(Number(total ?? 0), Number(done ?? 0));
  return Number.isFinite(left) ? Math.max(left, 0) : 0;
}

/** Whether it is more than the limit, and not by that noise alone. */
export const exceeds = (value: number, limit: number) => remainder(value, limit) > 0;

function withoutNoise(value: number): number {
  return Number(value.toFixed(6));
}

/** A number of the server's; what is absent or can't be read counts as 0. */
export const numberOrZero = (value: unknown) => numberOr(value, 0);

export function numberOr(value: unknown, otherwise: number): number {
  const number = Number(value ?? otherwise);
  return Number.isFinite(number) ? number : otherwise;
}

/** What the rows come to together. */
export function sumOf<Row>(rows: readonly Row[], valueOf: (row: Row) => unknown): number {
  return withoutNoise(rows.reduce((sum, row) => sum + numberOrZero(valueOf(row)), 0));
}

/** Japanese and Chinese keyboards also write digits, points and signs as wide as their other characters. */
const narrow = (text: string) =>
  text.replace(/[\uFF01-\uFF5E]/g, (wide) => String.fromCharCode(wide.charCodeAt(0) - 0xfee0));

/**
 * A number as a person types it: `null` for nothing, `NaN` for what can't be read, which must never count as 0.
 * A comma is the point only where the device writes numbers so.
 */
export function readNumber(text: string): number | null {
  const typed = narrow(text).trim();
  if (!typed) return null;
  const number = typed.includes(',') && writesDecimalComma() ? typed.replace(',', '.') : typed;
  const value = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i.test(number) ? Number(number) : NaN;
  return Number.isFinite(value) ? value : NaN;
}

const writesDecimalComma = () => (1.5).toLocaleString().includes(',');

/**
 * The same for a sum to receive or to pay. Where people write 1,5, they mean one thousand five hundred by 1.500: that is
 * `NaN` here, and never ¥ 1.50.
 */
export function readSum(text: string): number | null {
  const maybeThousands = /^[+-]?[1-9]\d{0,2}\.\d{3}$/.test(narrow(text).trim());
  return maybeThousands && writesDecimalComma() ? NaN : readNumber(text);
}

const toCents = (amount: number | null) => Number((amount ?? 0).toFixed(2));

/** A typed sum as it is booked, with the two decimals that `money` shows. Nothing is 0. */
export const typedMoney = (text: string): number => toCents(readSum(text));

/** The same for the price of a thing, which nobody writes in thousands. */
export const typedPrice = (text: string): number => toCents(readNumber(text));

/** Whether something was typed that `readNumber` can't read. A form can't be saved with it. */
export const isUnreadable = (typed: number | null) => Number.isNaN(typed ?? 0);

/** The server's number as a field shows it: 2.5, not 2.500; nothing for what is absent or no number. */
export function numberText(value: unknown, decimals: number): string {
  const number = String(value ?? '').trim() ? Number(value) : NaN;
  return Number.isFinite(number) ? String(Number(number.toFixed(decimals))) : '';
}

/**
 * One step more or less than what was typed, or than the least where that holds no number. No step leads below the
 * least or above the most.
 */
export function steppedQuantity(typed: number | null, step: number, least: number, most = Infinity): number {
  const next = withoutNoise((typed === null || isUnreadable(typed) ? least : typed) + step);
  return step < 0 ? Math.max(least, next) : Math.min(most, next);
}

/**
 * A quantity that a field proposes. Untouched, it counts with all its decimals, also those that the field doesn't show.
 * An emptied field counts as 0, and what can't be read as NaN.
 */
export const quantityOver = (known: number, shown: string, typed: string | undefined) =>
  typed === undefined ? { known, text: shown, value: known } : { known, text: typed, value: readNumber(typed) ?? 0 };
