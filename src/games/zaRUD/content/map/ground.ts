/*
 * Draws the map's ground as one component, layer by layer. The lands and paths feed two things:
 * the shapes that are painted, and the test that keeps giants off them. The constants depend on
 * each other in order, since `sights` must exist before `flowers` is filtered against it. Nothing
 * is computed again after loading.
 */
import type { PointData } from 'pixi.js';
import type { Art, Color, PartSource } from '#kit';
import {
  art,
  artAt,
  at,
  Chance,
  component,
  compose,
  darker,
  groundShadow,
  groundTile,
  lighter,
  line,
  moved,
  picture,
  scatteredPoints,
  sceneIcon,
  shape,
  tiledBeyond,
  times,
  tree,
  tuft,
  woodsAround,
} from '#kit';
import { sweets as p } from '../palette.ts';
import { biscuit } from './biscuit.ts';
import type { Land } from './lands.ts';
import { bloom, lands } from './lands.ts';
import type { Area } from './plan.ts';
import { MAP } from './plan.ts';
import { strewn } from './strewn.ts';

/**
 * These rectangles also push giants away, with 50 px to spare at the sides, 20 above and 130
 * below, since a giant rises upward from its position.
 */
const paths: readonly Area[] = [
  [220, 1180, 2400, 100],
  [900, 420, 100, 800],
  [200, 560, 100, 700],
  [1000, 420, 1650, 100],
  [1930, 420, 100, 800],
  [2600, 420, 100, 900],
  [1500, 1200, 100, 560],
];

/**
 * `grown` widens all four sides, so the size increases by twice its value: the path at 200, 560
 * becomes 116 by 716 px at 192, 552 when grown by 8.
 */
const blob = ([x, y, width, height]: Area, color: Color, grown = 0): PartSource =>
  shape('rect', {
    x: x - grown,
    y: y - grown,
    width: width + 2 * grown,
    height: height + 2 * grown,
    color,
    radius: Math.min(110, Math.min(width, height) / 2) + grown,
  });

const SPRINKLES = 190;
/** Sugar, a shade lighter and a shade darker than what it lies on. */
const sprinkles = (color: Color): Art => {
  const chance = new Chance(7);
  // The multipliers spread the grains without visible rows. Their centers stay between 20 and 154
  // across and 24 and 134 down, so a grain 14 px long stays inside the tile at any angle.
  const grains = times(9, (i) =>
    moved(
      20 + ((i * 67) % 150),
      24 + ((i * 109) % 145),
      line('M-7 0 h14', i % 2 ? lighter(color, 0.5) : darker(color, 0.09), 7),
      chance.between(0, 180),
    ),
  );
  return art(SPRINKLES, SPRINKLES, grains);
};
/**
 * The land 960 by 205 px gets 5 tiles by 1. The remainders of 10 and 15 px are halved, so the
 * sugar starts 5 px in and 7.5 px down.
 */
const sugar = ({ area: [x, y, width, height], color }: Land): PartSource =>
  // Whole tiles: none of the grains is cut.
  picture(sprinkles(color), {
    x: x + (width % SPRINKLES) / 2,
    y: y + (height % SPRINKLES) / 2,
    width: width - (width % SPRINKLES),
    height: height - (height % SPRINKLES),
    tiled: true,
  });

/** Large soft ones, a shade darker: the light falls unevenly. */
const patches = ({ area: [x, y, width, height], color }: Land): PartSource[] =>
  scatteredPoints(Math.round((width * height) / 110_000), [x + 30, y + 40, width - 330, height - 190]).map(
    (at, i) =>
      shape('ellipse', {
        ...at,
        width: 210 + (i % 3) * 40,
        height: 90 + (i % 2) * 34,
        color: darker(color, 0.12),
        alpha: 0.3,
      }),
  );

/** A sweet as large as a tree, on a stick or on its own foot. */
const giant = (name: `noto:${string}`, size: number): Art =>
  compose(
    artAt(-size / 2, -12, size, 24, groundShadow(size * 0.36, 10)),
    at(-size / 2, -size + 8, sceneIcon(name, size)),
  );
/**
 * Picked in turn after `sights` is sorted by height on the map, so adding one here changes what
 * stands at nearly every position.
 */
const giants = [
  giant('noto:cupcake', 120),
  tree(p, 'blossom'),
  giant('noto:soft-ice-cream', 130),
  tree(p, 'round'),
];

/** Nobody comes behind what stands along the upper edge. */
const wood = Array.from({ length: 30 }, (_, i) => {
  const x = 40 + i * 101;
  const y = 62 + (i % 3) * 18;
  // The pattern repeats every four: round tree, blossom tree, lollipop, blossom tree in its other
  // variant. Round trees always get variant 0.
  const what =
    i % 4 === 2 ? sceneIcon('noto:lollipop', 130) : tree(p, i % 2 ? 'blossom' : 'round', (i >> 1) % 2);
  return picture(what, i % 4 === 2 ? { x: x - 65, y: y - 130 } : { x, y });
});

/** What a giant covers: another one or a flower would grow out of it. */
const GIANT = { width: 150, height: 180 } as const;
/**
 * A missing coordinate counts as 0, because x and y are optional on a part.
 */
const isClear = (giant: PointData, { x = 0, y = 0 }: Partial<PointData>): boolean =>
  Math.abs(giant.x - x) > GIANT.width || Math.abs(giant.y - y) > GIANT.height;

/** Stand where no land and no path is, and fall over nobody who fights. */
const sights = scatteredPoints(150, [60, 300, MAP.width - 120, MAP.height - 330])
  .filter(({ x, y }) =>
    [...lands.map(({ area }) => area), ...paths].every(
      ([left, top, width, height]) =>
        x < left - 50 || x > left + width + 50 || y < top - 20 || y > top + height + 130,
    ),
  )
  .filter((at, i, all) => all.slice(0, i).every((other) => isClear(other, at)))
  .sort((a, b) => a.y - b.y);
/**
 * Each flower of a group is tested singly, so a group near a giant may lose only some of its
 * flowers.
 */
const flowers = strewn([bloom(2), tuft(p), bloom(6)], [0, 120, MAP.width, MAP.height - 120], 200).filter(
  (flower) => sights.every((giant) => isClear(giant, flower)),
);

/**
 * `sights` is sorted by y, so a giant lower on the map is drawn later and stands in front of those
 * behind it.
 */
export const MapGround = component('MapGround', MAP.width, MAP.height, {
  clickThrough: true,
  parts: [
    picture(groundTile({ ...p, ground: darker(p.ground, 0.13) }, 'grass'), tiledBeyond(MAP)),
    ...woodsAround(MAP, [tree(p, 'blossom'), tree(p, 'round'), tree(p, 'blossom', 1)]),
    ...flowers,
    ...paths.map((area) => blob(area, darker(p.soil, 0.14), 8)),
    ...paths.map((area) => blob(area, p.soil)),
    shape('drawing', { ...MAP, paths: lands.flatMap(biscuit) }),
    ...lands.flatMap((land) => [...patches(land), sugar(land)]),
    ...lands.flatMap(({ area, strewn: what }) => strewn(what, area, 135)),
    ...sights.map((at, i) => picture(giants[i % giants.length]!, at)),
    ...wood,
  ],
});
