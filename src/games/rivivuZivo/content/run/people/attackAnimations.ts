import type { TransitionSource } from '#kit';
import { HELD_ITEM_SCALE } from '../../../constants.ts';

/**
 * What is held swings around the body's middle: up, down in front of it, and back, by degrees. A blow to the left
 * turns the other way.
 */
export function swingAnimation(
  part: string,
  [raisedAngle, loweredAngle]: readonly [number, number],
  ms: number,
  side: 'right' | 'left' = 'right',
): TransitionSource {
  const direction = side === 'right' ? 1 : -1;
  return {
    steps: [
      { part, to: { angle: raisedAngle * direction }, ms: ms * 0.25, ease: 'quadOut' },
      { part, at: ms * 0.25, to: { angle: loweredAngle * direction }, ms: ms * 0.3, ease: 'quadIn' },
      { part, at: ms * 0.6, to: { angle: 0 }, ms: ms * 0.4, ease: 'quadOut' },
    ],
  };
}

/** The same with an arc of light on the way of a blade. */
export function slashAnimation(
  part: string,
  angles: readonly [number, number],
  ms: number,
  side: 'right' | 'left' = 'right',
): TransitionSource {
  const direction = side === 'right' ? 1 : -1;
  const arc = { part: 'arc', at: ms * 0.25 };
  return {
    steps: [
      ...swingAnimation(part, angles, ms, side).steps,
      {
        ...arc,
        from: { alpha: 0.9, scaleX: direction, angle: -40 * direction },
        to: { angle: 30 * direction },
        ms: ms * 0.35,
      },
      { part: 'arc', at: ms * 0.6, to: { alpha: 0 }, ms: ms * 0.2 },
    ],
  };
}

/** So far out a fist goes, and so large it is seen there. */
const PUNCH_REACH = { distance: 40, scale: 1 } as const;

/** A fist flies out to one side, with some light behind it, and back; `x` is where it rests. */
export function punchAnimation(
  part: string,
  x: number,
  ms: number,
  side: 'right' | 'left' = 'right',
): TransitionSource {
  const direction = side === 'right' ? 1 : -1;
  const reachedX = x + PUNCH_REACH.distance * direction;
  const scaled = (scale: number) => ({ scaleX: scale * direction, scaleY: scale });
  return {
    steps: [
      { part, from: { x }, to: { x: reachedX, ...scaled(PUNCH_REACH.scale) }, ms: ms * 0.3, ease: 'quadOut' },
      { part, at: ms * 0.45, to: { x, ...scaled(HELD_ITEM_SCALE) }, ms: ms * 0.25, ease: 'quadIn' },
      {
        part: 'jab',
        from: { alpha: 0.9, scaleX: direction, x },
        to: { x: reachedX + 16 * direction },
        ms: ms * 0.3,
        ease: 'quadOut',
      },
      { part: 'jab', at: ms * 0.45, to: { alpha: 0 }, ms: ms * 0.25 },
    ],
  };
}
