import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter, mix } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, disc, line, oval, stroke, times } from '../shapes.ts';
import { grass, MEADOW_TILE_PX } from './grass.ts';

/** Size of a ground tile, except for grass. The patterns continue seamlessly in the next tile. */
const TILE_PX = 160;
const HALF_TILE_PX = TILE_PX / 2;

/** Draws four squares in two shades. They are subtle, but show that an object moves over them. */
const checkerboard = (a: Color, b: Color): string =>
  box(0, 0, TILE_PX, TILE_PX, 0, a) +
  box(HALF_TILE_PX, 0, HALF_TILE_PX, HALF_TILE_PX, 0, b) +
  box(0, HALF_TILE_PX, HALF_TILE_PX, HALF_TILE_PX, 0, b);

/** Spreads drawings evenly over a tile, without cutting any off at the edges. */
const drawScattered = (chance: Chance, count: number, draw: (x: number, y: number) => string): string => {
  const start = [chance.next(), chance.next()] as const;
  // With these two steps, each point keeps its distance from the earlier ones.
  const coordinate = (i: number, step: number, start: number) =>
    Math.round(20 + ((start + i * step) % 1) * (TILE_PX - 40));
  return times(count, (i) => draw(coordinate(i, 0.755, start[0]), coordinate(i, 0.57, start[1])));
};

type DrawGround = (palette: Palette, chance: Chance) => string;

const groundPatterns = {
  grass,

  sand: ({ ground }, chance) =>
    box(0, 0, TILE_PX, TILE_PX, 0, ground) +
    drawScattered(chance, 4, (x, y) =>
      line(`M${Math.min(x, 116)} ${y} q8 -5 16 0 t16 0`, darker(ground, 0.1), 3.5),
    ) +
    drawScattered(chance, 6, (x, y) => disc(x, y, 2.4, darker(ground, 0.16))),

  soil: ({ soil }, chance) =>
    checkerboard(soil, lighter(soil, 0.06)) +
    drawScattered(chance, 5, (x, y) => oval(x, y, chance.between(4, 8), 3.5, darker(soil, 0.13))) +
    drawScattered(chance, 4, (x, y) => disc(x, y, 2.5, lighter(soil, 0.24))),

  snow: (_palette, chance) =>
    checkerboard('#f4fafe', '#ecf5fb') +
    drawScattered(chance, 3, (x, y) => line(`M${Math.min(x, 120)} ${y} q10 7 22 0`, '#cfe2f0', 3.5)) +
    drawScattered(chance, 4, (x, y) => disc(x, y, 2.6, '#ffffff')),

  stone: ({ stone }) => {
    const slabs = [
      [0, 0, 92, 76],
      [96, 0, 60, 76],
      [0, 80, 56, 76],
      [60, 80, 96, 76],
    ] as const;
    return (
      box(0, 0, TILE_PX, TILE_PX, 0, darker(stone, 0.2)) +
      slabs
        .map(([x, y, w, h], i) => {
          const color = [stone, lighter(stone, 0.1), lighter(stone, 0.06), stone][i]!;
          return (
            box(x, y, w, h, 8, darker(color, 0.08)) +
            box(x, y, w, h - 4, 8, color) +
            line(`M${x + 12} ${y + 9} h${w * 0.4}`, lighter(color, 0.35), 4)
          );
        })
        .join('')
    );
  },

  planks: ({ wood }, chance) =>
    box(0, 0, TILE_PX, TILE_PX, 0, darker(wood, 0.26)) +
    times(4, (row) => {
      const color = [lighter(wood, 0.2), lighter(wood, 0.13)][row % 2]!;
      const joint = row % 2 ? 48 : 118;
      const y = row * 40;
      return (
        box(0, y, joint - 1.5, 37, 0, color) +
        box(joint + 1.5, y, TILE_PX - joint - 1.5, 37, 0, mix(color, wood, 0.25)) +
        line(
          `M${joint - 36 + chance.between(-6, 6)} ${y + 12} h22 M${(joint + 44) % 120} ${y + 25} h30`,
          darker(color, 0.13),
          3,
        ) +
        disc(joint - 8, y + 9, 2, darker(color, 0.35)) +
        disc(joint + 8, y + 9, 2, darker(color, 0.35))
      );
    }),

  tiles: ({ ground, stone }) => {
    const [a, b] = [lighter(ground, 0.3), mix(ground, stone, 0.5)];
    return (
      checkerboard(a, b) +
      times(4, (i) => {
        const [x, y] = [(i % 2) * HALF_TILE_PX, Math.floor(i / 2) * HALF_TILE_PX];
        return (
          box(x + 1, y + 1, HALF_TILE_PX - 2, HALF_TILE_PX - 2, 3, 'none', stroke(darker(b, 0.14), 2)) +
          line(`M${x + 12} ${y + 10} h20`, '#ffffff', 4, 0.5)
        );
      })
    );
  },

  mats: ({ ground, leaf }) => {
    const strawColor = lighter(ground, 0.22);
    const drawMat = (x: number, y: number, w: number, h: number) =>
      box(x + 1, y + 1, w - 2, h - 2, 0, strawColor) +
      times(6, (i) =>
        line(
          w > h ? `M${x + 12} ${y + 10 + i * 12} h${w - 24}` : `M${x + 10 + i * 12} ${y + 12} v${h - 24}`,
          darker(strawColor, 0.06),
          2,
        ),
      ) +
      (w > h
        ? box(x + 1, y + 1, w - 2, 6, 0, darker(leaf, 0.35)) +
          box(x + 1, y + h - 7, w - 2, 6, 0, darker(leaf, 0.35))
        : box(x + 1, y + 1, 6, h - 2, 0, darker(leaf, 0.35)) +
          box(x + w - 7, y + 1, 6, h - 2, 0, darker(leaf, 0.35)));
    return (
      box(0, 0, TILE_PX, TILE_PX, 0, darker(strawColor, 0.4)) +
      drawMat(0, 0, TILE_PX, HALF_TILE_PX) +
      drawMat(0, HALF_TILE_PX, HALF_TILE_PX, HALF_TILE_PX) +
      drawMat(HALF_TILE_PX, HALF_TILE_PX, HALF_TILE_PX, HALF_TILE_PX)
    );
  },

  steel: ({ stone }) =>
    box(0, 0, TILE_PX, TILE_PX, 0, darker(stone, 0.3)) +
    times(4, (i) => {
      const [x, y] = [(i % 2) * HALF_TILE_PX, Math.floor(i / 2) * HALF_TILE_PX];
      const plateColor = darker(stone, i % 3 ? 0.12 : 0.16);
      return (
        box(x + 1.5, y + 1.5, HALF_TILE_PX - 3, HALF_TILE_PX - 3, 5, plateColor) +
        box(x + 1.5, y + 1.5, HALF_TILE_PX - 3, 4, 2, lighter(plateColor, 0.2)) +
        times(4, (n) =>
          disc(x + 11 + (n % 2) * 58, y + 13 + Math.floor(n / 2) * 56, 3, darker(plateColor, 0.28)),
        )
      );
    }),

  water: ({ water }, chance) =>
    box(0, 0, TILE_PX, TILE_PX, 0, water) +
    drawScattered(chance, 5, (x, y) =>
      line(`M${Math.min(x, 108)} ${y} q9 -8 18 0 t18 0`, lighter(water, 0.36), 4),
    ) +
    drawScattered(chance, 3, (x, y) => oval(Math.min(x, 130), y, 14, 4, darker(water, 0.1))),

  lava: (_palette, chance) =>
    box(0, 0, TILE_PX, TILE_PX, 0, '#f2662b') +
    drawScattered(chance, 5, (x, y) =>
      oval(Math.min(Math.max(x, 26), 134), y, chance.between(12, 22), 8, '#ffb13b'),
    ) +
    drawScattered(chance, 4, (x, y) =>
      oval(Math.min(Math.max(x, 26), 134), y, chance.between(6, 12), 4.5, '#ffe27a'),
    ),
} as const satisfies Record<string, DrawGround>;

export type GroundKind = keyof typeof groundPatterns;

/** A tile of ground seen from above, for a tiled picture: `picture(groundTile(p, 'grass'), { tiled: true })`. */
export function groundTile(palette: Palette, kind: GroundKind, seed = 0): Art {
  const tileSize = kind === 'grass' ? MEADOW_TILE_PX : TILE_PX;
  return art(tileSize, tileSize, groundPatterns[kind](palette, new Chance(seed)));
}
