/*
 * Builds the three battle grounds once, when the module loads, from one shared map and a set of
 * looks for each land. `land` first settles where groves and lanterns go, then fills the gaps with
 * small groups that keep clear of both, and last stacks the pictures from the ground tile upwards.
 * Roads, ponds, boxes and gates come from the same map data, so only the art and the scattered
 * pieces can differ.
 */
import type { Art, Color, Palette, PartSource, Patch, WaterColors } from '#kit';
import {
  alongBank,
  Chance,
  clearWater,
  component,
  crystals,
  filledPath,
  groundTile,
  lilyPad,
  outlineOf,
  picture,
  place,
  pondPaths,
  rock,
  scatteredPoints,
  shape,
  tiledBeyond,
  tree,
  woodsAround,
} from '#kit';
import { lands, peak } from '../palette.ts';
import type { Place } from './battleWays.ts';
import { boxClearings, boxes, circles, gates, isFree, isLonely, MAP, ponds, ways } from './battleWays.ts';
import type { Bed } from './beds.ts';
import { abyssBed, desertBed, groupsOf, mountainBed } from './beds.ts';
import type { RoadColors } from './roads.ts';
import { beside, mountainRoad, roads } from './roads.ts';
import { oldGate, standingStone, stoneLantern } from './ruins.ts';
import { thicket } from './thicket.ts';

// What the three battles are fought on. All of it is a picture: nothing stops anybody.

interface Growth {
  /**
   * Colours the ground tile only. The art in `tall` is already drawn when it gets here, so a
   * change of this palette doesn't reach it.
   */
  readonly palette: Palette;
  readonly tile: 'grass' | 'sand' | 'stone';
  /** Stands in groves, and along the upper edge. */
  readonly tall: readonly Art[];
  readonly low: Bed;
  /** Stands around the map, if not the same as in the groves. */
  readonly around?: readonly Art[];
  readonly path: RoadColors;
  readonly water: WaterColors;
  readonly afloat?: readonly Art[];
  readonly light: Art;
  /** One of those in a ring. */
  readonly stone: Art;
  readonly gate: readonly [old: Color, grown: Color];
  /** Where the ground is darker, and where it is paler. */
  readonly shades: readonly [dark: Color, pale: Color];
}

/**
 * The first land is skipped because bamboo is drawn with `peak`. The order of `lands` matters
 * here.
 */
const [, { palette: sand }, { palette: dark }] = lands;
const bamboo: Growth = {
  palette: peak,
  tile: 'grass',
  tall: [tree(peak, 'bamboo', 1), tree(peak, 'bamboo', 2), tree(peak, 'blossom', 3)],
  low: mountainBed,
  around: thicket,
  path: mountainRoad,
  water: clearWater,
  afloat: [lilyPad(peak, 1), lilyPad(peak, 2)],
  light: stoneLantern('#c4d0cb', '#ffd87a'),
  stone: standingStone('#b4c2bc', '#4fe0b0'),
  gate: ['#c25a48', '#5fa86a'],
  shades: ['#97c784', '#bbdd9c'],
};
const desert: Growth = {
  palette: sand,
  tile: 'sand',
  tall: [tree(sand, 'cactus', 1), tree(sand, 'bare', 2), rock(sand, 5)],
  low: desertBed,
  path: ['#e0b878', '#c0925a', '#e9cfa0'],
  water: { shallow: '#7fd6dc', deep: '#4fb6c4', bank: '#d9a866', rim: '#9a6f3e', light: '#e4fafb' },
  light: stoneLantern('#d8b078', '#ffb04a'),
  stone: standingStone('#c99a62', '#ffd35c'),
  gate: ['#c79a68', '#e8c88a'],
  shades: ['#e3be7a', '#f5dba3'],
};
const abyss: Growth = {
  palette: dark,
  tile: 'stone',
  tall: [crystals('#b56cf2'), tree(dark, 'bare', 4), crystals('#5ac8e8')],
  low: abyssBed,
  path: ['#a49bc9', '#4f4776', '#8a80b6'],
  water: { shallow: '#9a5cf0', deep: '#7b3fd0', bank: '#5a4f86', rim: '#342c58', light: '#e0c0ff' },
  light: stoneLantern('#8a7fb8', '#c98aff'),
  stone: standingStone('#7468a4', '#e09aff'),
  gate: ['#a596dc', '#c98aff'],
  shades: ['#6f65a0', '#8f84be'],
};

/** To both sides of a box. */
const lightsOf = ({ x, y }: Place): Place[] => [-150, 150].map((by) => ({ x: x + by, y: y - 24 }));

/** Stones around a place, open to whoever comes from below. */
const ring = ({ x, y, rx, ry }: Patch, stone: Art): PartSource[] =>
  Array.from({ length: 7 }, (_, i) => Math.PI * (0.85 + (i * 1.3) / 6))
    .map((angle) => ({
      x: Math.round(x + Math.cos(angle) * rx),
      y: Math.round(y + Math.sin(angle) * ry),
    }))
    .sort((a, b) => a.y - b.y)
    .map((place) => picture(stone, place));

/** Wide flat patches of each colour, all of another size. */
const shaded = (colors: readonly Color[], area: readonly [number, number, number, number]) =>
  colors.map((color, kind) => {
    // Each colour keeps the points whose index matches its own: of two colours, the first takes
    // the even ones, the second the odd ones. The radii run from 130 to 277 px: index 1 gives 187,
    // index 3 gives 130 + 171 % 150 = 151.
    const patches = scatteredPoints(SHADES, area).map((at, i) => {
      const rx = 130 + ((i * 57) % 150);
      return i % colors.length === kind ? outlineOf({ ...at, rx, ry: rx * 0.42 }) : '';
    });
    return filledPath(color, patches.join(''));
  });

/** Strewn over the land. */
const [GROVES, SHADES] = [70, 90];
/** Places tried for groups: so many over the land, and along the ways, px from one to the next. */
const [TRIED, ROADSIDE] = [1500, 60];

/** From one group to the next at least, px: none covers another. */
const ASIDE = 300;
const isApart = (from: readonly Place[], { x, y }: Place, px: number) =>
  from.every((other) => Math.hypot(other.x - x, other.y - y) > px);

function land(name: string, growth: Growth) {
  // Only bamboo sets `around` and `afloat`. The other lands get their `tall` art around the map
  // and nothing on the water.
  const {
    palette,
    tile,
    tall,
    low,
    around = tall,
    path,
    water,
    afloat = [],
    light,
    stone,
    gate,
    shades,
  } = growth;
  // Gets 10 for BambooLand and DesertLand, and 9 for AbyssLand. `tried` draws from it before the
  // row of trees at the upper edge does, so another value of `TRIED` also shifts that row.
  const chance = new Chance(name.length);
  const large = groupsOf(`${name}Grove`, tall, 7, 74);
  const field = [80, 300, MAP.width - 160, MAP.height - 340] as const;
  const groves = scatteredPoints(GROVES, field).filter((at) => isFree(at, 170));
  // A road reaches 53 px to each side, plus a rim of 9, so at 92 px the lanterns stand 30 px off
  // its edge.
  const lights = [...beside(ways, 560, 92).filter(isLonely), ...boxes.flatMap(lightsOf)];
  const [left, top, width, height] = field;
  const tried = Array.from({ length: TRIED }, () => ({
    x: Math.round(left + chance.next() * width),
    y: Math.round(top + chance.next() * height),
  }));
  const groups: Place[] = [];
  // The spots along the ways come first because each accepted group blocks the 300 px around it.
  // The random ones only get what is left.
  for (const at of [...beside(ways, ROADSIDE, 185), ...tried]) {
    const isClear = isFree(at, 90) && isApart(groves, at, 240) && isApart(lights, at, 130);
    if (isClear && isApart(groups, at, ASIDE)) groups.push(at);
  }
  // What stands on the open ground is merged into one list and sorted by y, so that nearer things
  // come later and cover those behind. The row at the upper edge needs no sorting in: it stays at
  // y 108 to 180, and the field starts at 300.
  return component(name, MAP.width, MAP.height, {
    clickThrough: true,
    parts: [
      picture(groundTile(palette, tile), tiledBeyond(MAP)),
      shape('drawing', {
        ...MAP,
        paths: [
          ...shaded(shades, field),
          ...roads(ways, path, [...boxClearings, ...circles]),
          ...ponds.flatMap((pond) => pondPaths(pond, water)),
        ],
      }),
      ...ponds.flatMap((pond) => alongBank(pond, low.things)),
      ...ponds.flatMap(({ x, y, rx }) =>
        afloat.map((leaf, i) => picture(leaf, { x: x + rx * (0.5 - i * 0.4), y: y + 20 - i * 56 })),
      ),
      ...woodsAround(MAP, around),
      ...[
        ...groups.map((at, i) => place(low.groups[i % low.groups.length]!, at)),
        ...groves.map((at, i) => place(large[i % large.length]!, at)),
        ...circles.flatMap((circle) => ring(circle, stone)),
        ...lights.map((at) => picture(light, at)),
        ...gates.map((at) => picture(oldGate(...gate), at)),
      ].sort((a, b) => (a.y ?? 0) - (b.y ?? 0)),
      ...Array.from({ length: 61 }, (_, i) =>
        picture(tall[i % tall.length]!, {
          x: i * 94 + chance.between(-16, 16),
          y: (i % 2 ? 116 : 172) + chance.between(-8, 8),
        }),
      ),
    ],
  });
}

/** By the numbers of the battles. */
export const grounds = [
  land('BambooLand', bamboo),
  land('DesertLand', desert),
  land('AbyssLand', abyss),
] as const;
