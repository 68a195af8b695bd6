import type { Art, ComponentSource, PartSource } from '#kit';
import { art, box, component, down, faded, groundStrip, picture, place, platform, shape } from '#kit';
import type { Place } from '../places.ts';
import type { Things } from '../things.ts';
import { hunter, person, player, walker } from '../things.ts';
import type { MadeBlock } from './blocks.ts';
import { blocksOf } from './blocks.ts';
import { depthsOf } from './depths.ts';
import { edgesOf } from './edges.ts';
import type { Cell, LevelPlan } from './Plan.ts';
import { CELL, cellsOf, footOf, SCREEN_HEIGHT } from './Plan.ts';
import { sceneryOf } from './scenery.ts';

/** How a plan looks in one of the two games. */
interface Dress {
  readonly place: Place;
  readonly things: Things;
  /** What grows or stands along the way, behind everybody. */
  readonly scenery: readonly Art[];
  readonly buried: readonly Art[];
  readonly advice: readonly [Art, Art];
  /** Into so many its ground and its boards are cut. */
  readonly blocks: number;
  /** Whether somebody waits there to be fetched. */
  readonly hasPeople: boolean;
}

/** Nowhere is ground lower: in hollows. */
const LOWEST_Y = footOf(1);
/** The highest ground that there is. */
const DEEPEST = 480;

/**
 * A level as the game expects it: scenery, blocks, boards with advice, fires, walkers and their posts, the goal, the
 * checkpoints, the hunters, the player, and last the people.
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
        x: (column + 0.5) * CELL,
        y: footOf(row),
      }),
    );
  const hunters = named('B', 'boss', hunter);
  return component(plan.name, columns * CELL, SCREEN_HEIGHT, {
    id,
    hollow: true,
    byName: true,
    parts: [
      ...sceneryOf(cells, columns, dress.scenery),
      ...blocksOf(plan, dress.blocks).map((block, i) => blockPart(block, `block${i + 1}`, dress.place)),
      ...edgesOf(cells, columns, dress.place),
      ...depthsOf(cells, columns, dress.buried),
      picture(shade(dress.place), { y: LOWEST_Y, width: columns * CELL, tiled: true }),
      ...boards,
      ...hunters.slice(0, -1),
      ...named(hasPeople ? 'f' : 'fF', 'fire', things.fire),
      ...named('m', 'man', walker),
      ...named('r', 'redP', things.post),
      ...one('E', 'end', things.goal),
      ...named('S', 'save', things.save),
      ...hunters.slice(-1),
      ...one('P', 'player', player),
      ...(hasPeople ? named('p', 'ren', person) : []),
    ],
  });
}

/** The deeper, the darker. */
const shade = ({ palette }: Place): Art =>
  art(
    80,
    SCREEN_HEIGHT - LOWEST_Y,
    box(0, 0, 80, SCREEN_HEIGHT - LOWEST_Y, 0, down(faded(palette.hud, 0), faded(palette.hud, 0.4))),
  );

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
