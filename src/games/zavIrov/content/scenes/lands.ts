import type { Art, Color, Palette, PartSource, Water } from '#kit';
import {
  alongBank,
  beyond,
  bush,
  Chance,
  clearWater,
  component,
  crystals,
  evenly,
  flower,
  groundTile,
  icon,
  lilyPad,
  mushroom,
  picture,
  pondWays,
  rimOutside,
  rock,
  shape,
  smooth,
  together,
  tree,
  tuft,
  woodsAround,
} from '#kit';
import { lands, peak } from '../palette.ts';
import { gates, isFree, MAP, ponds, ways } from './battleWays.ts';
import { oldGate, stoneLantern } from './ruins.ts';
import { thicket } from './thicket.ts';

// What the three battles are fought on. All of it is a picture: nothing stops anybody.

interface Growth {
  readonly palette: Palette;
  readonly tile: 'grass' | 'sand' | 'stone';
  /** Stands in groves, and along the upper edge. */
  readonly tall: readonly Art[];
  /** Lies about. */
  readonly low: readonly Art[];
  /** Stands around the map, if not the same as in the groves. */
  readonly around?: readonly Art[];
  /** Trodden ground and its rims. */
  readonly path: readonly [number, number];
  readonly water: Water;
  readonly afloat?: readonly Art[];
  readonly light: Art;
  readonly gate: readonly [old: Color, grown: Color];
}

const [, { palette: sand }, { palette: dark }] = lands;
const bamboo: Growth = {
  palette: peak,
  tile: 'grass',
  tall: [tree(peak, 'bamboo', 1), tree(peak, 'bamboo', 2), tree(peak, 'blossom', 3)],
  low: [1, 2, 3].flatMap((i) => [tuft(peak), flower(peak, i)]).concat(bush(peak, 1), rock(peak, 2)),
  around: thicket,
  path: [0xd8c79a, 0xb9a878],
  water: clearWater,
  afloat: [lilyPad(peak, 1), lilyPad(peak, 2)],
  light: stoneLantern('#c4d0cb', '#ffd87a'),
  gate: ['#c25a48', '#5fa86a'],
};
const desert: Growth = {
  palette: sand,
  tile: 'sand',
  tall: [tree(sand, 'cactus', 1), tree(sand, 'bare', 2), rock(sand, 5)],
  low: [tuft(sand), rock(sand, 1), tuft(sand), rimOutside(icon('noto:bone', 54)), rock(sand, 3)],
  path: [0xe0b878, 0xc0925a],
  water: { shallow: 0x7fd6dc, deep: 0x4fb6c4, bank: 0xd9a866, rim: 0x9a6f3e, light: 0xe4fafb },
  light: stoneLantern('#d8b078', '#ffb04a'),
  gate: ['#c79a68', '#e8c88a'],
};
const abyss: Growth = {
  palette: dark,
  tile: 'stone',
  tall: [crystals('#b56cf2'), tree(dark, 'bare', 4), crystals('#5ac8e8')],
  low: [1, 2, 3]
    .map(() => mushroom('#8a5ae8'))
    .concat(rock(dark, 2), rimOutside(icon('noto:skull', 50)), crystals('#7a5ad0')),
  path: [0xa49bc9, 0x4f4776],
  water: { shallow: 0x9a5cf0, deep: 0x7b3fd0, bank: 0x5a4f86, rim: 0x342c58, light: 0xe0c0ff },
  light: stoneLantern('#8a7fb8', '#c98aff'),
  gate: ['#a596dc', '#c98aff'],
};

const GROUPS = 110;
const GROVES = 34;

function land(name: string, growth: Growth) {
  const { palette, tile, tall, low, around = tall, path, water, afloat = [], light, gate } = growth;
  const chance = new Chance(name.length);
  const field = [80, 300, MAP.width - 160, MAP.height - 340] as const;
  const groups = evenly(GROUPS, field).filter((place) => isFree(place, 40));
  const groves = evenly(GROVES, field).filter((place) => isFree(place, 190));
  const trodden = ways.map(smooth);
  return component(name, MAP.width, MAP.height, {
    hollow: true,
    parts: [
      picture(groundTile(palette, tile), beyond(MAP)),
      shape('drawing', {
        ...MAP,
        ways: [
          ...trodden.map((way) => [way, null, path[1], 124] as const),
          ...trodden.map((way) => [way, null, path[0], 106] as const),
          ...ponds.flatMap((pond) => pondWays(pond, water)),
        ],
      }),
      ...ponds.flatMap((pond) => alongBank(pond, low)),
      ...ponds.flatMap(({ x, y, across }) =>
        afloat.map((leaf, i) => picture(leaf, { x: x + across * (0.5 - i * 0.4), y: y + 20 - i * 56 })),
      ),
      ...woodsAround(MAP, around),
      ...groups.flatMap((place) => together(chance, low, 6, place, 56)),
      ...groves.flatMap((place) => together(chance, tall, 7, place, 74)),
      ...lights(light),
      ...gates.map((place) => picture(oldGate(...gate), place)),
      ...Array.from({ length: 61 }, (_, i) =>
        picture(tall[i % tall.length]!, {
          x: i * 94 + chance.between(-16, 16),
          y: (i % 2 ? 116 : 172) + chance.between(-8, 8),
        }),
      ),
    ],
  });
}

/** On one side of the ways and then on the other, between their bends. */
const lights = (light: Art): PartSource[] =>
  ways.flatMap((way) =>
    way.slice(1).map(([toX, toY], i) => {
      const [x, y] = way[i]!;
      const side = (i % 2 ? 96 : -96) / Math.hypot(toX - x, toY - y);
      return picture(light, {
        x: Math.round((x + toX) / 2 - (toY - y) * side),
        y: Math.round((y + toY) / 2 + (toX - x) * side),
      });
    }),
  );

/** By the numbers of the battles. */
export const grounds = [
  land('BambooLand', bamboo),
  land('DesertLand', desert),
  land('AbyssLand', abyss),
] as const;
