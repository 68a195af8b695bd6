import { wave } from '../curve.ts';
import { footCycle } from '../footCycle.ts';
import type { BoneCurves, Move } from '../Move.ts';
import type { CrawlerShape } from './crawlerShapes.ts';
import { legOffsetsOf, sides } from './crawlerShapes.ts';

export function crawlerMoves(shape: CrawlerShape): Readonly<Record<string, Move>> {
  const { bodyHeight, halfLegLength, legsPerSide, backHeight } = shape;
  const legOffsets = legOffsetsOf(shape);
  /** Creates curves for all feet. At rest, legs hang straight down into the ground, so every move must lift the feet. */
  const feetCurves = (
    curvesOf: (
      offset: number,
      delay: number,
      side: 'far' | 'near',
    ) => { x: number; y: number } | BoneCurves[string],
  ): BoneCurves =>
    Object.fromEntries(
      sides.flatMap((side) =>
        legOffsets.map((offset, i) => [
          `${side}${i}Foot`,
          curvesOf(offset, (i % 2 ? 0.5 : 0) + (side === 'far' ? 0.5 : 0), side),
        ]),
      ),
    );
  const standingFootY = (side: 'far' | 'near') => bodyHeight - halfLegLength * 2 - (side === 'far' ? 5 : 9);
  const upturnedFootY = (side: 'far' | 'near') => standingFootY(side) - backHeight - halfLegLength * 1.2;
  const standingFeet = feetCurves((offset, _, side) => ({ x: offset * 0.62, y: standingFootY(side) }));
  const scuttlingFeet = (strideLength: number, liftHeight: number): BoneCurves => {
    return feetCurves((offset, delay, side) => {
      const { x, y } = footCycle(
        { length: strideLength, liftHeight, groundShare: 0.55 },
        { delay, middle: offset * 0.62 },
      );
      return { x, y: (moment) => standingFootY(side) + y(moment) };
    });
  };
  const clawCurves = (near: BoneCurves[string], far = near): BoneCurves =>
    shape.hasClaws ? { nearClaw: near!, farClaw: far! } : {};
  const stingCurves = (first: BoneCurves[string], second: BoneCurves[string], third = second): BoneCurves =>
    shape.hasSting ? { sting: first!, stingMiddle: second!, stingEnd: third! } : {};
  const raisedSting = stingCurves(
    { rotation: wave(3, { middle: -14 }) },
    { rotation: wave(4, { middle: 38, delay: 0.2 }) },
    { rotation: wave(5, { middle: 46, delay: 0.35 }) },
  );
  const riseBeforeBite = legsPerSide > 3 ? 5 : 3;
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
      looks: { face: { 0.6: 'blink', 0.67: '' } },
    },
    walk: {
      ms: 440,
      loops: true,
      bones: {
        ...scuttlingFeet(22, 8),
        body: { y: wave(1.6, { cycles: 2 }), rotation: wave(2) },
        ...clawCurves({ rotation: wave(9, { middle: -14 }) }),
        ...raisedSting,
      },
    },
    run: {
      ms: 260,
      loops: true,
      bones: {
        ...scuttlingFeet(30, 10),
        body: { y: wave(2.4, { middle: -1, cycles: 2 }), rotation: wave(3, { middle: 2 }) },
        ...clawCurves({ rotation: wave(12, { middle: -20 }) }),
        ...raisedSting,
      },
    },
    bite: {
      ms: 480,
      poses: [0, 0.32, 0.48, 0.64, 1],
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
      poses: [0, 0.22, 0.5, 0.75, 1],
      bones: {
        ...standingFeet,
        body: { x: [0, -9, -5, -2, 0], y: [0, 6, -3, 1, 0], rotation: [0, -9, 4, -1, 0] },
        ...clawCurves({ rotation: [-8, -60, 10, -16, -8] }),
        ...raisedSting,
      },
      looks: { face: { 0: 'hurt', 0.8: '' } },
    },
    /** Falls on its back, with its legs in the air. */
    die: {
      ms: 900,
      poses: [0, 0.25, 0.5, 0.64, 1],
      bones: {
        body: {
          x: [0, -4, -6, -6, -6],
          y: [0, -34, bodyHeight - backHeight, bodyHeight - backHeight - 5, bodyHeight - backHeight],
          rotation: [0, -70, -180, -186, -180],
        },
        ...feetCurves((offset, _, side) => ({
          x: [offset * 0.62, offset * 0.7, offset * 0.34, offset * 0.3, offset * 0.3],
          y: [
            standingFootY(side),
            standingFootY(side) - 30,
            upturnedFootY(side),
            upturnedFootY(side) - 5,
            upturnedFootY(side),
          ],
        })),
        ...clawCurves({ rotation: [-8, -60, 30, 20, 24] }),
        ...stingCurves({ rotation: [-14, 0, 60, 70, 70] }, { rotation: [38, 20, 10, 8, 8] }),
      },
      looks: { face: { 0: 'hurt', 0.4: 'dead' } },
    },
  };
}
