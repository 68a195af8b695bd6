/** Notes that start together in a written pattern. */
export interface CellNote {
  /** Number of cells between the start of the pattern and this note. */
  readonly at: number;
  readonly cells: number;
  /** The names in the text, such as "c4" or "e". */
  readonly names: readonly string[];
  readonly isAccented: boolean;
}

/**
 * Reads notes from cells of equal length, separated by spaces: `-` extends the note before, `.` is silent, `c+e` play
 * together, `c,d` share a cell, `c!` is accented, `(c d)*4` is repeated four times. Bar lines are optional, but all
 * bars must have the same length.
 */
export function readCells(text: string): { readonly notes: readonly CellNote[]; readonly cellCount: number } {
  const notes: { at: number; cells: number; names: readonly string[]; isAccented: boolean }[] = [];
  let at = 0;
  for (const cell of expandRepeats(text).split(/\s+/)) {
    if (cell === '' || cell === '|') continue;
    const subcells = cell.split(',');
    for (const subcell of subcells) {
      const cells = 1 / subcells.length;
      const lastNote = notes.at(-1);
      if (subcell === '-') {
        if (lastNote) lastNote.cells += cells;
      } else if (subcell !== '.') {
        const names = subcell.replace('!', '').split('+');
        notes.push({ at, cells, names, isAccented: subcell.endsWith('!') });
      }
      at += cells;
    }
  }
  checkBars(text);
  return { notes, cellCount: Math.round(at) };
}

function expandRepeats(text: string): string {
  return text.replace(/\(([^()]*)\)\*(\d+)/g, (_, inner: string, times: string) =>
    `${inner} `.repeat(+times),
  );
}

function checkBars(text: string): void {
  const bars = expandRepeats(text)
    .split('|')
    .map((bar) => bar.split(/\s+/).filter(Boolean).length)
    .filter((length) => length > 0);
  const wrongIndex = bars.findIndex((length) => length !== bars[0]);
  if (wrongIndex > 0)
    throw new Error(`bar ${wrongIndex + 1} has ${bars[wrongIndex]} cells, the first has ${bars[0]}: ${text}`);
}
