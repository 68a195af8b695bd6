import type { PartSource } from '#kit';
import { component, groundTile, picture, shape } from '#kit';
import { CELL } from '../goods/blocks.ts';
import { entrances } from '../goods/entrances.ts';
import { wild } from '../palette.ts';

/** The side of the world: 105 cells. */
const SIDE = 105 * CELL;
const HOME = SIDE / 2;
const ARENA = 3000;

const ground = groundTile(wild, 'grass');
const around = (reach: number, color: `#${string}`, alpha: number, name: string): PartSource =>
  shape('ellipse', {
    name,
    x: HOME - reach,
    y: HOME - reach,
    width: reach * 2,
    height: reach * 2,
    color,
    alpha,
  });

const entrance = (name: keyof typeof entrances, x: number, y: number): PartSource =>
  picture(entrances[name], { name: `Ore${name.slice(3)}`, x, y });

/** Meadows around the home; the mines lie farther out the deeper they are. */
export const map = component('Map', SIDE, SIDE, {
  hollow: true,
  parts: [
    picture(ground, { name: 'mp0', width: SIDE, height: SIDE, tiled: true }),
    around(3300, '#fff2b0', 0.1, 'mp1'),
    around(1500, '#fff2b0', 0.14, 'mp2'),
    entrance('kd_1', HOME + 150, HOME + 176),
    entrance('kd_2', HOME + 1150, HOME - 900),
    entrance('kd_3', HOME - 2500, HOME + 1900),
  ],
});

export const mapTrial = component('MapTrial', ARENA, ARENA, {
  hollow: true,
  parts: [picture(groundTile(wild, 'stone'), { name: 'ground', width: ARENA, height: ARENA, tiled: true })],
});
