/*
 * Builds the pictures of the storeroom once, when the module loads, and hands them to `roomMap` as
 * one definition with scenery, containers and anomalies. The standing pieces are drawn around an
 * origin at the middle of their foot, so the definition places them with small offsets from
 * `FURNITURE_Y`. An anomaly that alters something already in the scenery repeats its coordinates,
 * as the clock, the radio and the photograph do. Move such a thing in both places, or its odd form
 * appears beside the usual one.
 */
import type { Art } from '#kit';
import {
  art,
  artAt,
  box,
  chest,
  crate,
  darker,
  disc,
  fineline,
  groundShadow,
  lighter,
  line,
  moved,
  oval,
  path,
  picture,
  scaled,
  sceneIcon,
  times,
  verticalGradient,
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
import { ceilingLamp, chestOfDrawers, cupboard, moonlight, nightWindow } from './scenery.ts';
import { CEILING_Y, FURNITURE_Y, WALL_BOTTOM_Y, WALL_DECORATION_Y, wallAndFloor } from './structure.ts';
import { withContour } from './withContour.ts';

/**
 * Goes to `roomMap`, `wallAndFloor` and `litter`, which have to agree on it. The floor pattern
 * repeats every 240, so 1760 shows seven whole tiles and 80 pixels of an eighth. The x positions
 * below are absolute and don't follow a change of width.
 */
const MAP_WIDTH = 1760;
const WOOD_COLOR = '#7a5a48';
/**
 * Basis for the tones of a carton: the sides fade to a darker one, the tape is lighter and the
 * printed mark darker.
 */
const CARDBOARD_COLOR = '#b98d5f';

/**
 * The origin is the middle of the underside, so moving a carton to a board's y makes it stand
 * there: on the shelf, `moved(-70, -206, …)` rests on the board whose top is at -206. For 76 by
 * 60, the carton spans x -38 to 38 and y -60 to 0, with tape down to -30. Each carton brings its
 * own contour, and the shelf adds another around the whole.
 */
const carton = (width: number, height: number): Art =>
  withContour(
    artAt(
      -width / 2,
      -height,
      width,
      height,
      box(
        -width / 2,
        -height,
        width,
        height,
        3,
        verticalGradient(CARDBOARD_COLOR, darker(CARDBOARD_COLOR, 0.2)),
      ) +
        box(-10, -height, 20, height * 0.5, 0, lighter(CARDBOARD_COLOR, 0.25)) +
        line(`M${-width / 2 + 10} -14 h24`, darker(CARDBOARD_COLOR, 0.4), 4),
    ),
  );

/** A shelf with boxes, books and a ball. */
const shelf: Art = withContour(
  artAt(
    -130,
    -300,
    260,
    306,
    box(-126, -300, 12, 302, 2, darker(WOOD_COLOR, 0.2)) +
      box(114, -300, 12, 302, 2, darker(WOOD_COLOR, 0.2)) +
      [-296, -206, -112, -18].map((y) => box(-126, y, 252, 12, 2, WOOD_COLOR)).join('') +
      moved(-70, -206, carton(76, 60).svg) +
      moved(30, -206, carton(58, 44).svg) +
      moved(84, -206, carton(40, 70).svg) +
      moved(-84, -112, carton(50, 64).svg) +
      moved(60, -112, carton(90, 52).svg) +
      times(4, (i) => box(-44 + i * 13, -166, 11, 54, 2, ['#a8504a', '#4f7a9a', '#5f8a5a', '#b08a4a'][i]!)) +
      moved(-40, -18, carton(100, 70).svg) +
      disc(64, -44, 25, '#d8693f') +
      line('M39 -44 h50 M64 -69 v50', '#6a2a1c', 3),
  ),
);

/**
 * Has no dial of its own. The scenery lays `clockFace` over the head: the foot stands at 516 - 4 =
 * 512 and the face at 516 - 226 = 290, which is 222 above the foot, between the head's edges at
 * 176 and 262. `clockAnomaly` gets the same position and size, so change the three together.
 */
const tallClock: Art = withContour(
  artAt(
    -54,
    -292,
    108,
    300,
    groundShadow(48, 8) +
      path('M-48 0 V-30 H-36 V-176 H-48 V-262 Q0 -304 48 -262 V-176 H36 V-30 H48 V0z', WOOD_COLOR) +
      box(-26, -164, 52, 122, 4, '#2a2028') +
      line('M0 -164 V-76', '#d8b04a', 5) +
      disc(0, -70, 14, '#f0c85a'),
  ),
);

/** A tailor's dummy. */
const tailorsDummy: Art = withContour(
  artAt(
    -42,
    -206,
    84,
    212,
    line('M0 -60 V-6 M-24 -2 H24', '#b9855a', 8) +
      path('M-30 -62 Q-12 -104 -26 -150 Q-30 -176 0 -178 Q30 -176 26 -150 Q12 -104 30 -62z', '#d8c0a0') +
      box(-7, -192, 14, 18, 5, '#b9855a') +
      disc(0, -196, 8, '#b9855a'),
  ),
);
/**
 * Repeats the dummy's outline slightly larger. It lies 66 to the right of the dummy and 16 higher,
 * and shares an anomaly entry with `spiderShadow`, which takes its place as the odd picture.
 */
const dummyShadow = faintShadow(
  -44,
  -216,
  88,
  218,
  line('M0 -64 V0 M-26 -2 H26', SHADOW_COLOR, 12) +
    path('M-34 -64 Q-14 -108 -28 -156 Q-32 -184 0 -186 Q32 -184 28 -156 Q14 -108 34 -64z', SHADOW_COLOR) +
    disc(0, -204, 10, SHADOW_COLOR),
);
/** The dummy's shadow as an anomaly: a figure with six arms, like a spider. */
const spiderShadow = shadow(
  -150,
  -290,
  300,
  292,
  path('M-26 0 Q-14 -90 -28 -150 Q-32 -196 0 -198 Q32 -196 28 -150 Q14 -90 26 0z', SHADOW_COLOR) +
    disc(0, -226, 32, SHADOW_COLOR) +
    [-1, 1]
      .map((s) =>
        line(
          `M${s * 20} -172 L${s * 86} -226 L${s * 132} -176 M${s * 22} -150 L${s * 96} -166 L${s * 138} -104 M${s * 20} -124 L${s * 82} -110 L${s * 112} -40`,
          SHADOW_COLOR,
          13,
        ),
      )
      .join('') +
    [-12, 12].map((x) => oval(x, -228, 6, 8, '#e8f2ff')).join(''),
);

/**
 * The aerial comes first so that the case covers its lower end. Scenery and anomaly both put the
 * underside at 516 - 150 = 366, so the trembling radio coincides with the resting one.
 */
const radio: Art = withContour(
  artAt(
    -52,
    -66,
    104,
    70,
    line('M30 -52 L48 -66', '#c7d4de', 4) +
      box(-46, -54, 92, 54, 8, '#a8604a', fineline) +
      disc(-20, -26, 17, '#3a2420') +
      times(3, (i) => line(`M-32 ${-34 + i * 8} h24`, '#c9906a', 3)) +
      box(8, -42, 30, 13, 3, '#ffe9a8') +
      disc(14, -14, 5, '#ffe9a8') +
      disc(32, -14, 5, '#ffe9a8'),
  ),
);
/**
 * Appears only upside down, hanging from a flipped carton. That carton starts at `CEILING_Y + 6`
 * and is 68 high, so it ends at 44 + 74 = 118, exactly where the stool's feet are placed. A carton
 * of another height needs another offset here.
 */
const stool: Art = withContour(
  artAt(
    -46,
    -70,
    92,
    74,
    line('M-30 -58 L-36 0 M30 -58 L36 0 M-32 -26 H32', '#8a6a4c', 8) + box(-42, -68, 84, 14, 5, '#b08a62'),
  ),
);

/** A photograph of a school class. As an anomaly, it shows a ghost in the foreground. */
function photograph(hasGhost: boolean): Art {
  // `x` is the middle of the pupil. Bodies are 22 wide and stand 26 apart, which leaves gaps of 4.
  const pupil = (x: number) =>
    disc(x, 78, 8, '#d8c4a4') + path(`M${x - 11} 108 q0 -22 11 -22 t11 22z`, '#5a6a7a');
  // The ghost is added last, so it covers the pupils behind it, and its body ends at 119, the
  // lower edge of the photo inside the frame. Both variants keep the same size and can therefore
  // share one position on the wall.
  return withContour(
    art(
      170,
      128,
      box(0, 0, 170, 128, 5, '#8a6a3f') +
        box(9, 9, 152, 110, 2, verticalGradient('#b8a888', '#8f8468')) +
        path('M30 74 V40 H140 V74z M24 40 L85 20 L146 40z', '#7a7060') +
        [34, 60, 86, 112, 138].map(pupil).join('') +
        (hasGhost
          ? path('M40 119 Q44 76 70 70 H100 Q126 76 130 119z', '#14101a') +
            oval(85, 52, 28, 32, '#eef2ee') +
            path('M54 56 Q52 12 85 12 Q118 12 116 56 Q104 34 85 34 Q66 34 54 56z', '#14101a') +
            [74, 96].map((x) => disc(x, 52, 7.5, '#14101a') + disc(x, 52, 2.6, '#ff5a4d')).join('') +
            line('M76 70 q9 4 18 0', '#14101a', 3.5)
          : ''),
    ),
  );
}

/** The storeroom. */
export const CcMap = roomMap('CcMap', {
  kind: 'Cc',
  width: MAP_WIDTH,
  scenery: [
    ...wallAndFloor(MAP_WIDTH, { wall: '#665a74', paint: '#54506e', floor: '#5a4c50' }),
    ...litter(MAP_WIDTH, 'storeroom'),
    picture(shelf, { x: 594, y: FURNITURE_Y - 6 }),
    picture(tallClock, { x: 936, y: FURNITURE_Y - 4 }),
    picture(clockFace('#c9a05a', 78), { x: 936, y: FURNITURE_Y - 226 }),
    picture(photograph(false), { x: 1020, y: WALL_DECORATION_Y }),
    picture(nightWindow(150, 110, 0.6), { x: 1470, y: WALL_DECORATION_Y }),
    picture(moonlight(150), { x: 1440, y: 518 }),
    movingPicture('CcLamp', ceilingLamp(), 'flickers', 800, CEILING_Y),
    picture(radio, { x: 1500, y: FURNITURE_Y - 150 }),
  ],
  containers: [
    [290, scaled(1.3, crate(palette))],
    [744, cupboard(132, 236, '#8f6f5a', 2)],
    [1040, scaled(1.15, chest(palette, false))],
    [1434, chestOfDrawers(134, 148, '#7f6a90', 3)],
  ],
  anomalies: [
    clockAnomaly('CcClock', 936, FURNITURE_Y - 226, 78),
    {
      odd: [movingPicture('CcHand', paleArm('#8a5fa8', 78), 'waves', 556, FURNITURE_Y - 66)],
      foreground: [picture(carton(100, 70), { x: 554, y: FURNITURE_Y - 24 })],
    },
    {
      usual: [picture(dummyShadow, { x: 1312, y: WALL_BOTTOM_Y - 4 })],
      odd: [picture(spiderShadow, { x: 1316, y: WALL_BOTTOM_Y - 4 })],
      foreground: [picture(tailorsDummy, { x: 1246, y: FURNITURE_Y - 4 })],
    },
    {
      odd: [
        movingPicture('CcRadio', radio, 'trembles', 1500, FURNITURE_Y - 150),
        picture(soundRings(1.1), { x: 1500, y: FURNITURE_Y - 180 }),
      ],
    },
    {
      odd: [
        picture(stool, { x: 1290, y: CEILING_Y + 74, scaleY: -1 }),
        picture(carton(110, 68), { x: 1290, y: CEILING_Y + 6, scaleY: -1 }),
      ],
    },
    { odd: [picture(photograph(true), { x: 1020, y: WALL_DECORATION_Y })] },
    { odd: [picture(footprints('#d8c8a8', 8, 3), { x: 1624, y: 470 })] },
    {
      odd: [
        movingPicture('CcBear', sceneIcon('noto:teddy-bear', 92), 'floats', 1090, 300),
        movingPicture('CcBall', sceneIcon('noto:basketball', 62), 'floats', 1190, 350),
      ],
    },
  ],
});
