// Readers for what a client sends (its fields may be missing or of any type) and the forms in which this server writes.

export const textOf = (value: unknown): string => (typeof value === 'string' ? value.trim() : '');

/** Undefined for a blank or missing text. */
export const optionalText = (value: unknown): string | undefined => textOf(value) || undefined;

export const numberOf = (value: unknown): number => {
  const number = typeof value === 'string' && !value.trim() ? NaN : Number(value ?? NaN);
  return Number.isFinite(number) ? number : 0;
};

/** Without the noise of binary fractions: 0.3 less 0.1 is 0.2. */
export function round(value: number, decimals = 2): number {
  const factor = 10 ** decimals;
  return Math.round((value + Number.EPSILON) * factor) / factor;
}

export const sum = <Row>(rows: Row[], valueOf: (row: Row) => number): number =>
  round(
    rows.reduce((total, row) => total + valueOf(row), 0),
    3,
  );

const two = (value: number) => String(value).padStart(2, '0');

/** "2026-03-09 14:05:00", in the time of this machine. */
export const timeText = (time: Date): string =>
  `${dayText(time)} ${two(time.getHours())}:${two(time.getMinutes())}:${two(time.getSeconds())}`;

const dayText = (time: Date) => `${time.getFullYear()}-${two(time.getMonth() + 1)}-${two(time.getDate())}`;

/** A day seen from today: -1 is yesterday. */
export function day(offset: number): string {
  const now = new Date();
  return dayText(new Date(now.getFullYear(), now.getMonth(), now.getDate() + offset));
}

/** A moment of such a day. */
export const at = (offset: number, hour: number, minute = 0): string => `${day(offset)} ${two(hour)}:${two(minute)}:00`;

/** A moment that is past whatever the time of day. */
export const ago = (minutes: number): string => timeText(new Date(Date.now() - minutes * 60_000));

export const now = (): string => timeText(new Date());
