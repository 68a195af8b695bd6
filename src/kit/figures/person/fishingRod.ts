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
  readonly pole: Color;
  readonly grip: Color;
  /** Knots of a bamboo rod, or rings of a better one. */
  readonly rings: Color;
  readonly reel?: Color;
  readonly glow?: Color;
}

/** Draws a fishing rod with its tip in the upper right corner. */
export function fishingRod({ pole: poleColor, grip: gripColor, rings: ringColor, reel, glow }: RodLook): Art {
  const glowAroundPole = glow ? line(`M30 0 L${ROD_LENGTH - 4} 0`, glow, 15, 0.45) : '';
  const polePath = `M0 -5 Q90 -5 ${ROD_LENGTH} -1 L${ROD_LENGTH} 2 Q90 4 0 5 Z`;
  const pole = shadedPath(polePath, poleColor, { line: 3 });
  // The rings get smaller towards the tip.
  const rings = times(4, (i) => line(`M${52 + i * 26} ${i * 0.6 - 4} V${5 - i * 0.7}`, ringColor, 4));
  const grip = shadedPath('M-20 -6 L26 -6 L26 6 L-20 6 Z', gripColor, {
    line: 3,
    inside: line('M-14 -2 H20', lighter(gripColor, 0.4), 3),
  });
  const tip = disc(ROD_LENGTH, 0.5, 3, OUTLINE);
  const rod = glowAroundPole + pole + rings + grip + (reel ? drawReel(reel) : '') + tip;
  return art(PICTURE_SIZE, PICTURE_SIZE, moved(GRIP_POSITION.x, GRIP_POSITION.y, rod, -45));
}

function drawReel(color: Color): string {
  const spool = disc(36, 12, 10, darker(color, 0.25), fineline);
  const axle = disc(36, 12, 4.5, color);
  return spool + axle;
}
