import type { Color, PartSource } from '#kit';
import { beyond, component, groundTile, picture, shape, tree, woodsAround } from '#kit';
import { CELL } from '../goods/blocks.ts';
import { entrances } from '../goods/entrances.ts';
import { wild } from '../palette.ts';

/** The side of the world: 105 cells. */
const SIDE = 105 * CELL;
const HOME = SIDE / 2;
const WORLD = { width: SIDE, height: SIDE } as const;

const trees = [tree(wild, 'round'), tree(wild, 'pine'), tree(wild, 'round', 1)];

const disc = (x: number, y: number, reach: number, color: Color, alpha: number, name?: string): PartSource =>
  shape('ellipse', { name, x: x - reach, y: y - reach, width: reach * 2, height: reach * 2, color, alpha });
/** Its name ends with the number of the mine. */
const entrance = (name: keyof typeof entrances, x: number, y: number): PartSource =>
  picture(entrances[name], { name: `Ore${name.slice(3)}`, x, y });

/** The farther out, the darker the meadows, and the deeper the mines. */
export const map = component('Map', SIDE, SIDE, {
  hollow: true,
  // Two live in a wider hut than one.
  controllers: { home: ['one', 'two'] },
  parts: [
    picture(groundTile(wild, 'grass'), { name: 'mp0', ...beyond(WORLD) }),
    disc(HOME, HOME, 3300, '#fff2b0', 0.1, 'mp1'),
    disc(HOME, HOME, 1500, '#fff2b0', 0.14, 'mp2'),
    picture(groundTile(wild, 'planks'), {
      x: HOME - 1.5 * CELL,
      y: HOME - 2.5 * CELL,
      width: 3 * CELL,
      height: 4 * CELL,
      tiled: true,
      pages: { home: { two: { width: 5 * CELL } } },
    }),
    entrance('kd_1', HOME + 30, HOME + 174),
    entrance('kd_2', HOME + 1150, HOME - 900),
    entrance('kd_3', HOME - 2500, HOME + 1900),
    ...woodsAround(WORLD, trees),
  ],
});

const ARENA = 3000;
const RED: Color = '#a8443a';
const GOLD: Color = '#e8b84a';

/** A carpet along an edge of the arena; nothing stands in the way there. */
const hems = [0, 1, 2, 3].flatMap((i) => {
  const strip = (from: number, deep: number, color: Color) => {
    const far = i % 2 ? ARENA - from - deep : from;
    const along = { x: from, y: far, width: ARENA - 2 * from, height: deep };
    const across = { x: far, y: from, width: deep, height: ARENA - 2 * from };
    return shape('rect', { ...(i < 2 ? along : across), color });
  };
  return [strip(0, 90, RED), strip(90, 12, GOLD)];
});

export const mapTrial = component('MapTrial', ARENA, ARENA, {
  hollow: true,
  parts: [
    picture(groundTile(wild, 'stone'), beyond({ width: ARENA, height: ARENA })),
    ...woodsAround({ width: ARENA, height: ARENA }, trees),
    ...hems,
    disc(ARENA / 2, ARENA / 2, 332, GOLD, 0.9),
    disc(ARENA / 2, ARENA / 2, 320, RED, 1),
    disc(ARENA / 2, ARENA / 2, 236, GOLD, 0.9),
    disc(ARENA / 2, ARENA / 2, 228, '#b9554a', 1),
  ],
});
