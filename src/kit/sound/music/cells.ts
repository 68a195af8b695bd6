/** Something that sounds from one cell to another. */
export interface Sounding {
  /** In cells from the beginning. */
  readonly at: number;
  readonly cells: number;
  /** All that begins together. */
  readonly names: readonly string[];
  readonly accent: boolean;
}

/**
 * Reads notes that stand in cells of equal length, with spaces between them: `-` holds the note before, `.` is
 * silent, `c+e` sound together, `c,d` share a cell, `c!` is accented, `(c d)*4` comes four times. Bar lines
 * may stand anywhere, as long as all bars are equally long.
 */
export function readCells(text: string): { readonly sounding: readonly Sounding[]; readonly count: number } {
  const sounding: { at: number; cells: number; names: readonly string[]; accent: boolean }[] = [];
  let at = 0;
  for (const cell of unrolled(text).split(/\s+/)) {
    if (cell === '' || cell === '|') continue;
    const pieces = cell.split(',');
    for (const piece of pieces) {
      const cells = 1 / pieces.length;
      const last = sounding.at(-1);
      if (piece === '-') {
        if (last) last.cells += cells;
      } else if (piece !== '.') {
        const names = piece.replace('!', '').split('+');
        sounding.push({ at, cells, names, accent: piece.endsWith('!') });
      }
      at += cells;
    }
  }
  checkBars(text);
  return { sounding, count: Math.round(at) };
}

function unrolled(text: string): string {
  return text.replace(/\(([^()]*)\)\*(\d+)/g, (_, inner: string, times: string) =>
    `${inner} `.repeat(+times),
  );
}

function checkBars(text: string): void {
  const bars = unrolled(text)
    .split('|')
    .map((bar) => bar.split(/\s+/).filter(Boolean).length)
    .filter((length) => length > 0);
  const wrong = bars.findIndex((length) => length !== bars[0]);
  if (wrong > 0)
    throw new Error(`bar ${wrong + 1} has ${bars[wrong]} cells, the first has ${bars[0]}: ${text}`);
}
