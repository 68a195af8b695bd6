/*
 * Draws the furniture and props of one room as vector pictures and hands them to `roomMap`, which
 * builds the room's component. Scenery goes into the background and containers can be searched.
 * Each entry of `anomalies` gets a controller that switches between its `usual` and `odd` parts,
 * while its `foreground` stays visible. The controllers are numbered by position, `yc0` for the
 * clock, so the order of the entries matters. Standing pieces have their origin at the foot, which
 * makes `y` the surface they stand on.
 */
import type { Art } from '#kit';
import {
  art,
  artAt,
  box,
  disc,
  fineline,
  groundShadow,
  lettering,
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
  SHADOW_COLOR,
  shadow,
  soundRings,
} from './anomalies.ts';
import { litter } from './litter.ts';
import { movingPicture } from './movingPicture.ts';
import { roomMap } from './room.ts';
import { ceilingLamp, chestOfDrawers, cupboard, moonlight, nightWindow } from './scenery.ts';
import { CEILING_Y, FURNITURE_Y, WALL_BOTTOM_Y, WALL_DECORATION_Y, wallAndFloor } from './structure.ts';
import { withContour } from './withContour.ts';

/**
 * Also goes to `litter`, so a new width changes the litter. The x positions in the plan are
 * absolute and don't follow it.
 */
const MAP_WIDTH = 1760;

/**
 * Belongs to the anomaly with the arm, as its foreground, and not to the scenery. The arm's origin
 * is at (50, -70) in the bed's coordinates, behind the blanket, so the bed must be drawn after it
 * to hide where it begins.
 */
const bed: Art = withContour(
  artAt(
    -150,
    -150,
    300,
    158,
    groundShadow(136, 9) +
      line('M-136 -146 V0 M136 -110 V0', '#9fb0c0', 10) +
      box(-136, -140, 12, 74, 4, '#c7d4de') +
      box(-132, -72, 266, 20, 6, '#7d8ea2') +
      path('M-130 -72 V-92 H-60 Q40 -110 132 -88 V-56 H-130z', verticalGradient('#dfeaf2', '#a9bccb')) +
      path('M-40 -98 Q50 -112 134 -88 V-34 Q40 -44 -40 -34z', verticalGradient('#7fb0c8', '#5a8aa8')) +
      box(-126, -108, 74, 28, 13, '#f4f8fa'),
  ),
);
/**
 * Hangs from a top left origin, unlike the standing pieces. The five strips start at x = 4, 29,
 * 54, 79 and 104, each 25 wide, so they adjoin without gaps.
 */
const curtain: Art = withContour(
  art(
    130,
    330,
    line('M0 6 H130', '#9fb0c0', 8) +
      times(5, (i) =>
        path(`M${4 + i * 25} 8 h25 q-5 160 2 306 h-25 q-8 -150 -2 -306z`, i % 2 ? '#8fc0b4' : '#7aaa9f'),
      ),
  ),
);

/** A stand with a bottle for infusions. */
const dripStand: Art = withContour(
  artAt(
    -40,
    -260,
    80,
    266,
    line('M0 -250 V-4 M-24 -2 H24 M-22 -244 H22', '#aebccb', 7) +
      box(8, -240, 24, 44, 8, '#bfe6f4') +
      box(8, -222, 24, 26, 8, '#6fc0e0') +
      line('M20 -196 q-4 70 -30 96', '#d8eef6', 3),
  ),
);
/**
 * Falls on the wall 60 to the right of the stand. It is a `usual` part, so that it disappears when
 * `tallShadow` takes its place, while the stand itself stays.
 */
const dripStandShadow = faintShadow(
  -40,
  -270,
  84,
  272,
  line('M0 -260 V0 M-26 -2 H26 M-24 -254 H24', SHADOW_COLOR, 10) + box(8, -250, 26, 48, 8, SHADOW_COLOR),
);
/** In an anomaly, the drip stand has this shadow: a tall figure with a hat and very long fingers. */
const tallShadow = shadow(
  -120,
  -330,
  240,
  334,
  path(
    'M-22 0 L-18 -150 L-74 -96 L-86 -58 L-84 -98 L-102 -66 L-94 -106 L-112 -84 L-92 -126 L-24 -214 Q-34 -262 -22 -270 H-52 V-282 H-24 V-328 H24 V-282 H52 V-270 H22 Q34 -262 24 -214 L92 -126 L112 -84 L94 -106 L102 -66 L84 -98 L86 -58 L74 -96 L18 -150 L22 0z',
    SHADOW_COLOR,
  ) +
    oval(-9, -244, 5, 7, '#e8f2ff') +
    oval(9, -244, 5, 7, '#e8f2ff'),
);

/** A chart for eye tests. As an anomaly, it shows eyes instead of letters. */
function eyeChart(showsEyes: boolean): Art {
  // Position of each character as x and y, from the big one at the top to the row of three at the
  // bottom.
  const rows = [
    [58, 46],
    [36, 92],
    [80, 92],
    [30, 130],
    [58, 130],
    [86, 130],
  ];
  // Matched with `rows` by index. Both lists need the same length, because `sizes[i]!` hides a
  // missing size from the type checker.
  const sizes = [38, 26, 26, 20, 20, 20];
  // Both variants have the same size and an opaque background. The odd chart is therefore placed
  // exactly over the normal one, which stays in the scenery.
  return withContour(
    art(
      116,
      156,
      box(0, 0, 116, 156, 5, '#f4f4e8') +
        rows
          .map(([x, y], i) => {
            const size = sizes[i]!;
            if (!showsEyes) return lettering(x!, y!, size, 'E', '#2a2f3a');
            // Raises the centre from the y of the letter to about the middle of its height: for
            // the big one, 46 - 38 * 0.36 = 32.3.
            const middle = y! - size * 0.36;
            return (
              oval(x!, middle, size * 0.56, size * 0.36, '#ffffff', fineline) +
              disc(x!, middle, size * 0.27, '#c8322c') +
              disc(x!, middle, size * 0.12, '#14070a')
            );
          })
          .join(''),
    ),
  );
}

/**
 * As a container, it is placed by the left edge of its art box, not by its origin: x = 1200 makes
 * it span 1200 to 1384. The telephone at x = 1320 depends on that.
 */
const desk: Art = artAt(
  -92,
  -104,
  184,
  112,
  groundShadow(86, 9) +
    box(-82, -88, 164, 88, 5, '#8c9cae', outlined) +
    box(-70, -76, 64, 32, 4, '#c3d0dc', fineline) +
    box(-70, -38, 64, 30, 4, '#c3d0dc', fineline) +
    box(6, -76, 64, 68, 4, '#b3c2d0', fineline) +
    box(-90, -100, 180, 16, 5, '#e6eef4', outlined),
);
/**
 * Ringing lifts the receiver by 20, from -38 to -58, and the art box grows upwards to make room.
 * Both boxes end at y = 4, so the base stays where it is. The receiver's curve is drawn twice, and
 * the wider dark stroke leaves an edge of 3 around the lighter one.
 */
const telephone = (isRinging: boolean): Art =>
  withContour(
    artAt(
      -40,
      isRinging ? -76 : -54,
      80,
      isRinging ? 80 : 58,
      path('M-30 0 L-22 -30 H22 L30 0z', '#c0443c', fineline) +
        disc(0, -14, 9, '#fff3dc', fineline) +
        line(`M-28 ${isRinging ? -58 : -38} q28 -16 56 0`, '#7a2420', 13) +
        line(`M-28 ${isRinging ? -58 : -38} q28 -16 56 0`, '#d8564c', 7),
    ),
  );

/**
 * The wheels touch the origin. Mirrored with `scaleY: -1`, the chair therefore hangs with its
 * wheels at the ceiling and its seat below.
 */
const wheelchair: Art = withContour(
  artAt(
    -70,
    -142,
    140,
    148,
    disc(-14, -40, 38, 'none', ' stroke="#c3d0dc" stroke-width="8"') +
      line('M-14 -78 V-2 M-52 -40 H24', '#8fa2b4', 3) +
      disc(46, -12, 11, 'none', ' stroke="#c3d0dc" stroke-width="6"') +
      line('M-40 -138 L-30 -66 H34 L46 -24 H62', '#8fa2b4', 8) +
      box(-34, -78, 72, 14, 5, '#4f8f9a') +
      box(-42, -130, 13, 62, 5, '#4f8f9a'),
  ),
);

const medicineChest: Art = artAt(
  -72,
  -86,
  144,
  96,
  groundShadow(66, 9) +
    box(-64, -60, 128, 60, 6, '#dfe6ea', outlined) +
    path('M-68 -56 Q-66 -82 -40 -82 H40 Q66 -82 68 -56z', '#f6fafb', outlined) +
    path('M-8 -48 h16 v12 h13 v14 h-13 v12 h-16 v-12 h-13 v-14 h13z', '#e0443c'),
);

/**
 * The origin is near the middle of the bottle and not at its foot, because the floating motion
 * tilts a picture around its origin.
 */
const bottle = (color: '#6fd08a' | '#c58af0'): Art =>
  artAt(
    -26,
    -42,
    52,
    84,
    box(-10, -38, 20, 16, 4, '#8a6a52', fineline) +
      box(-20, -24, 40, 60, 9, color, outlined) +
      box(-14, -6, 28, 22, 3, '#fff8e6') +
      line('M-12 -16 v-1', '#ffffff', 6),
  );
/**
 * The white half covers the right side of a full pink capsule. It is centred on the origin for the
 * same reason as the bottle.
 */
const pill: Art = artAt(
  -24,
  -12,
  48,
  24,
  box(-20, -9, 40, 18, 9, '#ff8a7a', fineline) + box(0, -9, 20, 18, 9, '#ffffff', fineline),
);

/** The infirmary. */
export const YlMap = roomMap('YlMap', {
  id: 'ny93nx',
  kind: 'Yl',
  width: MAP_WIDTH,
  scenery: [
    ...wallAndFloor(MAP_WIDTH, { wall: '#648098', paint: '#4f8a8f', floor: '#56687a' }),
    ...litter(MAP_WIDTH, 'infirmary'),
    picture(curtain, { x: 262, y: 150 }),
    picture(clockFace('#d0564c', 88), { x: 704, y: 200 }),
    picture(eyeChart(false), { x: 1106, y: WALL_DECORATION_Y }),
    picture(nightWindow(190, 150, 0.5), { x: 1244, y: WALL_DECORATION_Y }),
    picture(moonlight(190), { x: 1240, y: 518 }),
    movingPicture('YlLamp', ceilingLamp(), 'flickers', 960, CEILING_Y),
    picture(ceilingLamp(false), { x: 1540, y: CEILING_Y }),
  ],
  containers: [
    [634, chestOfDrawers(92, 104, '#8fb8c4', 2)],
    [956, cupboard(140, 222, '#dfe8ee', 2)],
    [1200, desk],
    [1490, medicineChest],
  ],
  anomalies: [
    clockAnomaly('YlClock', 704, 200, 88),
    {
      odd: [movingPicture('YlHand', paleArm('#dfeaf2', 84), 'waves', 500, FURNITURE_Y - 74)],
      foreground: [picture(bed, { x: 450, y: FURNITURE_Y - 4 })],
    },
    {
      usual: [picture(dripStandShadow, { x: 860, y: WALL_BOTTOM_Y - 4 })],
      odd: [picture(tallShadow, { x: 866, y: WALL_BOTTOM_Y - 4 })],
      foreground: [picture(dripStand, { x: 800, y: FURNITURE_Y - 4 })],
    },
    {
      usual: [picture(telephone(false), { x: 1320, y: FURNITURE_Y - 98 })],
      odd: [
        movingPicture('YlPhone', telephone(true), 'trembles', 1320, FURNITURE_Y - 98),
        picture(soundRings(1.15), { x: 1320, y: FURNITURE_Y - 130 }),
      ],
    },
    { odd: [picture(wheelchair, { x: 556, y: CEILING_Y + 6, scaleY: -1 })] },
    { odd: [picture(eyeChart(true), { x: 1106, y: WALL_DECORATION_Y })] },
    { odd: [picture(footprints('#e0a23f', 8, -2), { x: 1462, y: 470 })] },
    {
      odd: [
        movingPicture('YlGreen', bottle('#6fd08a'), 'floats', 1150, 380),
        movingPicture('YlViolet', bottle('#c58af0'), 'floats', 1226, 356),
        movingPicture('YlPill', pill, 'floats', 1190, 326),
      ],
    },
  ],
});
