/*
 * Builds the markup of a beast's tail, with one shape or a shared one per kind. The length becomes
 * a negative x for the tip, and the helpers scale their curves from it, so a longer tail keeps its
 * proportions. Lines and closed outlines are handed to the shared outline helpers, and extra parts
 * such as stripes or a tuft are appended so that they lie on top.
 */
import type { Color } from '../../art/color.ts';
import { darker } from '../../art/color.ts';
import { line, path } from '../../art/shapes.ts';
import { lineWithOutline, shadedPath } from '../shadedPath.ts';
import type { BeastKind } from './beastProportions.ts';

/** Draws a tail that points to the left. The origin is its root. */
export function drawTail(kind: BeastKind, length: number, color: Color, lightColor: Color): string {
  const tipX = -length;
  const darkColor = darker(color, 0.45);
  switch (kind) {
    case 'wolf':
    case 'dog':
    case 'fox':
      return bushyTail(tipX, color, lightColor);
    case 'horse':
      return hairyTail(tipX, darkColor);
    case 'cat':
      return thinTail(tipX, 8, color);
    case 'tiger':
      return thinTail(tipX, 8, color) + tailStripes(tipX, darkColor);
    case 'rat':
      // A rat's tail stays pink whatever colours are passed in.
      return thinTail(tipX, 4, '#ff9d8a');
    case 'lion':
    case 'cow':
    case 'elephant':
      return thinTail(tipX, 5, color) + tuft(tipX, darkColor);
    case 'pig':
    case 'boar':
      // The curl has fixed coordinates, so `length` has no effect on it.
      return lineWithOutline('M4 0 q-8 -10 -14 -2 q0 8 8 4 q6 -8 -10 -10', color, 3.5, 9);
    default:
      return shortTail(tipX, kind === 'rabbit' ? '#ffffff' : lightColor);
  }
}

function bushyTail(tipX: number, color: Color, tipColor: Color): string {
  const tailPath = `M6 -6 Q${tipX * 0.5} -20 ${tipX} -4 Q${tipX * 0.55} 18 6 7 Z`;
  const tip = coloredTip(tipX, tipColor);
  return shadedPath(tailPath, color, { inside: tip });
}

/** Colours everything to the left of a V-shaped border. The tail clips it. */
function coloredTip(tipX: number, color: Color): string {
  // The V points to the tip. For a length of 50, the border is at x -31 on the edges and -36 in
  // the middle, and the fill runs on to -70, past the tip.
  const borderX = tipX * 0.62;
  const borderMiddleX = tipX * 0.72;
  const leftX = tipX * 1.4;
  const border = `M${borderX} -30 L${borderMiddleX} 0 L${borderX} 30`;
  return path(`${border} L${leftX} 30 L${leftX} -30 Z`, color);
}

function hairyTail(tipX: number, color: Color): string {
  const upperEdge = `M6 -7 Q${tipX * 0.4} -16 ${tipX} 6`;
  const tip = `Q${tipX * 0.9} 16 ${tipX * 0.7} 14`;
  const lowerEdge = `Q${tipX * 0.3} 12 6 7 Z`;
  return shadedPath(`${upperEdge} ${tip} ${lowerEdge}`, color);
}

function shortTail(tipX: number, color: Color): string {
  const upperEdge = `M6 -7 Q${tipX} -14 ${tipX} 0`;
  const lowerEdge = `Q${tipX} 12 6 7 Z`;
  return shadedPath(`${upperEdge} ${lowerEdge}`, color);
}

const thinTail = (tipX: number, width: number, color: Color): string =>
  lineWithOutline(`M4 0 L${tipX} 0`, color, width, width + 8);

/**
 * The stripes are 8 high, from -4 to 4, to match the tiger's tail width of 8. Change both
 * together.
 */
const tailStripes = (tipX: number, color: Color): string =>
  line(`M${tipX * 0.3} -4 v8 M${tipX * 0.6} -4 v8 M${tipX * 0.9} -4 v8`, color, 5);

/** The hair at the end of a thin tail. */
function tuft(tipX: number, color: Color): string {
  // The tuft starts 6 before the tip and ends 18 beyond it, so a tail of length 40 reaches x -58.
  const [startX, middleX, endX] = [tipX + 6, tipX - 8, tipX - 18];
  const tuftPath = `M${startX} -4 Q${middleX} -12 ${endX} 0 Q${middleX} 12 ${startX} 4 Z`;
  return shadedPath(tuftPath, color, { line: 4 });
}
