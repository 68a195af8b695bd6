/*
 * Draws the landmarks around the lake and places them in the scene for certain levels. The
 * drawings have their zero point near the water or the ground, so `landmarkRow` can place them
 * relative to `WATERLINE`. Each placed part also carries the condition from `onlyOnLevel`, so all
 * landmarks can lie in the same scene while the level decides which are visible.
 */
import type { Art, PartSource } from '#kit';
import {
  art,
  artAt,
  disc,
  faded,
  fineline,
  lilyPad,
  line,
  moved,
  path,
  picture,
  radialGradient,
  scaledAt,
  shadedPath,
  times,
} from '#kit';
import { ink } from './palette.ts';
import { SCENE_WIDTH, WATERLINE } from './sceneLayout.ts';
import { tiled } from './tiled.ts';

/**
 * Shared by the lotus flower and the floating lantern.
 */
const LOTUS_COLOR = '#f2a0b4';
/**
 * Replaces just the leaf color for the lily pads; everything else stays as in `ink`.
 */
const LOTUS_PALETTE = { ...ink, leaf: '#7fa872' } as const;

/** A lotus with its leaves on the water and its stems below. */
const lotusArt: Art = artAt(
  -90,
  -64,
  180,
  174,
  line('M-52 6 q10 50 -4 100 M8 0 q-14 50 2 104 M58 6 q-6 44 8 90', '#5f8a68', 5, 0.5) +
    line('M8 0 V-30', '#5f8a68', 5) +
    moved(-52, 4, lilyPad(LOTUS_PALETTE).svg) +
    scaledAt(56, 6, 0.86, lilyPad(LOTUS_PALETTE, 2).svg) +
    path(
      'M8 -24 Q-26 -30 -22 -48 Q-8 -46 0 -34 Q-4 -54 8 -62 Q20 -54 16 -34 Q24 -46 38 -48 Q42 -30 8 -24z',
      LOTUS_COLOR,
      fineline,
    ),
);

/**
 * The hull reaches 4 px below zero, so the boat sits slightly in the water.
 */
const sailingBoatArt: Art = artAt(
  -30,
  -62,
  60,
  66,
  path('M-2 -8 V-58 Q26 -40 22 -8z', '#e9d3ac', fineline) +
    line('M-2 -14 H20 M-2 -26 H20 M-2 -38 H14', '#a98a62', 2.5) +
    path('M-24 -6 H26 Q20 4 12 4 H-12 Q-20 4 -24 -6z', '#6d5844', fineline),
);
const pagodaArt: Art = artAt(
  -40,
  -130,
  80,
  132,
  times(4, (i) => {
    // Each storey is 28 px higher and 4 px narrower on both sides than the one below. The fourth
    // has y -84 and half width 14; its roof ends at -112, so the spire starting at -110 joins it
    // without a gap.
    const [y, halfWidth] = [-i * 28, 26 - i * 4];
    return (
      path(`M${-halfWidth + 6} ${y} V${y - 18} H${halfWidth - 6} V${y}z`, '#8a6f5c') +
      path(
        `M${-halfWidth - 8} ${y - 14} Q${-halfWidth + 4} ${y - 18} ${-halfWidth + 8} ${y - 28} H${halfWidth - 8} Q${halfWidth - 4} ${y - 18} ${halfWidth + 8} ${y - 14}z`,
        '#5d4a42',
      )
    );
  }) + line('M0 -110 V-128', '#5d4a42', 4),
);

/** A lotus-shaped lantern that floats on the water. */
const floatingLightArt: Art = artAt(
  -70,
  -80,
  140,
  110,
  disc(0, -18, 62, radialGradient(faded('#ffd27a', 0.7), faded('#ffd27a', 0))) +
    path('M-9 -12 Q-12 -28 0 -38 Q12 -28 9 -12z', '#ffe27a') +
    shadedPath(
      'M-34 -16 Q-24 -24 -14 -10 Q-10 -28 0 -30 Q10 -28 14 -10 Q24 -24 34 -16 Q28 8 0 8 Q-28 8 -34 -16z',
      LOTUS_COLOR,
    ),
);

const SKY_SIZE = { width: 620, height: 130 } as const;
/**
 * The remainders scatter the stars the same way every time. Centers stay within x 14 to 603 and y
 * 10 to 119, so no star is cut at the edge of a tile.
 */
const starsArt: Art = art(
  SKY_SIZE.width,
  SKY_SIZE.height,
  times(16, (i) => disc(14 + ((i * 211) % 590), 10 + ((i * 47) % 110), 1.6 + (i % 3) * 0.7, '#f4f0dc')),
);

/**
 * The level is a page name and therefore a string, not a number.
 */
const onlyOnLevel = (level: string) => ({ visibleOn: { level: [level] } });
/** Places the same picture at several positions and mirrors every other one. */
const landmarkRow = (level: string, art: Art, y: number, xs: readonly number[]): PartSource[] =>
  xs.map((x, i) => picture(art, { x, y, scaleX: i % 2 ? -1 : 1, ...onlyOnLevel(level) }));

// Each lake has landmarks of its own.

export const nightSky: PartSource = { ...tiled(starsArt, SCENE_WIDTH), ...onlyOnLevel('5') };
/**
 * Pagodas come before the boats, so that boats are drawn in front of them.
 */
export const farLandmarks: readonly PartSource[] = [
  ...landmarkRow('3', pagodaArt, WATERLINE - 44, [830, 1720, 2610]),
  ...landmarkRow('3', sailingBoatArt, WATERLINE - 2, [560, 1150, 1460, 1940, 2360, 2830]),
];
export const nearLandmarks: readonly PartSource[] = [
  ...landmarkRow('2', lotusArt, WATERLINE - 6, [470, 930, 1390, 1860, 2320, 2770]),
  ...landmarkRow('5', floatingLightArt, WATERLINE + 4, [520, 800, 1260, 1640, 1900, 2330, 2680]),
];
