import type { Art, ComponentSource, PartSource } from '#kit';
import { Chance, component, groundStrip, OUTLINE, picture, place, platform, shape } from '#kit';
import type { Place } from '../places.ts';
import type { Things } from '../things.ts';
import { hunter, person, player, walker } from '../things.ts';
import type { MadeBlock } from './blocks.ts';
import { blocksOf, heightsOf } from './blocks.ts';
import type { Cell, LevelPlan } from './Plan.ts';
import { CELL, cellsOf, footOf, SCREEN_HEIGHT } from './Plan.ts';

/** How a plan looks in one of the two games. */
interface Dress {
  readonly place: Place;
  readonly things: Things;
  /** What grows or stands along the way, behind everybody. */
  readonly scenery: readonly Art[];
  readonly advice: readonly [Art, Art];
  /** Into so many its ground and its boards are cut. */
  readonly blocks: number;
  /** Whether somebody waits there to be fetched. */
  readonly hasPeople: boolean;
}

/** The highest ground that there is. */
const DEEPEST = 440;
const LINE = 4.5;
/** Between two pieces of scenery, in squares. */
const SPACING = 9;

/**
 * A level as the game expects it: scenery, blocks, boards with advice, fires, walkers and their posts, the goal, the
 * checkpoints, the hunter, the player, and last the people.
 */
export function level(plan: LevelPlan, dress: Dress, id?: string): ComponentSource {
  const { things, hasPeople, advice } = dress;
  const { cells, columns } = cellsOf(plan);
  const named = (letters: string, name: string, item: ComponentSource) =>
    cells
      .filter(({ letter }) => letters.includes(letter))
      .map((cell, i) => place(item, { name: `${name}${i + 1}`, ...standing(cell, item) }));
  const one = (letter: string, name: string, item: ComponentSource) =>
    named(letter, name, item).map((part) => ({ ...part, name }));
  const boards = cells
    .filter(({ letter }) => letter === '1' || letter === '2')
    .map(({ letter, column, row }) =>
      picture(advice[letter === '1' ? 0 : 1], {
        name: `tip${letter}`,
        x: (column + 0.5) * CELL,
        y: footOf(row),
      }),
    );
  return component(plan.name, columns * CELL, SCREEN_HEIGHT, {
    id,
    hollow: true,
    byName: true,
    parts: [
      ...sceneryOf(cells, columns, dress),
      ...blocksOf(plan, dress.blocks).map((block, i) => blockPart(block, `block${i + 1}`, dress.place)),
      ...edgesOf(heightsOf(cells, columns)),
      ...boards,
      ...named(hasPeople ? 'f' : 'fF', 'fire', things.fire),
      ...named('m', 'man', walker),
      ...named('r', 'redP', things.post),
      ...one('E', 'end', things.goal),
      ...named('S', 'save', things.save),
      ...one('B', 'boss', hunter),
      ...one('P', 'player', player),
      ...(hasPeople ? named('p', 'ren', person) : []),
    ],
  });
}

/** On the lower edge of its square, in the middle of it. */
const standing = ({ column, row }: Cell, { width, height }: ComponentSource) => ({
  x: (column + 0.5) * CELL - width / 2,
  y: footOf(row) - height,
});

function blockPart(
  { kind, ...area }: MadeBlock,
  name: string,
  { palette, ground, board }: Place,
): PartSource {
  if (kind === 'end') return shape('none', { name, ...area });
  if (kind === 'ground')
    return picture(groundStrip(palette, ground, DEEPEST), { name, ...area, tiled: true });
  return picture(platform(palette, kind === 'board' ? board : ground, area.width, area.height), {
    name,
    ...area,
  });
}

/** The outline where the ground ends at a step. */
function edgesOf(heights: readonly number[]): PartSource[] {
  return heights.flatMap((height, column) => {
    const before = heights[column - 1] ?? height;
    if (before === height) return [];
    const [top, foot] = [footOf(Math.max(height, before)), footOf(Math.min(height, before))];
    const x = column * CELL - (height > before ? 0 : LINE);
    return shape('rect', { x, y: top, width: LINE, height: foot - top + LINE, color: OUTLINE });
  });
}

/** Trees and the like, wherever there is room. */
function sceneryOf(cells: readonly Cell[], columns: number, { scenery }: Dress): PartSource[] {
  const chance = new Chance(columns);
  const heights = heightsOf(cells, columns);
  const isFree = (column: number) =>
    [-1, 0, 1].every((by) => heights[column + by] === heights[column]) &&
    !cells.some(
      ({ letter, column: at }) =>
        ('12SErB'.includes(letter) && Math.abs(at - column) < 4) ||
        ('fF'.includes(letter) && Math.abs(at - column) < 2),
    );
  return Array.from({ length: Math.floor(columns / SPACING) }, (_, i) =>
    Math.round((i + chance.between(0.2, 0.8)) * SPACING),
  )
    .filter(isFree)
    .map((column) =>
      picture(chance.pick(scenery), { x: (column + 0.5) * CELL, y: footOf(heights[column]!) + 4 }),
    );
}
