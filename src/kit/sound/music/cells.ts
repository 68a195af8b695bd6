/** Something that sounds from one cell to another. */
export interface CellNote {
  /** In cells from the beginning. */
  readonly at: number;
  readonly cells: number;
  /** All that begins together. */
  readonly names: readonly string[];
  readonly isAccented: boolean;
}

/**
 * Reads notes that stand in cells of equal length, with spaces between them: `-` holds the note before, `.` is
 * silent, `c+e` sound together, `c,d` share a cell, `c!` is accented, `(c d)*4` comes four times. Bar lines
 * may stand anywhere, as long as all bars are equally long.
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
  return { notes: notes, cellCount: Math.round(at) };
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
