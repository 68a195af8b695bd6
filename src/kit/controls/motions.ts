import type { LookSource, StepSource, TransitionSource } from '../describe.ts';

// Transitions that many screens need. What grows or turns does so around its anchor, so hold it by its middle.

/** There in some time, and back in the same. */
export const pingPongSteps = (part: string, from: LookSource, to: LookSource, ms: number): StepSource[] => [
  { part, from, to, ms, ease: 'sineInOut' },
  { part, at: ms, to: from, ms, ease: 'sineInOut' },
];

/** The same without end. */
export const pingPong = (part: string, from: LookSource, to: LookSource, ms: number): TransitionSource => ({
  autoplay: -1,
  steps: pingPongSteps(part, from, to, ms),
});

/** Swells gently: "press me". */
export const pulse = (part: string, maxScale = 1.07, ms = 520): TransitionSource =>
  pingPong(part, { scaleX: 1, scaleY: 1 }, { scaleX: maxScale, scaleY: maxScale }, ms);

/** Hops up from its place at `y`: an arrow over what to do next. */
export const hop = (part: string, y: number, height = 14, ms = 420): TransitionSource =>
  pingPong(part, { y }, { y: y - height }, ms);

/** Swings like a hanging sign. */
export const sway = (part: string, degrees = 5, ms = 900): TransitionSource =>
  pingPong(part, { angle: -degrees }, { angle: degrees }, ms);

/** Turns on and on: the rays behind a reward. */
export const spin = (part: string, ms = 9000): TransitionSource => ({
  autoplay: -1,
  steps: [{ part, from: { angle: 0 }, to: { angle: 360 }, ms, ease: 'linear' }],
});

/** Springs out of nothing: a reward, a star, a badge. */
export const popIn = (part: string, delayMs = 0): TransitionSource => ({
  autoplay: 1,
  steps: [
    { part, to: { scaleX: 0, scaleY: 0 } },
    { part, at: delayMs, to: { scaleX: 1, scaleY: 1 }, ms: 360, ease: 'backOut' },
  ],
});

/** Swells and is gone: a flash where a blow lands. Played by code. */
export const burst = (part: string): StepSource[] => [
  { part, from: { scaleX: 0.4, scaleY: 0.4, alpha: 1 }, to: { scaleX: 1.1, scaleY: 1.1 }, ms: 110 },
  { part, at: 110, to: { alpha: 0 }, ms: 90 },
];

/** Trembles where it stands at `x`: a hit, a wrong answer. Played by code. */
export const shake = (part: string, x: number, distance = 9): TransitionSource => ({
  steps: [distance, -distance, distance / 2, -distance / 2, 0].map((offsetX, i) => ({
    part,
    at: i * 50,
    to: { x: x + offsetX },
    ms: 50,
    ease: 'linear',
  })),
});
