import type { PartSource } from '#kit';
import { component, group, place, shape } from '#kit';
import { countries } from './countries.ts';
import { MapGround } from './ground.ts';
import type { Area } from './plan.ts';
import { MAP } from './plan.ts';
import { MapTop } from './top.ts';
import { SHOP, walls } from './walls.ts';

const marker = (name: string, index: number, [x, y, width, height]: Area): PartSource =>
  shape('none', { name, index, x, y, width, height });

/** The children lie in the order that code relies on. */
export const ArenaMap = component('ArenaMap', MAP.width, MAP.height, {
  parts: [
    place(MapGround, { name: 'ground', index: 0 }),
    ...walls.slice(0, 12),
    marker('start', 13, [480, 1000, 0, 0]),
    ...walls.slice(12),
    place(MapTop, { name: 'top', index: 44 }),
    marker('shop', 45, [SHOP.x - 120, SHOP.y, 240, 70]),
    ...countries.map(({ area }, i) => marker(`map${i}`, 46 + i, area)),
    group('walls'),
  ],
});
