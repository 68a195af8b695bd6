import type { Art } from '../Art.ts';
import { art, nineSlice, sideEdges } from '../Art.ts';
import type { Color } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { verticalGradientBetween } from '../paint.ts';
import { line, path, starPath, stroke } from '../shapes.ts';
import { boxIn } from './boxIn.ts';
import { darkGlass } from './glass.ts';

/** Length of the straight part between the round ends. Its middle is stretched. */
const STRAIGHT_PART_PX = 8;

/** The dark background of a counter. The coin covers its left end. */
export function counterBackground(palette: Palette, height: number): Art {
  const r = height / 2;
  const width = height + STRAIGHT_PART_PX;
  return nineSlice(width, height, darkGlass(palette, width, height, r, 0.16), sideEdges(r + 2));
}

/** The red badge on a button that has something new. It stretches for long numbers. */
export function badge(size = 30): Art {
  const r = size / 2;
  const width = size + STRAIGHT_PART_PX;
  const redGradient = verticalGradientBetween(0, size, '#ff7a68', '#ee3f36');
  const area = { width, height: size, r };
  const whiteRim = boxIn(area, '#ffffff');
  const lowerEdge = boxIn(area, '#b3261e', { sides: 2.5, top: 2.5, bottom: 2.5 });
  const redFace = boxIn(area, redGradient, { sides: 2.5, top: 2.5, bottom: 5 });
  return nineSlice(width, size, whiteRim + lowerEdge + redFace, sideEdges(r + 2));
}

/** A star for the result of a level. Stars that are not earned yet are dark. */
export function star(size: number, isEarned: boolean): Art {
  return art(size, size, isEarned ? drawGoldenStar(size) : drawDarkStar(size));
}

/** Returns the measures of a star that fills a square picture. */
function starMeasures(size: number): { x: number; y: number; r: number; outlineWidth: number } {
  const halfSize = size / 2;
  return { x: halfSize, y: halfSize * 1.06, r: halfSize * 0.84, outlineWidth: size * 0.1 };
}

function drawDarkStar(size: number): string {
  const { x, y, r, outlineWidth } = starMeasures(size);
  const darkStar = drawRoundedStar(starPath(x, y, r), '#00000055', outlineWidth);
  const lighterMiddle = path(starPath(x, y + outlineWidth * 0.3, r * 0.9), '#ffffff22');
  return darkStar + lighterMiddle;
}

function drawGoldenStar(size: number): string {
  const { x, y, r, outlineWidth } = starMeasures(size);
  const lowerY = y + outlineWidth * 0.35;
  const lowerEdge = drawRoundedStar(starPath(x, lowerY, r), '#b8620c', outlineWidth);
  const rim = drawRoundedStar(starPath(x, y, r), '#f39a1e', outlineWidth);
  const gold = verticalGradientBetween(0, size, '#fff08a', '#ffc22e');
  const face = path(starPath(x, y, r * 0.93), gold, stroke('#ffd84a', outlineWidth * 0.3));
  const shine = line(starShinePath(x, y, r), '#ffffff', size * 0.06, 0.75);
  return lowerEdge + rim + face + shine;
}

/** Draws a star with a wide stroke of the same colour, which makes its points round. */
const drawRoundedStar = (outlinePath: string, color: Color, strokeWidth: number): string =>
  path(outlinePath, color, stroke(color, strokeWidth));

/** Returns the path of a line along the upper left side of a star, from its left point to its top. */
function starShinePath(x: number, y: number, r: number): string {
  const leftEnd = `${x - r * 0.5} ${y - r * 0.18}`;
  const innerCorner = `${x - r * 0.16} ${y - r * 0.23}`;
  const upperEnd = `${x} ${y - r * 0.58}`;
  return `M${leftEnd} L${innerCorner} L${upperEnd}`;
}
