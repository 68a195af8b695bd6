import type { BoneCurves, Move } from '#kit';
import { mergeCurves, wave } from '#kit';

// The staff should look heavy: it rises slowly, comes down fast and rests for a moment where it has hit. A normal
// attack does its damage at the start of the animation, a charged one at the end, so the staff has to come down at that
// moment.

/**
 * A charged attack starts when the current animation ends. These two are short, so that the player reacts quickly to
 * the button.
 */
const [CHARGE_START_MS, CHARGE_LOOP_MS] = [150, 130];

/** Keeps the second hand on the staff. */
const bothHandsOnStaff = { farHand: ['held', 30, 0] } as const;
/** How high the player jumps in a charged attack, by charge level. */
const LEAP_HEIGHTS = [0, 12, 26, 44, 66] as const;
const CHARGE_LEVEL_COUNT = LEAP_HEIGHTS.length;

/** Enlarges the staff during a charged attack, more with each charge level. */
const growingStaff = (level: number, poses: number) => {
  const growth = (growthPerLevel: number) =>
    Array.from({ length: poses }, (_, i) => 1 + (growthPerLevel * level * i) / (poses - 1));
  return { scaleX: growth(0.2), scaleY: growth(0.16) };
};

const firmFeet: BoneCurves = { nearFoot: { x: -12 }, farFoot: { x: 14 } };

const staffMove = (ms: number, bones: BoneCurves, options: Partial<Move> = {}): Move => ({
  ms,
  bones: mergeCurves(firmFeet, bones),
  grips: bothHandsOnStaff,
  lookChanges: { face: { 0: 'shout' } },
  ...options,
});

/**
 * Starts with the staff on the ground, because the damage is done as soon as the button is pressed. Then the staff is
 * lifted again.
 */
const normalAttack = staffMove(
  340,
  {
    hips: { x: [10, 14, 12, 0], y: [3, 6, 5, 0] },
    chest: { rotation: [6, 20, 17, 0] },
    head: { rotation: [0, 8, 6, 0] },
    nearArm: { rotation: [-110, -48, -42, -14] },
    nearFore: { rotation: [-34, -16, -20, -48] },
    held: { rotation: [-74, 14, 18, -38] },
  },
  {
    poseMoments: [0, 0.14, 0.55, 1],
    lookChanges: { slash: { 0: 'shown', 0.3: '' }, face: { 0: 'shout', 0.6: '' } },
  },
);

/** Swings the staff around the head for as long as the attack does damage. */
const whirl = staffMove(
  440,
  {
    hips: { y: 5, rotation: wave(5, { cycles: 2 }) },
    chest: { rotation: wave(12, { middle: 2, cycles: 2 }) },
    head: { rotation: wave(7, { cycles: 2, delay: 0.3 }) },
    nearArm: { rotation: wave(18, { middle: -110, cycles: 2 }) },
    nearFore: { rotation: wave(10, { middle: -34, cycles: 2 }) },
    farArm: { rotation: wave(14, { middle: 70, cycles: 2 }) },
    farFore: { rotation: -20 },
    held: { rotation: (moment) => -38 + 1080 * moment },
  },
  {
    grips: undefined,
    lookChanges: {
      slash: { 0: 'shown', 0.2: '', 0.3: 'shown', 0.5: '', 0.6: 'shown', 0.8: '' },
      face: { 0: 'shout' },
    },
  },
);

// ---- Chop: the staff goes up behind the head and comes down

const RAISED_ANGLES = { nearArm: -168, nearFore: -52, held: -142 } as const;

const raiseStaff = (legs: BoneCurves): Move =>
  staffMove(
    CHARGE_START_MS,
    mergeCurves(legs, {
      chest: { rotation: [0, -12] },
      nearArm: { rotation: [-60, RAISED_ANGLES.nearArm] },
      nearFore: { rotation: [-50, RAISED_ANGLES.nearFore] },
      held: { rotation: [-70, RAISED_ANGLES.held] },
    }),
    { poseMoments: [0, 1], lookChanges: {} },
  );

const holdRaised = (legs: BoneCurves, ms: number): Move => ({
  ...staffMove(
    ms,
    mergeCurves(legs, {
      chest: { rotation: wave(1.5, { middle: -12, cycles: 2 }) },
      head: { rotation: wave(1.5, { middle: 3, cycles: 2 }) },
      nearArm: { rotation: wave(2, { middle: RAISED_ANGLES.nearArm, cycles: 2 }) },
      nearFore: { rotation: RAISED_ANGLES.nearFore },
      held: { rotation: wave(3, { middle: RAISED_ANGLES.held, cycles: 2 }) },
    }),
    { lookChanges: {} },
  ),
});

/** Swings the staff from behind the head to the ground. The jump is higher with each charge level. */
const smash = (level: number): Move => {
  const leap = -LEAP_HEIGHTS[level]!;
  return staffMove(
    330 + level * 15,
    {
      hips: { x: [-6, -8, 4, 14], y: [0, leap * 0.8, leap, 10] },
      chest: { rotation: [-12, -20, -8, 32] },
      head: { rotation: [3, -6, 0, 12] },
      nearFoot: { x: [-12, -14, -14, -14], y: [0, leap * 0.7, leap * 0.9, 0], rotation: [0, 20, 30, 20] },
      farFoot: { x: [14, 12, 18, 26], y: [0, leap * 0.6, leap, 0], rotation: [0, 20, 0, 0] },
      nearArm: { rotation: [RAISED_ANGLES.nearArm, -186, -170, -36] },
      nearFore: { rotation: [RAISED_ANGLES.nearFore, -60, -46, -8] },
      held: { rotation: [RAISED_ANGLES.held, -160, -120, 24], ...growingStaff(level, 4) },
    },
    { poseMoments: [0, 0.45, 0.72, 1], lookChanges: { slash: { 0.8: 'shown' }, face: { 0.5: 'shout' } } },
  );
};

// ---- Pole: the staff stands upright on the ground, and the player crouches behind it

const holdPlanted = (level: number): BoneCurves => {
  const hipsY = 6 + level * 4;
  return {
    hips: { x: wave(0.8, { middle: -6 - level, cycles: 2 }), y: wave(1, { middle: hipsY, cycles: 2 }) },
    chest: { rotation: 6 + level * 4 },
    head: { rotation: -2 },
    nearArm: { rotation: -46 },
    nearFore: { rotation: -42 },
    held: { rotation: wave(level * 0.8, { middle: -90, cycles: 4 }) },
  };
};

const plantStaff = staffMove(
  CHARGE_START_MS,
  {
    hips: { y: [0, 6] },
    chest: { rotation: [0, 6] },
    nearArm: { rotation: [-14, -46] },
    nearFore: { rotation: [-48, -42] },
    held: { rotation: [-38, -90] },
  },
  { poseMoments: [0, 1], lookChanges: {} },
);

/** The player jumps up with the help of the staff and swings it down. */
const vault = (level: number): Move => {
  const leap = -30 - LEAP_HEIGHTS[level]! * 1.1;
  return staffMove(
    350 + level * 15,
    {
      hips: { x: [-6, -2, 8, 16], y: [10, leap, leap * 1.1, 8], rotation: [0, 14, 4, 0] },
      chest: { rotation: [10, 4, -16, 34] },
      head: { rotation: [0, 4, 4, 12] },
      nearFoot: { x: [-12, -34, -20, -12], y: [0, leap * 0.8, leap, 0], rotation: [0, 60, 30, 14] },
      farFoot: { x: [14, -10, 18, 26], y: [0, leap * 0.9, leap, 0], rotation: [0, 46, 0, 0] },
      nearArm: { rotation: [-46, -80, -178, -34] },
      nearFore: { rotation: [-42, -30, -46, -8] },
      held: { rotation: [-90, -84, -130, 26], ...growingStaff(level, 4) },
    },
    { poseMoments: [0, 0.4, 0.7, 1], lookChanges: { slash: { 0.82: 'shown' }, face: { 0.4: 'shout' } } },
  );
};

// ---- Thrust: the staff is drawn back at the hip

const DRAWN_BACK_ANGLES = { nearArm: 62, nearFore: -84, held: -4 } as const;

const drawBack = staffMove(
  CHARGE_START_MS,
  {
    hips: { x: [0, -6], y: [0, 6] },
    chest: { rotation: [0, -8] },
    nearArm: { rotation: [-14, DRAWN_BACK_ANGLES.nearArm] },
    nearFore: { rotation: [-48, DRAWN_BACK_ANGLES.nearFore] },
    held: { rotation: [-38, DRAWN_BACK_ANGLES.held] },
  },
  { poseMoments: [0, 1], lookChanges: {} },
);

const holdDrawnBack = staffMove(
  CHARGE_LOOP_MS,
  {
    hips: { x: wave(0.8, { middle: -6, cycles: 2 }), y: wave(0.8, { middle: 8, cycles: 2 }) },
    chest: { rotation: wave(1, { middle: -8, cycles: 2 }) },
    nearArm: { rotation: wave(2, { middle: DRAWN_BACK_ANGLES.nearArm, cycles: 2 }) },
    nearFore: { rotation: DRAWN_BACK_ANGLES.nearFore },
    held: { rotation: wave(1.5, { middle: DRAWN_BACK_ANGLES.held, cycles: 2 }) },
  },
  { lookChanges: {} },
);

/** Pushes the staff forward. The step is longer with each charge level. */
const thrust = (level: number): Move => {
  const lunge = 14 + level * 5;
  return staffMove(
    290 + level * 10,
    {
      hips: { x: [-6, -12, lunge], y: [6, 10, 8] },
      chest: { rotation: [-8, -14, 22] },
      head: { rotation: [0, -4, 6] },
      nearFoot: { x: [-12, -14, -16], rotation: [0, 0, 30] },
      farFoot: { x: [14, 10, lunge + 22], y: [0, -4, 0] },
      nearArm: { rotation: [DRAWN_BACK_ANGLES.nearArm, 74, -86], scaleY: [1, 0.95, 1.4] },
      nearFore: { rotation: [DRAWN_BACK_ANGLES.nearFore, -104, -4] },
      held: { rotation: [DRAWN_BACK_ANGLES.held, -6, 0], ...growingStaff(level, 3) },
    },
    { poseMoments: [0, 0.62, 1], grips: undefined, lookChanges: { face: { 0.6: 'shout' } } },
  );
};

// ---- All moves

const movesByLevel = (name: (level: number) => string, move: (level: number) => Move) =>
  Object.fromEntries(Array.from({ length: CHARGE_LEVEL_COUNT }, (_, level) => [name(level), move(level)]));

/**
 * All moves by the names that the player's script uses: `pigun`, `ligun` and `cuogun` are the chop, pole and thrust
 * attacks, and `xvli` means charging. `walk` provides the leg movement for walking with a charged staff.
 */
export const staffMoves = (walk: Move): Readonly<Record<string, Move>> => {
  const walkingLegs = Object.fromEntries(
    Object.entries(walk.bones).filter(([bone]) => /Foot|Leg|hips/.test(bone)),
  );
  return {
    gongji: normalAttack,
    gunhua: whirl,
    pigun_xvli: raiseStaff({}),
    pigun_xvli_yidong: raiseStaff({}),
    ligun_xvli1: plantStaff,
    cuogun_xvli: drawBack,
    pigun_xvli_daiji: holdRaised({}, CHARGE_LOOP_MS),
    pigun_xvli_zou: holdRaised(walkingLegs, 240),
    cuogun_xvli_daiji: holdDrawnBack,
    ...movesByLevel(
      (level) => `ligun_xvli${level + 1}_daiji`,
      (level) => staffMove(CHARGE_LOOP_MS, holdPlanted(level), { lookChanges: {} }),
    ),
    ...movesByLevel((level) => `pigun${level + 1}`, smash),
    ...movesByLevel((level) => `ligun${level + 1}`, vault),
    ...movesByLevel((level) => `cuogun${level + 1}`, thrust),
  };
};
