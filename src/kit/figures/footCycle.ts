import type { BoneCurves } from './Move.ts';

export interface FootCycleOptions {
  /** How far a foot goes over the ground while it stands, and so how far the body comes in that time. */
  readonly strideLength: number;
  /** How high the foot is lifted. */
  readonly liftHeight: number;
  /** Which part of a round the foot stands. */
  readonly groundShare: number;
  /** How far the foot rolls, in degrees. */
  readonly rollAngle?: number;
  /** How much further than it stands the foot goes in the air, to the back and to the front. */
  readonly overshoot?: number;
}

/**
 * The way of a foot that walks on the spot: while it stands it goes back as evenly as the ground below it, so it
 * never slides. The arguments are by which part of a round it is late, and the middle of its way against rest.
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
        // Off by the toes, down by the heel.
        return progress === 0 ? 0 : rollAngle * Math.sin(progress * Math.PI) * (1.1 - 1.7 * progress);
      },
    };
  };
}
