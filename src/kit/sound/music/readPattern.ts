const BEATS_PER_CELL = 0.5;
const EXTENSION_SYMBOL = '-';
const SILENCE_SYMBOL = '.';

/**
 * Notes in cells of half a beat, separated by spaces: `-` extends the note before, `.` is silent, `c+e` play together,
 * `c,d` share a cell, `c!` is accented, `(c d)*4` is repeated four times. Bar lines are optional, but all bars must have
 * the same length.
 */
export type NotePattern = string;

/** Notes that start together in a pattern. */
export interface PatternNote {
  /** Number of beats between the start of the pattern and this note. */
  readonly startBeat: number;
  readonly beats: number;
  /** The names in the text, such as "c4" or "e". */
  readonly names: readonly string[];
  readonly isAccented: boolean;
}

/** A note that can still get longer. */
type ExtendableNote = Omit<PatternNote, 'beats'> & { beats: number };

/** Reads the notes of a pattern and its length. */
export function readPattern(pattern: NotePattern): { notes: readonly PatternNote[]; beats: number } {
  checkBars(pattern);
  const cells = cellsOf(expandRepeats(pattern));
  const notes: ExtendableNote[] = [];
  let startBeat = 0;
  for (const { symbol, duration } of cells.flatMap(symbolsOf)) {
    if (symbol === EXTENSION_SYMBOL) extendLast(notes, duration);
    else if (symbol !== SILENCE_SYMBOL) notes.push({ startBeat, beats: duration, ...readSymbol(symbol) });
    startBeat += duration;
  }
  return { notes, beats: cells.length * BEATS_PER_CELL };
}

/** Turns `(c d)*2` into `c d c d`. */
function expandRepeats(pattern: NotePattern): NotePattern {
  return pattern.replace(/\(([^()]*)\)\*(\d+)/g, (_, inner: string, times: string) =>
    `${inner} `.repeat(+times),
  );
}

function cellsOf(pattern: NotePattern): string[] {
  return pattern.split(/\s+/).filter((cell) => cell !== '' && cell !== '|');
}

/** Splits a cell: in `c,d`, both symbols have half of its length. */
function symbolsOf(cell: string): { symbol: string; duration: number }[] {
  const symbols = cell.split(',');
  return symbols.map((symbol) => ({ symbol, duration: BEATS_PER_CELL / symbols.length }));
}

/** Makes the last note longer. At the start of a pattern, there is none, so the cell is silent. */
function extendLast(notes: readonly ExtendableNote[], beats: number): void {
  const lastNote = notes.at(-1);
  if (lastNote) lastNote.beats += beats;
}

/** Reads a symbol such as `c4+e!`. */
function readSymbol(symbol: string): Pick<PatternNote, 'names' | 'isAccented'> {
  return { names: symbol.replace('!', '').split('+'), isAccented: symbol.endsWith('!') };
}

/** Throws an error if a bar is longer or shorter than the first one. */
function checkBars(pattern: NotePattern): void {
  const bars = expandRepeats(pattern).split('|');
  const cellCounts = bars.filter((bar) => bar.trim() !== '').map((bar) => cellsOf(bar).length);
  const [firstCount] = cellCounts;
  for (const [i, count] of cellCounts.entries()) {
    if (count === firstCount) continue;
    throw new Error(`bar ${i + 1} has ${count} cells, the first has ${firstCount}: ${pattern}`);
  }
}
