import type { StepSource, TransitionSource } from '#kit';
import { pingPongSteps } from '#kit';

/** How a figure or an object in a scene moves. */
export type Motion = 'bobs' | 'sways' | 'hops' | 'drifts';

/** For `autoplay`: the transition repeats forever. */
export const ENDLESS = -1;

export type Position = { readonly x: number; readonly y: number };

const stepsByMotion: Readonly<
  Record<Motion, (part: string, at: Position, size: number, ms: number) => StepSource[]>
> = {
  bobs: (part, { y }, size, ms) => pingPongSteps(part, { y }, { y: y - 5 * size }, ms * 0.5),
  sways: (part, _at, _size, ms) => pingPongSteps(part, { angle: -4 }, { angle: 4 }, ms * 0.6),
  drifts: (part, { x, y }, size, ms) =>
    pingPongSteps(part, { x, y }, { x: x + 12 * size, y: y - 9 * size }, ms * 0.8),
  hops: (part, { y }, size, ms) => [
    { part, from: { y }, to: { y: y - 22 * size }, ms: 240, ease: 'quadOut' },
    { part, at: 240, to: { y }, ms: 240, ease: 'quadIn' },
    { part, at: 520, to: { y: y - 9 * size }, ms: 140, ease: 'quadOut' },
    { part, at: 660, to: { y }, ms: 140, ease: 'quadIn' },
    { part, at: ms * 1.5, to: { y } },
  ],
};

interface MotionOptions {
  /** Larger figures move farther. */
  readonly scale?: number;
  /** Parts with different seeds move at different speeds. */
  readonly seed?: number;
}

/** Repeats a motion around a position. */
export function motionLoop(
  part: string,
  motion: Motion,
  position: Position,
  { scale = 1, seed = 0 }: MotionOptions = {},
): TransitionSource {
  const durationMs = 1300 + (seed % 5) * 170;
  return { autoplay: ENDLESS, steps: stepsByMotion[motion](part, position, scale, durationMs) };
}

/** Makes parts grow and shrink one after the other, to invite a press. Each part takes `stepMs`. */
export function pulseInTurn(parts: readonly string[], growth: number, stepMs: number): TransitionSource {
  const enlarged = { scaleX: 1 + growth, scaleY: 1 + growth };
  const normalSize = { scaleX: 1, scaleY: 1 };
  const growMs = stepMs * 0.45;
  const shrinkMs = stepMs * 0.55;
  const steps = parts.flatMap((part, i): StepSource[] => {
    const startMs = i * stepMs;
    return [
      { part, at: startMs, to: enlarged, ms: growMs, ease: 'sineInOut' },
      { part, at: startMs + growMs, to: normalSize, ms: shrinkMs, ease: 'sineInOut' },
    ];
  });
  return { autoplay: ENDLESS, steps };
}
