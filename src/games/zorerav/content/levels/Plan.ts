/** Levels consist of squares of this size. Each letter of a plan is one square. */
export const CELL_PX = 40;
/** Y position of normal ground. */
const GROUND_Y = 520;
export const SCREEN_HEIGHT = 720;

/**
 * A level, drawn with letters. It consists of sections from left to right:
 *
 *     #  ground or rock                P  the player        m  a walker, which starts when the player has passed
 *     -  a thin plank                  B  a hunter          r  a post where walkers turn back
 *     f  a fire                        E  the goal          p  a person to rescue, only in ZoreravMeat
 *     F  a fire, only in Zorerav       S  a checkpoint      1 2  hint boards
 *
 * Every obstacle can be passed by pressing the jump button for 100 ms. That is why fires next to each other are in pits,
 * and the ground never rises by more than two squares at once.
 *
 * The last line is below the normal ground. It is the floor of hollows. Objects stand on the lower edge of their square.
 */
export interface LevelPlan {
  readonly name: 'Map0' | 'Map1';
  readonly sections: readonly string[];
}

export interface Cell {
  readonly letter: string;
  /** Columns are counted from the left end of the level, rows from the last line up. */
  readonly column: number;
  readonly row: number;
}

/** Returns the lines of a section without indent, the last one first. */
function rowsFromBottom(section: string): string[] {
  const rows = section
    .trim()
    .split('\n')
    .map((row) => row.trim())
    .reverse();
  const unequalRow = rows.find((row) => row.length !== rows[0]!.length);
  if (unequalRow !== undefined)
    throw new Error(`all rows of a section must have the same length: ${unequalRow}`);
  return rows;
}

/** Returns all objects of a plan from left to right. Empty squares are left out. */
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

export const bottomYOf = (row: number): number => GROUND_Y - (row - 2) * CELL_PX;
