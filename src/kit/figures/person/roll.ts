import type { Curve } from '../curve.ts';
import type { Move } from '../Move.ts';
import type { Build } from './build.ts';
import type { CarryPose } from './moves.ts';

const RADIANS_PER_DEGREE = Math.PI / 180;
/** Distances from the centres of the head and hips to the ground while curled up. */
const HEAD_RADIUS = 43;
const HIPS_RADIUS = 25;
/** Positions while curled up, relative to the hips. */
const TUCKED_HEAD_POSITION = [43, -20] as const;
const TUCKED_FEET_POSITION = [26, 10] as const;

/** A forward roll on the spot. The game moves the figure forward. */
export function roll(build: Build, { armAngle, foreArmAngle, heldAngle }: CarryPose): Move {
  const standingHipsY = -9 - build.shin - build.thigh;
  const turnAngle = (moment: number) => 360 * Math.min(1, Math.max(0, (moment - 0.06) / 0.86));
  const curledShare = (moment: number) => Math.min(1, Math.sin(moment * Math.PI) * 1.7) ** 2;
  /** Rotates a position around the hips. */
  const turnedWithHips = ([x, y]: readonly [number, number], moment: number) => {
    const [sin, cos] = [
      Math.sin(turnAngle(moment) * RADIANS_PER_DEGREE),
      Math.cos(turnAngle(moment) * RADIANS_PER_DEGREE),
    ];
    return [x * cos - y * sin, x * sin + y * cos] as const;
  };
  /** The head or the hips touch the ground, whichever is lower. */
  const hipsPosition = (moment: number) => {
    const [x, y] = turnedWithHips(TUCKED_HEAD_POSITION, moment);
    return [-x / 2, -Math.max(y + HEAD_RADIUS, HIPS_RADIUS)] as const;
  };
  /** Changes from the upright value to the curled one, and back. */
  const whileCurling =
    (uprightValue: number, curledValue: Curve): Curve =>
    (moment) =>
      uprightValue +
      ((typeof curledValue === 'function' ? curledValue(moment) : Number(curledValue)) - uprightValue) *
        curledShare(moment);
  /** Like `whileCurling`, for angles relative to the ground. */
  const turningBody =
    (uprightValue: number, curledValue: number): Curve =>
    (moment) =>
      turnAngle(moment) + uprightValue + (curledValue - uprightValue) * curledShare(moment);
  const tuckedFoot = (x: number) => ({
    x: whileCurling(x, (moment) => hipsPosition(moment)[0] + turnedWithHips(TUCKED_FEET_POSITION, moment)[0]),
    y: whileCurling(0, (moment) =>
      Math.min(0, hipsPosition(moment)[1] + turnedWithHips(TUCKED_FEET_POSITION, moment)[1] + 9),
    ),
    rotation: turningBody(0, 10),
  });
  return {
    ms: 520,
    bones: {
      hips: {
        rotation: turningBody(0, 0),
        x: whileCurling(0, (moment) => hipsPosition(moment)[0]),
        y: whileCurling(0, (moment) => hipsPosition(moment)[1] - standingHipsY),
      },
      chest: { rotation: whileCurling(0, 62) },
      head: { rotation: turningBody(0, 84), y: whileCurling(0, 20) },
      nearFoot: tuckedFoot(-3),
      farFoot: tuckedFoot(3),
      nearArm: { rotation: whileCurling(armAngle, -52) },
      nearFore: { rotation: whileCurling(foreArmAngle, -76) },
      farArm: { rotation: whileCurling(-8, -52) },
      farFore: { rotation: whileCurling(-20, -76) },
      // The held item points backwards, so that it doesn't touch the ground.
      held: { rotation: whileCurling(heldAngle, -168) },
    },
    looks: { face: { 0.1: 'blink', 0.85: '' } },
  };
}
