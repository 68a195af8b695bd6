/*
 * Builds the ground component from the list of countries, the village and the fixed paths. Its
 * parts are stacked in the order of the list, so rims lie under the tiles that fill them, floors
 * under the scenery, and the names above both. rimOf and laid take the same rectangle, which keeps
 * a rim and its filling aligned.
 */
import type { Art, Color, PartSource } from '#kit';
import {
  component,
  darker,
  groundTile,
  picture,
  shape,
  text,
  tiledBeyond,
  tree,
  whiteTextOn,
  woodsAround,
} from '#kit';
import { valley as p, tinted } from '../palette.ts';
import { countries } from './countries.ts';
import type { Area } from './plan.ts';
import { MAP } from './plan.ts';
import { partsOf } from './scene.ts';
import { village } from './village.ts';

const EDGE = 12;
/** The paved place before the shop. */
const MARKET: Area = [600, 1050, 410, 200];
/**
 * The first entry ends at y 1200 (780 + 420), where the third begins, so together they form one
 * road from 780 to 1900. The second branches off it at y 1260.
 */
const paths: readonly Area[] = [
  [430, 780, 100, 420],
  [430, 1260, 900, 100],
  [430, 1200, 100, 700],
  [2000, 1260, 420, 100],
  [3020, 1260, 420, 100],
  [990, 410, 190, 100],
  [2040, 410, 190, 100],
  [990, 2110, 190, 100],
  [2040, 2110, 190, 100],
  [1525, 790, 100, 190],
  [1525, 1640, 100, 190],
  [2575, 790, 100, 190],
  [2575, 1640, 100, 190],
];

/**
 * [430, 780, 100, 420] turns into a rectangle at 418, 768 that measures 124 by 444.
 */
export const rimOf = ([x, y, width, height]: Area, color: Color): PartSource =>
  shape('rect', {
    x: x - EDGE,
    y: y - EDGE,
    width: width + 2 * EDGE,
    height: height + 2 * EDGE,
    color,
    radius: 22,
  });
export const laid = (tile: Art, [x, y, width, height]: Area): PartSource =>
  picture(tile, { x, y, width, height, tiled: true });

const sign = (name: string, [x, y, width]: Area): PartSource =>
  text(name, { x, y: y + 8, width, height: 70, ...whiteTextOn(p.hud, 46), alpha: 0.7 });

/**
 * The sand pattern takes its colour from ground, so the soil colour is passed in under that name.
 */
const trodden = groundTile(tinted({ ground: p.soil }), 'sand');
export const MapGround = component('MapGround', MAP.width, MAP.height, {
  clickThrough: true,
  parts: [
    picture(groundTile(p, 'grass'), tiledBeyond(MAP)),
    ...woodsAround(MAP, [tree(p, 'round'), tree(p, 'pine'), tree(p, 'round', 1)]),
    rimOf(MARKET, darker(p.stone, 0.2)),
    ...paths.map((area) => rimOf(area, darker(p.soil, 0.2))),
    laid(groundTile(p, 'stone'), MARKET),
    ...paths.map((area) => laid(trodden, area)),
    ...countries.flatMap(({ area, floor, edge }) => [rimOf(area, edge), laid(floor, area)]),
    ...[village, ...countries].flatMap(partsOf),
    ...countries.map(({ name, area }) => sign(name, area)),
  ],
});
