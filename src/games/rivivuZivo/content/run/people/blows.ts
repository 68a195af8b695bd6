import type { StepSource, TransitionSource } from '#kit';

/** A part that turns around the body's middle swings down in front of it. To the left it turns the other way. */
function swing(part: string, degrees: readonly [up: number, down: number], ms: number): StepSource[] {
  const [up, down] = degrees;
  return [
    { part, to: { angle: up }, ms: ms * 0.25, ease: 'quadOut' },
    { part, at: ms * 0.25, to: { angle: down }, ms: ms * 0.3, ease: 'quadIn' },
    { part, at: ms * 0.6, to: { angle: 0 }, ms: ms * 0.4, ease: 'quadOut' },
  ];
}

/** The same blow to the right and, with "Left" behind its name, to the left. */
export const blow = (
  name: string,
  part: string,
  [up, down]: readonly [number, number],
  ms: number,
): Readonly<Record<string, TransitionSource>> => ({
  [name]: { steps: swing(part, [up, down], ms) },
  [`${name}Left`]: { steps: swing(part, [-up, -down], ms) },
});
