import type { Art, ComponentSource, PartSource } from '#kit';
import {
  art,
  box,
  component,
  faded,
  groundStrip,
  picture,
  place,
  platform,
  shape,
  verticalGradient,
} from '#kit';
import type { Place } from '../places.ts';
import type { Things } from '../things.ts';
import { hunter, person, player, walker } from '../things.ts';
import type { MadeBlock } from './blocks.ts';
import { blocksOf } from './blocks.ts';
import type { Layer } from './depths.ts';
import { depthsOf } from './depths.ts';
import { edgesOf } from './edges.ts';
import type { Cell, LevelPlan } from './Plan.ts';
import { CELL, cellsOf, footOf, SCREEN_HEIGHT } from './Plan.ts';
import { ledgeSceneryOf, sceneryOf } from './scenery.ts';

/** How a plan looks in one of the two games. */
interface Dress {
  readonly place: Place;
  readonly things: Things;
  /** What grows or stands along the way, behind everybody. */
  readonly scenery: readonly Art[];
  readonly depths: readonly Layer[];
  /** What the ground stands in, for a level of some width. */
  readonly tide?: (width: number) => ComponentSource;
  readonly advice: readonly [Art, Art];
  /** Into so many its ground and its boards are cut. */
  readonly blocks: number;
  /** Whether somebody waits there to be fetched. */
  readonly hasPeople: boolean;
}

/** Nowhere is ground lower: in hollows. */
const LOWEST_Y = footOf(1);
/** So high are the stones on top of a wall. */
const COPING = 32;
/** How much darker the foot of the ground is for each pixel of its height. */
const DARKENING = 1 / 800;
/** The highest ground that there is. */
const DEEPEST = 480;

/**
 * A level as the game expects it: scenery, blocks, boards with advice, fires, walkers and their posts, the goal, the
 * checkpoints, the hunters, the player, and last the people.
 */
export function level(plan: LevelPlan, dress: Dress, id?: string): ComponentSource {
  const { things, hasPeople, advice, tide } = dress;
  const { cells, columns } = cellsOf(plan);
  const width = columns * CELL;
  const blocks = blocksOf(plan, dress.blocks);
  /** Where there are several items, they take turns. */
  const named = (letters: string, name: string, ...items: readonly ComponentSource[]) =>
    cells
      .filter(({ letter }) => letters.includes(letter))
      .map((cell, i) => {
        const item = items[i % items.length]!;
        return place(item, { name: `${name}${i + 1}`, ...standing(cell, item) });
      });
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
  return component(plan.name, width, SCREEN_HEIGHT, {
    id,
    clickThrough: true,
    withoutFields: true,
    parts: [
      ...sceneryOf(cells, columns, dress.scenery),
      ...(hasPeople ? [] : ledgeSceneryOf(cells, columns, dress.scenery)),
      ...blocks.map((block, i) => blockPart(block, `block${i + 1}`, dress.place)),
      ...edgesOf(cells, columns, dress.place),
      ...(tide ? blocks.flatMap((block) => shadeOf(block, dress.place)) : []),
      ...depthsOf(cells, columns, dress.depths),
      tide ? atFoot(tide(width)) : shade(dress.place, { x: 0, y: LOWEST_Y, width }),
      ...boards,
      ...hunters.slice(0, -1),
      ...named(hasPeople ? 'f' : 'fF', 'fire', ...things.fires),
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
function shade({ palette }: Place, { x, y, width }: Pick<MadeBlock, 'x' | 'y' | 'width'>): PartSource {
  const height = SCREEN_HEIGHT - y;
  const most = 0.2 + height * DARKENING;
  const dark = verticalGradient(faded(palette.hud, 0), faded(palette.hud, most));
  return picture(art(80, height, box(0, 0, 80, height, 0, dark)), { x, y, width, tiled: true });
}

/** Walls grow dark from their tops on. */
const shadeOf = ({ kind, y, ...block }: MadeBlock, place: Place): PartSource[] =>
  kind === 'ground' ? [shade(place, { ...block, y: y + COPING })] : [];

const atFoot = (item: ComponentSource): PartSource => place(item, { y: SCREEN_HEIGHT - item.height });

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
