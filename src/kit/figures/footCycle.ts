import { smoothStep } from './animationCurve.ts';

/** How a foot moves while a figure walks. */
export interface Stride {
  /** Distance that the body moves while the foot is on the ground. */
  readonly length: number;
  readonly liftHeight: number;
  /** Share of the cycle during which the foot is on the ground. */
  readonly groundTimeShare: number;
  /** How far the foot tilts in the air, in degrees. */
  readonly tiltAngle?: number;
  /** How far the foot swings beyond both ends of the stride while it is in the air. */
  readonly overshoot?: number;
}

interface FootOptions {
  /** Share of the cycle that passes before the foot touches the ground. */
  readonly delay?: number;
  /** Centre of the stride, relative to rest. */
  readonly centerX?: number;
}

type FootCurves = Readonly<Record<'x' | 'y' | 'rotation', (moment: number) => number>>;

/**
 * Returns the curves of a foot that walks on the spot. On the ground, the foot moves back at a constant speed, so it
 * never slides when the game moves the figure.
 */
export function footCycle(stride: Stride, { delay = 0, centerX = 0 }: FootOptions = {}): FootCurves {
  const footAt = (moment: number) => footPose(stride, positiveModulo(moment - delay, 1));
  return {
    x: (moment) => centerX + footAt(moment).x,
    y: (moment) => footAt(moment).y,
    rotation: (moment) => footAt(moment).rotation,
  };
}

interface FootPose {
  readonly x: number;
  readonly y: number;
  readonly rotation: number;
}

/** Returns the pose of a foot that touches the ground at the start of the cycle, and leaves it later. */
function footPose(stride: Stride, cycleProgress: number): FootPose {
  const { length, groundTimeShare } = stride;
  if (cycleProgress < groundTimeShare) {
    const progressOnGround = cycleProgress / groundTimeShare;
    return { x: length * (0.5 - progressOnGround), y: 0, rotation: 0 };
  }
  const progressInAir = (cycleProgress - groundTimeShare) / (1 - groundTimeShare);
  return footPoseInAir(stride, progressInAir);
}

/** Below 1, feet rise faster than in a sine wave and stay up longer. */
const FOOT_LIFT_EXPONENT = 0.8;

/** Moves a foot forward in an arc, from the back end of the stride to the front end. */
function footPoseInAir(stride: Stride, progress: number): FootPose {
  const { liftHeight, tiltAngle = 30 } = stride;
  const lift = Math.sin(progress * Math.PI);
  // Falls from 1.1 to -0.6: the toes point down at first, and up before the foot lands.
  const toesDown = 1.1 - 1.7 * progress;
  return {
    x: footXInAir(stride, progress),
    y: -liftHeight * lift ** FOOT_LIFT_EXPONENT,
    rotation: tiltAngle * lift * toesDown,
  };
}

/** Moves a foot forward. It swings beyond the back end of the stride at first, and later beyond the front end. */
function footXInAir({ length, overshoot = 0 }: Stride, progress: number): number {
  const xInStride = length * (smoothStep(progress) - 0.5);
  const backwardSwing = overshoot * Math.sin(progress * 2 * Math.PI);
  return xInStride - backwardSwing;
}

/** Returns a remainder that is never negative: `positiveModulo(-0.2, 1)` is 0.8. */
const positiveModulo = (value: number, divisor: number): number => ((value % divisor) + divisor) % divisor;
