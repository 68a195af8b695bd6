import type { Color } from '#kit';
import {
  art,
  box,
  Chance,
  component,
  cover,
  darker,
  disc,
  lighter,
  line,
  mix,
  moved,
  picture,
  place,
  stroke,
  times,
} from '#kit';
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

const ring = 'M0 -46 L40 -23 V23 L0 46 L-40 23 V-23z';
/** Printed on the mat: a molecule, a flask and an atom. */
const prints = art(
  980,
  600,
  moved(
    640,
    150,
    line(`${ring} M0 -32 L28 -16 M28 16 L0 32 M-28 16 V-16 M0 -46 V-84 M-40 23 L-72 42`, print, 7, 0.8) +
      line('M40 -23 L86 -38 L114 0 L86 38 L40 23 M114 0 H150', print, 7, 0.8) +
      disc(0, -92, 8, print) +
      disc(158, 0, 8, print),
  ) +
    moved(
      850,
      470,
      line('M-18 -70 V-26 L-58 48 Q-62 62 -46 62 H46 Q62 62 58 48 L18 -26 V-70 M-26 -70 H26', print, 7, 0.8) +
        line('M-40 18 Q-20 8 0 18 T40 18', print, 6, 0.8) +
        disc(-12, 38, 6, print) +
        disc(16, 34, 8, print),
    ) +
    moved(
      330,
      420,
      times(3, (i) => moved(0, 0, `<ellipse rx="80" ry="28" fill="none"${stroke(print, 6, 0.8)}/>`, i * 60)) +
        disc(0, 0, 13, print),
    ),
);

const Mat = component('Mat', 1280, 720, {
  hollow: true,
  parts: [
    ...lessonThings.map(({ art, x, y }) => picture(art, { x, y })),
    cover(matFace, MAT.x, MAT.y, MAT.width, MAT.height, { hold: ['stretch', 'start'] }),
    picture(grid, {
      x: MAT.x + RIM,
      y: MAT.y + RIM,
      width: MAT.width - RIM * 2,
      height: MAT.height - RIM * 2,
      tiled: true,
      hold: ['stretch', 'start'],
    }),
    picture(prints, { x: MAT.x, y: MAT.y, alpha: 0.6 }),
  ],
});

/** The table top, of old oak. It goes on in all directions; the mat on it lies where the experiments begin. */
export const Bench = component('Bench', 1280, 720, {
  hollow: true,
  clips: true,
  parts: [
    picture(tiles, {
      name: 'tiles',
      tiled: true,
      x: -TILE,
      y: -TILE,
      width: 1280 + 2 * TILE,
      height: 720 + 2 * TILE,
      hold: ['stretch', 'stretch'],
    }),
    place(Mat, { name: 'mat', hold: ['stretch', 'start'] }),
  ],
});
