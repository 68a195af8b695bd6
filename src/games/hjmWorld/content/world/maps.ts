import type { Color, PartSource } from '#kit';
import { component, groundTile, picture, shape, tiledBeyond, tree, woodsAround } from '#kit';
import { CELL } from '../goods/blocks.ts';
import { entrances } from '../goods/entrances.ts';
import { wild } from '../palette.ts';
import { country } from './country.ts';
import { hutInside } from './home.ts';
import { HOME, mines, SIDE } from './plan.ts';

const WORLD = { width: SIDE, height: SIDE } as const;

const trees = [tree(wild, 'round'), tree(wild, 'pine'), tree(wild, 'round', 1)];

const disc = (x: number, y: number, reach: number, color: Color, alpha: number, name?: string): PartSource =>
  shape('ellipse', { name, x: x - reach, y: y - reach, width: reach * 2, height: reach * 2, color, alpha });
/** Its name ends with the number of the mine. */
const entrance = (name: keyof typeof entrances): PartSource =>
  picture(entrances[name], { name: `Ore${name.slice(3)}`, x: HOME + mines[name].x, y: HOME + mines[name].y });

/** Of the hut's inside. */
const corner = { x: HOME - 1.5 * CELL, y: HOME - 2.5 * CELL } as const;

/** The farther out, the darker the meadows, and the deeper the mines. */
export const map = component('Map', SIDE, SIDE, {
  clickThrough: true,
  // Two live in a wider hut than one.
  controllers: { home: ['one', 'two'] },
  parts: [
    picture(groundTile(wild, 'grass'), { name: 'mp0', ...tiledBeyond(WORLD) }),
    disc(HOME, HOME, 3300, '#fff2b0', 0.1, 'mp1'),
    disc(HOME, HOME, 1500, '#fff2b0', 0.14, 'mp2'),
    ...country,
    picture(hutInside(3), { ...corner, visibleOn: { home: ['one'] } }),
    picture(hutInside(5), { ...corner, visibleOn: { home: ['two'] } }),
    entrance('kd_1'),
    entrance('kd_2'),
    entrance('kd_3'),
    ...woodsAround(WORLD, trees),
  ],
});
