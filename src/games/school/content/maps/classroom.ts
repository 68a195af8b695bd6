/*
 * Builds the classroom map from drawings made here and shared ones. The drawings are finished when
 * the module loads, then roomMap receives them at fixed coordinates in three lists: scenery,
 * containers and anomalies. An anomaly entry has odd pictures and may add usual ones and a
 * foreground. The clock, speaker and portrait appear both in scenery and in an anomaly at the same
 * spot, so both places must be changed together, or the odd version no longer lines up with the
 * normal one.
 */
import type { Art } from '#kit';
import {
  art,
  artAt,
  bookshelf,
  box,
  darker,
  disc,
  fineline,
  groundShadow,
  lettering,
  lighter,
  line,
  outlined,
  oval,
  path,
  picture,
  times,
  verticalGradient,
  withOpacity,
} from '#kit';
import { palette } from '../palette.ts';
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
import { ceilingLamp, chestOfDrawers, moonlight, nightWindow } from './scenery.ts';
import { CEILING_Y, FURNITURE_Y, WALL_BOTTOM_Y, WALL_DECORATION_Y, wallAndFloor } from './structure.ts';
import { withContour } from './withContour.ts';

/**
 * The room, its walls and floor and the litter all take this width. The speaker reaches furthest
 * right of the pictures drawn in this file, to 1620 + 40 = 1660, so a narrower map must still
 * leave room for it.
 */
const MAP_WIDTH = 1920;
const WOOD_COLOR = '#a87a4f';

/**
 * It ends at x 296 + 470 = 766, which leaves 34 before the clock's left edge at 850 - 50 = 800.
 */
const blackboard: Art = withContour(
  art(
    470,
    190,
    box(0, 0, 470, 184, 6, '#8a6240') +
      box(10, 10, 450, 164, 3, verticalGradient('#2f5f52', '#244a42')) +
      withOpacity(
        0.75,
        lettering(150, 78, 40, '静夜思', '#e8f2e8') + line('M60 104 h190 M60 128 h160', '#e8f2e8', 4),
      ) +
      withOpacity(0.5, line('M310 130 q30 -70 60 -20 t50 -30', '#ffd9a0', 5)) +
      box(-4, 178, 478, 12, 4, '#b5875c'),
  ),
);

/** A pupil's desk with a chair. */
const pupilsDesk: Art = withContour(
  artAt(
    -84,
    -122,
    168,
    130,
    groundShadow(70, 8) +
      line('M44 -116 V0 M72 -58 V0 M42 -58 H74', '#4d5f74', 9) +
      box(36, -116, 12, 46, 5, '#7d6248') +
      line('M-60 -76 V0 M22 -76 V0', '#4d5f74', 9) +
      box(-72, -90, 106, 14, 4, lighter(WOOD_COLOR, 0.1)) +
      box(-62, -76, 86, 24, 3, darker(WOOD_COLOR, 0.25)),
  ),
);

const teachersDesk: Art = artAt(
  -92,
  -124,
  184,
  132,
  groundShadow(86, 9) +
    box(-80, -92, 160, 90, 5, darker(WOOD_COLOR, 0.14), outlined) +
    box(-66, -78, 62, 66, 4, WOOD_COLOR, fineline) +
    box(6, -78, 62, 28, 4, WOOD_COLOR, fineline) +
    box(6, -42, 62, 30, 4, WOOD_COLOR, fineline) +
    box(-88, -104, 176, 17, 5, lighter(WOOD_COLOR, 0.2), outlined) +
    box(-54, -118, 54, 13, 3, '#c0504a', fineline) +
    box(-48, -120, 42, 5, 2, '#fff8e6'),
);

/**
 * The order matters: the body covers the ends of the strap, and the buckle comes last because it
 * straddles the flap's lower edge. That edge hangs to y -29 in the middle, and the buckle runs
 * from -42 to -22.
 */
const schoolbag: Art = artAt(
  -50,
  -90,
  100,
  98,
  groundShadow(42, 8) +
    line('M-14 -74 q14 -22 28 0', '#2f3a58', 7) +
    path('M-38 0 Q-46 -76 0 -76 Q46 -76 38 0z', '#4f86c8', outlined) +
    path('M-36 -36 Q-34 -70 0 -70 Q34 -70 36 -36 Q0 -22 -36 -36z', '#7db2ea', fineline) +
    box(-10, -42, 20, 20, 5, '#ffd65c', fineline),
);

/** A portrait of an old scholar. As an anomaly, he is awake and stares at the player. */
function scholarPortrait(isAwake: boolean): Art {
  // The eyes sit at x 46 and 70, 12 to either side of the face's centre at 58. Asleep, the first
  // is a curve from 38 to 54. Awake, it is a disc of radius 9, and the 24 between the centres
  // keeps the two discs apart.
  const eye = (x: number) =>
    isAwake
      ? disc(x, 62, 9, '#ffffff', fineline) + disc(x, 62, 4.5, '#d8322c')
      : line(`M${x - 8} 62 q8 6 16 0`, '#3a2a28', 4);
  // Both states share the 116 by 148 frame and differ only in backdrop, eyes and mouth, so the
  // awake portrait has exactly the outline of the sleeping one.
  return withContour(
    art(
      116,
      148,
      box(0, 0, 116, 148, 6, '#b8893f') +
        box(10, 10, 96, 128, 3, isAwake ? '#5a2430' : '#5d6b58') +
        path('M12 138 Q16 104 58 102 Q100 104 104 138z', '#2f3a4a') +
        oval(58, 68, 29, 34, '#ecd2b0') +
        path('M28 58 Q28 26 58 26 Q88 26 88 58 Q72 42 58 44 Q42 42 28 58z', '#d9dde2') +
        path('M46 92 Q58 86 70 92 L62 122 Q58 128 54 122z', '#e6e9ec') +
        eye(46) +
        eye(70) +
        (isAwake
          ? path('M42 82 Q58 98 74 82 Q58 88 42 82z', '#2a1014')
          : line('M50 84 q8 3 16 0', '#8a5a48', 4)),
    ),
  );
}

/**
 * The origin is the centre, and the slats at y -16, -8, 0, 8 and 16 are symmetric around it. In
 * JsMap, soundRings(1.1) starts its inner waves at 34 * 1.1 = 37.4, just outside the half width of
 * 36, so a wider speaker would run into them.
 */
const speaker: Art = withContour(
  artAt(
    -40,
    -32,
    80,
    64,
    box(-36, -28, 72, 56, 6, '#6a5444') + times(5, (i) => line(`M-24 ${-16 + i * 8} h48`, '#2a2028', 4)),
  ),
);

const globe: Art = withContour(
  artAt(
    -40,
    -128,
    80,
    134,
    line('M0 -46 V-8 M-22 -2 H22', '#b9855a', 9) +
      disc(0, -82, 32, verticalGradient('#5fb0dc', '#3a78b0')) +
      path('M-20 -96 q14 -14 24 -2 t-10 18z M4 -74 q16 -8 20 4 t-14 14z', '#6fbf7a') +
      line('M-30 -112 A42 42 0 0 0 0 -40', '#b9855a', 6),
  ),
);
/**
 * Repeats the sphere and stand of the globe at nearly the same coordinates, so a change to the
 * globe's shape belongs here too. JsMap places it 64 to the right of the globe (1456 against
 * 1392), which is twice the radius of 32, so the two spheres lie side by side instead of covering
 * each other.
 */
const globeShadow = faintShadow(
  -46,
  -150,
  92,
  152,
  disc(0, -82, 32, SHADOW_COLOR) +
    line('M0 -46 V-4 M-22 -2 H22', SHADOW_COLOR, 9) +
    line('M-30 -112 A42 42 0 0 0 0 -40', SHADOW_COLOR, 6),
);
/** The globe's shadow as an anomaly: it has the shape of a wolf. */
const wolfShadow = shadow(
  -130,
  -262,
  260,
  264,
  path(
    'M-44 0 Q-74 -96 -40 -150 L-58 -236 L-16 -190 H18 L58 -244 L52 -162 L112 -128 L96 -116 L104 -100 L84 -106 L86 -88 L66 -100 L46 -92 Q56 -40 44 0z',
    SHADOW_COLOR,
  ) +
    path('M-40 0 Q-118 -20 -110 -92 Q-88 -44 -36 -36z', SHADOW_COLOR) +
    disc(34, -150, 9, '#e8f2ff'),
);

/**
 * The pages are drawn over the cover and reach 34 to each side where the cover reaches 42, which
 * leaves a coloured rim of 8.
 */
const openBook = (color: '#d05a4a' | '#4f86c8'): Art =>
  artAt(
    -44,
    -30,
    88,
    60,
    path(
      'M0 -10 Q-20 -28 -42 -18 L-36 20 Q-18 10 0 24 Q18 10 36 20 L42 -18 Q20 -28 0 -10z',
      color,
      outlined,
    ) +
      path('M0 -6 Q-18 -20 -34 -14 L-30 12 Q-14 6 0 16 Q14 6 30 12 L34 -14 Q18 -20 0 -6z', '#fff8e6') +
      line('M0 -6 V16 M-24 -6 l14 2 M-22 2 l12 2 M12 -4 l12 -2 M12 4 l10 -2', '#8a7a68', 3),
  );
const chalk: Art = artAt(-30, -9, 60, 18, box(-26, -7, 52, 14, 6, '#ffffff', fineline));

/** A classroom. */
export const JsMap = roomMap('JsMap', {
  kind: 'Js',
  width: MAP_WIDTH,
  scenery: [
    ...wallAndFloor(MAP_WIDTH, { wall: '#5a6a94', paint: '#3f7468', floor: '#5d5364' }),
    ...litter(MAP_WIDTH, 'classroom'),
    picture(blackboard, { x: 296, y: 132 }),
    picture(clockFace('#8a6240', 100, true), { x: 850, y: 210 }),
    picture(scholarPortrait(false), { x: 944, y: WALL_DECORATION_Y }),
    picture(speaker, { x: 1620, y: 200 }),
    picture(nightWindow(200, 160, 0.3), { x: 1110, y: WALL_DECORATION_Y }),
    picture(nightWindow(200, 160, 0.8), { x: 1340, y: WALL_DECORATION_Y }),
    picture(moonlight(200), { x: 1110, y: 518 }),
    movingPicture('JsLamp', ceilingLamp(), 'flickers', 770, CEILING_Y),
    picture(pupilsDesk, { x: 700, y: FURNITURE_Y - 4 }),
  ],
  containers: [
    [380, teachersDesk],
    [816, schoolbag],
    [1146, bookshelf(palette)],
    [1510, chestOfDrawers(130, 150, '#b07f55', 3)],
  ],
  anomalies: [
    clockAnomaly('JsClock', 850, 210, 100),
    {
      odd: [movingPicture('JsHand', paleArm('#a8403f', 78), 'waves', 1010, FURNITURE_Y - 66)],
      foreground: [picture(pupilsDesk, { x: 1030, y: FURNITURE_Y - 4 })],
    },
    {
      usual: [picture(globeShadow, { x: 1456, y: WALL_BOTTOM_Y - 4 })],
      odd: [picture(wolfShadow, { x: 1470, y: WALL_BOTTOM_Y - 4 })],
      foreground: [picture(globe, { x: 1392, y: FURNITURE_Y - 4 })],
    },
    {
      odd: [
        movingPicture('JsSpeaker', speaker, 'trembles', 1620, 200),
        picture(soundRings(1.1), { x: 1620, y: 200 }),
      ],
    },
    { odd: [picture(pupilsDesk, { x: 1160, y: CEILING_Y + 6, scaleY: -1 })] },
    { odd: [picture(scholarPortrait(true), { x: 944, y: WALL_DECORATION_Y })] },
    { odd: [picture(footprints('#f4f8f4', 6, -22), { x: 600, y: 420 })] },
    {
      odd: [
        movingPicture('JsRed', openBook('#d05a4a'), 'floats', 1240, 336),
        movingPicture('JsBlue', openBook('#4f86c8'), 'floats', 1106, 280),
        movingPicture('JsChalk', chalk, 'floats', 1300, 262),
      ],
    },
  ],
});
