import type { Stance } from './posed.ts';

/** The poses of figures in the scenes. */
export const stances = {
  aims: { nearArm: [-64, -22], farArm: [-74, -12], nearLeg: [-24, 20], farLeg: [26, 10], lean: 4 },
  runs: { nearArm: [-60, -30], farArm: [-70, -20], nearLeg: [-44, 40], farLeg: [36, 26], lean: 8 },
  waves: { farArm: [-94, -30], nearArm: [14, -30], face: 'happy' },
  cheers: { farArm: [-124, -10], nearArm: [130, 10], face: 'happy' },
  calls: { farArm: [-118, -16], nearArm: [120, 16], face: 'shout' },
  /** Eats what is in the far hand. */
  eats: { farArm: [-56, -76], nearArm: [8, -14], face: 'happy' },
  fishes: { nearArm: [-36, -58], farArm: [-46, -46], held: -34, lean: -5 },
  /** Raises the tool or weapon in the far hand. */
  strikes: { farArm: [-108, -20], nearArm: [-34, -70], other: -58, nearLeg: [-20, 14], farLeg: [20, 6] },
  punches: { nearArm: [-92, 0], farArm: [-40, -90], nearLeg: [-34, 26], farLeg: [32, 8], lean: 8 },
  /** Holds a staff in front of the body. */
  guards: { nearArm: [-44, -46], farArm: [-76, -24], held: -32, nearLeg: [-46, 46], farLeg: [34, 8] },
  gropes: { nearArm: [-92, 0], farArm: [-82, 0], nearLeg: [-18, 12], farLeg: [18, 10] },
  jumps: {
    nearArm: [-110, -20],
    farArm: [-130, -10],
    nearLeg: [-62, 50],
    farLeg: [44, 50],
    lean: 8,
    face: 'shout',
    isAirborne: true,
  },
  pulls: { nearArm: [-72, -8], farArm: [-76, -8], nearLeg: [-28, 4], farLeg: [14, 16], lean: -14 },
  hangs: {
    nearArm: [-172, 0],
    farArm: [-150, -10],
    nearLeg: [-20, 40],
    farLeg: [20, 30],
    face: 'happy',
    isAirborne: true,
  },
  flies: {
    nearArm: [24, -16],
    farArm: [-170, 0],
    nearLeg: [8, 10],
    farLeg: [-6, 18],
    lean: 68,
    head: 12,
    isFlying: true,
    isAirborne: true,
  },
  creeps: {
    nearArm: [20, -20],
    farArm: [-92, -8],
    other: -80,
    nearLeg: [-22, 16],
    farLeg: [22, 16],
    face: 'shout',
  },
  surfs: { nearArm: [-100, -10], farArm: [60, -20], nearLeg: [-26, 30], farLeg: [26, 14], lean: 8 },
} as const satisfies Record<string, Stance>;
