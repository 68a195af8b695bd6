import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, clipped, disc, line, OUTLINE, oval, path, times } from '../shapes.ts';

/** A platform's pattern repeats after so many pixels: widths of a multiple join without a seam. */
const STEP = 80;
/** How deep its covering is: grass, snow, planks. Feet stand on the upper edge of the picture. */
const COVER = 22;

/** The lower edge of a hanging covering over one step. */
const TONGUES = 'q0 13 10 13 t10 -13 q0 20 14 20 t14 -20 q0 10 8 10 t8 -10 q0 16 8 16 t8 -16 ';

interface PlatformLook {
  readonly body: Color;
  readonly cover: Color;
  /** Hanging tongues of grass or snow, or a straight edge. */
  readonly hangs: boolean;
}

export const platformKinds = {
  grass: ({ soil, ground }: Palette): PlatformLook => ({
    body: darker(soil, 0.16),
    cover: ground,
    hangs: true,
  }),
  snow: ({ stone }: Palette): PlatformLook => ({ body: stone, cover: '#f6fbff', hangs: true }),
  sand: ({ soil }: Palette): PlatformLook => ({ body: darker(soil, 0.1), cover: '#f2d79a', hangs: true }),
  stone: ({ stone }: Palette): PlatformLook => ({
    body: darker(stone, 0.16),
    cover: lighter(stone, 0.2),
    hangs: false,
  }),
  wood: ({ wood }: Palette): PlatformLook => ({
    body: darker(wood, 0.22),
    cover: lighter(wood, 0.2),
    hangs: false,
  }),
  candy: (): PlatformLook => ({ body: '#d9975f', cover: '#ff9ac2', hangs: true }),
} as const satisfies Record<string, (palette: Palette) => PlatformLook>;

export type PlatformKind = keyof typeof platformKinds;

/** The surface seen from the side, without ends: `width` is a multiple of 80. */
function surface(look: PlatformLook, width: number, height: number, seed: number): string {
  const { body, cover, hangs } = look;
  const chance = new Chance(seed);
  const stone = (x: number) =>
    times(Math.max(0, Math.round((height - 40) / 34)), (row) => {
      const [cx, cy] = [x + chance.between(16, 62), 52 + row * 34 + chance.between(-4, 6)];
      return (
        oval(cx, cy, chance.between(7, 12), 5, darker(body, 0.16)) +
        line(`M${cx - 4} ${cy - 2} h6`, lighter(body, 0.2), 3)
      );
    });
  const steps = Math.ceil(width / STEP);
  const fringe = TONGUES.repeat(steps);
  const covering = (lift: number, color: Color) =>
    hangs
      ? `<g transform="translate(0 ${lift})">${path(`M0 5 V${COVER} ${fringe} V5z`, color)}</g>`
      : box(0, 0, width, COVER + lift + 6, 0, color);
  return (
    box(0, 0, width, height, 0, body) +
    times(steps, (i) => (hangs ? stone(i * STEP) : joints(look, i * STEP, height))) +
    covering(4, OUTLINE) +
    covering(0, darker(cover, 0.16)) +
    covering(-5, cover) +
    box(0, 0, width, 4.5, 0, OUTLINE) +
    times(steps, (i) => line(`M${i * STEP + 12} 10 h26 M${i * STEP + 50} 10 h8`, lighter(cover, 0.5), 4))
  );
}

/** Masonry or boards below a straight covering. */
const joints = ({ body }: PlatformLook, x: number, height: number): string =>
  times(Math.floor((height - 32) / 30), (row) => {
    const y = 32 + row * 30;
    return (
      line(`M${x} ${y + 28} h${STEP} M${x + (row % 2 ? 20 : 60)} ${y} v26`, darker(body, 0.26), 3.5) +
      disc(x + (row % 2 ? 50 : 26), y + 9, 2.4, lighter(body, 0.16))
    );
  });

/** Goes on endlessly to both sides: for a tiled picture along the ground. */
export function groundStrip(palette: Palette, kind: PlatformKind, height = 160, seed = 0): Art {
  return art(STEP * 2, height, surface(platformKinds[kind](palette), STEP * 2, height, seed));
}

/** A platform of its own, with round ends, to jump onto. */
export function platform(palette: Palette, kind: PlatformKind, width: number, height = 64, seed = 0): Art {
  const name = `platform${kind}${width}x${height}`;
  const frame = (fill: Color | 'none', more = '') =>
    `<rect x="2.25" y="2.25" width="${width - 4.5}" height="${height - 4.5}" rx="14" fill="${fill}"${more}/>`;
  return art(
    width,
    height,
    clipped(
      name,
      frame('#ffffff'),
      surface(platformKinds[kind](palette), Math.ceil(width / STEP) * STEP, height, seed),
    ) + frame('none', ` stroke="${OUTLINE}" stroke-width="4.5"`),
  );
}
