import type { TransitionSource } from '#kit';
import { HELD_ITEM_SCALE } from '../../../constants.ts';

/**
 * Swings a weapon around the middle of the body: up, down in front, and back. The angles are in degrees for an attack
 * to the right.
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

/** Swings a blade and shows an arc of light along its path. */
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

/** Distance that a fist moves, and its scale at the end. */
const PUNCH_REACH = { distance: 40, scale: 1 } as const;

/** Moves a fist to one side and back, with a flash of light. `x` is its position at rest. */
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
