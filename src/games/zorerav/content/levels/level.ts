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
import type { Environment } from '../environments.ts';
import type { LevelObjects } from '../levelObjects.ts';
import { hunter, person, player, walker } from '../levelObjects.ts';
import type { LevelBlock } from './blocks.ts';
import { blocksOf } from './blocks.ts';
import { edgesOf } from './edges.ts';
import type { DecorationLayer } from './groundDecorations.ts';
import { groundDecorationsOf } from './groundDecorations.ts';
import type { Cell, LevelPlan } from './Plan.ts';
import { bottomYOf, CELL_PX, cellsOf, SCREEN_HEIGHT } from './Plan.ts';
import { ledgeSceneryOf, sceneryOf } from './scenery.ts';

/** Everything that is drawn differently in the two games. */
interface LevelLook {
  readonly environment: Environment;
  readonly objects: LevelObjects;
  /** Trees and buildings behind the characters. */
  readonly scenery: readonly Art[];
  readonly groundDecorations: readonly DecorationLayer[];
  /** Returns water in front of the ground, for a level of the given width. */
  readonly water?: (width: number) => ComponentSource;
  readonly hintBoards: readonly [Art, Art];
  /** The ground, rocks and planks are split into this many blocks. */
  readonly blockCount: number;
  /** Whether the level has people to rescue. */
  readonly hasPeople: boolean;
}

/** Height of the ground in hollows, where it is lowest. */
const HOLLOW_GROUND_Y = bottomYOf(1);
/** Height of the stones on top of a wall. */
const COPING_HEIGHT_PX = 32;
/** Additional opacity of the shade at the bottom, for each pixel of the ground's height. */
const SHADE_PER_PX = 1 / 800;
const MAX_GROUND_HEIGHT_PX = 480;

/**
 * Creates a level from a plan. Its parts are in a fixed order: scenery, blocks, hint boards, fires, walkers and their
 * posts, the goal, the checkpoints, the hunters, the player, and the people.
 */
export function level(plan: LevelPlan, look: LevelLook, id?: string): ComponentSource {
  const { objects, hasPeople, hintBoards, water } = look;
  const { cells, columns } = cellsOf(plan);
  const width = columns * CELL_PX;
  const blocks = blocksOf(plan, look.blockCount);
  /** Places an object at each square with one of the letters. Several objects are used alternately. */
  const objectsAt = (letters: string, name: string, ...items: readonly ComponentSource[]) =>
    cells
      .filter(({ letter }) => letters.includes(letter))
      .map((cell, i) => {
        const item = items[i % items.length]!;
        return place(item, { name: `${name}${i + 1}`, ...bottomCenterOf(cell, item) });
      });
  const singleObjectAt = (letter: string, name: string, item: ComponentSource) =>
    objectsAt(letter, name, item).map((part) => ({ ...part, name }));
  const hintBoardParts = cells
    .filter(({ letter }) => letter === '1' || letter === '2')
    .map(({ letter, column, row }) =>
      picture(hintBoards[letter === '1' ? 0 : 1], {
        x: (column + 0.5) * CELL_PX,
        y: bottomYOf(row),
      }),
    );
  const hunters = objectsAt('B', 'boss', hunter);
  return component(plan.name, width, SCREEN_HEIGHT, {
    id,
    clickThrough: true,
    withoutFields: true,
    parts: [
      ...sceneryOf(cells, columns, look.scenery),
      ...(hasPeople ? [] : ledgeSceneryOf(cells, columns, look.scenery)),
      ...blocks.map((block, i) => blockPart(block, `block${i + 1}`, look.environment)),
      ...edgesOf(cells, columns, look.environment),
      ...(water ? blocks.flatMap((block) => wallShadeOf(block, look.environment)) : []),
      ...groundDecorationsOf(cells, columns, look.groundDecorations),
      water
        ? atScreenBottom(water(width))
        : groundShade(look.environment, { x: 0, y: HOLLOW_GROUND_Y, width }),
      ...hintBoardParts,
      ...hunters.slice(0, -1),
      ...objectsAt(hasPeople ? 'f' : 'fF', 'fire', ...objects.fires),
      ...objectsAt('m', 'man', walker),
      ...objectsAt('r', 'redP', objects.walkerPost),
      ...singleObjectAt('E', 'end', objects.goal),
      ...objectsAt('S', 'save', objects.checkpoint),
      ...hunters.slice(-1),
      ...singleObjectAt('P', 'player', player),
      ...(hasPeople ? objectsAt('p', 'ren', person) : []),
    ],
  });
}

/** Darkens the ground towards the bottom of the screen. High ground gets darker. */
function groundShade(
  { palette }: Environment,
  { x, y, width }: Pick<LevelBlock, 'x' | 'y' | 'width'>,
): PartSource {
  const height = SCREEN_HEIGHT - y;
  const maxOpacity = 0.2 + height * SHADE_PER_PX;
  const shadeGradient = verticalGradient(faded(palette.hud, 0), faded(palette.hud, maxOpacity));
  return picture(art(80, height, box(0, 0, 80, height, 0, shadeGradient)), { x, y, width, tiled: true });
}

/** Darkens a wall, except for the stones on top. */
const wallShadeOf = ({ kind, y, ...block }: LevelBlock, environment: Environment): PartSource[] =>
  kind === 'ground' ? [groundShade(environment, { ...block, y: y + COPING_HEIGHT_PX })] : [];

const atScreenBottom = (item: ComponentSource): PartSource => place(item, { y: SCREEN_HEIGHT - item.height });

/** Returns the position of an object that stands in the middle of a square. */
const bottomCenterOf = ({ column, row }: Cell, { width, height }: ComponentSource) => ({
  x: (column + 0.5) * CELL_PX - width / 2,
  y: bottomYOf(row) - height,
});

function blockPart(
  { kind, ...area }: LevelBlock,
  name: string,
  { palette, groundMaterial, plankMaterial }: Environment,
): PartSource {
  if (kind === 'end') return shape('none', { name, ...area });
  if (kind === 'ground')
    return picture(groundStrip(palette, groundMaterial, MAX_GROUND_HEIGHT_PX), {
      name,
      ...area,
      tiled: true,
    });
  return picture(
    platform(palette, kind === 'board' ? plankMaterial : groundMaterial, area.width, area.height),
    {
      name,
      ...area,
    },
  );
}
