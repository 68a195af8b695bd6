import type { TransitionSource } from '#kit';
import { HELD_ITEM_SCALE } from '../../../constants.ts';

/**
 * What is held swings around the body's middle: up, down in front of it, and back, by degrees. A blow to the left
 * turns the other way.
 */
export function blow(
  part: string,
  [up, down]: readonly [number, number],
  ms: number,
  side: 'right' | 'left' = 'right',
): TransitionSource {
  const turn = side === 'right' ? 1 : -1;
  return {
    steps: [
      { part, to: { angle: up * turn }, ms: ms * 0.25, ease: 'quadOut' },
      { part, at: ms * 0.25, to: { angle: down * turn }, ms: ms * 0.3, ease: 'quadIn' },
      { part, at: ms * 0.6, to: { angle: 0 }, ms: ms * 0.4, ease: 'quadOut' },
    ],
  };
}

/** The same with an arc of light on the way of a blade. */
export function slash(
  part: string,
  ends: readonly [number, number],
  ms: number,
  side: 'right' | 'left' = 'right',
): TransitionSource {
  const turn = side === 'right' ? 1 : -1;
  const arc = { part: 'arc', at: ms * 0.25 };
  return {
    steps: [
      ...blow(part, ends, ms, side).steps,
      {
        ...arc,
        from: { alpha: 0.9, scaleX: turn, angle: -40 * turn },
        to: { angle: 30 * turn },
        ms: ms * 0.35,
      },
      { part: 'arc', at: ms * 0.6, to: { alpha: 0 }, ms: ms * 0.2 },
    ],
  };
}

/** So far out a fist goes, and so large it is seen there. */
const PUNCH = { px: 40, size: 1 } as const;

/** A fist flies out to one side, with some light behind it, and back; `x` is where it rests. */
export function punch(
  part: string,
  x: number,
  ms: number,
  side: 'right' | 'left' = 'right',
): TransitionSource {
  const turn = side === 'right' ? 1 : -1;
  const out = x + PUNCH.px * turn;
  const size = (scale: number) => ({ scaleX: scale * turn, scaleY: scale });
  return {
    steps: [
      { part, from: { x }, to: { x: out, ...size(PUNCH.size) }, ms: ms * 0.3, ease: 'quadOut' },
      { part, at: ms * 0.45, to: { x, ...size(HELD_ITEM_SCALE) }, ms: ms * 0.25, ease: 'quadIn' },
      {
        part: 'jab',
        from: { alpha: 0.9, scaleX: turn, x },
        to: { x: out + 16 * turn },
        ms: ms * 0.3,
        ease: 'quadOut',
      },
      { part: 'jab', at: ms * 0.45, to: { alpha: 0 }, ms: ms * 0.25 },
    ],
  };
}
