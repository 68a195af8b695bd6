import type { Art, Color, PartSource } from '#kit';
import {
  artAt,
  beyond,
  component,
  darker,
  evenly,
  faded,
  flower,
  groundTile,
  oval,
  picture,
  rimmed,
  scaled,
  shape,
  text,
  tree,
  tuft,
  woodsAround,
} from '#kit';
import { valley as p } from '../palette.ts';
import type { Country } from './countries.ts';
import { countries, tinted } from './countries.ts';
import type { Area } from './plan.ts';
import { columns, MAP, PLACE } from './plan.ts';
import { slimeMeadow } from './slimeMeadow.ts';

const EDGE = 12;
/** Flowers grow before the houses. */
const VILLAGE: Area = [columns[0], 1350, PLACE.width, 340];
export const GARDEN: Area = [60, 960, 380, 380];
/** The paved place before the shop. */
const MARKET: Area = [600, 1050, 410, 200];
const paths: readonly Area[] = [
  [430, 780, 100, 420],
  [430, 1260, 900, 100],
  [430, 1200, 100, 700],
  [2000, 1260, 420, 100],
  [3020, 1260, 420, 100],
];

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

export const strewn = (what: readonly Art[], [x, y, width, height]: Area, count: number): PartSource[] =>
  evenly(count, [x + 60, y + 60, width - 120, height - 90]).map((at, i) =>
    picture(what[i % what.length]!, at),
  );

const sign = (name: string, [x, y, width]: Area): PartSource =>
  text(name, { x, y: y + 8, width, height: 70, ...rimmed(p.hud, 46), alpha: 0.7 });

/** Where the ground is darker or lighter. */
const patch = (color: Color): Art => artAt(-150, -54, 300, 108, oval(0, 0, 150, 54, color));
const patches = ({ edge, area }: Country): PartSource[] =>
  strewn([patch(faded(edge, 0.2)), scaled(0.6, patch(faded('#ffffff', 0.08)))], inside(area, 110), 9);
const inside = ([x, y, width, height]: Area, by: number): Area => [
  x + by,
  y + by / 2,
  width - 2 * by,
  height - by,
];

const trodden = groundTile(tinted({ ground: p.soil }), 'sand');
export const MapGround = component('MapGround', MAP.width, MAP.height, {
  hollow: true,
  parts: [
    picture(groundTile(p, 'grass'), beyond(MAP)),
    ...woodsAround(MAP, [tree(p, 'round'), tree(p, 'pine'), tree(p, 'round', 1)]),
    rimOf(MARKET, darker(p.stone, 0.2)),
    ...paths.map((area) => rimOf(area, darker(p.soil, 0.2))),
    laid(groundTile(p, 'stone'), MARKET),
    ...paths.map((area) => laid(trodden, area)),
    ...countries.flatMap(({ area, floor, edge }) => [rimOf(area, edge), laid(floor, area)]),
    ...countries.flatMap(patches),
    ...countries.flatMap(({ area, strewn: what }) => strewn(what, area, area[3] > PLACE.height ? 30 : 18)),
    ...slimeMeadow(countries[0]!.area),
    ...countries.map(({ name, area }) => sign(name, area)),
    ...strewn([flower(p, 2), tuft(p), flower(p, 4)], VILLAGE, 8),
    ...strewn([scaled(0.8, flower(p, 1)), tuft(p), tuft(p), scaled(0.8, flower(p, 3))], GARDEN, 9),
  ],
});
