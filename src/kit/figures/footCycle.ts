import type { BoneCurves } from './Move.ts';

export interface FootCycleOptions {
  /** Distance that the body moves while the foot is on the ground. */
  readonly strideLength: number;
  readonly liftHeight: number;
  /** Share of the cycle during which the foot is on the ground. */
  readonly groundShare: number;
  /** How far the foot tilts in the air, in degrees. */
  readonly rollAngle?: number;
  /** How far the foot swings beyond both ends of the stride while it is in the air. */
  readonly overshoot?: number;
}

/**
 * Returns a function that creates the curves of a foot that walks on the spot. On the ground, the foot moves back at a
 * constant speed, so it never slides when the game moves the figure. `delay` is a share of the cycle; `middle` is the
 * centre of the stride, relative to rest.
 */
export function footCycle({
  strideLength,
  liftHeight,
  groundShare,
  rollAngle = 30,
  overshoot = 0,
}: FootCycleOptions) {
  return (delay: number, middle = 0): BoneCurves[string] => {
    const cycleMoment = (moment: number) => (((moment - delay) % 1) + 1) % 1;
    const airProgress = (moment: number) =>
      Math.max(0, (cycleMoment(moment) - groundShare) / (1 - groundShare));
    return {
      x: (moment) => {
        const now = cycleMoment(moment);
        if (now < groundShare) return middle + strideLength * (0.5 - now / groundShare);
        const progress = airProgress(moment);
        return (
          middle +
          strideLength * (progress * progress * (3 - 2 * progress) - 0.5) -
          overshoot * Math.sin(progress * 2 * Math.PI)
        );
      },
      y: (moment) => -liftHeight * Math.sin(airProgress(moment) * Math.PI) ** 0.8,
      rotation: (moment) => {
        const progress = airProgress(moment);
        // The foot leaves the ground with its toes last, and lands on its heel.
        return progress === 0 ? 0 : rollAngle * Math.sin(progress * Math.PI) * (1.1 - 1.7 * progress);
      },
    };
  };
}
