/*
 * Builds the pieces of scenery that the pond looks combine: reeds, anglers, lily pads, a pagoda
 * and the far bank. They return SVG text, not `Art`, so callers join them with `+`, and later text
 * is painted on top. The pagoda and the lotus flower are fixed strings built once at load; the
 * reeds and pads use up the caller's `Chance`, so calling them in another order changes the
 * picture.
 */
import type { Chance, Color, Palette } from '#kit';
import {
  BACKDROP_WIDTH,
  box,
  darker,
  faded,
  figureArt,
  lilyPad,
  line,
  moved,
  path,
  person,
  scaledAt,
  times,
} from '#kit';
import { roles } from '../roles.ts';
import { SHORE_Y } from './water.ts';

/**
 * Draws a clump of nine stalks around `x`; `size` scales it about the foot, so the clump stays
 * planted at `y`.
 */
export const reedsSvg = (random: Chance, x: number, y: number, size: number, color: Color): string =>
  scaledAt(
    x,
    y,
    size,
    times(9, (i) => {
      // Takes two random values per stalk, tilt first, so a clump uses up 18. Heights are negated
      // in the path because y grows downwards.
      const [baseX, tilt, height] = [i * 9 - 36, random.between(-14, 22), random.between(54, 104)];
      return (
        line(
          `M${baseX} 6 Q${baseX} ${-height / 2} ${baseX + tilt} ${-height}`,
          darker(color, 0.1 + (i % 3) * 0.08),
          4,
        ) + (i % 2 ? '' : moved(baseX + tilt, -height, box(-4, -16, 8, 24, 4, '#7a4a34'), tilt / 2))
      );
    }),
  );

/** Draws another angler, for the far bank. */
export const anglerSvg = (role: string, x: number, y: number, size: number, looksLeft = false): string => {
  // `held` must follow the spread to win over the role's own value. A role missing from `roles`
  // throws.
  const look = { ...roles[role]!.look, held: 'rod' } as const;
  const drawn = scaledAt(x, y, size, figureArt(person({ carries: 'tool' }), look, { move: 'wait' }).svg);
  return looksLeft ? `<g transform="translate(${x * 2} 0) scale(-1 1)">${drawn}</g>` : drawn;
};

/**
 * Depth is faked with position and size together: with `count` 4, nearness runs from 0.125 to
 * 0.875, y from about 312 to 454 and size from 0.525 to 0.975. A flower is shifted slightly from
 * its pad and shares its size.
 */
export const lilyPadsSvg = (p: Palette, random: Chance, count: number, flowerCount: number): string =>
  times(count, (i) => {
    const nearness = (i + 0.5) / count;
    const [x, y] = [random.between(560, 1560), SHORE_Y + 26 + nearness * 190];
    const size = 0.45 + nearness * 0.6;
    return (
      scaledAt(x, y, size, lilyPad(p, i).svg) +
      (i % Math.round(count / flowerCount) ? '' : scaledAt(x + 4, y - 2, size, lotusFlowerSvg))
    );
  });

const petalSvg = (angle: number, color: Color) =>
  moved(0, 0, path('M0 0 Q-13 -20 0 -36 Q13 -20 0 0z', color), angle);
/**
 * Painted from the outside in, so the pale middle petal covers the feet of the others.
 */
const lotusFlowerSvg =
  petalSvg(-58, '#f08aac') +
  petalSvg(58, '#f08aac') +
  petalSvg(-30, '#ffb3ca') +
  petalSvg(30, '#ffb3ca') +
  petalSvg(0, '#ffd6e2');

/** A pagoda with four storeys and lit windows. */
export const pagodaSvg =
  times(4, (i) => {
    // Storeys narrow by 9 on both sides and rise by 42. The top roof ends at -178, so the spire,
    // which starts at -176, joins it without a gap.
    const [halfWidth, y] = [46 - i * 9, -i * 42];
    return (
      box(-halfWidth + 12, y - 34, halfWidth * 2 - 24, 36, 2, '#8c4a4a') +
      times(3, (k) => box((k - 1) * (halfWidth - 18) * 0.6 - 5, y - 26, 10, 17, 4, '#ffdf8a')) +
      path(
        `M${-halfWidth - 12} ${y - 30} Q${-halfWidth + 6} ${y - 34} ${-halfWidth + 16} ${y - 52} H${halfWidth - 16} Q${halfWidth - 6} ${y - 34} ${halfWidth + 12} ${y - 30}z`,
        '#4a4268',
      )
    );
  }) + line('M0 -176 V-204', '#4a4268', 7);

/**
 * `height` lifts the crest above the shore; the right end is 4 higher than the left.
 */
export const farBankSvg = (color: Color, height = 12): string =>
  path(
    `M0 ${SHORE_Y + 6} V${SHORE_Y - height} Q400 ${SHORE_Y - height - 12} 800 ${SHORE_Y - height} T1600 ${SHORE_Y - height - 4} V${SHORE_Y + 6}z`,
    color,
  ) + box(0, SHORE_Y + 2, BACKDROP_WIDTH, 6, 3, faded(darker(color, 0.4), 0.5));
