import type { AnimationCurve } from '../animationCurve.ts';
import { wave } from '../animationCurve.ts';
import type { Stride } from '../footCycle.ts';
import { footCycle } from '../footCycle.ts';
import type { BoneCurves, Move, PropertyCurves } from '../Move.ts';
import { mergeCurves, withoutShadow } from '../Move.ts';
import { attackMoves } from './attackMoves.ts';
import type { BodyBuild } from './bodyBuild.ts';
import { hipsHeightOf } from './bodyBuild.ts';
import { peacefulMoves } from './peacefulMoves.ts';
import { rollMove } from './rollMove.ts';

/** How the hands are held while the person stands, walks or runs. */
export type CarryStyle = 'nothing' | 'blade' | 'staff' | 'gun' | 'pistol' | 'tool' | 'torch' | 'bow';

export interface CarryPose {
  /** Angle of the near arm, in degrees. */
  readonly armAngle: number;
  readonly foreArmAngle: number;
  readonly heldItemAngle: number;
  /** Point of the held item that the other hand holds, too. */
  readonly grips?: Move['grips'];
}

/** Angle of an item in a hand that swings freely, relative to the ground. */
const SWINGING_ITEM_ANGLE = -30;

// Angles are clockwise: an arm that is raised forward has a negative one. `heldItemAngle` is relative to the ground.
const carryPoses: Readonly<Record<CarryStyle, CarryPose>> = {
  nothing: { armAngle: 8, foreArmAngle: -16, heldItemAngle: SWINGING_ITEM_ANGLE },
  blade: { armAngle: -8, foreArmAngle: -62, heldItemAngle: -42 },
  torch: { armAngle: -28, foreArmAngle: -62, heldItemAngle: -78 },
  tool: { armAngle: -12, foreArmAngle: -112, heldItemAngle: -128 },
  pistol: { armAngle: -40, foreArmAngle: -46, heldItemAngle: 0 },
  bow: { armAngle: 2, foreArmAngle: -30, heldItemAngle: 58 },
  staff: { armAngle: -14, foreArmAngle: -48, heldItemAngle: -38, grips: { farHand: ['held', 26, 0] } },
  gun: { armAngle: -22, foreArmAngle: -64, heldItemAngle: 0, grips: { farHand: ['held', 24, 4] } },
};

/** All moves of a person. Distances depend on the build. */
export const personMoves = (build: BodyBuild, carryStyle: CarryStyle): Readonly<Record<string, Move>> => ({
  ...movesWithItem(build, carryStyle),
  ...movesWithFreeArms(build, carryPoses[carryStyle]),
});

/** Moves during which a person keeps carrying an item. */
const movesWithItem = (build: BodyBuild, carryStyle: CarryStyle): Readonly<Record<string, Move>> => ({
  stand: whileCarrying(carryStyle, standMove),
  walk: whileCarrying(carryStyle, walkMove(build)),
  run: whileCarrying(carryStyle, runMove(build)),
  jump: whileCarrying(carryStyle, jumpMove),
  rise: withoutShadow(whileCarrying(carryStyle, riseMove)),
  sink: withoutShadow(whileCarrying(carryStyle, sinkMove)),
});

/** Moves in which the arms don't stay in the carrying pose. */
const movesWithFreeArms = (build: BodyBuild, startPose: CarryPose): Readonly<Record<string, Move>> => ({
  fall: withoutShadow(fallMove),
  roll: rollMove(build, startPose),
  ...attackMoves,
  hit: hitMove(startPose),
  die: dieMove(build, startPose),
  cheer: cheerMove,
  ...peacefulMoves,
});

/** Lets the near arm carry an item during a move, instead of swinging. */
function whileCarrying(carryStyle: CarryStyle, move: Move): Move {
  if (carryStyle === 'nothing') return move;
  const { armAngle, foreArmAngle, heldItemAngle, grips } = carryPoses[carryStyle];
  const carryingArm: BoneCurves = {
    nearArm: { rotation: armAngle },
    nearFore: { rotation: foreArmAngle },
    held: { rotation: heldItemAngle },
  };
  return { ...move, bones: mergeCurves(move.bones, carryingArm), grips };
}

const standMove: Move = {
  ms: 2400,
  loops: true,
  bones: {
    hips: { y: wave(0.9, { middle: 0.9, delay: 0.5 }) },
    chest: {
      scaleY: wave(0.018, { middle: 1.01 }),
      scaleX: wave(0.012, { middle: 1, delay: 0.5 }),
      rotation: wave(0.8, { delay: 0.2 }),
    },
    head: { rotation: wave(1.2, { delay: 0.3 }) },
    nearFoot: { x: -3 },
    farFoot: { x: 3 },
    nearArm: { rotation: wave(3, { middle: 8, delay: 0.1 }) },
    nearFore: { rotation: wave(3, { middle: -16, delay: 0.2 }) },
    farArm: { rotation: wave(3, { middle: -8, delay: 0.6 }) },
    farFore: { rotation: wave(3, { middle: -20, delay: 0.7 }) },
    held: { rotation: SWINGING_ITEM_ANGLE },
  },
  lookChanges: { face: { 0.62: 'blink', 0.67: '' } },
};

/** Walks on the spot. */
function walkMove(build: BodyBuild): Move {
  const legScale = legScaleOf(build);
  const legs = walkingLegs(build, {
    length: 42 * legScale,
    liftHeight: 11 * legScale,
    groundTimeShare: 0.56,
    tiltAngle: 44,
    overshoot: 3,
  });
  const arms = swingingArms({
    armSwing: 36,
    nearArmAngle: 4,
    farArmAngle: 0,
    foreArmSwing: 12,
    foreArmAngle: -24,
  });
  return { ms: 720, loops: true, bones: { ...legs, ...arms, ...walkingBody(legScale) } };
}

/** The body moves up and down with each step. */
const walkingBody = (legScale: number): BoneCurves => ({
  hips: {
    y: wavePerStep(1.8, { middle: 3.8 * legScale }),
    rotation: wave(1.5, { middle: 1, delay: 0.25 }),
  },
  chest: { rotation: wavePerStep(1.5, { middle: 3, delay: 0.2 }) },
  head: {
    rotation: wavePerStep(1.8, { middle: 1, delay: 0.35 }),
    y: wavePerStep(0.8, { delay: 0.2 }),
  },
});

/** Runs on the spot, with bent arms and a body that leans forward. */
function runMove(build: BodyBuild): Move {
  const legScale = legScaleOf(build);
  const legs = walkingLegs(build, {
    length: 44 * legScale,
    liftHeight: 19 * legScale,
    groundTimeShare: 0.38,
    tiltAngle: 70,
    overshoot: 12 * legScale,
  });
  const arms = swingingArms({
    armSwing: 56,
    nearArmAngle: 6,
    farArmAngle: -2,
    foreArmSwing: 14,
    foreArmAngle: -78,
  });
  return { ms: 460, loops: true, bones: { ...legs, ...arms, ...runningBody(legScale) } };
}

/** The body leans forward, and moves up and down with each step. */
const runningBody = (legScale: number): BoneCurves => ({
  hips: {
    y: wavePerStep(5 * legScale, { middle: 2.5 * legScale, delay: 0.38 }),
    rotation: wave(3, { middle: 6, delay: 0.25 }),
  },
  chest: { rotation: wavePerStep(2, { middle: 7, delay: 0.2 }) },
  head: {
    rotation: wavePerStep(3, { middle: 3, delay: 0.45 }),
    y: wavePerStep(1.2, { delay: 0.4 }),
  },
});

/** Distances in `walkMove` and `runMove` are made for legs of 35 px. */
const legScaleOf = (build: BodyBuild) => (build.thighLength + build.shinLength) / 35;

/** Legs that step forward alternately. */
function walkingLegs(build: BodyBuild, stride: Stride): BoneCurves {
  // At rest, the near leg is on the left and the far leg on the right.
  const shiftToMiddle = 7 * build.girthScale;
  return {
    nearLeg: { x: shiftToMiddle },
    nearFoot: footCycle(stride, { centerX: shiftToMiddle }),
    farLeg: { x: -shiftToMiddle },
    farFoot: footCycle(stride, { centerX: -shiftToMiddle, delay: 0.5 }),
  };
}

/** How arms swing, in degrees. */
interface ArmSwing {
  readonly armSwing: number;
  readonly nearArmAngle: number;
  readonly farArmAngle: number;
  readonly foreArmSwing: number;
  readonly foreArmAngle: number;
}

/** Arms that take turns. Each swings together with the opposite leg. */
function swingingArms(angles: ArmSwing): BoneCurves {
  const { armSwing, nearArmAngle, farArmAngle, foreArmSwing, foreArmAngle } = angles;
  return {
    nearArm: { rotation: wave(armSwing, { middle: nearArmAngle }) },
    nearFore: { rotation: wave(foreArmSwing, { middle: foreArmAngle, delay: 0.55 }) },
    farArm: { rotation: wave(armSwing, { middle: farArmAngle, delay: 0.5 }) },
    farFore: { rotation: wave(foreArmSwing, { middle: foreArmAngle, delay: 0.05 }) },
    held: { rotation: SWINGING_ITEM_ANGLE },
  };
}

/** A wave for each of the two steps in a cycle. */
const wavePerStep = (amplitude: number, options: { middle?: number; delay?: number }): AnimationCurve =>
  wave(amplitude, { ...options, cycles: 2 });

const jumpMove: Move = {
  ms: 760,
  // Stands, crouches, pushes off, is in the air, lands, crouches, stands.
  poseMoments: [0, 0.17, 0.32, 0.5, 0.76, 0.86, 1],
  bones: {
    hips: { y: [0, 12, -30, -62, 2, 12, 0] },
    chest: { scaleY: [1, 0.92, 1.07, 1, 1.03, 0.92, 1], rotation: [0, 12, 2, -3, 2, 10, 0] },
    head: { rotation: [0, 8, -6, -7, 3, 9, 0] },
    nearFoot: {
      x: [-3, -3, -5, -6, -5, -4, -3],
      y: [0, 0, -18, -72, 0, 0, 0],
      rotation: [0, 8, 44, 14, 0, 0, 0],
    },
    farFoot: { x: [3, 3, 5, 7, 5, 4, 3], y: [0, 0, -16, -64, 0, 0, 0], rotation: [0, 8, 44, 8, 0, 0, 0] },
    nearArm: { rotation: [8, 52, -60, -150, -96, -30, 8] },
    nearFore: { rotation: [-16, -10, -20, -20, -14, -30, -16] },
    farArm: { rotation: [-8, 38, -70, -138, -84, -30, -8] },
    farFore: { rotation: [-20, -12, -20, -24, -14, -30, -20] },
    held: { rotation: SWINGING_ITEM_ANGLE },
  },
  lookChanges: { face: { 0.25: 'happy', 0.8: '' } },
};

/** The way up during a jump. The game moves the figure. */
const riseMove: Move = {
  ms: 600,
  loops: true,
  bones: {
    hips: { y: -6, rotation: wave(1.5, { middle: 6 }) },
    chest: { rotation: 4, scaleY: 1.04 },
    head: { rotation: wave(1.5, { middle: -8, delay: 0.3 }) },
    nearFoot: { x: -24, y: wave(2, { middle: -12 }), rotation: 62 },
    farFoot: { x: 15, y: wave(2, { middle: -32, delay: 0.5 }), rotation: 16 },
    nearArm: { rotation: wave(4, { middle: 58 }) },
    nearFore: { rotation: -46 },
    farArm: { rotation: wave(4, { middle: -74, delay: 0.5 }) },
    farFore: { rotation: -28 },
    held: { rotation: SWINGING_ITEM_ANGLE },
  },
  lookChanges: { face: { 0: 'happy' } },
};

/** The way down after a jump. The game moves the figure. */
const sinkMove: Move = {
  ms: 480,
  loops: true,
  bones: {
    hips: { y: -10, rotation: wave(1.5, { middle: -3 }) },
    head: { rotation: wave(1.5, { middle: 9, delay: 0.3 }) },
    nearFoot: { x: wave(3, { middle: -15 }), y: -17, rotation: 24 },
    farFoot: { x: wave(3, { middle: 14, delay: 0.5 }), y: -8, rotation: -10 },
    nearArm: { rotation: wave(10, { middle: 78 }) },
    nearFore: { rotation: wave(8, { middle: -10, delay: 0.2 }) },
    farArm: { rotation: wave(10, { middle: -78, delay: 0.5 }) },
    farFore: { rotation: wave(8, { middle: -8, delay: 0.7 }) },
    held: { rotation: SWINGING_ITEM_ANGLE },
  },
};

const fallMove: Move = {
  ms: 420,
  loops: true,
  bones: {
    hips: { y: -16, rotation: wave(3, { middle: -4 }) },
    nearFoot: { x: wave(4, { middle: -12 }), y: wave(5, { middle: -20 }), rotation: 24 },
    farFoot: {
      x: wave(4, { middle: 10, delay: 0.5 }),
      y: wave(5, { middle: -26, delay: 0.5 }),
      rotation: 10,
    },
    nearArm: { rotation: wave(22, { middle: -215 }), scaleY: 1.15 },
    nearFore: { rotation: wave(14, { middle: -12, delay: 0.2 }) },
    farArm: { rotation: wave(22, { middle: -112, delay: 0.5 }), scaleY: 1.15 },
    farFore: { rotation: wave(14, { middle: -12, delay: 0.7 }) },
    head: { rotation: wave(3, { middle: -6, delay: 0.3 }) },
    held: { rotation: wave(16, { middle: -70 }) },
  },
  lookChanges: { face: { 0: 'shout' } },
};

/** Is thrown back by a hit, then swings slightly past the normal pose. */
const hitMove = ({ armAngle, foreArmAngle, heldItemAngle }: CarryPose): Move => ({
  ms: 420,
  // Stands, is hit, is thrown back, swings too far forward, stands.
  poseMoments: [0, 0.16, 0.3, 0.6, 1],
  bones: {
    hips: { x: [0, -8, -9, -5, 0], y: [0, 1, 3, 2, 0], rotation: [0, -8, -6, -1, 0] },
    chest: { rotation: [0, -20, -13, 6, 0] },
    head: { rotation: [0, -10, -24, 8, 0] },
    nearFoot: { x: -5 },
    farFoot: { x: 5 },
    nearArm: { rotation: [armAngle, -58, -72, -30, armAngle] },
    nearFore: { rotation: [foreArmAngle, -26, -34, -24, foreArmAngle] },
    farArm: { rotation: [-8, -66, -82, -30, -8] },
    farFore: { rotation: [-20, -30, -42, -30, -20] },
    held: {
      rotation: [heldItemAngle, heldItemAngle - 22, heldItemAngle - 34, heldItemAngle - 12, heldItemAngle],
    },
  },
  lookChanges: { face: { 0: 'hurt', 0.8: '' } },
});

/** Falls on the back, bounces once and lies still. */
const dieMove = (build: BodyBuild, startPose: CarryPose): Move => ({
  ms: 950,
  // Stands, is thrown back, falls, lands, bounces, lands, lies.
  poseMoments: [0, 0.17, 0.34, 0.5, 0.62, 0.74, 1],
  bones: {
    hips: fallingHips(build),
    ...fallingNearArm(startPose),
    ...otherFallingBones,
  },
  lookChanges: { face: { 0: 'hurt', 0.5: 'dead' } },
});

function fallingHips(build: BodyBuild): PropertyCurves {
  const drop = hipsHeightOf(build) - lyingHipsHeightOf(build);
  return {
    x: [0, -9, -19, -26, -28, -30, -30],
    y: [0, -7, drop * 0.35, drop, drop - 7, drop, drop],
    rotation: [0, -16, -54, -86, -78, -84, -84],
  };
}

/** Height of the hips of a person who lies flat on the back, with the head on the ground. */
const lyingHipsHeightOf = (build: BodyBuild): number => 24 * build.girthScale - 5;

const fallingNearArm = ({ armAngle, foreArmAngle, heldItemAngle }: CarryPose): BoneCurves => ({
  nearArm: { rotation: [armAngle, -100, -150, -150, -48, -64, -62] },
  nearFore: { rotation: [foreArmAngle, -18, -20, -18, -20, -14, -14] },
  held: { rotation: [heldItemAngle, -80, -112, -90, 8, 2, 4] },
});

const otherFallingBones: BoneCurves = {
  chest: { rotation: [0, -14, -4, 16, 4, 14, 12] },
  head: { rotation: [0, 6, -30, -62, -78, -70, -72] },
  nearFoot: {
    x: [-3, 2, 10, 15, 13, 12, 12],
    y: [0, 0, -16, -20, -12, -1, -1],
    rotation: [0, -6, -44, -78, -74, -66, -66],
  },
  farFoot: {
    x: [3, 4, 4, 4, 2, 0, 0],
    y: [0, 0, -24, -30, -16, -2, -2],
    rotation: [0, -10, -54, -86, -82, -78, -78],
  },
  farArm: { rotation: [-8, -110, -164, -170, -130, -144, -142] },
  farFore: { rotation: [-20, -16, -10, -12, -18, -16, -16] },
  shadow: { x: [0, -4, -14, -22, -22, -22, -22], scaleX: [1, 1, 1.3, 1.7, 1.7, 1.7, 1.7] },
};

const cheerMove: Move = {
  ms: 900,
  loops: true,
  poseMoments: [0, 0.16, 0.3, 0.45, 0.7, 0.82, 1],
  bones: {
    hips: { y: [4, 8, -8, -20, 2, 8, 4] },
    chest: { scaleY: [0.97, 0.94, 1.06, 1.03, 1, 0.94, 0.97], rotation: wave(2) },
    head: { rotation: wave(5, { middle: -2, delay: 0.2 }) },
    nearFoot: { x: -4, y: [0, 0, -3, -16, 0, 0, 0], rotation: [0, 0, 26, 18, 0, 0, 0] },
    farFoot: { x: 4, y: [0, 0, -3, -16, 0, 0, 0], rotation: [0, 0, 26, 18, 0, 0, 0] },
    nearArm: { rotation: [-198, -180, -206, -212, -190, -180, -198], scaleY: 1.25 },
    nearFore: { rotation: wave(16, { middle: -6, cycles: 2 }) },
    farArm: { rotation: [-112, -128, -104, -100, -118, -128, -112], scaleY: 1.3 },
    farFore: { rotation: wave(14, { middle: -16, cycles: 2, delay: 0.5 }) },
    held: { rotation: wave(14, { middle: -84, cycles: 2 }) },
  },
  lookChanges: { face: { 0: 'happy' } },
};
