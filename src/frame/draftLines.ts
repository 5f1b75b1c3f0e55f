import type { Translate } from '@/i18n/i18n';
import { exactQuantity, joinedTexts } from './values';

/** A line of a document that is being written: its product, and what is typed for it. */
export type DraftLine = {
  /** Tells the lines apart while others come and go. */
  key: number;
  name: string;
  code: string;
  unitName: string;
};

export type ChangeLines<Line> = (change: (lines: readonly Line[]) => readonly Line[]) => void;

/** The lines with one more, or as they are if it is among them. */
export const addLine = <Line extends DraftLine>(lines: readonly Line[], line: Line): readonly Line[] =>
  lines.some(({ key }) => key === line.key) ? lines : [...lines, line];

export const changeLine = <Line extends DraftLine>(lines: readonly Line[], key: number, typed: Partial<Line>) =>
  lines.map((line) => (line.key === key ? { ...line, ...typed } : line));

/** What is wrong with a line, if anything is. */
export type LineRule<Line> = (line: Line, t: Translate) => string | undefined;

/** The first fault of all lines. Each rule runs over all of them before the next one does. */
export function firstFault<Line>(lines: readonly Line[], rules: readonly LineRule<Line>[], t: Translate) {
  for (const rule of rules) {
    for (const line of lines) {
      const fault = rule(line, t);
      if (fault) return fault;
    }
  }
  return undefined;
}

type CountedLine = Pick<DraftLine, 'name' | 'code'> & { amount: { known: number; value: number } };

/** How many names one reads before answering a question. */
const mostNamed = 10;

/** A question about counts, which names what somebody has set to 0: an emptied field does so, too. */
export function namingZeros(question: string, lines: readonly CountedLine[], t: Translate): string {
  const zeros = lines.filter(({ amount }) => amount.value === 0 && amount.known !== 0);
  if (zeros.length === 0) return question;
  const named = zeros
    .slice(0, mostNamed)
    .map(({ name, code, amount }) => `${joinedTexts(' · ', name, code)}: ${exactQuantity(amount.known)} → 0`);
  const more = zeros.length - named.length;
  return [question, '', ...named, ...(more ? [t('details.common.moreLines', { count: String(more) })] : [])].join('\n');
}
