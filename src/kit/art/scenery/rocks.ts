import type { Art } from '../Art.ts';
import { art, artAt } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, faded, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { around } from '../paint.ts';
import { box, disc, fineline, groundShadow, line, moved, outlined, path, times } from '../shapes.ts';

export function rock(palette: Palette, seed = 0): Art {
  const chance = new Chance(seed);
  const near = (value: number) => Math.round(value + chance.between(-5, 5));
  const [left, peak, right] = [near(-22), near(-2), near(24)];
  const [a, b, c] = [near(-38), near(-52), near(-36)];
  const { stone } = palette;
  return artAt(
    -52,
    -64,
    104,
    76,
    groundShadow(46, 10, 0, 1) +
      path(
        `M-42 2 L-38 -18 L${left} ${a} L${peak} ${b} L${right} ${c} L40 -14 L42 2 Q0 8 -42 2z`,
        stone,
        outlined,
      ) +
      path(`M${peak} ${b + 3} L${right - 1} ${c + 2} L38 -13 L40 1 Q20 4 4 4 L10 -20z`, darker(stone, 0.2)) +
      path(`M${left + 3} ${a + 4} L${peak - 1} ${b + 4} L8 -22 L-16 -20z`, lighter(stone, 0.34)) +
      line('M-26 -8 h10 M18 -8 h8', darker(stone, 0.34), 4),
  );
}

/** What can lie in the rock of a mine. */
export const ores = {
  coal: '#3b3b46',
  copper: '#e2854a',
  iron: '#d9c3b4',
  silver: '#e6eef6',
  gold: '#ffc531',
  ruby: '#f0405e',
  emerald: '#35cf7c',
  sapphire: '#3f8cff',
  amethyst: '#b56cf2',
  diamond: '#9df0ff',
} as const satisfies Record<string, Color>;

export type Ore = keyof typeof ores;

/** An ore by its name, or one that nobody has heard of by its colour. */
const colorOf = (ore: Ore | Color): Color => (ore in ores ? ores[ore as Ore] : (ore as Color));

/** A cut stone, so many pixels high, around (x, y). */
const gem = (x: number, y: number, size: number, color: Color, turn = 0): string => {
  const r = size / 2;
  return moved(
    x,
    y,
    path(`M${-r * 0.55} ${-r} H${r * 0.55} L${r} ${-r * 0.3} L0 ${r} L${-r} ${-r * 0.3}z`, color, fineline) +
      path(`M${r * 0.2} ${-r * 0.3} L${r * 0.86} ${-r * 0.3} L0 ${r * 0.86}z`, darker(color, 0.2)) +
      path(
        `M${-r * 0.5} ${-r * 0.88} H${r * 0.1} L${-r * 0.2} ${-r * 0.3} H${-r * 0.86}z`,
        lighter(color, 0.55),
      ),
    turn,
  );
};

/** The side of a block to dig away. */
const ORE_BLOCK = 80;

/** A block of a mine: plain earth or rock, or with something in it. */
export function oreBlock(color: Color, ore?: Ore | Color, seed = 0): Art {
  const chance = new Chance(seed);
  const spot = () =>
    `<ellipse cx="${chance.between(16, 64)}" cy="${chance.between(20, 62)}" rx="${chance.between(4, 8)}" ry="3.5" fill="${darker(color, 0.14)}"/>`;
  const places = [
    [27, 31, 27],
    [54, 48, 24],
    [29, 58, 18],
    [56, 24, 15],
  ] as const;
  return art(
    ORE_BLOCK,
    ORE_BLOCK,
    box(2.3, 2.3, 75.4, 75.4, 10, darker(color, 0.24), outlined) +
      box(4.5, 4.5, 71, 65, 8, color) +
      box(11, 9, 34, 5, 2.5, lighter(color, 0.36)) +
      times(4, spot) +
      (ore
        ? places.map(([x, y, size]) => gem(x, y, size, colorOf(ore), chance.between(-25, 25))).join('')
        : ''),
  );
}

/** How a block looks when it is struck the first, second and third time: laid over it. */
export function cracks(step: 1 | 2 | 3): Art {
  const ways = [
    'M40 38 L28 26 L30 14 M40 38 L54 46 L60 42',
    'M40 38 L36 54 L44 66 M28 26 L14 30',
    'M54 46 L62 60 M40 38 L56 22 L68 20 M36 54 L20 60',
  ];
  return art(ORE_BLOCK, ORE_BLOCK, line(ways.slice(0, step).join(' '), '#2a1f22', 4.5, 0.75));
}

/** One cut stone as goods or a find. */
export function gemStone(ore: Ore | Color, size = 56): Art {
  return art(size, size, gem(size / 2, size / 2, size - 5, colorOf(ore)));
}

/** Crystals that grow out of the ground. */
export function crystals(color: Color = ores.amethyst): Art {
  const crystal = (x: number, height: number, width: number, turn: number) =>
    moved(
      x,
      0,
      path(
        `M${-width} 0 V${-height + width} L0 ${-height - width * 0.6} L${width} ${-height + width} V0z`,
        color,
        outlined,
      ) +
        path(`M2 0 V${-height - width * 0.2} L${width - 2} ${-height + width} V0z`, darker(color, 0.22)) +
        line(`M${-width + 6} -10 V${-height + width}`, lighter(color, 0.6), 4),
      turn,
    );
  return artAt(
    -52,
    -96,
    104,
    106,
    groundShadow(42, 9, 0, 0) +
      disc(0, -34, 48, around(faded(color, 0.5), faded(color, 0))) +
      crystal(-14, 42, 10, -26) +
      crystal(16, 46, 10, 24) +
      crystal(0, 72, 13, 0) +
      path('M-34 2 Q-26 -12 -12 -7 Q2 -16 14 -8 Q28 -12 34 2 Q0 8 -34 2z', '#6d6580', outlined),
  );
}
