import type { Art } from '../../art/Art.ts';
import { art } from '../../art/Art.ts';
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { disc, fineline, line, moved, OUTLINE, times } from '../../art/shapes.ts';
import { shadedPath } from '../shadedPath.ts';

/** From the grip to the tip, px. */
export const ROD_LENGTH = 156;
/** Rods lie across their square picture; the grip is here. */
const PICTURE_SIZE = 148;
const GRIP_POSITION = { x: 26, y: PICTURE_SIZE - 26 } as const;
/** The grip in parts of the picture: a rod in a hand turns around it. */
export const ROD_GRIP = [GRIP_POSITION.x / PICTURE_SIZE, GRIP_POSITION.y / PICTURE_SIZE] as const;

export interface RodLook {
  readonly pole: Color;
  readonly grip: Color;
  /** Knots of a cane, or rings of a finer one. */
  readonly rings: Color;
  readonly reel?: Color;
  readonly glow?: Color;
}

/** A fishing rod, its tip in the upper right corner. */
export function fishingRod({ pole, grip, rings, reel, glow }: RodLook): Art {
  const polePath = `M0 -5 Q90 -5 ${ROD_LENGTH} -1 L${ROD_LENGTH} 2 Q90 4 0 5 Z`;
  const rod =
    (glow ? line(`M30 0 L${ROD_LENGTH - 4} 0`, glow, 15, 0.45) : '') +
    shadedPath(polePath, pole, { line: 3 }) +
    times(4, (i) => line(`M${52 + i * 26} ${i * 0.6 - 4} V${5 - i * 0.7}`, rings, 4)) +
    shadedPath('M-20 -6 L26 -6 L26 6 L-20 6 Z', grip, {
      line: 3,
      inside: line('M-14 -2 H20', lighter(grip, 0.4), 3),
    }) +
    (reel ? disc(36, 12, 10, darker(reel, 0.25), fineline) + disc(36, 12, 4.5, reel) : '') +
    disc(ROD_LENGTH, 0.5, 3, OUTLINE);
  return art(PICTURE_SIZE, PICTURE_SIZE, moved(GRIP_POSITION.x, GRIP_POSITION.y, rod, -45));
}
