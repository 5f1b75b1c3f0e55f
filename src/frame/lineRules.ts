/** What is wrong with a line of a document, if anything is. */
export type LineRule<Line> = (line: Line) => string | undefined;

/** The first fault of all lines. Each rule runs over all of them before the next one does. */
export function firstFault<Line>(lines: readonly Line[], rules: readonly LineRule<Line>[]): string | undefined {
  for (const rule of rules) {
    for (const line of lines) {
      const fault = rule(line);
      if (fault) return fault;
    }
  }
  return undefined;
}
