import type { Art } from '../../art/Art.ts';
import { art } from '../../art/Art.ts';
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { disc, fineline, line, moved, OUTLINE, times } from '../../art/shapes.ts';
import { shadedPath } from '../shadedPath.ts';

/** Distance from the grip to the tip, in px. */
export const ROD_LENGTH = 156;
/** Width and height of the picture. The rod goes diagonally across it. */
const PICTURE_SIZE = 148;
const GRIP_POSITION = { x: 26, y: PICTURE_SIZE - 26 } as const;
/** Position of the grip as a fraction of the picture size. A rod in a hand rotates around it. */
export const ROD_GRIP = [GRIP_POSITION.x / PICTURE_SIZE, GRIP_POSITION.y / PICTURE_SIZE] as const;

export interface RodLook {
  readonly poleColor: Color;
  readonly gripColor: Color;
  /** Also the colour of the knots of a bamboo rod. */
  readonly ringColor: Color;
  readonly reelColor?: Color;
  readonly glowColor?: Color;
}

/** Draws a fishing rod with its tip in the upper right corner. */
export function fishingRod(look: RodLook): Art {
  const diagonalRod = moved(GRIP_POSITION.x, GRIP_POSITION.y, horizontalRod(look), -45);
  return art(PICTURE_SIZE, PICTURE_SIZE, diagonalRod);
}

/** Draws a rod that points to the right. The hand holds it at the origin. */
function horizontalRod(look: RodLook): string {
  const glow = look.glowColor ? line(`M30 0 L${ROD_LENGTH - 4} 0`, look.glowColor, 15, 0.45) : '';
  const polePath = `M0 -5 Q90 -5 ${ROD_LENGTH} -1 L${ROD_LENGTH} 2 Q90 4 0 5 Z`;
  const pole = shadedPath(polePath, look.poleColor, { line: 3 });
  const rings = times(4, (i) => drawRing(i, look.ringColor));
  const gripGleam = line('M-14 -2 H20', lighter(look.gripColor, 0.4), 3);
  const grip = shadedPath('M-20 -6 L26 -6 L26 6 L-20 6 Z', look.gripColor, { line: 3, inside: gripGleam });
  const reel = look.reelColor ? drawReel(look.reelColor) : '';
  const tip = disc(ROD_LENGTH, 0.5, 3, OUTLINE);
  return glow + pole + rings + grip + reel + tip;
}

/** Draws one of the rings around the pole. They get smaller towards the tip, because the pole gets thinner. */
function drawRing(index: number, color: Color): string {
  const x = 52 + index * 26;
  const top = index * 0.6 - 4;
  const bottom = 5 - index * 0.7;
  return line(`M${x} ${top} V${bottom}`, color, 4);
}

function drawReel(color: Color): string {
  const spool = disc(36, 12, 10, darker(color, 0.25), fineline);
  const axle = disc(36, 12, 4.5, color);
  return spool + axle;
}
