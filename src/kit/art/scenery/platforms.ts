import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import type { Fill } from '../shapes.ts';
import {
  box,
  clipped,
  disc,
  line,
  moved,
  OUTLINE,
  OUTLINE_WIDTH,
  outlined,
  oval,
  path,
  times,
} from '../shapes.ts';

/** The pattern of a platform repeats after this width. Strips with a multiple of it join without a seam. */
const PATTERN_WIDTH_PX = 80;
/** Start of the pattern below the covering, and height of each of its rows. */
const FIRST_ROW_Y = 32;
const ROW_HEIGHT_PX = 30;

interface PlatformLook {
  readonly bodyColor: Color;
  readonly coverColor: Color;
  /** The lower edge of the covering: hanging grass or snow, a straight line, or the bare rock itself. */
  readonly coverEdge: 'hanging' | 'straight' | 'bare';
  /** The pattern below the covering. */
  readonly undergroundPattern: 'pebbles' | 'joints' | 'facets';
}

const hangingCover = { coverEdge: 'hanging', undergroundPattern: 'pebbles' } as const;
const straightCover = { coverEdge: 'straight', undergroundPattern: 'joints' } as const;

export const platformLooks = {
  grass: ({ soil, ground }: Palette): PlatformLook => ({
    bodyColor: darker(soil, 0.16),
    coverColor: ground,
    ...hangingCover,
  }),
  snow: ({ stone }: Palette): PlatformLook => ({ bodyColor: stone, coverColor: '#f6fbff', ...hangingCover }),
  sand: ({ soil }: Palette): PlatformLook => ({
    bodyColor: darker(soil, 0.1),
    coverColor: '#f2d79a',
    ...hangingCover,
  }),
  earth: ({ soil }: Palette): PlatformLook => ({
    bodyColor: darker(soil, 0.16),
    coverColor: lighter(soil, 0.16),
    coverEdge: 'bare',
    undergroundPattern: 'pebbles',
  }),
  rock: ({ stone }: Palette): PlatformLook => ({
    bodyColor: darker(stone, 0.16),
    coverColor: lighter(stone, 0.24),
    coverEdge: 'bare',
    undergroundPattern: 'facets',
  }),
  stone: ({ stone }: Palette): PlatformLook => ({
    bodyColor: darker(stone, 0.16),
    coverColor: lighter(stone, 0.2),
    ...straightCover,
  }),
  wood: ({ wood }: Palette): PlatformLook => ({
    bodyColor: darker(wood, 0.22),
    coverColor: lighter(wood, 0.2),
    ...straightCover,
  }),
  candy: (): PlatformLook => ({ bodyColor: '#d9975f', coverColor: '#ff9ac2', ...hangingCover }),
} as const satisfies Record<string, (palette: Palette) => PlatformLook>;

export type PlatformKind = keyof typeof platformLooks;

/** Draws the ground from the side, without ends. */
function drawSurface(look: PlatformLook, repetitions: number, height: number, seed: number): string {
  const underground = drawUnderground(look, repetitions, height, seed, FIRST_ROW_Y);
  const upperEdge = box(0, 0, repetitions * PATTERN_WIDTH_PX, 4.5, 0, OUTLINE);
  const highlights = times(repetitions, (i) => {
    const x = i * PATTERN_WIDTH_PX;
    return line(`M${x + 12} 10 h26 M${x + 50} 10 h8`, lighter(look.coverColor, 0.5), 4);
  });
  return underground + drawCover(look, repetitions) + upperEdge + highlights;
}

/** Draws the covering of grass, snow or planks. Characters stand on its upper edge, at y = 0. */
function drawCover({ coverEdge, coverColor }: PlatformLook, repetitions: number): string {
  if (coverEdge === 'bare') return drawBareCover(coverColor, repetitions);
  if (coverEdge === 'hanging') return drawHangingCover(coverColor, repetitions);
  return drawStraightCover(coverColor, repetitions * PATTERN_WIDTH_PX);
}

/** Draws the light upper part of bare ground, with a jagged lower edge. */
function drawBareCover(color: Color, repetitions: number): string {
  const lowerEdge = 'l9 5 l12 -3 l13 6 l10 -5 l14 4 l12 -6 l10 -1 '.repeat(repetitions);
  return moved(0, -12, path(`M0 5 V22 ${lowerEdge} V5z`, color));
}

/** Draws grass or snow that hangs over the ground. Its lower edge is dark and has an outline. */
function drawHangingCover(color: Color, repetitions: number): string {
  const hangingEdge = 'q0 13 10 13 t10 -13 q0 20 14 20 t14 -20 q0 10 8 10 t8 -10 q0 16 8 16 t8 -16 ';
  const coverPath = `M0 5 V22 ${hangingEdge.repeat(repetitions)} V5z`;
  const drawCopy = (y: number, copyColor: Color) => moved(0, y, path(coverPath, copyColor));
  const outline = drawCopy(4, OUTLINE);
  const darkEdge = drawCopy(0, darker(color, 0.16));
  const surface = drawCopy(-5, color);
  return outline + darkEdge + surface;
}

/** Returns how far hanging grass or snow reaches down, with its outline, at a multiple of half the pattern's width. */
export const hangingCoverDepth = (x: number): number => (x % PATTERN_WIDTH_PX === 0 ? 32 : 44);

/** Draws the straight strip that covers a platform, without gaps between slabs or planks. Its lower edge is dark. */
function drawStraightCover(color: Color, width: number): string {
  const outline = box(0, 0, width, 32, 0, OUTLINE);
  const darkEdge = box(0, 0, width, 28, 0, darker(color, 0.16));
  const surface = box(0, 0, width, 23, 0, color);
  return outline + darkEdge + surface;
}

/** Draws the ground below the covering, in rows that start at `top`. */
function drawUnderground(
  look: PlatformLook,
  repetitions: number,
  height: number,
  seed: number,
  top = 0,
): string {
  const chance = new Chance(seed);
  const rows = Math.floor((height - top) / ROW_HEIGHT_PX);
  const drawPattern = rowPatterns[look.undergroundPattern];
  const background = box(0, 0, repetitions * PATTERN_WIDTH_PX, height, 0, look.bodyColor);
  const patterns = times(repetitions, (i) =>
    times(rows, (row) =>
      drawPattern(look.bodyColor, i * PATTERN_WIDTH_PX, top + row * ROW_HEIGHT_PX, row, chance),
    ),
  );
  return background + patterns;
}

type DrawPattern = (bodyColor: Color, x: number, y: number, row: number, chance: Chance) => string;

/** Draw one row of one repetition of the pattern. */
const rowPatterns: Readonly<Record<PlatformLook['undergroundPattern'], DrawPattern>> = {
  pebbles: (bodyColor, x, y, row, chance) => {
    const centerX = x + patternOffsetX(row, chance);
    const centerY = y + chance.between(15, 25);
    const r = chance.between(4, 12);
    const pebble = oval(centerX, centerY, r, 2.5 + r * 0.25, darker(bodyColor, 0.16));
    const highlight = line(`M${centerX - r * 0.4} ${centerY - 2} h${r * 0.5}`, lighter(bodyColor, 0.2), 3);
    return pebble + highlight;
  },
  /** Gaps between bricks or boards. */
  joints: (bodyColor, x, y, row) => {
    // Bricks of neighbouring rows are offset.
    const [jointX, spotX] = row % 2 ? [x + 20, x + 50] : [x + 60, x + 26];
    const joints = line(
      `M${x} ${y + 28} h${PATTERN_WIDTH_PX} M${jointX} ${y} v26`,
      darker(bodyColor, 0.26),
      3.5,
    );
    const lightSpot = disc(spotX, y + 9, 2.4, lighter(bodyColor, 0.16));
    return joints + lightSpot;
  },
  /** Edges of broken rock, with light from above. */
  facets: (bodyColor, x, y, row, chance) => {
    const w = chance.between(12, 20);
    const h = w * chance.between(0.7, 0.95);
    const left = x + patternOffsetX(row, chance) - w / 2;
    const top = y + chance.between(2, 12);
    const slope = chance.between(0.2, 0.5) * w;
    const upperEdge = `M${left - w * 0.2} ${top + h * 0.4} L${left + slope} ${top} H${left + w} L${left + w * 1.2} ${top + h * 0.3}`;
    const rock = path(
      `${upperEdge} L${left + w * 0.8} ${top + h} H${left + slope * 0.6}z`,
      darker(bodyColor, 0.1),
    );
    const litSide = path(`${upperEdge} L${left + w * 0.6} ${top + h * 0.45}z`, lighter(bodyColor, 0.14));
    return rock + litSide;
  },
};

/** Alternates between left and right, without crossing the edge of the repetition. */
const patternOffsetX = (row: number, chance: Chance) => (row % 2 ? 52 : 24) + chance.between(-10, 14);

/** How often a tiled picture contains the pattern. Each time, its details differ. */
const TILE_REPETITIONS = 2;

/** Ground seen from the side that repeats seamlessly, for a tiled picture. */
export function groundStrip(palette: Palette, kind: PlatformKind, height = 160, seed = 0): Art {
  const surface = drawSurface(platformLooks[kind](palette), TILE_REPETITIONS, height, seed);
  return art(PATTERN_WIDTH_PX * TILE_REPETITIONS, height, surface);
}

/**
 * Ground without its surface: a tile that repeats in all directions, for caves, shafts and everything below a strip or
 * platform.
 */
export function undergroundTile(palette: Palette, kind: PlatformKind, seed = 0): Art {
  const height = ROW_HEIGHT_PX * 6;
  const underground = drawUnderground(platformLooks[kind](palette), TILE_REPETITIONS, height, seed);
  return art(PATTERN_WIDTH_PX * TILE_REPETITIONS, height, underground);
}

/** A single platform with round ends, to jump onto. */
export function platform(palette: Palette, kind: PlatformKind, width: number, height = 64, seed = 0): Art {
  const look = platformLooks[kind](palette);
  const repetitions = Math.ceil(width / PATTERN_WIDTH_PX);
  const surface = drawSurface(look, repetitions, height, seed);
  const visibleArea = drawRoundedBox(width, height, '#ffffff');
  const roundedSurface = clipped(`platform${kind}${width}x${height}`, visibleArea, surface);
  const outline = drawRoundedBox(width, height, 'none', outlined);
  return art(width, height, roundedSurface + outline);
}

/** Draws a box that fills the picture, with space for half of its outline on each side. */
function drawRoundedBox(width: number, height: number, fill: Fill, attributes = ''): string {
  const margin = OUTLINE_WIDTH / 2;
  return box(margin, margin, width - 2 * margin, height - 2 * margin, 14, fill, attributes);
}
