import type { ComponentSource, PersonLook } from '#kit';
import { component, picture, scaled } from '#kit';
import type { Stance } from '#shell/content/cast/posed';
import { posed } from '#shell/content/cast/posed';

/** Successive stances of a player who has been knocked back. */
const TUMBLING_STANCES: readonly Stance[] = [
  { nearArm: [-150, 0], farArm: [-120, 0], nearLeg: [-40, 20], farLeg: [20, 20], lean: -20 },
  { nearArm: [-100, 0], farArm: [-80, 0], nearLeg: [-70, 20], farLeg: [-40, 20], lean: -50 },
  { nearArm: [-60, 0], farArm: [-40, 0], nearLeg: [-90, 10], farLeg: [-70, 20], lean: -80 },
  { nearArm: [-160, 0], farArm: [-140, 0], nearLeg: [-20, 40], farLeg: [30, 30], lean: -110 },
];

/** An afterimage of the player. Each page of `c1` shows another stance, and the game selects one for each image. */
export const backTrail = (runner: PersonLook): ComponentSource =>
  component('BackTrail', 44, 88, {
    controllers: { c1: TUMBLING_STANCES.map((_, i) => `${i}`) },
    parts: TUMBLING_STANCES.map((stance, i) =>
      picture(scaled(0.55, posed(runner, { isAirborne: true, ...stance })), {
        x: 22,
        y: 88,
        alpha: 0.45,
        visibleOn: { c1: [`${i}`] },
      }),
    ),
  });
