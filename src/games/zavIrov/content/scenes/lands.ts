import type { Art, Color, Palette, PartSource } from '#kit';
import {
  beyond,
  bush,
  Chance,
  component,
  crystals,
  evenly,
  flower,
  groundTile,
  icon,
  lilyPad,
  mushroom,
  picture,
  rock,
  shape,
  smooth,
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
  /** What fills the ponds, their rims, and the light on it. */
  readonly pond: readonly [number, number, number];
  readonly afloat?: Art;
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
  pond: [0x5cc4cf, 0x7f9a94, 0xd8f4f6],
  afloat: lilyPad(peak, 1),
  light: stoneLantern('#c4d0cb', '#ffd87a'),
  gate: ['#c25a48', '#5fa86a'],
};
const desert: Growth = {
  palette: sand,
  tile: 'sand',
  tall: [tree(sand, 'cactus', 1), tree(sand, 'bare', 2), rock(sand, 5)],
  low: [tuft(sand), rock(sand, 1), tuft(sand), icon('noto:bone', 54), rock(sand, 3)],
  path: [0xe0b878, 0xc0925a],
  pond: [0x58c2c8, 0xb08a52, 0xd8f4f6],
  light: stoneLantern('#d8b078', '#ffb04a'),
  gate: ['#c79a68', '#e8c88a'],
};
const abyss: Growth = {
  palette: dark,
  tile: 'stone',
  tall: [crystals('#b56cf2'), tree(dark, 'bare', 4), crystals('#5ac8e8')],
  low: [1, 2, 3]
    .map(() => mushroom('#8a5ae8'))
    .concat(rock(dark, 2), icon('noto:skull', 50), crystals('#7a5ad0')),
  path: [0xa49bc9, 0x4f4776],
  pond: [0x7b3fd0, 0x3c3460, 0xd8b0ff],
  light: stoneLantern('#8a7fb8', '#c98aff'),
  gate: ['#a596dc', '#c98aff'],
};

const GROUPS = 110;
const GROVES = 34;

/** Things of some kinds that stand together, those in front drawn last. */
function together(
  chance: Chance,
  of: readonly Art[],
  count: number,
  at: { x: number; y: number },
  apart: number,
) {
  const around = Array.from({ length: count }, (_, i) => {
    const angle = i * 2.4 + chance.next();
    const far = apart * Math.sqrt(i + 0.3);
    return {
      x: Math.round(at.x + Math.cos(angle) * far),
      y: Math.round(at.y + Math.sin(angle) * far * 0.62),
    };
  });
  return around.sort((a, b) => a.y - b.y).map((place) => picture(chance.pick(of), place));
}

function land(name: string, growth: Growth) {
  const { palette, tile, tall, low, around = tall, path, pond, afloat, light, gate } = growth;
  const chance = new Chance(name.length);
  const field = [80, 300, MAP.width - 160, MAP.height - 340] as const;
  const groups = evenly(GROUPS, field).filter((place) => isFree(place, 40));
  const groves = evenly(GROVES, field).filter((place) => isFree(place, 190));
  const trodden = ways.map(smooth);
  const [water, rim, shine] = pond;
  return component(name, MAP.width, MAP.height, {
    hollow: true,
    parts: [
      picture(groundTile(palette, tile), beyond(MAP)),
      shape('drawing', {
        ...MAP,
        ways: [
          ...trodden.map((way) => [way, null, path[1], 124] as const),
          ...trodden.map((way) => [way, null, path[0], 106] as const),
          ...ponds.flatMap(({ x, y, across, down }) => [
            [pondWay(x, y, across, down), water, rim, 16] as const,
            [
              `M${x - 90} ${y - 30} q20 -12 40 0 t40 0 M${x + 20} ${y + 40} q20 -12 40 0 t40 0`,
              null,
              shine,
              5,
            ] as const,
          ]),
        ],
      }),
      ...(afloat ? ponds.map(({ x, y, across }) => picture(afloat, { x: x + across / 2, y: y - 20 })) : []),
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

function pondWay(x: number, y: number, across: number, down: number): string {
  const [w, h] = [across, down];
  return `M${x - w} ${y} Q${x - w} ${y - h} ${x - w * 0.2} ${y - h * 0.8} Q${x + w * 0.9} ${y - h * 1.2} ${x + w} ${y} Q${x + w * 0.9} ${y + h} ${x + w * 0.1} ${y + h * 0.9} Q${x - w * 0.9} ${y + h * 1.1} ${x - w} ${y}z`;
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
