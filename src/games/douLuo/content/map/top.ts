/*
 * Builds the layer of the map that lies on the walls and lets clicks through. It lays lava into
 * the lakes, joints along the walls, tall decorations above each country, and the shop's sign.
 */
import type { PartSource } from '#kit';
import { art, bush, component, decorationAt, groundTile, line, picture, text, tree, whiteTextOn } from '#kit';
import { valley as p } from '../palette.ts';
import { countries } from './countries.ts';
import { laid, rimOf } from './ground.ts';
import type { Area } from './plan.ts';
import { MAP, THICK } from './plan.ts';
import { ice, sized } from './things.ts';
import { village } from './village.ts';
import { border, LINE_1, lavaLakes, level, SHOP, upright } from './walls.ts';

const lava = groundTile(p, 'lava');
/** Walls are built of blocks. */
const joint = (way: string) => line(way, '#5f6d94', 3.5);
/**
 * This tile is for walls that run across, the next one for walls that run down. The first two
 * border entries count as horizontal and the rest as vertical, so their order must stay.
 */
const joints = art(96, THICK, joint('M24 7 V34') + joint('M72 47 V61'));
const jointsDown = art(THICK, 96, joint('M8 48 H62'));
/** What lies on walls: nobody passes behind it. */
export const MapTop = component('MapTop', MAP.width, MAP.height, {
  clickThrough: true,
  parts: [
    ...lavaLakes.flatMap(([x, y, width, height]): PartSource[] => {
      // Leaves a frame of wall: 50 at the left and right, 46 above and 84 below, since 130 less
      // height minus the 46 shift remains at the bottom.
      const lake: Area = [x + 50, y + 46, width - 100, height - 130];
      return [rimOf(lake, '#4a3b78'), laid(lava, lake)];
    }),
    ...[...border.slice(0, 2), ...level].map(([x, y, width]) => laid(joints, [x + 20, y, width - 40, THICK])),
    ...[...border.slice(2), ...upright].map(([x, y, , height]) =>
      laid(jointsDown, [x, y + 10, THICK, height - 60]),
    ),
    ...countries.flatMap(({ area: [x, y, width], tall }) =>
      [0.05, 0.16, 0.76, 0.94].map((part, i) =>
        decorationAt(tall[i % tall.length]!, { x: x + width * part, y: y - 6 }),
      ),
    ),
    decorationAt(sized(0.9, tree(p, 'round', 1)), { x: 136, y: village.area[1] - 6 }),
    picture(bush(p, 2), { x: 262, y: village.area[1] - 4 }),
    decorationAt(sized(0.7, ice), { x: SHOP.x + 20, y: LINE_1 + 44 }),
    text('武器铺', { x: SHOP.x - 110, y: SHOP.y + 4, width: 220, height: 50, ...whiteTextOn(p.hud, 36) }),
  ],
});
