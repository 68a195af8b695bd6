/*
 * Draws the table top as nested components: one square of wood repeated over the whole surface
 * and, on it, a mat with a printed grid, the desk decorations and the periodic table. It is all
 * built once, when the module loads: plank strings become the tile's art, and the finished mat is
 * placed over the tiled picture. The wood starts one tile to the left of and above the screen area
 * and ends one tile beyond it.
 */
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
import { deskDecorations } from './deskDecorations.ts';
import { periodicTable } from './periodicTable.ts';

/** Size of the square wood pattern, which repeats in both directions. */
const WOOD_TILE_SIZE = 640;

const oakColor = '#c08d5c';
const PLANK_COUNT = 4;
const PLANK_HEIGHT = WOOD_TILE_SIZE / PLANK_COUNT;
const seamColor = darker(oakColor, 0.3);
/**
 * Shared by all planks. Each call of woodGrain takes the next five numbers, so building the planks
 * in another order or adding a vein changes the grain of those that follow.
 */
const random = new Chance(14);

/** Long veins that continue seamlessly in the next tile. */
function woodGrain(y: number, color: Color): string {
  // Veins lie 22, 50, 78, 106 and 134 below the plank's upper edge and bend by at most 12, so they
  // stay inside its 160. A vein leaves the tile at the height and slope at which it enters, which
  // hides the joint.
  const veins = Array.from({ length: 5 }, (_, i) => {
    const veinY = y + 22 + i * 28;
    const bend = Math.round(random.between(-12, 12));
    return `M0 ${veinY} C160 ${veinY + bend} 200 ${veinY + bend} 320 ${veinY} S480 ${veinY - bend} ${WOOD_TILE_SIZE} ${veinY}`;
  });
  return line(veins.join(' '), color, 2.5, 0.5);
}

function plank(i: number): string {
  const y = i * PLANK_HEIGHT;
  // Odd planks are lighter, even ones darker. The plank count must stay even, or two planks of the
  // same tone would meet where tiles join.
  const woodColor = mix(oakColor, i % 2 ? '#d9a874' : '#a87a50', 0.28);
  return (
    box(0, y, WOOD_TILE_SIZE, PLANK_HEIGHT, 0, woodColor) +
    woodGrain(y, darker(woodColor, 0.16)) +
    line(`M0 ${y + 4} H${WOOD_TILE_SIZE}`, lighter(woodColor, 0.22), 3, 0.8) +
    line(`M0 ${y + PLANK_HEIGHT - 1} H${WOOD_TILE_SIZE}`, seamColor, 4)
  );
}

/** Stains of wet glasses and a carved molecule. */
const wornMarks =
  line('M262 74 a44 44 0 1 1 -8 -26', darker(oakColor, 0.22), 6, 0.5) +
  line('M548 412 a34 34 0 1 1 -20 -30', darker(oakColor, 0.22), 5, 0.45) +
  line(
    'M96 372 l30 -17 l30 17 v34 l-30 17 l-30 -17z M104 378 v22 M126 364 l20 11 M156 372 l22 -13',
    seamColor,
    4,
    0.6,
  );

const tableTile = art(
  WOOD_TILE_SIZE,
  WOOD_TILE_SIZE,
  Array.from({ length: PLANK_COUNT }, (_, i) => plank(i)).join('') + wornMarks,
);

const rubberColor = '#5fa3a0';
const printColor = lighter(rubberColor, 0.34);
const GRID_CELL_SIZE = 80;
/** The space above the mat is for the desk decorations. */
const MAT_AREA = { x: 30, y: 68, width: 1250, height: 648 } as const;
const MAT_RIM_WIDTH = 20;

/** A green rubber mat with round corners, on which the player experiments. */
const matBackground = art(
  120,
  120,
  box(2, 7, 118, 113, 26, '#2a1a10', ' opacity=".3"') +
    box(0, 0, 116, 114, 26, darker(rubberColor, 0.3)) +
    box(0, 0, 116, 109, 26, rubberColor) +
    box(9, 9, 98, 91, 18, 'none', stroke(printColor, 3, 0.7)),
  { left: 40, top: 40, right: 40, bottom: 40 },
);
/**
 * Draws only the upper and left line of a cell, because the neighbouring tiles supply the other
 * two. The short ticks at 20, 40 and 60 quarter each side.
 */
const matGrid = art(
  GRID_CELL_SIZE,
  GRID_CELL_SIZE,
  line(`M0 0 H${GRID_CELL_SIZE} M0 0 V${GRID_CELL_SIZE}`, printColor, 2.5, 0.55) +
    times(3, (i) => line(`M${(i + 1) * 20} 0 v7 M0 ${(i + 1) * 20} h7`, printColor, 2.5, 0.55)),
);

/**
 * The decorations come first so that the mat covers what reaches under it, such as the corner of
 * the notebook.
 */
const rubberMat = component('Mat', 1280, 720, {
  clickThrough: true,
  parts: [
    ...deskDecorations.map(({ art, x, y }) => picture(art, { x, y })),
    cover(matBackground, MAT_AREA.x, MAT_AREA.y, MAT_AREA.width, MAT_AREA.height, {
      pin: ['stretch', 'start'],
    }),
    picture(matGrid, {
      x: MAT_AREA.x + MAT_RIM_WIDTH,
      y: MAT_AREA.y + MAT_RIM_WIDTH,
      width: MAT_AREA.width - MAT_RIM_WIDTH * 2,
      height: MAT_AREA.height - MAT_RIM_WIDTH * 2,
      tiled: true,
      pin: ['stretch', 'start'],
    }),
    place(periodicTable(rubberColor), {
      name: 'elements',
      x: MAT_AREA.x + 24,
      y: MAT_AREA.y + 40,
      pin: ['middle', 'start'],
    }),
  ],
});

/** The oak table top, which continues in all directions when the player pans, and the mat in its middle. */
export const labTableTop = component('Bench', 1280, 720, {
  clickThrough: true,
  clipsContent: true,
  parts: [
    picture(tableTile, {
      name: 'tiles',
      tiled: true,
      x: -WOOD_TILE_SIZE,
      y: -WOOD_TILE_SIZE,
      width: 1280 + 2 * WOOD_TILE_SIZE,
      height: 720 + 2 * WOOD_TILE_SIZE,
      pin: ['stretch', 'stretch'],
    }),
    place(rubberMat, { name: 'mat', pin: ['stretch', 'start'] }),
  ],
});
