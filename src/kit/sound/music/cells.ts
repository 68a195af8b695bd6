/** Notes that start together in a written pattern. */
export interface CellNote {
  /** Number of cells between the start of the pattern and this note. */
  readonly at: number;
  readonly cells: number;
  /** The names in the text, such as "c4" or "e". */
  readonly names: readonly string[];
  readonly isAccented: boolean;
}

/** A note that can still get longer. */
type ExtendableNote = Omit<CellNote, 'cells'> & { cells: number };

/**
 * Reads notes from cells of equal length, separated by spaces: `-` extends the note before, `.` is silent, `c+e` play
 * together, `c,d` share a cell, `c!` is accented, `(c d)*4` is repeated four times. Bar lines are optional, but all
 * bars must have the same length.
 */
export function readCells(text: string): { readonly notes: readonly CellNote[]; readonly cellCount: number } {
  checkBars(text);
  const notes: ExtendableNote[] = [];
  let at = 0;
  for (const { symbol, length } of symbolsOf(text)) {
    if (symbol === '-') {
      const lastNote = notes.at(-1);
      // At the start, there is no note to extend, so the cell is silent.
      if (lastNote) lastNote.cells += length;
    } else if (symbol !== '.') {
      const names = symbol.replace('!', '').split('+');
      notes.push({ at, cells: length, names, isAccented: symbol.endsWith('!') });
    }
    at += length;
  }
  // Thirds of cells don't add up exactly.
  return { notes, cellCount: Math.round(at) };
}

/** Returns all symbols with their length in cells: in `c,d`, both are half a cell long. */
function symbolsOf(text: string): { symbol: string; length: number }[] {
  const cells = expandRepeats(text)
    .split(/\s+/)
    .filter((cell) => cell !== '' && cell !== '|');
  return cells.flatMap((cell) => {
    const symbols = cell.split(',');
    return symbols.map((symbol) => ({ symbol, length: 1 / symbols.length }));
  });
}

/** Turns `(c d)*2` into `c d c d`. */
function expandRepeats(text: string): string {
  return text.replace(/\(([^()]*)\)\*(\d+)/g, (_, inner: string, times: string) =>
    `${inner} `.repeat(+times),
  );
}

/** Throws an error if a bar is longer or shorter than the first one. */
function checkBars(text: string): void {
  const cellCounts = expandRepeats(text)
    .split('|')
    .map((bar) => bar.split(/\s+/).filter(Boolean).length)
    // A bar line before the first bar or after the last one has nothing on its other side.
    .filter((count) => count > 0);
  const [firstCount] = cellCounts;
  const wrongBar = cellCounts.findIndex((count) => count !== firstCount);
  if (wrongBar === -1) return;
  const problem = `bar ${wrongBar + 1} has ${cellCounts[wrongBar]} cells, the first has ${firstCount}`;
  throw new Error(`${problem}: ${text}`);
}
