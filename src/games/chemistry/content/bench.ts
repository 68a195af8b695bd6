import type { Color } from '#kit';
import {
  art,
  box,
  Chance,
  component,
  cover,
  darker,
  lighter,
  line,
  mix,
  picture,
  place,
  stroke,
  times,
} from '#kit';
import { elements } from './elements.ts';
import { lessonThings } from './lessonThings.ts';

/** The pattern of the table repeats after so much. */
const TILE = 640;

const oak = '#c08d5c';
const PLANKS = 4;
const PLANK = TILE / PLANKS;
const seam = darker(oak, 0.3);
const chance = new Chance(14);

/** Long veins that go on in the next tile. */
function grain(y: number, color: Color): string {
  const veins = Array.from({ length: 5 }, (_, i) => {
    const at = y + 22 + i * 28;
    const bend = Math.round(chance.between(-12, 12));
    return `M0 ${at} C160 ${at + bend} 200 ${at + bend} 320 ${at} S480 ${at - bend} ${TILE} ${at}`;
  });
  return line(veins.join(' '), color, 2.5, 0.5);
}

/** One of the long boards. */
function plank(i: number): string {
  const y = i * PLANK;
  const wood = mix(oak, i % 2 ? '#d9a874' : '#a87a50', 0.28);
  return (
    box(0, y, TILE, PLANK, 0, wood) +
    grain(y, darker(wood, 0.16)) +
    line(`M0 ${y + 4} H${TILE}`, lighter(wood, 0.22), 3, 0.8) +
    line(`M0 ${y + PLANK - 1} H${TILE}`, seam, 4)
  );
}

/** What many classes have left behind: rings of wet glasses, and a molecule that somebody has carved. */
const traces =
  line('M262 74 a44 44 0 1 1 -8 -26', darker(oak, 0.22), 6, 0.5) +
  line('M548 412 a34 34 0 1 1 -20 -30', darker(oak, 0.22), 5, 0.45) +
  line(
    'M96 372 l30 -17 l30 17 v34 l-30 17 l-30 -17z M104 378 v22 M126 364 l20 11 M156 372 l22 -13',
    seam,
    4,
    0.6,
  );

const tiles = art(TILE, TILE, Array.from({ length: PLANKS }, (_, i) => plank(i)).join('') + traces);

const rubber = '#5fa3a0';
const print = lighter(rubber, 0.34);
/** Of the mat's own pattern. */
const SQUARE = 80;
/** Where the mat lies: above it there is room for the things of the class. */
const MAT = { x: 30, y: 68, width: 1250, height: 648 } as const;
const RIM = 20;

/** What glass stands on: a mat of green rubber with round corners. */
const matFace = art(
  120,
  120,
  box(2, 7, 118, 113, 26, '#2a1a10', ' opacity=".3"') +
    box(0, 0, 116, 114, 26, darker(rubber, 0.3)) +
    box(0, 0, 116, 109, 26, rubber) +
    box(9, 9, 98, 91, 18, 'none', stroke(print, 3, 0.7)),
  { left: 40, top: 40, right: 40, bottom: 40 },
);
const grid = art(
  SQUARE,
  SQUARE,
  line(`M0 0 H${SQUARE} M0 0 V${SQUARE}`, print, 2.5, 0.55) +
    times(3, (i) => line(`M${(i + 1) * 20} 0 v7 M0 ${(i + 1) * 20} h7`, print, 2.5, 0.55)),
);

const Mat = component('Mat', 1280, 720, {
  clickThrough: true,
  parts: [
    ...lessonThings.map(({ art, x, y }) => picture(art, { x, y })),
    cover(matFace, MAT.x, MAT.y, MAT.width, MAT.height, { pin: ['stretch', 'start'] }),
    picture(grid, {
      x: MAT.x + RIM,
      y: MAT.y + RIM,
      width: MAT.width - RIM * 2,
      height: MAT.height - RIM * 2,
      tiled: true,
      pin: ['stretch', 'start'],
    }),
    place(elements(rubber), { name: 'elements', x: MAT.x + 24, y: MAT.y + 40, pin: ['middle', 'start'] }),
  ],
});

/** The table top, of old oak. It goes on in all directions; the mat on it lies where the experiments begin. */
export const Bench = component('Bench', 1280, 720, {
  clickThrough: true,
  clipsContent: true,
  parts: [
    picture(tiles, {
      name: 'tiles',
      tiled: true,
      x: -TILE,
      y: -TILE,
      width: 1280 + 2 * TILE,
      height: 720 + 2 * TILE,
      pin: ['stretch', 'stretch'],
    }),
    place(Mat, { name: 'mat', pin: ['stretch', 'start'] }),
  ],
});
