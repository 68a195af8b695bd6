/*
 * Computes the curves that animate a crawling animal, with amounts that depend on the measurements
 * of its shape. Foot curves are offsets from the rest position, so each move first works out where
 * a foot stands on the ground and then adds its own motion. Looping moves are made of waves, while
 * the others list one value for each of their pose moments. Curves for claws and sting are left
 * out when the shape lacks those bones.
 */
import { wave } from '../animationCurve.ts';
import type { Stride } from '../footCycle.ts';
import { footCycle } from '../footCycle.ts';
import type { BoneCurves, Move, PropertyCurves } from '../Move.ts';
import type { CrawlerLeg, CrawlerShape } from './crawlerShapes.ts';
import { legsOf } from './crawlerShapes.ts';

/**
 * All moves of an animal that crawls. At rest, its legs hang straight down into the ground, so every move must lift the
 * feet.
 */
export function crawlerMoves(shape: CrawlerShape): Readonly<Record<string, Move>> {
  const { bodyCenterHeight, halfLegLength, legsPerSide, backHeight } = shape;
  const legs = legsOf(shape);
  // Makes one entry per leg, keyed by the name of its foot bone, so a move describes a foot once
  // and gets curves for all legs.
  const feetCurves = (curvesOf: (leg: CrawlerLeg) => PropertyCurves): BoneCurves =>
    Object.fromEntries(legs.map((leg) => [`${leg.name}Foot`, curvesOf(leg)]));

  // Adds to the 0.42 of the hip, so feet stand at 1.04 times the offset. For a spider's outer legs
  // that is 41.6 from the middle.
  const standingFootX = ({ offset }: CrawlerLeg) => offset * 0.62;
  // A near leg of a spider begins at y -33 + 9 = -24 and is 48 long, so at rest it ends at 24,
  // below the ground. The result 33 - 48 - 9 = -24 lifts the foot to exactly 0. On the far side,
  // where the hip is at 2, subtracting 5 leaves the foot at -3, a little further back in the
  // picture.
  const standingFootY = ({ side }: CrawlerLeg) =>
    bodyCenterHeight - halfLegLength * 2 - (side === 'far' ? 5 : 9);
  const standingFeet = feetCurves((leg) => ({ x: standingFootX(leg), y: standingFootY(leg) }));
  const walkingFeet = (strideLength: number, liftHeight: number): BoneCurves => {
    // With a share above one half, the two groups of legs overlap on the ground, so the body is
    // not left without support between steps.
    const stride: Stride = { length: strideLength, liftHeight, groundTimeShare: 0.55 };
    return feetCurves((leg) => {
      // Each leg steps half a cycle after its neighbours and the one on the other side.
      const delay = (leg.index % 2 ? 0.5 : 0) + (leg.side === 'far' ? 0.5 : 0);
      // Neighbours alternate: near0 has delay 0 and far1 has 0.5 + 0.5 = 1, a full cycle, so they
      // step together, while near1 and far0 follow at 0.5.
      const { x, y } = footCycle(stride, { delay, centerX: standingFootX(leg) });
      // The cycle knows nothing of the height of the hip, so its lift is added to the standing
      // height at every moment.
      return { x, y: (moment) => standingFootY(leg) + y(moment) };
    });
  };
  /** Position of the feet when the animal lies on its back. */
  const upturnedFootY = (leg: CrawlerLeg) => standingFootY(leg) - backHeight - halfLegLength * 1.2;

  // An empty object adds nothing when it is spread, so moves can include claws without asking
  // whether there are any.
  const clawCurves = (near: PropertyCurves, far = near): BoneCurves =>
    shape.hasClaws ? { nearClaw: near, farClaw: far } : {};
  const stingCurves = (first: PropertyCurves, second: PropertyCurves, third = second): BoneCurves =>
    shape.hasSting ? { sting: first, stingMiddle: second, stingEnd: third } : {};
  // The rotations add up along the tail: -14 + 38 + 46 = 70 degrees, which curls the upright
  // drawing forward over the body.
  const raisedSting = stingCurves(
    { rotation: wave(3, { middle: -14 }) },
    { rotation: wave(4, { middle: 38, delay: 0.2 }) },
    { rotation: wave(5, { middle: 46, delay: 0.35 }) },
  );
  // Only the spider has more than three legs per side, so it rears up by 5 and the others by 3.
  const riseBeforeBite = legsPerSide > 3 ? 5 : 3;
  // Value lists need exactly as many entries as poseMoments. In the bite, the hit event at 0.48
  // falls on the third pose, where the body is furthest forward at x 20. When dying, a spider's
  // body moves by 33 - 40 = -7 to a height of 40, so that its upturned back touches the ground.
  return {
    stand: {
      ms: 1600,
      loops: true,
      bones: {
        ...standingFeet,
        body: { y: wave(2, { middle: 1 }), rotation: wave(1) },
        ...clawCurves({ rotation: wave(7, { middle: -8, cycles: 2 }) }),
        ...raisedSting,
      },
      lookChanges: { face: { 0.6: 'blink', 0.67: '' } },
    },
    walk: {
      ms: 440,
      loops: true,
      bones: {
        ...walkingFeet(22, 8),
        body: { y: wave(1.6, { cycles: 2 }), rotation: wave(2) },
        ...clawCurves({ rotation: wave(9, { middle: -14 }) }),
        ...raisedSting,
      },
    },
    run: {
      ms: 260,
      loops: true,
      bones: {
        ...walkingFeet(30, 10),
        body: { y: wave(2.4, { middle: -1, cycles: 2 }), rotation: wave(3, { middle: 2 }) },
        ...clawCurves({ rotation: wave(12, { middle: -20 }) }),
        ...raisedSting,
      },
    },
    bite: {
      ms: 480,
      poseMoments: [0, 0.32, 0.48, 0.64, 1],
      bones: {
        ...standingFeet,
        body: { x: [0, -12, 20, 13, 0], y: [0, -riseBeforeBite, 2, 1, 0], rotation: [0, -14, 10, 5, 0] },
        ...clawCurves({ rotation: [-8, -70, 14, 6, -8] }, { rotation: [-8, -84, 4, 0, -8] }),
        ...stingCurves({ rotation: [-14, -30, 34, 20, -14] }, { rotation: [38, 24, 46, 40, 38] }),
      },
      events: { 0.48: 'hit' },
    },
    hit: {
      ms: 380,
      poseMoments: [0, 0.22, 0.5, 0.75, 1],
      bones: {
        ...standingFeet,
        body: { x: [0, -9, -5, -2, 0], y: [0, 6, -3, 1, 0], rotation: [0, -9, 4, -1, 0] },
        ...clawCurves({ rotation: [-8, -60, 10, -16, -8] }),
        ...raisedSting,
      },
      lookChanges: { face: { 0: 'hurt', 0.8: '' } },
    },
    /** Falls on its back, with its legs in the air. */
    die: {
      ms: 900,
      poseMoments: [0, 0.25, 0.5, 0.64, 1],
      bones: {
        body: {
          x: [0, -4, -6, -6, -6],
          y: [
            0,
            -34,
            bodyCenterHeight - backHeight,
            bodyCenterHeight - backHeight - 5,
            bodyCenterHeight - backHeight,
          ],
          rotation: [0, -70, -180, -186, -180],
        },
        ...feetCurves((leg) => ({
          x: [standingFootX(leg), leg.offset * 0.7, leg.offset * 0.34, leg.offset * 0.3, leg.offset * 0.3],
          y: [
            standingFootY(leg),
            standingFootY(leg) - 30,
            upturnedFootY(leg),
            upturnedFootY(leg) - 5,
            upturnedFootY(leg),
          ],
        })),
        ...clawCurves({ rotation: [-8, -60, 30, 20, 24] }),
        ...stingCurves({ rotation: [-14, 0, 60, 70, 70] }, { rotation: [38, 20, 10, 8, 8] }),
      },
      lookChanges: { face: { 0: 'hurt', 0.4: 'dead' } },
    },
  };
}
