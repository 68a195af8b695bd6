import type { PartSource } from '#kit';
import { blocksOf, picture } from '#kit';
import type { SchoolPlan } from './SchoolPlan.ts';
import { CELL } from './SchoolPlan.ts';
import { FRONT_MIDDLE } from './walls.ts';

/** A thing hangs on so many squares of a wall at least. */
const SQUARES_A_THING = 3;

/** What hangs on the walls, wherever nothing stands before it; below it the light that it lets in. */
export function thingsOnWalls({ hung, things }: SchoolPlan, rows: readonly string[]): readonly PartSource[] {
  const at = (x: number, y: number) => rows[y]?.[x] ?? ' ';
  const outer = rows.findIndex((row) => row.includes('#'));
  /** Benches and tables hide nothing. */
  const isLow = (letter: string) => (things[letter]?.art.y ?? 0) > -CELL;
  const isBare = (x: number, y: number) =>
    at(x, y) === '#' && !' #'.includes(at(x, y + 1)) && isLow(at(x, y + 1));
  let count = 0;
  return rows.flatMap((_, row) =>
    blocksOf(rows, (x, y) => y === row && isBare(x, y)).flatMap(({ x, width }) => {
      const kinds = row === outer ? hung.outer : hung.inner;
      const places = kinds.length ? Math.floor(width / SQUARES_A_THING) : 0;
      return Array.from({ length: places }, (_, i) => {
        const middle = { x: (x + ((i + 0.5) * width) / places) * CELL, y: row * CELL + FRONT_MIDDLE };
        const { art, light } = kinds[count++ % kinds.length]!;
        const beam = light ? [picture(light, { x: middle.x, y: (row + 1) * CELL })] : [];
        return [...beam, picture(art, middle)];
      }).flat();
    }),
  );
}
