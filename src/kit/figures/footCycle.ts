import { smoothStep } from './curve.ts';

/** How a foot moves while a figure walks. */
export interface Stride {
  /** Distance that the body moves while the foot is on the ground. */
  readonly length: number;
  readonly liftHeight: number;
  /** Share of the cycle during which the foot is on the ground. */
  readonly groundShare: number;
  /** How far the foot tilts in the air, in degrees. */
  readonly rollAngle?: number;
  /** How far the foot swings beyond both ends of the stride while it is in the air. */
  readonly overshoot?: number;
}

interface FootOptions {
  /** Share of the cycle that passes before the foot touches the ground. */
  readonly delay?: number;
  /** Centre of the stride, relative to rest. */
  readonly middle?: number;
}

type FootCurves = Readonly<Record<'x' | 'y' | 'rotation', (moment: number) => number>>;

/**
 * Returns the curves of a foot that walks on the spot. On the ground, the foot moves back at a constant speed, so it
 * never slides when the game moves the figure.
 */
export function footCycle(stride: Stride, { delay = 0, middle = 0 }: FootOptions = {}): FootCurves {
  const { length, liftHeight, groundShare, rollAngle = 30, overshoot = 0 } = stride;
  /** Joins the two parts of a curve. In each part, the progress goes from 0 to 1. */
  const groundThenAir = (onGround: ProgressCurve, inAir: ProgressCurve) => (moment: number) => {
    // The cycle begins when the foot touches the ground.
    const cycleProgress = positiveModulo(moment - delay, 1);
    return cycleProgress < groundShare
      ? onGround(cycleProgress / groundShare)
      : inAir((cycleProgress - groundShare) / (1 - groundShare));
  };

  const xOnGround = (progress: number) => middle + length * (0.5 - progress);
  const xInAir = (progress: number) => {
    const swing = overshoot * Math.sin(progress * 2 * Math.PI);
    return middle + length * (smoothStep(progress) - 0.5) - swing;
  };
  // The exponent makes the arc rounder than a sine.
  const yInAir = (progress: number) => -liftHeight * Math.sin(progress * Math.PI) ** 0.8;
  const rotationInAir = (progress: number) => {
    // The foot leaves the ground with its toes last, and lands on its heel.
    const tilt = 1.1 - 1.7 * progress;
    return rollAngle * Math.sin(progress * Math.PI) * tilt;
  };
  return {
    x: groundThenAir(xOnGround, xInAir),
    y: groundThenAir(() => 0, yInAir),
    rotation: groundThenAir(() => 0, rotationInAir),
  };
}

type ProgressCurve = (progress: number) => number;

/** Returns a remainder that is never negative: `positiveModulo(-0.2, 1)` is 0.8. */
const positiveModulo = (value: number, divisor: number): number => ((value % divisor) + divisor) % divisor;
