/*
 * Builds the long hallway map with the doors to the rooms. Drawings made here go with shared ones
 * into one background, and the solid walls and the doors follow as separate parts. Each door gets
 * a kind, a name, a title and a centre x, which doorAt turns into a placed part at the wall's
 * lower edge. The positions of windows, benches, lamps and doors depend on each other, though they
 * are written as separate numbers.
 */
import type { Art } from '#kit';
import {
  art,
  artAt,
  box,
  component,
  darker,
  fineline,
  groundShadow,
  lettering,
  line,
  path,
  picture,
  times,
  verticalGradient,
} from '#kit';
import { doorAt } from './doors.ts';
import { litter } from './litter.ts';
import { ceilingLamp, moonlight, nightWindow } from './scenery.ts';
import {
  CEILING_Y,
  FURNITURE_Y,
  mapBackground,
  solidWalls,
  WALL_DECORATION_Y,
  wallAndFloor,
} from './structure.ts';
import { withContour } from './withContour.ts';

const MAP_WIDTH = 3040;

/** A window between the hallway and a dark classroom. */
const classroomWindow: Art = withContour(
  art(
    270,
    150,
    box(0, 0, 270, 150, 5, '#4a5d44') +
      times(3, (i) => box(10 + i * 86, 10, 78, 130, 2, verticalGradient('#131d33', '#22304e'))) +
      times(3, (i) => path(`M${14 + i * 86} 140 v-30 h34 v12 h14 v18z`, '#0c1424')) +
      line('M26 24 l30 60 M112 24 l30 60 M198 24 l30 60', '#ffffff', 6, 0.1),
  ),
);

/**
 * Each note is x, y, width, height and colour. The "as const" keeps these as tuples, so the
 * destructured values are typed as numbers and a colour instead of a mix. The writing is a
 * separate path over the first and last notes, so it must be moved along with them.
 */
const noticeBoard: Art = withContour(
  art(
    200,
    130,
    box(0, 0, 200, 130, 5, '#8a6240') +
      box(9, 9, 182, 112, 2, '#a8805a') +
      (
        [
          [22, 22, 52, 40, '#fff8e6'],
          [86, 18, 42, 56, '#ffe08a'],
          [140, 26, 40, 34, '#bfe0f0'],
          [28, 74, 44, 36, '#f4b8b0'],
          [96, 84, 78, 28, '#fff8e6'],
        ] as const
      )
        .map(([x, y, width, height, color]) => box(x, y, width, height, 2, color))
        .join('') +
      line('M30 34 h36 M30 44 h28 M104 94 h60 M104 103 h40', '#8a7a68', 3),
  ),
);

const extinguisher: Art = withContour(
  artAt(
    -24,
    -84,
    48,
    90,
    groundShadow(20, 6) +
      box(-14, -60, 28, 60, 10, '#c8403a') +
      box(-7, -74, 14, 16, 4, '#3a4250') +
      line('M6 -70 q18 4 14 34', '#3a4250', 5) +
      box(-9, -42, 18, 18, 2, '#ffe9c8'),
  ),
);
/**
 * Every second leaf is lighter and ends 22 higher: the one at x -24 ends at y -114, the one at -44
 * ends at -92. They all start at y -44, and the pot's rim, drawn later from -52 to -40, hides that
 * point.
 */
const fern: Art = withContour(
  artAt(
    -56,
    -130,
    112,
    138,
    groundShadow(36, 8) +
      [-44, -24, 0, 24, 44]
        .map((x, i) =>
          line(`M0 -44 Q${x * 0.4} -110 ${x} ${-92 - (i % 2) * 22}`, i % 2 ? '#3f7f5f' : '#2f6a52', 12),
        )
        .join('') +
      path('M-28 -46 H28 L20 0 H-20z', '#9a5a44') +
      box(-32, -52, 64, 12, 4, darker('#b8705a', 0.1)),
  ),
);
const sloganBoard: Art = withContour(
  art(
    300,
    56,
    box(0, 0, 300, 56, 4, '#8a2f34') +
      lettering(150, 40, 32, '轻声慢步靠右行', '#ffd98a') +
      line('M8 8 H292', '#c0605a', 3),
  ),
);
const bench: Art = withContour(
  artAt(
    -90,
    -62,
    180,
    68,
    groundShadow(84, 8) +
      line('M-70 -40 V0 M70 -40 V0', '#46566c', 9) +
      box(-86, -52, 172, 15, 5, '#9a7250', fineline),
  ),
);

/**
 * Each classroom window shares its centre with a bench and a lamp: 1074 + 270 / 2 = 1209 and 1774
 * + 135 = 1909. It also has to fit between the two doors of its classroom; the first pair leaves x
 * 1025 to 1375 free. The lamp at 1909 is the one that gets false. Door indexes run from 18 to 26
 * in list order, not by x.
 */
export const HallWayMap = component('HallWayMap', MAP_WIDTH, 720, {
  id: 'ny93n3',
  clickThrough: true,
  parts: [
    mapBackground('HallWayGround', MAP_WIDTH, [
      ...wallAndFloor(MAP_WIDTH, { wall: '#5d6f90', paint: '#2f716a', floor: '#50566c' }),
      ...litter(MAP_WIDTH, 'hallway'),
      picture(nightWindow(150, 160, 0.6), { x: 90, y: WALL_DECORATION_Y }),
      picture(moonlight(150), { x: 60, y: 518 }),
      ...[1074, 1774].map((x) => picture(classroomWindow, { x, y: 170 })),
      picture(noticeBoard, { x: 2824, y: WALL_DECORATION_Y }),
      picture(sloganBoard, { x: 450, y: 116 }),
      picture(bench, { x: 1209, y: FURNITURE_Y - 2 }),
      picture(bench, { x: 1909, y: FURNITURE_Y - 2 }),
      picture(extinguisher, { x: 802, y: FURNITURE_Y - 2 }),
      picture(fern, { x: 1560, y: FURNITURE_Y - 2 }),
      picture(fern, { x: 2900, y: FURNITURE_Y - 2 }),
      ...[420, 1209, 1909, 2620].map((x, i) => picture(ceilingLamp(i !== 2), { x, y: CEILING_Y })),
    ]),
    ...solidWalls(MAP_WIDTH, 15),
    doorAt('Ct', 'door_Ct_0', '禁止入内', 2740, { index: 18 }),
    doorAt('Cs', 'door_Cs_1', '男厕所', 500, { index: 19 }),
    doorAt('Cs', 'door_Cs_0', '女厕所', 700, { index: 20 }),
    doorAt('Js', 'door_Js_1_1', '教室1', 960, { index: 21 }),
    doorAt('Js', 'door_Js_1_2', '教室1', 1440, { index: 22 }),
    doorAt('Js', 'door_Js_2_1', '教室2', 1670, { index: 23 }),
    doorAt('Js', 'door_Js_2_2', '教室2', 2140, { index: 24 }),
    doorAt('Yl', 'door_Yl_0', '医务室', 2330, { index: 25 }),
    doorAt('Cc', 'door_Cc_0', '储藏室', 2560, { index: 26 }),
  ],
});
