/*
 * Draws the furnishings of the toilets and registers the room through `roomMap`. The stalls,
 * basins and mirror belong to the fixed scenery, while the mop, bucket, paper, soap and bubbles
 * occur only in anomaly entries. The row of stalls is composed directly in map coordinates, and
 * the anomalies at the stalls work out their positions from the same constants. Some pieces get
 * one contour around the whole through `withContour`; others outline their shapes one by one with
 * `outlined`.
 */
import type { Art } from '#kit';
import {
  art,
  artAt,
  at,
  box,
  compose,
  disc,
  fineline,
  groundShadow,
  line,
  outlined,
  oval,
  path,
  picture,
  times,
  verticalGradient,
} from '#kit';
import {
  clockAnomaly,
  clockFace,
  faintShadow,
  footprints,
  paleArm,
  reachingShadow,
  SHADOW_COLOR,
  soundRings,
  staringGirl,
} from './anomalies.ts';
import { litter } from './litter.ts';
import { movingPicture } from './movingPicture.ts';
import { roomMap } from './room.ts';
import { ceilingLamp, cupboard, moonlight, nightWindow } from './scenery.ts';
import { CEILING_Y, FURNITURE_Y, WALL_BOTTOM_Y, WALL_DECORATION_Y, wallAndFloor } from './structure.ts';
import { withContour } from './withContour.ts';

/**
 * The wall tiles repeat every 80 pixels, so 1760 fits exactly 22 of them; another width may cut
 * the last one.
 */
const MAP_WIDTH = 1760;
/**
 * Space for one door. The door leaf is 26 shorter than this height and starts 2 down, so it ends
 * 24 above the edge of the floor.
 */
const STALL_SIZE = { width: 128, height: 262 } as const;
/**
 * Left edge of the first door. With 128 for a door and 14 for a partition the step is 142, so the
 * doors begin at 262, 404 and 546.
 */
const STALLS_X = 262;

/** The door of a toilet stall. */
const stallDoor: Art = withContour(
  art(
    STALL_SIZE.width,
    STALL_SIZE.height,
    box(2, 2, STALL_SIZE.width - 4, STALL_SIZE.height - 26, 4, verticalGradient('#6fa0b0', '#578898')) +
      line(`M10 10 H${STALL_SIZE.width - 12}`, '#9cc6d2', 5) +
      box(STALL_SIZE.width - 34, 116, 20, 30, 4, '#dfe8ee') +
      disc(STALL_SIZE.width - 24, 131, 6, '#4faf6a'),
  ),
);
/**
 * Its width of 14 is repeated as a plain number wherever the step between stalls is calculated, so
 * change them together. It rises 38 above the doors.
 */
const partition = withContour(
  art(14, 300, box(0, 0, 14, 300, 3, '#3f6672') + box(2, 0, 4, 300, 2, '#6f98a4')),
);
/**
 * Three doors need four partitions, the first of them 14 to the left of `STALLS_X`. The partitions
 * come after the doors and are drawn over their edges. Since the coordinates are those of the map,
 * the picture is placed without an offset. The anomalies draw the second door (404) and the third
 * (546) again at the same spots.
 */
const stalls: Art = compose(
  ...[0, 1, 2].map((i) =>
    at(STALLS_X + i * (STALL_SIZE.width + 14), WALL_BOTTOM_Y - STALL_SIZE.height, stallDoor),
  ),
  ...[0, 1, 2, 3].map((i) => at(STALLS_X - 14 + i * (STALL_SIZE.width + 14), WALL_BOTTOM_Y - 300, partition)),
);

/**
 * The pipe is drawn first so that the bowl hides its top. It ends 100 below the origin, so a basin
 * placed at y 400 reaches the floor edge at 500.
 */
const basin: Art = withContour(
  artAt(
    -64,
    -46,
    128,
    150,
    line('M0 10 V100', '#8fa4b4', 13) +
      path('M-60 -6 H60 Q54 34 20 36 H-20 Q-54 34 -60 -6z', verticalGradient('#f2f8fa', '#b9ccd6')) +
      line('M0 -8 V-30 q0 -12 16 -10 q8 2 7 11', '#c7d6e0', 9),
  ),
);
/**
 * Hangs at (878, 168), above both basins. The glass ends 140 down, at y 308, which is the y given
 * to `staringGirl`; move the two together.
 */
const mirror: Art = withContour(
  art(
    340,
    150,
    box(0, 0, 340, 150, 10, '#b48a5a') +
      box(10, 10, 320, 130, 5, verticalGradient('#8fb2c8', '#5f8298')) +
      line('M40 120 L110 24 M66 126 L120 52 M250 120 L310 34', '#ffffff', 7, 0.28),
  ),
);

/**
 * Used alone against the wall and inside `bucket`. There it is raised by 20 and drawn first, so
 * its strands, from -60 to -19, vanish behind the bucket and only the handle shows.
 */
const mop: Art = withContour(
  artAt(
    -34,
    -190,
    68,
    196,
    line('M4 -186 L0 -34', '#b9855a', 9) +
      path('M-28 0 Q-30 -34 0 -40 Q30 -34 28 0 L18 -6 L10 1 L0 -6 L-10 1 L-18 -6z', '#d8dfe2'),
  ),
);
/**
 * Drawn with thicker strokes than the mop and placed 48 to its right and 18 higher.
 * `reachingShadow` replaces it at the same point.
 */
const mopShadow = faintShadow(
  -34,
  -200,
  76,
  204,
  line('M6 -192 L0 -34', SHADOW_COLOR, 11) +
    path('M-30 2 Q-32 -36 0 -42 Q32 -36 30 2 L19 -6 L10 2 L0 -6 L-10 2 L-19 -6z', SHADOW_COLOR),
);

/**
 * The lid comes last because it overlaps the top of the body by 2.
 */
const bin: Art = artAt(
  -46,
  -96,
  92,
  106,
  groundShadow(42, 9) +
    path('M-36 -78 H36 L29 0 H-29z', '#5f7f96', outlined) +
    line('M-16 -68 L-13 -10 M16 -68 L13 -10', '#466275', 5) +
    box(-42, -92, 84, 16, 6, '#7fa2ba', outlined),
);
/**
 * The cloth comes before the basket, whose front hides its lower part. The woven lines shorten by
 * 3 at each end per row, from 48 to 42, to follow the narrowing sides.
 */
const basket: Art = artAt(
  -62,
  -92,
  124,
  102,
  groundShadow(56, 9) +
    path('M-20 -70 q22 -28 48 -10 l10 14z', '#f4f4f0', outlined) +
    path('M-56 -66 H56 L46 0 H-46z', '#c99a5f', outlined) +
    times(3, (i) => line(`M${-48 + i * 3} ${-50 + i * 17} H${48 - i * 3}`, '#9a7040', 5)),
);

/** A bucket with a mop. As an anomaly, it stands on the ceiling. */
const bucket: Art = compose(
  at(6, -20, mop),
  artAt(
    -44,
    -70,
    88,
    76,
    path('M-36 -60 H36 L28 0 H-28z', '#e0604f', outlined) + oval(0, -60, 36, 9, '#a83f34', outlined),
  ),
);

/**
 * The origin is the centre of the roll, not a foot, since the roll floats. The loose strip is
 * drawn first so that the roll covers its upper end.
 */
const toiletPaper: Art = artAt(
  -34,
  -30,
  68,
  92,
  path('M22 0 Q34 30 20 58 H2 Q14 30 6 4z', '#f4f6f2', outlined) +
    oval(0, 0, 29, 26, '#ffffff', outlined) +
    disc(0, 0, 9, '#c9a57a', fineline),
);
/**
 * Centred on the origin, with 6 pixels left on each side for the outline.
 */
const soap: Art = artAt(
  -36,
  -24,
  72,
  48,
  box(-30, -18, 60, 36, 15, '#ff9fc4', outlined) + line('M-16 -8 h18', '#ffe0ee', 6),
);
/**
 * Each entry holds x, y and radius. The outermost bubble reaches 58 + 9 = 67, plus half its
 * stroke, so it just fits the frame that ends at 70.
 */
const bubbles: Art = artAt(
  -70,
  -70,
  140,
  120,
  [
    [-52, 20, 13],
    [40, -40, 16],
    [-20, -50, 9],
    [58, 16, 9],
  ]
    .map(([x, y, r]) => disc(x!, y!, r!, '#bfe6ff', ' opacity=".5" stroke="#ffffff" stroke-width="3"'))
    .join(''),
);

/** The toilets. */
export const CsMap = roomMap('CsMap', {
  id: 'ny93nj',
  kind: 'Cs',
  width: MAP_WIDTH,
  scenery: [
    ...wallAndFloor(MAP_WIDTH, { wall: '#52708c', paint: '#6d95a0', floor: '#4d5f74', tiled: true }),
    ...litter(MAP_WIDTH, 'toilets'),
    picture(stalls),
    picture(mirror, { x: 878, y: 168 }),
    picture(basin, { x: 960, y: 400 }),
    picture(basin, { x: 1130, y: 400 }),
    picture(nightWindow(170, 118), { x: 1560, y: WALL_DECORATION_Y }),
    picture(moonlight(170), { x: 1500, y: 518 }),
    picture(clockFace('#dfe8ee', 96), { x: 790, y: 204 }),
    movingPicture('CsLamp', ceilingLamp(), 'flickers', 560, CEILING_Y),
    picture(ceilingLamp(false), { x: 1440, y: CEILING_Y }),
  ],
  containers: [
    [726, cupboard(126, 168, '#6fa08f', 2)],
    [1000, bin],
    [1240, basket],
    [1594, cupboard(96, 226, '#7f8fb0', 1)],
  ],
  anomalies: [
    clockAnomaly('CsClock', 790, 204, 96),
    {
      odd: [
        movingPicture('CsHand', paleArm('#3f4a66', 84), 'waves', 468, WALL_BOTTOM_Y - STALL_SIZE.height + 34),
      ],
      foreground: [
        picture(stallDoor, { x: STALLS_X + STALL_SIZE.width + 14, y: WALL_BOTTOM_Y - STALL_SIZE.height }),
      ],
    },
    {
      usual: [picture(mopShadow, { x: 1532, y: WALL_BOTTOM_Y - 6 })],
      odd: [picture(reachingShadow, { x: 1532, y: WALL_BOTTOM_Y - 6 })],
      foreground: [picture(mop, { x: 1484, y: FURNITURE_Y - 4 })],
    },
    {
      odd: [
        movingPicture(
          'CsStall',
          stallDoor,
          'trembles',
          STALLS_X + 2 * (STALL_SIZE.width + 14),
          WALL_BOTTOM_Y - STALL_SIZE.height,
        ),
        picture(soundRings(1.1), { x: STALLS_X + 2.5 * (STALL_SIZE.width + 14) - 6, y: 330 }),
      ],
    },
    { odd: [picture(bucket, { x: 1250, y: CEILING_Y + 6, scaleY: -1 })] },
    { odd: [picture(staringGirl(1.02), { x: 1046, y: 308 })] },
    { odd: [picture(footprints('#c4e2ee', 8, 5), { x: 1400, y: 470 })] },
    {
      odd: [
        movingPicture('CsBubbles', bubbles, 'sways', 1310, 300),
        movingPicture('CsRoll', toiletPaper, 'floats', 1280, 290),
        movingPicture('CsSoap', soap, 'floats', 1352, 336),
      ],
    },
  ],
});
