import type { BoneCurves } from './Move.ts';

export interface StepOptions {
  /** How far a foot goes over the ground while it stands, and so how far the body comes in that time. */
  readonly stride: number;
  /** How high the foot is lifted. */
  readonly lift: number;
  /** Which part of a round the foot stands. */
  readonly stands: number;
  /** How far the foot rolls, in degrees. */
  readonly rolls?: number;
  /** How much further than it stands the foot goes in the air, to the back and to the front. */
  readonly swings?: number;
}

/**
 * The way of a foot that walks on the spot: while it stands it goes back as evenly as the ground below it, so it
 * never slides. The arguments are by which part of a round it is late, and the middle of its way against rest.
 */
export function step({ stride, lift, stands, rolls = 30, swings = 0 }: StepOptions) {
  return (delay: number, middle = 0): BoneCurves[string] => {
    const within = (moment: number) => (((moment - delay) % 1) + 1) % 1;
    const swing = (moment: number) => Math.max(0, (within(moment) - stands) / (1 - stands));
    return {
      x: (moment) => {
        const at = within(moment);
        if (at < stands) return middle + stride * (0.5 - at / stands);
        const part = swing(moment);
        return middle + stride * (part * part * (3 - 2 * part) - 0.5) - swings * Math.sin(part * 2 * Math.PI);
      },
      y: (moment) => -lift * Math.sin(swing(moment) * Math.PI) ** 0.8,
      rotation: (moment) => {
        const part = swing(moment);
        // Off by the toes, down by the heel.
        return part === 0 ? 0 : rolls * Math.sin(part * Math.PI) * (1.1 - 1.7 * part);
      },
    };
  };
}
