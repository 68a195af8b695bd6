import type { Art, ComponentSource, PartSource } from '#kit';
import {
  artAt,
  Chance,
  component,
  groundStrip,
  line,
  mirrored,
  OUTLINE,
  path,
  picture,
  place,
  platform,
  platformKinds,
  shape,
} from '#kit';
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
const DEEPEST = 480;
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
      ...edgesOf(cells, columns, dress.place),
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

/** What covers the ground reaches over its edge to the left. */
function lip({ palette, ground }: Place): Art {
  const { cover } = platformKinds[ground](palette);
  const way = 'M24 2.25 H5 Q-5 2.25 -5 12 V17 Q-5 25 3 25 Q11 25 12 20';
  return artAt(-8, 0, 32, 28, path(`${way} H24z`, cover) + line(way, OUTLINE, LINE));
}

/** How the ground ends at each step up or down. A post before it hides its lip. */
function edgesOf(cells: readonly Cell[], columns: number, place: Place): PartSource[] {
  const heights = heightsOf(cells, columns);
  const posts = new Set(cells.filter(({ letter }) => letter === 'r').map(({ column }) => column));
  const left = lip(place);
  const right = mirrored(left);
  return heights.flatMap((height, column) => {
    const before = heights[column - 1] ?? height;
    if (before === height) return [];
    const [top, foot] = [footOf(Math.max(height, before)), footOf(Math.min(height, before))];
    const isUp = height > before;
    const x = column * CELL;
    const edge = shape('rect', {
      x: isUp ? x : x - LINE,
      y: top,
      width: LINE,
      height: foot - top + LINE,
      color: OUTLINE,
    });
    return posts.has(isUp ? column - 1 : column)
      ? [edge]
      : [edge, picture(isUp ? left : right, { x, y: top })];
  });
}

/** Trees and the like, wherever there is room. */
function sceneryOf(cells: readonly Cell[], columns: number, { scenery }: Dress): PartSource[] {
  const chance = new Chance(columns);
  const heights = heightsOf(cells, columns);
  /** How many squares must be free beside something. */
  const room = (letter: string) => (letter === 'f' || letter === 'F' ? 1 : '12SErB'.includes(letter) ? 3 : 0);
  const hasRoom = (column: number, half: number) =>
    heights
      .slice(Math.max(column - half, 0), column + half + 1)
      .every((height) => height === heights[column]) &&
    !cells.some(({ letter, column: at }) => room(letter) && Math.abs(at - column) < room(letter) + half);
  const places = Array.from({ length: Math.floor(columns / SPACING) }, (_, i) =>
    Math.round((i + chance.between(0.2, 0.8)) * SPACING),
  );
  let last: Art | undefined;
  return places.flatMap((column) => {
    const fitting = scenery.filter((art) => art !== last && hasRoom(column, Math.ceil(art.width / 2 / CELL)));
    if (fitting.length === 0) return [];
    last = chance.pick(fitting);
    return picture(last, { x: (column + 0.5) * CELL, y: footOf(heights[column]!) + 4 });
  });
}
