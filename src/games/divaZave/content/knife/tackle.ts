import type { Art, Color } from '#kit';
import { art, disc, fineline, line, OUTLINE, path, stroke } from '#kit';

/** Width and height of the pictures of rods and hooks, px. */
const PICTURE_SIZE = 110;

/** Colours of each fishing rod and its reel, by the picture names in `DivaZaveRodLevels`. */
const rodColors: Readonly<Record<string, readonly [rod: Color, reel: Color]>> = {
  yx1: ['#c99a5c', '#8a6a48'], // Rod of level 1, made of light wood
  yx2: ['#6fae4a', '#c9d2da'], // Rod of levels 2 and 3
  yx3: ['#4a8fd6', '#e6edf2'], // Rod of level 4
  yx5: ['#8c5fd0', '#f2b84a'], // Rod of level 5
  yx6: ['#e8553c', '#3c4a5c'], // Rod of level 6
  yx4: ['#2f3a4a', '#ff9e3c'], // Rod of levels 7 and 8
  yx7: ['#ffc93c', '#e8403c'], // Rod of levels 9 to 11
};

function drawRod(color: Color, reel: Color): Art {
  const rodPath = 'M14 100 L44 66 Q80 28 92 8';
  return art(
    PICTURE_SIZE,
    PICTURE_SIZE,
    line('M92 8 Q104 40 96 72', '#ffffff', 2.5) +
      line('M96 72 q2 12 -6 12 q-6 -1 -5 -7', OUTLINE, 4) +
      line(rodPath, OUTLINE, 13) +
      line(rodPath, color, 6) +
      line('M14 100 L34 77', OUTLINE, 17) +
      line('M14 100 L34 77', '#5c4434', 9) +
      disc(54, 74, 12, reel, fineline) +
      disc(54, 74, 4, OUTLINE) +
      line('M54 74 L66 82', OUTLINE, 5),
  );
}

/** The eye at the upper end of a hook. In the sea, the fishing line ends there, so it is in the middle of the picture. */
const EYE = { x: 55, y: 19, radius: 11 } as const;

/** The bent wire of a hook and the barb at its point. */
interface HookPaths {
  readonly wire: string;
  readonly barb: string;
}

/** By the number of points. */
const hookPaths: Readonly<Record<1 | 2, readonly HookPaths[]>> = {
  1: [{ wire: 'M57 36 L70 62 Q78 94 52 94 Q33 92 34 68', barb: 'M34 64 L24 80 L46 78 Z' }],
  2: [
    { wire: 'M55 36 L55 66 Q55 94 32 92 Q14 89 16 66', barb: 'M16 62 L6 78 L28 76 Z' },
    { wire: 'M55 66 Q55 94 78 92 Q96 89 94 66', barb: 'M94 62 L104 78 L82 76 Z' },
  ],
};

/** Colour and number of points of each hook, by the picture names in `DivaZaveHookLevels`. */
const hookDesigns: Readonly<Record<string, readonly [color: Color, points: 1 | 2]>> = {
  yg1: ['#aab6c2', 1], // Hook of level 1: grey, one point
  yg2: ['#5fb4f0', 1], // Hook of level 2: blue, one point
  yg4: ['#c9d4de', 2], // Hook of level 3: silver, two points
  yg3: ['#ffc93c', 2], // Hook of level 4: gold, two points
  yg5: ['#ff6b5c', 2], // Hook of levels 5 and 6: red, two points
};

function drawHook(color: Color, points: 1 | 2): Art {
  const paths = hookPaths[points];
  const drawWires = (width: number, inkColor: Color) =>
    paths.map(({ wire }) => line(wire, inkColor, width)).join('');
  const drawEye = (width: number, inkColor: Color) =>
    disc(EYE.x, EYE.y, EYE.radius, 'none', stroke(inkColor, width));
  return art(
    PICTURE_SIZE,
    PICTURE_SIZE,
    drawWires(19, OUTLINE) +
      paths.map(({ barb }) => path(barb, color, fineline)).join('') +
      drawWires(11, color) +
      drawEye(12, OUTLINE) +
      drawEye(5, color) +
      line(points === 1 ? 'M58 43 L67 61' : 'M52 42 L52 64', '#ffffff', 3, 0.6),
  );
}

export const tacklePictures: Readonly<Record<string, Art>> = {
  ...Object.fromEntries(Object.entries(rodColors).map(([name, colors]) => [name, drawRod(...colors)])),
  ...Object.fromEntries(Object.entries(hookDesigns).map(([name, design]) => [name, drawHook(...design)])),
};
