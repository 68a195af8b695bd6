import type { LookSource, StepSource, TransitionSource } from '../describe.ts';

// Transitions that many screens need. Parts grow and turn around their anchor, so it should be in their centre.

/** Changes a part from one look to another and back. Each direction takes `ms`. */
export const pingPongSteps = (part: string, from: LookSource, to: LookSource, ms: number): StepSource[] => [
  { part, from, to, ms, ease: 'sineInOut' },
  { part, at: ms, to: from, ms, ease: 'sineInOut' },
];

/** Repeats `pingPongSteps` forever. */
export const pingPong = (part: string, from: LookSource, to: LookSource, ms: number): TransitionSource => ({
  autoplay: -1,
  steps: pingPongSteps(part, from, to, ms),
});

/** Makes a part grow and shrink gently, to invite a press. */
export const pulse = (part: string, maxScale = 1.07, ms = 520): TransitionSource =>
  pingPong(part, { scaleX: 1, scaleY: 1 }, { scaleX: maxScale, scaleY: maxScale }, ms);

/** Makes a part hop up from `y`, such as an arrow above the next target. */
export const hop = (part: string, y: number, height = 14, ms = 420): TransitionSource =>
  pingPong(part, { y }, { y: y - height }, ms);

/** Swings a part like a hanging sign. */
export const sway = (part: string, degrees = 5, ms = 900): TransitionSource =>
  pingPong(part, { angle: -degrees }, { angle: degrees }, ms);

/** Keeps turning a part, such as the rays behind a reward. */
export const spin = (part: string, ms = 9000): TransitionSource => ({
  autoplay: -1,
  steps: [{ part, from: { angle: 0 }, to: { angle: 360 }, ms, ease: 'linear' }],
});

/** Makes a part pop up from nothing: a reward, a star, a badge. */
export const popIn = (part: string, delayMs = 0): TransitionSource => ({
  autoplay: 1,
  steps: [
    { part, to: { scaleX: 0, scaleY: 0 } },
    { part, at: delayMs, to: { scaleX: 1, scaleY: 1 }, ms: 360, ease: 'backOut' },
  ],
});

/** A flash at the point of a hit: the part grows and disappears. Code starts it. */
export const burstSteps = (part: string): StepSource[] => [
  { part, from: { scaleX: 0.4, scaleY: 0.4, alpha: 1 }, to: { scaleX: 1.1, scaleY: 1.1 }, ms: 110 },
  { part, at: 110, to: { alpha: 0 }, ms: 90 },
];

/** Shakes a part around `x` after a hit or a wrong answer. Code starts it. */
export const shake = (part: string, x: number, distance = 9): TransitionSource => ({
  steps: [distance, -distance, distance / 2, -distance / 2, 0].map((offsetX, i) => ({
    part,
    at: i * 50,
    to: { x: x + offsetX },
    ms: 50,
    ease: 'linear',
  })),
});
