import type { Color, PartSource } from '#kit';
import { component, groundTile, picture, shape, tiledBeyondMap, tree, woodsAround } from '#kit';
import { CELL_SIZE } from '../goods/blocks.ts';
import { mineEntrances } from '../goods/mineEntrances.ts';
import { wild } from '../palette.ts';
import { hutInside } from './hutInside.ts';
import { scenery } from './scenery.ts';
import { minePositions, WORLD_CENTER, WORLD_SIDE } from './worldLayout.ts';

const WORLD_SIZE = { width: WORLD_SIDE, height: WORLD_SIDE } as const;

const trees = [tree(wild, 'round'), tree(wild, 'pine'), tree(wild, 'round', 1)];

const lightCircle = (
  x: number,
  y: number,
  radius: number,
  color: Color,
  alpha: number,
  name?: string,
): PartSource =>
  shape('ellipse', {
    name,
    x: x - radius,
    y: y - radius,
    width: radius * 2,
    height: radius * 2,
    color,
    alpha,
  });
/** The name of the part ends with the number of the mine. */
const mineEntrance = (name: keyof typeof mineEntrances): PartSource =>
  picture(mineEntrances[name], {
    name: `Ore${name.slice(3)}`,
    x: WORLD_CENTER + minePositions[name].x,
    y: WORLD_CENTER + minePositions[name].y,
  });

/** The upper left corner of the floor. */
const hutCorner = { x: WORLD_CENTER - 1.5 * CELL_SIZE, y: WORLD_CENTER - 2.5 * CELL_SIZE } as const;

/** The meadows are darker farther away from the hut, where the better mines are. */
export const worldMap = component('Map', WORLD_SIDE, WORLD_SIDE, {
  clickThrough: true,
  // The hut is wider for two players.
  controllers: { home: ['one', 'two'] },
  parts: [
    picture(groundTile(wild, 'grass'), { name: 'mp0', ...tiledBeyondMap(WORLD_SIZE) }),
    lightCircle(WORLD_CENTER, WORLD_CENTER, 3300, '#fff2b0', 0.1, 'mp1'),
    lightCircle(WORLD_CENTER, WORLD_CENTER, 1500, '#fff2b0', 0.14, 'mp2'),
    ...scenery,
    picture(hutInside(3), { ...hutCorner, visibleOn: { home: ['one'] } }),
    picture(hutInside(5), { ...hutCorner, visibleOn: { home: ['two'] } }),
    mineEntrance('kd_1'),
    mineEntrance('kd_2'),
    mineEntrance('kd_3'),
    ...woodsAround(WORLD_SIZE, trees),
  ],
});
