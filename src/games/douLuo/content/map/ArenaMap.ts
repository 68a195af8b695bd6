/*
 * Assembles the arena from ground, walls, top layer and invisible markers, in a fixed order of
 * children. The indices leave 1 to 12 and 14 to 43 for walls, so the list has to hold 42.
 */
import type { PartSource } from '#kit';
import { component, group, place, shape } from '#kit';
import { MapGround } from './MapGround.ts';
import { MapTop } from './MapTop.ts';
import type { Area } from './plan.ts';
import { MAP_SIZE } from './plan.ts';
import { regions } from './regions.ts';
import { SHOP_POSITION, walls } from './walls.ts';

/**
 * Draws nothing; it only gives a named position or area, and `start` has no size at all.
 */
const marker = (name: string, index: number, [x, y, width, height]: Area): PartSource =>
  shape('none', { name, index, x, y, width, height });

/** Other code relies on the order of the children. */
export const ArenaMap = component('ArenaMap', MAP_SIZE.width, MAP_SIZE.height, {
  parts: [
    place(MapGround, { name: 'ground', index: 0 }),
    ...walls.slice(0, 12),
    marker('start', 13, [480, 1000, 0, 0]),
    ...walls.slice(12),
    place(MapTop, { name: 'top', index: 44 }),
    marker('shop', 45, [SHOP_POSITION.x - 120, SHOP_POSITION.y, 240, 70]),
    ...regions.map(({ area }, i) => marker(`map${i}`, 46 + i, area)),
    group('walls'),
  ],
});
