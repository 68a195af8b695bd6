/*
 * Builds the home map from one background, a single door and solid walls. The furniture is part of
 * the background, while the door is a part with its own name and title. The stove drawn here has
 * its origin at floor level, so HomeMap can place it by FURNITURE_Y, whereas the door's position
 * is worked out from GATE_SIZE and the wall's bottom edge.
 */
import type { Art } from '#kit';
import {
  art,
  artAt,
  bed,
  box,
  component,
  disc,
  fineline,
  groundShadow,
  label,
  lettering,
  line,
  outlined,
  oval,
  path,
  picture,
  place,
  sceneIcon,
  table,
  text,
  times,
  verticalGradient,
} from '#kit';
import { palette } from '../palette.ts';
import { ceilingLamp, cupboard, nightWindow } from './scenery.ts';
import {
  CEILING_Y,
  FURNITURE_Y,
  mapBackground,
  solidWalls,
  WALL_BOTTOM_Y,
  WALL_DECORATION_Y,
  wallAndFloor,
} from './structure.ts';
import { withContour } from './withContour.ts';

const MAP_WIDTH = 1720;
/**
 * HomeMap centres the door with it: 930 - 220 / 2 = 820. The bottom lies 4 below WALL_BOTTOM_Y, as
 * doorAt does for the other doors. The door leaves in gateArt use fixed numbers, such as 62 + 254
 * = 316 for their lower edge, so a new size needs those changed too.
 */
const GATE_SIZE = { width: 220, height: 316 } as const;

/** The double door to the school. */
const gateArt: Art = art(
  GATE_SIZE.width,
  GATE_SIZE.height,
  box(3, 50, GATE_SIZE.width - 6, 266, 6, '#3f2c2a', outlined) +
    [14, 113]
      .map(
        (x) =>
          box(x, 62, 93, 254, 3, verticalGradient('#9a4f3f', '#7a3a30'), outlined) +
          box(x + 15, 80, 63, 92, 4, verticalGradient('#0f1830', '#26365c'), fineline) +
          box(x + 15, 196, 63, 96, 4, '#6a3028'),
      )
      .join('') +
    disc(97, 190, 6.5, '#ffd65c', fineline) +
    disc(123, 190, 6.5, '#ffd65c', fineline) +
    box(20, 3, GATE_SIZE.width - 40, 44, 6, '#1d4a48', outlined),
);
/**
 * The text box lies 4 inside each side of the sign, which gateArt draws from x 20 to 200. The text
 * starts empty, and HomeMap supplies the title when it places the door.
 */
const startDoor = label('StartDoor', GATE_SIZE.width, GATE_SIZE.height, {
  parts: [
    picture(gateArt),
    text('', {
      name: 'title',
      x: 24,
      y: 4,
      width: GATE_SIZE.width - 48,
      height: 42,
      size: 30,
      color: '#fff3c8',
      align: 'center',
      valign: 'middle',
    }),
  ],
});

/**
 * The pipe comes first so that the body, whose top is at y -104, covers its lower end at -96.
 */
const stove: Art = withContour(
  artAt(
    -50,
    -330,
    100,
    338,
    groundShadow(44, 8) +
      line('M0 -96 V-320', '#3a4250', 17) +
      box(-40, -104, 80, 96, 9, '#4a5260') +
      box(-25, -72, 50, 40, 6, '#ffb347') +
      path('M-16 -34 q-4 -20 10 -30 q2 10 10 14 q10 8 4 16z', '#fff0b0') +
      line('M-32 -8 V2 M32 -8 V2', '#3a4250', 8),
  ),
);
const keyBoard: Art = withContour(
  art(
    150,
    92,
    box(0, 0, 150, 92, 5, '#a87a4f') +
      times(5, (i) => {
        // The keys hang at x 20, 47, 74, 101 and 128. The ring has its centre at y 36 and a radius
        // of 8, so the shaft starts at 44, goes down to 70 and steps back up 8 for the bit.
        const x = 20 + i * 27;
        return (
          disc(x, 22, 3.5, '#3a2a28') +
          `<circle cx="${x}" cy="36" r="8" fill="none" stroke="#f0c85a" stroke-width="5"/>` +
          line(`M${x} 44 v26 m0 -8 h7`, '#f0c85a', 5)
        );
      }),
  ),
);
const rug: Art = artAt(
  -250,
  -30,
  500,
  60,
  oval(0, 0, 246, 28, '#8a4038') + oval(0, 0, 214, 21, '#b86a50') + oval(0, 0, 180, 15, '#8a4038'),
);
/**
 * The ruled lines fall at y 58, 80, 102 and 124. A fifth would land at 146, almost on the edge of
 * the sheet, which is 150 high.
 */
const dutyRoster: Art = withContour(
  art(
    120,
    150,
    box(0, 0, 120, 150, 3, '#fff8e6') +
      lettering(60, 36, 24, '值班表', '#7a3a30') +
      times(4, (i) => line(`M16 ${58 + i * 22} h88`, '#a89a80', 4)),
  ),
);

/** The porter's lodge, where the player is between two nights. There are no monsters. */
export const HomeMap = component('HomeMap', MAP_WIDTH, 720, {
  clickThrough: true,
  parts: [
    mapBackground('HomeGround', MAP_WIDTH, [
      ...wallAndFloor(MAP_WIDTH, { wall: '#c08a5e', paint: '#8a5a44', floor: '#7a5240' }),
      picture(nightWindow(190, 160, 0.65), { x: 410, y: WALL_DECORATION_Y }),
      picture(keyBoard, { x: 190, y: 190 }),
      picture(dutyRoster, { x: 1070, y: WALL_DECORATION_Y }),
      picture(rug, { x: 560, y: 620 }),
      picture(bed(palette), { x: 210, y: FURNITURE_Y - 2, scaleX: 1.3, scaleY: 1.3 }),
      picture(table(palette), { x: 500, y: FURNITURE_Y - 2, scaleX: 1.15, scaleY: 1.15 }),
      picture(sceneIcon('noto:teapot', 54), { x: 444, y: FURNITURE_Y - 132 }),
      picture(sceneIcon('noto:radio', 56), { x: 506, y: FURNITURE_Y - 136 }),
      picture(stove, { x: 690, y: FURNITURE_Y - 2 }),
      picture(cupboard(150, 220, '#9a6a48', 2), { x: 1290, y: FURNITURE_Y - 2 }),
      picture(sceneIcon('noto:cat', 74), { x: 1252, y: FURNITURE_Y - 296 }),
      picture(nightWindow(190, 160, 0.3), { x: 1430, y: WALL_DECORATION_Y }),
      ...[560, 1270].map((x) => picture(ceilingLamp(), { x, y: CEILING_Y })),
    ]),
    place(startDoor, {
      name: 'door_start',
      index: 5,
      x: 930 - GATE_SIZE.width / 2,
      y: WALL_BOTTOM_Y + 4 - GATE_SIZE.height,
      title: '教学楼',
    }),
    ...solidWalls(MAP_WIDTH, 6),
  ],
});
