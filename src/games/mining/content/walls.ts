import type { Art } from '#kit';
import {
  art,
  box,
  crystals,
  darker,
  disc,
  faded,
  fineline,
  lighter,
  line,
  moved,
  oreColors,
  outlined,
  path,
  radialGradient,
  times,
  undergroundTile,
  verticalGradient,
} from '#kit';
import { mine } from './palette.ts';

/** A tile of rock for the areas beside the shaft and below its floor. */
export const rockTile = undergroundTile(mine, 'rock', 3);

export const TIMBER_SIZE = { width: 120, height: 592 } as const;
const POST = { x: 86, width: 30 } as const;
const POST_COLOR = '#a06a3c';

/** A beam that ends in the rock. */
const drawBeam = (y: number) =>
  box(
    8,
    y,
    TIMBER_SIZE.width - 12,
    26,
    6,
    verticalGradient(lighter(POST_COLOR, 0.16), darker(POST_COLOR, 0.14)),
    outlined,
  ) +
  line(`M24 ${y + 9} h34 M40 ${y + 17} h30`, darker(POST_COLOR, 0.32), 3) +
  disc(POST.x + POST.width / 2, y + 13, 5, '#5c6470', fineline);

const drawLantern = (x: number, y: number) =>
  disc(x, y + 30, 46, radialGradient(faded('#ffd977', 0.75), faded('#ffd977', 0))) +
  line(`M${x} ${y} v14`, '#4a3a34', 4) +
  box(x - 13, y + 16, 26, 30, 6, '#ffe58a', outlined) +
  path(`M${x - 17} ${y + 18} q17 -18 34 0z`, '#5c6470', outlined) +
  box(x - 15, y + 43, 30, 8, 3, '#5c6470', fineline);

const drawGems = (x: number, y: number, angle: number, color: `#${string}`) =>
  moved(x, y, crystals(color).svg, angle, 0.5);

/** Supports the left wall of the shaft. The shaft is to the right of this picture. */
export const timberWall: Art = art(
  TIMBER_SIZE.width,
  TIMBER_SIZE.height,
  drawGems(30, 232, 24, oreColors.amethyst) +
    drawGems(46, 560, -16, oreColors.emerald) +
    line('M16 396 l18 16 l-6 20 l20 18', darker(mine.stone, 0.42), 5) +
    box(POST.x, -6, POST.width, TIMBER_SIZE.height + 12, 0, POST_COLOR, outlined) +
    times(4, (i) => line(`M${POST.x + 9 + (i % 2) * 10} ${30 + i * 150} v64`, darker(POST_COLOR, 0.3), 3.5)) +
    drawBeam(60) +
    drawBeam(356) +
    drawLantern(44, 86),
);
