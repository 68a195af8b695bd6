/** One letter of a plan is a square of so many pixels. */
export const CELL_PX = 40;
/** The upper edge of the ground, and the lower one of the screen. */
const GROUND_Y = 520;
export const SCREEN_HEIGHT = 720;

/**
 * A level, drawn with letters, one stretch of the way after the other:
 *
 *     #  ground or rock       P  the player           m  a walker, which wakes when the player comes past
 *     -  a thin board         B  a hunter             r  a post at which walkers turn back
 *     f  fire                 E  the goal             p  somebody to fetch, where there are people
 *     F  fire in one game     S  a checkpoint         1 2  boards with advice
 *
 * Who taps the jump button for a tenth of a second gets everywhere: fires side by side lie in pits, and no step is higher
 * than two squares.
 *
 * The last line is the ground below the way: who falls into a hollow lands there. What stands, stands on the lower edge
 * of its square.
 */
export interface LevelPlan {
  readonly name: 'Map0' | 'Map1';
  readonly sections: readonly string[];
}

export interface Cell {
  readonly letter: string;
  /** Counted from the left end of the level, and from the last line up. */
  readonly column: number;
  readonly row: number;
}

/** The rows of a stretch from the last one up, without the indent. */
function rowsFromBottom(section: string): string[] {
  const rows = section
    .trim()
    .split('\n')
    .map((row) => row.trim())
    .reverse();
  const unequalRow = rows.find((row) => row.length !== rows[0]!.length);
  if (unequalRow !== undefined) throw new Error(`a row of another length: ${unequalRow}`);
  return rows;
}

/** All letters of a plan, from left to right. */
export function cellsOf({ sections }: LevelPlan): {
  readonly cells: readonly Cell[];
  readonly columns: number;
} {
  const cells: Cell[] = [];
  let startColumn = 0;
  for (const rows of sections.map(rowsFromBottom)) {
    const { length } = rows[0]!;
    for (let column = 0; column < length; column++) {
      for (const [row, letters] of rows.entries()) {
        const letter = letters[column]!;
        if (letter !== '.') cells.push({ letter, column: startColumn + column, row });
      }
    }
    startColumn += length;
  }
  return { cells, columns: startColumn };
}

/** Where the lower edge of a row lies. */
export const bottomYOf = (row: number): number => GROUND_Y - (row - 2) * CELL_PX;
