import { wave } from '../curve.ts';
import type { BoneCurves, Move } from '../Move.ts';
import { step } from '../step.ts';
import type { CrawlerShape } from './crawlerShapes.ts';
import { placesOf, sides } from './crawlerShapes.ts';

export function crawlerMoves(shape: CrawlerShape): Readonly<Record<string, Move>> {
  const { height, reach, legs, back } = shape;
  const places = placesOf(shape);
  /** Legs at rest hang straight down, through the ground: this brings their feet onto it. */
  const feet = (
    move: (
      place: number,
      delay: number,
      side: 'far' | 'near',
    ) => { x: number; y: number } | BoneCurves[string],
  ): BoneCurves =>
    Object.fromEntries(
      sides.flatMap((side) =>
        places.map((place, i) => [
          `${side}${i}Foot`,
          move(place, (i % 2 ? 0.5 : 0) + (side === 'far' ? 0.5 : 0), side),
        ]),
      ),
    );
  const lift = (side: 'far' | 'near') => height - reach * 2 - (side === 'far' ? 5 : 9);
  const up = (side: 'far' | 'near') => lift(side) - back - reach * 1.2;
  const standing = feet((place, _, side) => ({ x: place * 0.62, y: lift(side) }));
  const scuttle = (stride: number, rise: number): BoneCurves => {
    const foot = step({ stride, lift: rise, stands: 0.55 });
    return feet((place, delay, side) => {
      const { x, y } = foot(delay, place * 0.62)!;
      return { x, y: (moment) => lift(side) + (typeof y === 'function' ? y(moment) : 0) };
    });
  };
  const claws = (near: BoneCurves[string], far = near): BoneCurves =>
    shape.claws ? { nearClaw: near!, farClaw: far! } : {};
  const sting = (first: BoneCurves[string], second: BoneCurves[string], third = second): BoneCurves =>
    shape.sting ? { sting: first!, stingMiddle: second!, stingEnd: third! } : {};
  const raised = sting(
    { rotation: wave(-14, 3) },
    { rotation: wave(38, 4, 1, 0.2) },
    { rotation: wave(46, 5, 1, 0.35) },
  );
  const high = legs > 3 ? 5 : 3;
  return {
    stand: {
      ms: 1600,
      loops: true,
      bones: {
        ...standing,
        body: { y: wave(1, 2), rotation: wave(0, 1) },
        ...claws({ rotation: wave(-8, 7, 2) }),
        ...raised,
      },
      looks: { face: { 0.6: 'blink', 0.67: '' } },
    },
    walk: {
      ms: 440,
      loops: true,
      bones: {
        ...scuttle(22, 8),
        body: { y: wave(0, 1.6, 2), rotation: wave(0, 2) },
        ...claws({ rotation: wave(-14, 9) }),
        ...raised,
      },
    },
    run: {
      ms: 260,
      loops: true,
      bones: {
        ...scuttle(30, 10),
        body: { y: wave(-1, 2.4, 2), rotation: wave(2, 3) },
        ...claws({ rotation: wave(-20, 12) }),
        ...raised,
      },
    },
    bite: {
      ms: 480,
      poses: [0, 0.32, 0.48, 0.64, 1],
      bones: {
        ...standing,
        body: { x: [0, -12, 20, 13, 0], y: [0, -high, 2, 1, 0], rotation: [0, -14, 10, 5, 0] },
        ...claws({ rotation: [-8, -70, 14, 6, -8] }, { rotation: [-8, -84, 4, 0, -8] }),
        ...sting({ rotation: [-14, -30, 34, 20, -14] }, { rotation: [38, 24, 46, 40, 38] }),
      },
      events: { 0.48: 'hit' },
    },
    hit: {
      ms: 380,
      poses: [0, 0.22, 0.5, 0.75, 1],
      bones: {
        ...standing,
        body: { x: [0, -9, -5, -2, 0], y: [0, 6, -3, 1, 0], rotation: [0, -9, 4, -1, 0] },
        ...claws({ rotation: [-8, -60, 10, -16, -8] }),
        ...raised,
      },
      looks: { face: { 0: 'hurt', 0.8: '' } },
    },
    /** On its back, with the legs in the air. */
    die: {
      ms: 900,
      poses: [0, 0.25, 0.5, 0.64, 1],
      bones: {
        body: {
          x: [0, -4, -6, -6, -6],
          y: [0, -34, height - back, height - back - 5, height - back],
          rotation: [0, -70, -180, -186, -180],
        },
        ...feet((place, _, side) => ({
          x: [place * 0.62, place * 0.7, place * 0.34, place * 0.3, place * 0.3],
          y: [lift(side), lift(side) - 30, up(side), up(side) - 5, up(side)],
        })),
        ...claws({ rotation: [-8, -60, 30, 20, 24] }),
        ...sting({ rotation: [-14, 0, 60, 70, 70] }, { rotation: [38, 20, 10, 8, 8] }),
      },
      looks: { face: { 0: 'hurt', 0.4: 'dead' } },
    },
  };
}
