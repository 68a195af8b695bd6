/*
 * Assembles a player in three layers. The legs are a component with their own walk cycle, the body
 * adds the torso, the arm, the held items and the attack effects, and the outer component mirrors
 * the body or replaces it with the fallen picture. Arm and held items share the shoulder as their
 * pivot, and an attack turns both by the same angles, which keeps the item in the hand.
 */
import type { PictureSource, StepSource, TransitionSource } from '#kit';
import { artAt, bullet, component, groundShadow, picture, pingPongSteps, place, slashArc } from '#kit';
import { GRIP_OFFSET, WEAPON_SIZE } from '../goods/weapons.ts';
import { heroes, joints } from './heroes.ts';
import { ripples } from './ripples.ts';

/** The size that counts for collisions. The picture is higher. */
const [WIDTH, HEIGHT] = [50, 90] as const;
/**
 * The joints are measured from this point, so the hip and the shoulder below follow when the size
 * changes.
 */
const FEET_POSITION = { x: WIDTH / 2, y: HEIGHT } as const;
const SHOULDER_POSITION = {
  x: FEET_POSITION.x + joints.shoulder.x,
  y: FEET_POSITION.y + joints.shoulder.y,
} as const;
const HIP_POSITION = { x: FEET_POSITION.x + joints.hip.x, y: FEET_POSITION.y + joints.hip.y } as const;

/**
 * The cast promises two heroes. With only one, reading the pictures of `secondHero` would throw
 * while the module loads.
 */
const [firstHero, secondHero] = heroes as [(typeof heroes)[0], (typeof heroes)[0]];
const shadow = artAt(-40, -12, 80, 24, groundShadow(28, 8));
/**
 * The second hero only swaps the picture. Name and hip position stay the same, so one walk
 * transition serves both heroes.
 */
const legPicture = (name: string, side: 'nearLeg' | 'farLeg') =>
  picture(firstHero[side], {
    name,
    ...HIP_POSITION,
    pages: { roleIndex: { second: { art: secondHero[side] } } },
  });
/**
 * The legs get opposite angles, so one swings forward while the other swings back. `legSwingSteps`
 * can be used above its definition because function declarations are hoisted. A `const` function
 * would throw here.
 */
const legs = component('PlayerLegs', WIDTH, HEIGHT, {
  clickThrough: true,
  controllers: { roleIndex: ['first', 'second'] },
  parts: [picture(shadow, FEET_POSITION), legPicture('far', 'farLeg'), legPicture('near', 'nearLeg')],
  transitions: {
    walk: {
      steps: [...legSwingSteps('near', 32), ...legSwingSteps('far', -32)],
    },
  },
});

/** Swings a leg forward, back, and to its resting position. */
function legSwingSteps(part: string, degrees: number): StepSource[] {
  // For 32 degrees, the leg reaches 32 at 90 ms, 0 at 180 ms, -32 at 270 ms and 0 at 360 ms. It
  // ends at rest, so the cycle can repeat without a jump.
  return [degrees, 0, -degrees, 0].map((angle, i) => ({
    part,
    at: i * 90,
    to: { angle },
    ms: 90,
    ease: 'linear',
  }));
}

/** At rest, the hand is in front of the belt. This is the angle of the arm. */
const ARM_REST_ANGLE = -52;
/**
 * The way from the shoulder to the hand at rest, about 0.79 arm lengths to the side and 0.62 down.
 * `heldItemOptions` subtracts it from the grip to find the point of the item that lies on the
 * shoulder. This puts the grip on the hand, and the resulting anchor may be outside the picture.
 */
const handOffset = {
  x: joints.armLength * Math.sin((-ARM_REST_ANGLE * Math.PI) / 180),
  y: joints.armLength * Math.cos((ARM_REST_ANGLE * Math.PI) / 180),
} as const;

/** Places an item in the hand. It turns with the arm around the shoulder. */
const heldItemOptions = (
  grip: readonly [x: number, y: number],
  size: number,
): Omit<PictureSource, 'part'> => ({
  ...SHOULDER_POSITION,
  width: size,
  height: size,
  anchor: [(grip[0] - handOffset.x) / size, (grip[1] - handOffset.y) / size],
  fit: 'contain',
});

/** Must be shorter than the shortest time between two attacks. */
const ATTACK_DURATION_MS = 183;
/** Lifts the arm with the weapon, brings it down, and returns to rest. `effectSteps` shows the attack effect. */
const attackTransition = (
  heldPart: string,
  upAngle: number,
  downAngle: number,
  effectSteps: readonly StepSource[],
): TransitionSource => {
  // The arm rests at -52 degrees but an item at 0, because its anchor already accounts for the
  // resting arm. Adding the same angle to both keeps them together: in `dx_atk_0` the arm goes to
  // -122, 23 and -52, and the item to -70, 75 and 0.
  const turnSteps = (part: string, restAngle: number): StepSource[] => {
    // `at` and `until` are fractions of the whole attack, so a new duration keeps the proportions.
    const to = (angle: number, at: number, until: number, ease: StepSource['ease']) => ({
      part,
      at: ATTACK_DURATION_MS * at,
      to: { angle: restAngle + angle },
      ms: ATTACK_DURATION_MS * (until - at),
      ease,
    });
    // Each phase starts where the previous one ends. With 183 ms, the lift ends at about 55 ms,
    // the strike at about 119 ms, and the return at 183 ms.
    return [to(upAngle, 0, 0.3, 'quadOut'), to(downAngle, 0.3, 0.65, 'quadIn'), to(0, 0.65, 1, 'quadOut')];
  };
  return { steps: [...turnSteps('arm', ARM_REST_ANGLE), ...turnSteps(heldPart, 0), ...effectSteps] };
};

/** The effect starts when the weapon comes down, and ends with the attack. */
function attackEffect(part: string, from: StepSource['from'], to: StepSource['to']): readonly StepSource[] {
  // This is the same 0.3 at which the lift ends in `turnSteps`. Change both together, or the
  // effect no longer starts with the strike.
  const at = ATTACK_DURATION_MS * 0.3;
  // The effect pictures have `alpha` 0 at rest. The first step makes them visible, and the last
  // one must hide them again, or they would remain after the attack.
  return [
    { part, at, from: { ...from, alpha: 0.9 }, to, ms: ATTACK_DURATION_MS - at, ease: 'quadOut' },
    { part, at: ATTACK_DURATION_MS, to: { alpha: 0 } },
  ];
}

/**
 * `wp` shows one of three item parts, and each attack turns only its own: `dx_atk_0` belongs to
 * "wp0" and `dx_atk_1` to "wp1". The trunk steps of `move` end at 270 + 90 = 360 ms, like the walk
 * cycle of the legs, so both stay in time.
 */
export const playerBody = component('PlayerBody', WIDTH, HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  controllers: { wp: ['blade', 'long', 'goods'], roleIndex: ['first', 'second'], die: ['alive', 'dead'] },
  parts: [
    place(legs, { name: 'legs', index: 0 }),
    picture(firstHero.torso, {
      name: 'trunk',
      index: 1,
      ...FEET_POSITION,
      pages: { roleIndex: { second: { art: secondHero.torso } } },
    }),
    picture(null, {
      name: 'wp0',
      index: 2,
      ...heldItemOptions([GRIP_OFFSET, WEAPON_SIZE - GRIP_OFFSET], WEAPON_SIZE),
      visibleOn: { wp: ['blade'] },
    }),
    picture(null, {
      name: 'wp1',
      index: 3,
      ...heldItemOptions([GRIP_OFFSET, WEAPON_SIZE - GRIP_OFFSET], WEAPON_SIZE),
      visibleOn: { wp: ['long'] },
    }),
    picture(null, { name: 'wp3', index: 4, ...heldItemOptions([22, 40], 44), visibleOn: { wp: ['goods'] } }),
    picture(firstHero.arm, {
      name: 'arm',
      index: 5,
      ...SHOULDER_POSITION,
      angle: ARM_REST_ANGLE,
      pages: { roleIndex: { second: { art: secondHero.arm } } },
    }),
    picture(slashArc(130, '#ffe9a0'), { name: 'arc', x: 70, y: 34, alpha: 0 }),
    picture(bullet(80, '#9fe8ff'), { name: 'dart', y: 44, alpha: 0 }),
  ],
  transitions: {
    // Swings the weapon.
    dx_atk_0: attackTransition('wp0', -70, 75, attackEffect('arc', { angle: -45 }, { angle: 25 })),
    move: {
      steps: [
        { part: 'legs', play: 'walk' },
        ...pingPongSteps('trunk', { y: FEET_POSITION.y }, { y: FEET_POSITION.y - 3 }, 90),
        { part: 'trunk', at: 180, to: { y: FEET_POSITION.y - 3 }, ms: 90 },
        { part: 'trunk', at: 270, to: { y: FEET_POSITION.y }, ms: 90 },
      ],
    },
    // Thrusts the weapon.
    dx_atk_1: attackTransition('wp1', 26, -8, attackEffect('dart', { x: 90 }, { x: 170 })),
    hurt: {
      steps: ['trunk', 'legs', 'arm'].flatMap((part) => [
        { part, to: { tint: '#ffd8d2' } },
        { part, at: 160, to: { tint: '#ffffff' } },
      ]),
    },
  },
});

/** A player. The position is that of the feet, and the picture looks to the right. */
export const player = component('Player', WIDTH, HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  controllers: { Fx: ['right', 'left'], roleIndex: ['first', 'second'], die: ['alive', 'dead'] },
  parts: [
    place(playerBody, {
      name: 'player',
      index: 0,
      ...FEET_POSITION,
      anchor: [0.5, 1],
      pages: { Fx: { left: { scaleX: -1 } } },
      visibleOn: { die: ['alive'] },
    }),
    picture(firstHero.defeated, {
      name: 'fallen',
      index: 1,
      ...FEET_POSITION,
      visibleOn: { die: ['dead'] },
      pages: { roleIndex: { second: { art: secondHero.defeated } }, Fx: { left: { scaleX: -1 } } },
    }),
    ripples(FEET_POSITION),
  ],
});
