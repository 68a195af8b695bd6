import type { PointData } from 'pixi.js';
import { clamp } from '../../../engine/clamp.ts';
import { RADIANS_PER_DEGREE } from '../angles.ts';
import type { AnimationCurve } from '../animationCurve.ts';
import type { Move, PropertyCurves } from '../Move.ts';
import type { BodyBuild } from './bodyBuild.ts';
import { ANKLE_HEIGHT, hipsHeightOf } from './bodyBuild.ts';
import type { CarryPose } from './moves.ts';

/** Distances from the centres of the head and hips to the ground while curled up. */
const HEAD_RADIUS = 43;
const HIPS_RADIUS = 25;
/** Positions while curled up, relative to the hips. */
const TUCKED_HEAD_POSITION: PointData = { x: 43, y: -20 };
const TUCKED_FEET_POSITION: PointData = { x: 26, y: 10 };

/** A forward roll on the spot. The game moves the figure forward. */
export function rollMove(build: BodyBuild, { armAngle, foreArmAngle, heldItemAngle }: CarryPose): Move {
  // The body stands still at the start and at the end.
  const turnAngle = (moment: number) => 360 * clamp((moment - 0.06) / 0.86, 0, 1);
  /** 0 while upright, 1 while curled up. */
  const curledShare = (moment: number) => Math.min(1, Math.sin(moment * Math.PI) * 1.7) ** 2;

  /** Rotates a position around the hips. */
  const turnedWithHips = ({ x, y }: PointData, moment: number): PointData => {
    const angle = turnAngle(moment) * RADIANS_PER_DEGREE;
    const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
    return { x: x * cos - y * sin, y: x * sin + y * cos };
  };
  const curledHips = (moment: number): PointData => {
    const head = turnedWithHips(TUCKED_HEAD_POSITION, moment);
    // The head or the hips touch the ground, whichever is lower.
    return { x: -head.x / 2, y: -Math.max(head.y + HEAD_RADIUS, HIPS_RADIUS) };
  };
  const curledFeet = (moment: number): PointData => {
    const hips = curledHips(moment);
    const feet = turnedWithHips(TUCKED_FEET_POSITION, moment);
    return { x: hips.x + feet.x, y: Math.min(0, hips.y + feet.y + ANKLE_HEIGHT) };
  };

  /** Changes from the upright value to the curled one, and back. */
  const whileCurling =
    (uprightValue: number, curledValue: number | ((moment: number) => number)): AnimationCurve =>
    (moment) => {
      const target = typeof curledValue === 'number' ? curledValue : curledValue(moment);
      return uprightValue + (target - uprightValue) * curledShare(moment);
    };
  /** The angle of a bone that turns with the body. While the person is curled up, `curledAngle` is added. */
  const turningBody =
    (curledAngle: number): AnimationCurve =>
    (moment) =>
      turnAngle(moment) + curledAngle * curledShare(moment);
  const tuckedFoot = (standingX: number): PropertyCurves => ({
    x: whileCurling(standingX, (moment) => curledFeet(moment).x),
    y: whileCurling(0, (moment) => curledFeet(moment).y),
    rotation: turningBody(10),
  });
  return {
    ms: 520,
    bones: {
      hips: {
        rotation: turnAngle,
        x: whileCurling(0, (moment) => curledHips(moment).x),
        y: whileCurling(0, (moment) => curledHips(moment).y + hipsHeightOf(build)),
      },
      chest: { rotation: whileCurling(0, 62) },
      head: { rotation: turningBody(84), y: whileCurling(0, 20) },
      nearFoot: tuckedFoot(-3),
      farFoot: tuckedFoot(3),
      nearArm: { rotation: whileCurling(armAngle, -52) },
      nearFore: { rotation: whileCurling(foreArmAngle, -76) },
      farArm: { rotation: whileCurling(-8, -52) },
      farFore: { rotation: whileCurling(-20, -76) },
      // The held item points backwards, so that it doesn't touch the ground.
      held: { rotation: whileCurling(heldItemAngle, -168) },
    },
    lookChanges: { face: { 0.1: 'blink', 0.85: '' } },
  };
}
