/*
 * Paints the ground of the map as one component whose parts run from the lowest layer to the
 * highest: grass and woods, rims, paving and paths, region floors, scenery, and the region names
 * last. edgeAround and tiledArea are used as a pair on the same Area: the first draws a rounded
 * rim, the second fills its inside with a repeated tile. The order matters, since a rim placed
 * after its tile would cover it.
 */
import type { Art, Color, PartSource } from '#kit';
import {
  component,
  darker,
  groundTile,
  picture,
  shape,
  text,
  tiledBeyondMap,
  tree,
  whiteTextOn,
  woodsAround,
} from '#kit';
import { valley as p, valleyWith } from '../palette.ts';
import type { Area } from './plan.ts';
import { MAP_SIZE } from './plan.ts';
import { regions } from './regions.ts';
import { sceneryParts } from './sceneryParts.ts';
import { village } from './village.ts';

const AREA_EDGE_WIDTH = 12;
/** The paved area in front of the shop. */
const MARKET_AREA: Area = [600, 1050, 410, 200];
/**
 * The ends reach under the regions, whose floors are laid later. [990, 410, 190, 100] runs from x
 * 990 to 1180, while the columns beside it end at 1010 and start at 1160, so 20 are hidden at each
 * end.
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
 * Grows the area by the rim on all four sides: [600, 1050, 410, 200] becomes a rectangle at 588,
 * 1038 that measures 434 by 224.
 */
export const edgeAround = ([x, y, width, height]: Area, color: Color): PartSource =>
  shape('rect', {
    x: x - AREA_EDGE_WIDTH,
    y: y - AREA_EDGE_WIDTH,
    width: width + 2 * AREA_EDGE_WIDTH,
    height: height + 2 * AREA_EDGE_WIDTH,
    color,
    radius: 22,
  });
export const tiledArea = (tile: Art, [x, y, width, height]: Area): PartSource =>
  picture(tile, { x, y, width, height, tiled: true });

const regionLabel = (name: string, [x, y, width]: Area): PartSource =>
  text(name, { x, y: y + 8, width, height: 70, ...whiteTextOn(p.hud, 46), alpha: 0.7 });

const pathTile = groundTile(valleyWith({ ground: p.soil }), 'sand');
/**
 * All path rims come before the first path tile, so no rim crosses the paving where two paths
 * meet.
 */
export const MapGround = component('MapGround', MAP_SIZE.width, MAP_SIZE.height, {
  clickThrough: true,
  parts: [
    picture(groundTile(p, 'grass'), tiledBeyondMap(MAP_SIZE)),
    ...woodsAround(MAP_SIZE, [tree(p, 'round'), tree(p, 'pine'), tree(p, 'round', 1)]),
    edgeAround(MARKET_AREA, darker(p.stone, 0.2)),
    ...paths.map((area) => edgeAround(area, darker(p.soil, 0.2))),
    tiledArea(groundTile(p, 'stone'), MARKET_AREA),
    ...paths.map((area) => tiledArea(pathTile, area)),
    ...regions.flatMap(({ area, floor, edgeColor }) => [edgeAround(area, edgeColor), tiledArea(floor, area)]),
    ...[village, ...regions].flatMap(sceneryParts),
    ...regions.map(({ name, area }) => regionLabel(name, area)),
  ],
});
