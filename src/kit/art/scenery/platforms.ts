import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, clipped, disc, line, OUTLINE, outlined, oval, path, times } from '../shapes.ts';

/** The pattern of a platform repeats after this width. Strips with a multiple of it join without a seam. */
const PATTERN_WIDTH_PX = 80;
/** Height of the covering of grass, snow or planks. Characters stand on the upper edge of the picture. */
const COVER_HEIGHT_PX = 22;

/** Start of the pattern below the covering, and height of each of its rows. */
const FIRST_ROW_Y = 32;
const ROW_HEIGHT_PX = 30;

/** The lower edge of a covering, for one repetition of the pattern. */
const coverEdgePaths = {
  hanging: 'q0 13 10 13 t10 -13 q0 20 14 20 t14 -20 q0 10 8 10 t8 -10 q0 16 8 16 t8 -16 ',
  bare: 'l9 5 l12 -3 l13 6 l10 -5 l14 4 l12 -6 l10 -1 ',
} as const;

interface PlatformLook {
  readonly body: Color;
  readonly cover: Color;
  /** The lower edge of the covering: hanging grass or snow, a straight line, or the bare rock itself. */
  readonly edge: 'hanging' | 'straight' | 'bare';
  /** The pattern below the covering. */
  readonly inside: 'pebbles' | 'joints' | 'facets';
}

const softCover = { edge: 'hanging', inside: 'pebbles' } as const;
const straightCover = { edge: 'straight', inside: 'joints' } as const;

export const platformKinds = {
  grass: ({ soil, ground }: Palette): PlatformLook => ({
    body: darker(soil, 0.16),
    cover: ground,
    ...softCover,
  }),
  snow: ({ stone }: Palette): PlatformLook => ({ body: stone, cover: '#f6fbff', ...softCover }),
  sand: ({ soil }: Palette): PlatformLook => ({ body: darker(soil, 0.1), cover: '#f2d79a', ...softCover }),
  earth: ({ soil }: Palette): PlatformLook => ({
    body: darker(soil, 0.16),
    cover: lighter(soil, 0.16),
    edge: 'bare',
    inside: 'pebbles',
  }),
  rock: ({ stone }: Palette): PlatformLook => ({
    body: darker(stone, 0.16),
    cover: lighter(stone, 0.24),
    edge: 'bare',
    inside: 'facets',
  }),
  stone: ({ stone }: Palette): PlatformLook => ({
    body: darker(stone, 0.16),
    cover: lighter(stone, 0.2),
    ...straightCover,
  }),
  wood: ({ wood }: Palette): PlatformLook => ({
    body: darker(wood, 0.22),
    cover: lighter(wood, 0.2),
    ...straightCover,
  }),
  candy: (): PlatformLook => ({ body: '#d9975f', cover: '#ff9ac2', ...softCover }),
} as const satisfies Record<string, (palette: Palette) => PlatformLook>;

export type PlatformKind = keyof typeof platformKinds;

/** Draws the ground from the side, without ends. `width` is a multiple of `PATTERN_WIDTH_PX`. */
function drawSurface(look: PlatformLook, width: number, height: number, seed: number): string {
  const { cover, edge } = look;
  const repetitions = Math.ceil(width / PATTERN_WIDTH_PX);
  const drawCover = (offsetY: number, color: Color) =>
    edge === 'straight'
      ? box(0, 0, width, COVER_HEIGHT_PX + offsetY + 6, 0, color)
      : `<g transform="translate(0 ${offsetY})">${path(`M0 5 V${COVER_HEIGHT_PX} ${coverEdgePaths[edge].repeat(repetitions)} V5z`, color)}</g>`;
  const coverLayers =
    edge === 'bare'
      ? drawCover(-12, cover)
      : drawCover(4, OUTLINE) + drawCover(0, darker(cover, 0.16)) + drawCover(-5, cover);
  return (
    drawUnderground(look, repetitions, height, seed, FIRST_ROW_Y) +
    coverLayers +
    box(0, 0, width, 4.5, 0, OUTLINE) +
    times(repetitions, (i) =>
      line(
        `M${i * PATTERN_WIDTH_PX + 12} 10 h26 M${i * PATTERN_WIDTH_PX + 50} 10 h8`,
        lighter(cover, 0.5),
        4,
      ),
    )
  );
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
  const drawPattern = rowPatterns[look.inside];
  return (
    box(0, 0, repetitions * PATTERN_WIDTH_PX, height, 0, look.body) +
    times(repetitions, (i) =>
      times(rows, (row) =>
        drawPattern(look.body, i * PATTERN_WIDTH_PX, top + row * ROW_HEIGHT_PX, row, chance),
      ),
    )
  );
}

type DrawPattern = (body: Color, x: number, y: number, row: number, chance: Chance) => string;

/** Draw one row of one repetition of the pattern. */
const rowPatterns: Readonly<Record<PlatformLook['inside'], DrawPattern>> = {
  pebbles: (body, x, y, row, chance) => {
    const [cx, cy, r] = [x + patternOffsetX(row, chance), y + chance.between(15, 25), chance.between(4, 12)];
    return (
      oval(cx, cy, r, 2.5 + r * 0.25, darker(body, 0.16)) +
      line(`M${cx - r * 0.4} ${cy - 2} h${r * 0.5}`, lighter(body, 0.2), 3)
    );
  },
  /** Gaps between bricks or boards. */
  joints: (body, x, y, row) =>
    line(
      `M${x} ${y + 28} h${PATTERN_WIDTH_PX} M${x + (row % 2 ? 20 : 60)} ${y} v26`,
      darker(body, 0.26),
      3.5,
    ) + disc(x + (row % 2 ? 50 : 26), y + 9, 2.4, lighter(body, 0.16)),
  /** Edges of broken rock, with light from above. */
  facets: (body, x, y, row, chance) => {
    const w = chance.between(12, 20);
    const h = w * chance.between(0.7, 0.95);
    const [left, top] = [x + patternOffsetX(row, chance) - w / 2, y + chance.between(2, 12)];
    const slope = chance.between(0.2, 0.5) * w;
    const edge = `M${left - w * 0.2} ${top + h * 0.4} L${left + slope} ${top} H${left + w} L${left + w * 1.2} ${top + h * 0.3}`;
    return (
      path(`${edge} L${left + w * 0.8} ${top + h} H${left + slope * 0.6}z`, darker(body, 0.1)) +
      path(`${edge} L${left + w * 0.6} ${top + h * 0.45}z`, lighter(body, 0.14))
    );
  },
};

/** Alternates between left and right, without crossing the edge of the repetition. */
const patternOffsetX = (row: number, chance: Chance) => (row % 2 ? 52 : 24) + chance.between(-10, 14);

/** Ground seen from the side that repeats seamlessly, for a tiled picture. */
export function groundStrip(palette: Palette, kind: PlatformKind, height = 160, seed = 0): Art {
  return art(
    PATTERN_WIDTH_PX * 2,
    height,
    drawSurface(platformKinds[kind](palette), PATTERN_WIDTH_PX * 2, height, seed),
  );
}

/**
 * The same ground without its surface: a tile that repeats in all directions, for caves, shafts and everything below a
 * strip or platform.
 */
export function undergroundTile(palette: Palette, kind: PlatformKind, seed = 0): Art {
  return art(
    PATTERN_WIDTH_PX * 2,
    ROW_HEIGHT_PX * 6,
    drawUnderground(platformKinds[kind](palette), 2, ROW_HEIGHT_PX * 6, seed),
  );
}

/** A single platform with round ends, to jump onto. */
export function platform(palette: Palette, kind: PlatformKind, width: number, height = 64, seed = 0): Art {
  const clipId = `platform${kind}${width}x${height}`;
  const drawFrame = (fill: Color | 'none', attributes = '') =>
    `<rect x="2.25" y="2.25" width="${width - 4.5}" height="${height - 4.5}" rx="14" fill="${fill}"${attributes}/>`;
  return art(
    width,
    height,
    clipped(
      clipId,
      drawFrame('#ffffff'),
      drawSurface(
        platformKinds[kind](palette),
        Math.ceil(width / PATTERN_WIDTH_PX) * PATTERN_WIDTH_PX,
        height,
        seed,
      ),
    ) + drawFrame('none', outlined),
  );
}
