/*
 * Builds the picture beneath the whole map, from the grass up to the trees along the upper edge.
 * All positions are computed once, when the module loads. Clearings and paths are drawn and also
 * serve as forbidden zones, so moving one changes where trees and large sweets stand. Large
 * objects are placed first, and flowers that would come too close to one are then dropped.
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
  tiledBeyondMap,
  times,
  tree,
  tuftOfGrass,
  woodsAround,
} from '#kit';
import { sweets as p } from '../palette.ts';
import { biscuit } from './biscuit.ts';
import type { Clearing } from './clearings.ts';
import { clearings, smallFlower } from './clearings.ts';
import type { Area } from './mapPlan.ts';
import { MAP_SIZE } from './mapPlan.ts';
import { scatterDecorations } from './scatterDecorations.ts';

/**
 * Both ends of a path should lie inside clearings or other paths, which cover them. The second
 * one, for example, runs from y 420 in one clearing to y 1220 in another.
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
 * The margin is added to the radius as well, so a widened area keeps the same shape. A path 100 px
 * thick has radius 50; with margin 8 it is 116 px thick with radius 58, still fully round at its
 * ends.
 */
const roundedArea = ([x, y, width, height]: Area, color: Color, margin = 0): PartSource =>
  shape('rect', {
    x: x - margin,
    y: y - margin,
    width: width + 2 * margin,
    height: height + 2 * margin,
    color,
    radius: Math.min(110, Math.min(width, height) / 2) + margin,
  });

const SUGAR_TILE_SIZE = 190;
/** Grains of sugar, some lighter and some darker than the ground. */
const sugarTile = (color: Color): Art => {
  // Created anew with the same number for each tile, so the angles don't depend on how many tiles
  // were made before.
  const random = new Chance(7);
  const grains = times(9, (i) =>
    moved(
      20 + ((i * 67) % 150),
      24 + ((i * 109) % 145),
      line('M-7 0 h14', i % 2 ? lighter(color, 0.5) : darker(color, 0.09), 7),
      random.between(0, 180),
    ),
  );
  return art(SUGAR_TILE_SIZE, SUGAR_TILE_SIZE, grains);
};
/**
 * Half of what remains after the whole tiles goes to each side. A clearing 1460 px wide holds 7
 * tiles, 1330 px, and the sugar starts 65 px from its left edge.
 */
const sugarLayer = ({ area: [x, y, width, height], color }: Clearing): PartSource =>
  // Only whole tiles, so that no grain is cut off at the edge.
  picture(sugarTile(color), {
    x: x + (width % SUGAR_TILE_SIZE) / 2,
    y: y + (height % SUGAR_TILE_SIZE) / 2,
    width: width - (width % SUGAR_TILE_SIZE),
    height: height - (height % SUGAR_TILE_SIZE),
    tiled: true,
  });

/** Large, slightly darker ellipses that make the ground look uneven. */
const darkPatches = ({ area: [x, y, width, height], color }: Clearing): PartSource[] =>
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

/** A sweet as large as a tree, with a shadow. */
const largeSweet = (name: `noto:${string}`, size: number): Art =>
  compose(
    artAt(-size / 2, -12, size, 24, groundShadow(size * 0.36, 10)),
    at(-size / 2, -size + 8, sceneIcon(name, size)),
  );
const largeObjects = [
  largeSweet('noto:cupcake', 120),
  tree(p, 'blossom'),
  largeSweet('noto:soft-ice-cream', 130),
  tree(p, 'round'),
];

/** Trees and lollipops along the upper edge of the map, where the player can't walk behind them. */
const upperEdgeTrees = Array.from({ length: 30 }, (_, i) => {
  const x = 40 + i * 101;
  const y = 62 + (i % 3) * 18;
  const art =
    i % 4 === 2 ? sceneIcon('noto:lollipop', 130) : tree(p, i % 2 ? 'blossom' : 'round', (i >> 1) % 2);
  // A tree is placed by its foot, but an icon by its upper left corner, so the lollipop is shifted
  // by half its width and its full height.
  return picture(art, i % 4 === 2 ? { x: x - 65, y: y - 130 } : { x, y });
});

/** Minimum distance between large objects, and between them and flowers, so that they don't overlap. */
const LARGE_OBJECT_SPACING = { width: 150, height: 180 } as const;
/**
 * Being farther away on one axis is enough: 151 px sideways passes even at the same height, while
 * exactly 150 and 180 px fails. The filter below compares each position with all earlier
 * candidates, including those it has dropped itself.
 */
const isFarFrom = (largeObject: PointData, { x = 0, y = 0 }: Partial<PointData>): boolean =>
  Math.abs(largeObject.x - x) > LARGE_OBJECT_SPACING.width ||
  Math.abs(largeObject.y - y) > LARGE_OBJECT_SPACING.height;

/** Positions of large objects, away from clearings and paths, so that they never hide a fight. */
const largeObjectPositions = scatteredPoints(150, [60, 300, MAP_SIZE.width - 120, MAP_SIZE.height - 330])
  .filter(({ x, y }) =>
    [...clearings.map(({ area }) => area), ...paths].every(
      ([left, top, width, height]) =>
        x < left - 50 || x > left + width + 50 || y < top - 20 || y > top + height + 130,
    ),
  )
  .filter((at, i, all) => all.slice(0, i).every((other) => isFarFrom(other, at)))
  .sort((a, b) => a.y - b.y);
/**
 * Not checked against clearings or paths, because those are drawn later and cover the flowers.
 */
const flowers = scatterDecorations(
  [smallFlower(2), tuftOfGrass(p), smallFlower(6)],
  [0, 120, MAP_SIZE.width, MAP_SIZE.height - 120],
  200,
).filter((flower) => largeObjectPositions.every((position) => isFarFrom(position, flower)));

/**
 * The order of the parts is the order of the layers. All dark path rims come before all path
 * surfaces; drawn path by path, the rim of one would cut across another at a crossing.
 */
export const MapGround = component('MapGround', MAP_SIZE.width, MAP_SIZE.height, {
  clickThrough: true,
  parts: [
    picture(groundTile({ ...p, ground: darker(p.ground, 0.13) }, 'grass'), tiledBeyondMap(MAP_SIZE)),
    ...woodsAround(MAP_SIZE, [tree(p, 'blossom'), tree(p, 'round'), tree(p, 'blossom', 1)]),
    ...flowers,
    ...paths.map((area) => roundedArea(area, darker(p.soil, 0.14), 8)),
    ...paths.map((area) => roundedArea(area, p.soil)),
    shape('drawing', { ...MAP_SIZE, paths: clearings.flatMap(biscuit) }),
    ...clearings.flatMap((land) => [...darkPatches(land), sugarLayer(land)]),
    ...clearings.flatMap(({ area, decorations }) => scatterDecorations(decorations, area, 135)),
    ...largeObjectPositions.map((at, i) => picture(largeObjects[i % largeObjects.length]!, at)),
    ...upperEdgeTrees,
  ],
});
