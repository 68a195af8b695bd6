/*
 * Puts the upper layer of the map together: lava inside the lakes, joints on the walls,
 * decorations along the upper wall of each region, and the shop's name. The positions derive from
 * the wall lists and region areas, so moving a wall or region moves its details too. The first two
 * entries of borderWalls have to be the horizontal ones, because the slices choose the joint tile
 * by index. Four spots per region cycle through its wallDecorations, so a list of two alternates
 * and an empty list has nothing to offer.
 */
import type { PartSource } from '#kit';
import { art, bush, component, decorationAt, groundTile, line, picture, text, tree, whiteTextOn } from '#kit';
import { valley as p } from '../palette.ts';
import { iceCrystals, scaledArt } from './decorations.ts';
import { edgeAround, tiledArea } from './MapGround.ts';
import type { Area } from './plan.ts';
import { MAP_SIZE, WALL_THICKNESS } from './plan.ts';
import { regions } from './regions.ts';
import { village } from './village.ts';
import {
  borderWalls,
  horizontalWalls,
  lavaLakes,
  ROW_WALL_1_Y,
  SHOP_POSITION,
  verticalWalls,
} from './walls.ts';

const lavaTile = groundTile(p, 'lava');
/** Gaps between the blocks of a wall. */
const jointLine = (d: string) => line(d, '#5f6d94', 3.5);
/**
 * Exactly as high as a wall is thick, so it repeats only sideways, with two staggered joints every
 * 96.
 */
const horizontalJoints = art(96, WALL_THICKNESS, jointLine('M24 7 V34') + jointLine('M72 47 V61'));
const verticalJoints = art(WALL_THICKNESS, 96, jointLine('M8 48 H62'));
/** Everything on top of the walls. Characters can't get behind it. */
export const MapTop = component('MapTop', MAP_SIZE.width, MAP_SIZE.height, {
  clickThrough: true,
  parts: [
    ...lavaLakes.flatMap(([x, y, width, height]): PartSource[] => {
      // The lava is inset by 50 at the sides, 46 at the top and 84 at the bottom (130 - 46). A
      // lake must therefore be wider than 100 and higher than 130.
      const lake: Area = [x + 50, y + 46, width - 100, height - 130];
      return [edgeAround(lake, '#4a3b78'), tiledArea(lavaTile, lake)];
    }),
    ...[...borderWalls.slice(0, 2), ...horizontalWalls].map(([x, y, width]) =>
      tiledArea(horizontalJoints, [x + 20, y, width - 40, WALL_THICKNESS]),
    ),
    ...[...borderWalls.slice(2), ...verticalWalls].map(([x, y, , height]) =>
      tiledArea(verticalJoints, [x, y + 10, WALL_THICKNESS, height - 60]),
    ),
    ...regions.flatMap(({ area: [x, y, width], wallDecorations }) =>
      [0.05, 0.16, 0.76, 0.94].map((share, i) =>
        decorationAt(wallDecorations[i % wallDecorations.length]!, { x: x + width * share, y: y - 6 }),
      ),
    ),
    decorationAt(scaledArt(0.9, tree(p, 'round', 1)), { x: 136, y: village.area[1] - 6 }),
    picture(bush(p, 2), { x: 262, y: village.area[1] - 4 }),
    decorationAt(scaledArt(0.7, iceCrystals), { x: SHOP_POSITION.x + 20, y: ROW_WALL_1_Y + 44 }),
    text('武器铺', {
      x: SHOP_POSITION.x - 110,
      y: SHOP_POSITION.y + 4,
      width: 220,
      height: 50,
      ...whiteTextOn(p.hud, 36),
    }),
  ],
});
