import type { Key } from '../curve.ts';
import { wave } from '../curve.ts';
import type { BoneCurves, Grip, Move } from '../Move.ts';
import { over } from '../Move.ts';
import { step } from '../step.ts';
import type { Build } from './build.ts';

/** How something is carried: both hands know it. */
export type Carrying = 'nothing' | 'blade' | 'staff' | 'gun' | 'tool' | 'torch';

interface Carry {
  readonly bones: BoneCurves;
  readonly holds?: Readonly<Record<string, Grip>>;
}

// Angles go clockwise: an arm that is raised forward has a negative one. Held things are turned against the ground.
const carries: Readonly<Record<Carrying, Carry | null>> = {
  nothing: null,
  blade: { bones: { nearArm: { rotation: -8 }, nearFore: { rotation: -62 }, held: { rotation: -42 } } },
  torch: { bones: { nearArm: { rotation: -28 }, nearFore: { rotation: -62 }, held: { rotation: -78 } } },
  tool: { bones: { nearArm: { rotation: -12 }, nearFore: { rotation: -112 }, held: { rotation: -128 } } },
  staff: {
    bones: { nearArm: { rotation: -14 }, nearFore: { rotation: -48 }, held: { rotation: -38 } },
    holds: { farHand: ['held', 26, 0] },
  },
  gun: {
    bones: { nearArm: { rotation: -22 }, nearFore: { rotation: -64 }, held: { rotation: 0 } },
    holds: { farHand: ['held', 24, 4] },
  },
};

const blink = {
  face: [
    [0.62, 'blink'],
    [0.67, ''],
  ],
} as const;
const feet = { nearFoot: { x: -3 }, farFoot: { x: 3 } };

/** What a person can do; lengths go with the build. */
export function personMoves(build: Build, carrying: Carrying): Readonly<Record<string, Move>> {
  const carry = carries[carrying];
  const legs = (build.thigh + build.shin) / 35;
  /** With the thing in the hands as it is carried. */
  const carried = (move: Move): Move =>
    carry ? { ...move, bones: over(move.bones, carry.bones), holds: carry.holds } : move;
  const floor = build.thigh + build.shin;

  const walk = step({ stride: 30 * legs, lift: 7 * legs, stands: 0.56 });
  const run = step({ stride: 50 * legs, lift: 15 * legs, stands: 0.36 });

  return {
    stand: carried({
      ms: 2400,
      loops: true,
      bones: {
        ...feet,
        hips: { y: wave(0.9, 0.9, 1, 0.5) },
        chest: { scaleY: wave(1.01, 0.018), scaleX: wave(1, 0.012, 1, 0.5), rotation: wave(0, 0.8, 1, 0.2) },
        head: { rotation: wave(0, 1.2, 1, 0.3) },
        nearArm: { rotation: wave(8, 3, 1, 0.1) },
        nearFore: { rotation: wave(-16, 3, 1, 0.2) },
        farArm: { rotation: wave(-8, 3, 1, 0.6) },
        farFore: { rotation: wave(-20, 3, 1, 0.7) },
      },
      looks: blink,
    }),
    walk: carried({
      ms: 720,
      loops: true,
      bones: {
        nearFoot: walk(0),
        farFoot: walk(0.5),
        hips: { y: wave(0.6, 1.7, 2, 0.05), rotation: wave(1, 1.5, 1, 0.25) },
        chest: { rotation: wave(3, 1.5, 2, 0.2) },
        head: { rotation: wave(1, 1.8, 2, 0.35), y: wave(0, 0.8, 2, 0.2) },
        nearArm: { rotation: wave(4, 32) },
        nearFore: { rotation: wave(-24, 12, 1, 0.55) },
        farArm: { rotation: wave(0, 32, 1, 0.5) },
        farFore: { rotation: wave(-24, 12, 1, 0.05) },
      },
    }),
    run: carried({
      ms: 460,
      loops: true,
      bones: {
        nearFoot: run(0),
        farFoot: run(0.5),
        hips: { y: wave(-2, 5 * legs, 2, 0.32), rotation: wave(6, 3, 1, 0.25) },
        chest: { rotation: wave(7, 2, 2, 0.2) },
        head: { rotation: wave(3, 3, 2, 0.45), y: wave(0, 1.2, 2, 0.4) },
        nearArm: { rotation: wave(6, 52) },
        nearFore: { rotation: wave(-78, 14, 1, 0.55) },
        farArm: { rotation: wave(-2, 52, 1, 0.5) },
        farFore: { rotation: wave(-78, 14, 1, 0.05) },
      },
    }),
    jump: carried({
      ms: 760,
      bones: leap(62, floor),
      looks: {
        face: [
          [0.2, 'happy'],
          [0.8, ''],
        ],
      },
    }),
    fall: {
      ms: 420,
      loops: true,
      bones: {
        hips: { y: -16, rotation: wave(-4, 3) },
        nearFoot: { x: wave(-12, 4), y: wave(-20, 5), rotation: 24 },
        farFoot: { x: wave(10, 4, 1, 0.5), y: wave(-26, 5, 1, 0.5), rotation: 10 },
        nearArm: { rotation: wave(-215, 22) },
        nearFore: { rotation: wave(-12, 14, 1, 0.2) },
        farArm: { rotation: wave(-130, 22, 1, 0.5) },
        farFore: { rotation: wave(-12, 14, 1, 0.7) },
        head: { rotation: wave(-6, 3, 1, 0.3) },
        held: { rotation: wave(-70, 16) },
      },
      looks: { face: [[0, 'shout']] },
    },
    ...strikes,
    hit: {
      ms: 420,
      bones: {
        ...feet,
        hips: {
          x: [
            [0, 0],
            [0.22, -9],
            [0.55, -6],
            [1, 0],
          ],
          y: [
            [0, 0],
            [0.3, 3],
            [1, 0],
          ],
          rotation: [
            [0, 0],
            [0.2, -8],
            [1, 0],
          ],
        },
        chest: {
          rotation: [
            [0, 0],
            [0.18, -20],
            [0.5, 6],
            [1, 0],
          ],
        },
        head: {
          rotation: [
            [0, 0],
            [0.12, -6],
            [0.28, -24],
            [0.6, 8],
            [1, 0],
          ],
        },
        nearArm: {
          rotation: [
            [0, 8],
            [0.25, -70],
            [0.6, -30],
            [1, 8],
          ],
        },
        nearFore: {
          rotation: [
            [0, -16],
            [0.25, -30],
            [1, -16],
          ],
        },
        farArm: {
          rotation: [
            [0, -8],
            [0.25, -80],
            [0.6, -30],
            [1, -8],
          ],
        },
        farFore: {
          rotation: [
            [0, -20],
            [0.3, -40],
            [1, -20],
          ],
        },
        held: {
          rotation: [
            [0, -42],
            [0.25, -80],
            [1, -42],
          ],
        },
      },
      looks: {
        face: [
          [0, 'hurt'],
          [0.8, ''],
        ],
      },
    },
    die: {
      ms: 950,
      bones: {
        hips: {
          x: [
            [0, 0],
            [0.18, -10],
            [0.5, -26],
            [1, -30],
          ],
          y: [
            [0, 0],
            [0.15, -7],
            [0.48, floor - 5],
            [0.6, floor - 11],
            [0.72, floor - 5],
            [1, floor - 5],
          ],
          rotation: [
            [0, 0],
            [0.18, -16],
            [0.48, -84],
            [0.6, -78],
            [0.72, -86],
            [1, -86],
          ],
        },
        chest: {
          rotation: [
            [0, 0],
            [0.2, -14],
            [0.48, 6],
            [0.6, -6],
            [0.75, 0],
            [1, 0],
          ],
        },
        head: {
          rotation: [
            [0, 0],
            [0.15, 6],
            [0.5, -58],
            [0.62, -92],
            [0.78, -82],
            [1, -84],
          ],
        },
        nearFoot: {
          x: [
            [0, -3],
            [0.3, 10],
            [0.5, 12 + 4 * legs],
            [1, 10],
          ],
          y: [
            [0, 0],
            [0.2, 0],
            [0.4, -22],
            [0.55, -16],
            [0.72, 0],
            [1, 0],
          ],
          rotation: [
            [0, 0],
            [0.2, -6],
            [0.5, -76],
            [1, -66],
          ],
        },
        farFoot: {
          x: [
            [0, 3],
            [0.3, 4],
            [0.5, 2],
            [1, -2],
          ],
          y: [
            [0, 0],
            [0.15, 0],
            [0.38, -30],
            [0.55, -24],
            [0.75, -1],
            [1, -1],
          ],
          rotation: [
            [0, 0],
            [0.2, -10],
            [0.5, -84],
            [1, -78],
          ],
        },
        nearArm: {
          rotation: [
            [0, 8],
            [0.2, -110],
            [0.5, -150],
            [0.62, -40],
            [0.8, -64],
            [1, -62],
          ],
        },
        nearFore: {
          rotation: [
            [0, -16],
            [0.4, -20],
            [1, -14],
          ],
        },
        farArm: {
          rotation: [
            [0, -8],
            [0.2, -120],
            [0.5, -170],
            [0.65, -130],
            [1, -142],
          ],
        },
        farFore: {
          rotation: [
            [0, -20],
            [0.4, -10],
            [1, -16],
          ],
        },
        held: {
          rotation: [
            [0, -42],
            [0.4, -120],
            [0.65, 8],
            [1, 4],
          ],
        },
        shadow: {
          x: [
            [0, 0],
            [0.5, -24],
            [1, -24],
          ],
          scaleX: [
            [0, 1],
            [0.5, 1.7],
            [1, 1.7],
          ],
        },
      },
      looks: {
        face: [
          [0, 'hurt'],
          [0.5, 'dead'],
        ],
      },
    },
    cheer: {
      ms: 900,
      loops: true,
      bones: {
        hips: {
          y: [
            [0, 5],
            [0.16, 7],
            [0.42, -20],
            [0.72, 3],
            [0.82, 7],
            [1, 5],
          ],
        },
        chest: {
          scaleY: [
            [0, 0.96],
            [0.3, 1.05],
            [0.78, 0.94],
            [1, 0.96],
          ],
          rotation: wave(0, 2),
        },
        head: { rotation: wave(-2, 5, 1, 0.2) },
        nearFoot: {
          x: -4,
          y: [
            [0, 0],
            [0.22, 0],
            [0.45, -16],
            [0.7, 0],
            [1, 0],
          ],
          rotation: [
            [0, 0],
            [0.25, 20],
            [0.55, 14],
            [0.72, 0],
            [1, 0],
          ],
        },
        farFoot: {
          x: 4,
          y: [
            [0, 0],
            [0.22, 0],
            [0.45, -16],
            [0.7, 0],
            [1, 0],
          ],
          rotation: [
            [0, 0],
            [0.25, 20],
            [0.55, 14],
            [0.72, 0],
            [1, 0],
          ],
        },
        nearArm: {
          rotation: [
            [0, -190],
            [0.4, -204],
            [0.8, -160],
            [1, -190],
          ],
        },
        nearFore: { rotation: wave(-6, 16, 2) },
        farArm: {
          rotation: [
            [0, -158],
            [0.4, -142],
            [0.8, -184],
            [1, -158],
          ],
        },
        farFore: { rotation: wave(-10, 16, 2, 0.5) },
        held: { rotation: wave(-84, 14, 2) },
      },
      looks: { face: [[0, 'happy']] },
    },
    ...works,
  };
}

function leap(height: number, floor: number): BoneCurves {
  const down = Math.min(13, floor * 0.36);
  const foot = (x: number, tuck: number) => ({
    x,
    y: [
      [0, 0],
      [0.24, 0],
      [0.5, -height - tuck],
      [0.76, 0],
      [1, 0],
    ] as readonly Key[],
    rotation: [
      [0, 0],
      [0.2, 8],
      [0.32, 40],
      [0.55, 12],
      [0.76, 0],
      [1, 0],
    ] as readonly Key[],
  });
  return {
    hips: {
      y: [
        [0, 0],
        [0.16, down],
        [0.5, -height],
        [0.76, 2],
        [0.86, down],
        [1, 0],
      ],
    },
    chest: {
      scaleY: [
        [0, 1],
        [0.16, 0.92],
        [0.32, 1.07],
        [0.6, 1],
        [0.86, 0.92],
        [1, 1],
      ],
      rotation: [
        [0, 0],
        [0.16, 12],
        [0.4, -2],
        [0.86, 10],
        [1, 0],
      ],
    },
    head: {
      rotation: [
        [0, 0],
        [0.16, 8],
        [0.4, -8],
        [0.86, 9],
        [1, 0],
      ],
    },
    nearFoot: foot(-5, 9),
    farFoot: foot(5, 2),
    nearArm: {
      rotation: [
        [0, 8],
        [0.16, 50],
        [0.4, -150],
        [0.7, -100],
        [1, 8],
      ],
    },
    nearFore: {
      rotation: [
        [0, -16],
        [0.4, -20],
        [1, -16],
      ],
    },
    farArm: {
      rotation: [
        [0, -8],
        [0.16, 36],
        [0.4, -140],
        [0.7, -80],
        [1, -8],
      ],
    },
    farFore: {
      rotation: [
        [0, -20],
        [0.4, -24],
        [1, -20],
      ],
    },
  };
}

/** A step forward into a blow: back first, then through, then slowly home. */
const lunge = (moment: number, back: number, forward: number): BoneCurves => ({
  nearFoot: {
    x: -9,
    rotation: [
      [0, 0],
      [moment, 22],
      [0.75, 12],
      [1, 0],
    ],
    y: [
      [0, 0],
      [moment, -3],
      [0.75, -1],
      [1, 0],
    ],
  },
  farFoot: {
    x: [
      [0, 4],
      [moment * 0.5, 5],
      [moment, 4 + forward],
      [0.78, 4 + forward],
      [1, 4],
    ],
    y: [
      [0, 0],
      [moment * 0.7, -6],
      [moment, 0],
      [0.78, 0],
      [0.9, -3],
      [1, 0],
    ],
  },
  hips: {
    x: [
      [0, 0],
      [moment * 0.6, -back],
      [moment, forward * 0.7],
      [0.72, forward * 0.6],
      [1, 0],
    ],
    y: [
      [0, 0],
      [moment * 0.6, 2],
      [moment, 4],
      [0.72, 4],
      [1, 0],
    ],
  },
});

const strikes: Readonly<Record<string, Move>> = {
  punch: {
    ms: 420,
    bones: {
      ...lunge(0.4, 5, 14),
      chest: {
        rotation: [
          [0, 0],
          [0.24, -12],
          [0.4, 16],
          [0.6, 12],
          [1, 0],
        ],
      },
      head: {
        rotation: [
          [0, 0],
          [0.24, -5],
          [0.42, 6],
          [1, 0],
        ],
      },
      nearArm: {
        rotation: [
          [0, 8],
          [0.24, 46],
          [0.4, -92],
          [0.56, -88],
          [1, 8],
        ],
      },
      nearFore: {
        rotation: [
          [0, -30],
          [0.24, -118],
          [0.4, -4],
          [0.56, -10],
          [1, -30],
        ],
      },
      farArm: {
        rotation: [
          [0, -8],
          [0.24, -64],
          [0.42, 14],
          [1, -8],
        ],
      },
      farFore: {
        rotation: [
          [0, -30],
          [0.24, -64],
          [0.42, -88],
          [1, -30],
        ],
      },
    },
    looks: {
      face: [
        [0.3, 'shout'],
        [0.7, ''],
      ],
    },
    events: [[0.4, 'hit']],
  },
  blade: {
    ms: 480,
    bones: {
      ...lunge(0.44, 6, 15),
      chest: {
        rotation: [
          [0, 0],
          [0.3, -16],
          [0.44, 18],
          [0.62, 14],
          [1, 0],
        ],
      },
      head: {
        rotation: [
          [0, 0],
          [0.3, -8],
          [0.46, 7],
          [1, 0],
        ],
      },
      nearArm: {
        rotation: [
          [0, -8],
          [0.3, -176],
          [0.38, -130],
          [0.46, -52],
          [0.62, -30],
          [1, -8],
        ],
      },
      nearFore: {
        rotation: [
          [0, -62],
          [0.3, -46],
          [0.46, -8],
          [0.62, -14],
          [1, -62],
        ],
      },
      held: {
        rotation: [
          [0, -42],
          [0.3, -150],
          [0.38, -80],
          [0.46, 26],
          [0.62, 48],
          [1, -42],
        ],
      },
      farArm: {
        rotation: [
          [0, -8],
          [0.3, -70],
          [0.46, 30],
          [1, -8],
        ],
      },
      farFore: {
        rotation: [
          [0, -20],
          [0.3, -30],
          [0.46, -50],
          [1, -20],
        ],
      },
    },
    looks: {
      slash: [
        [0, ''],
        [0.39, 'shown'],
        [0.54, ''],
      ],
      face: [
        [0.34, 'shout'],
        [0.7, ''],
      ],
    },
    events: [[0.44, 'hit']],
  },
  stab: {
    ms: 400,
    bones: {
      ...lunge(0.42, 6, 18),
      chest: {
        rotation: [
          [0, 0],
          [0.26, -10],
          [0.42, 16],
          [0.6, 12],
          [1, 0],
        ],
      },
      head: {
        rotation: [
          [0, 0],
          [0.26, -4],
          [0.44, 5],
          [1, 0],
        ],
      },
      nearArm: {
        rotation: [
          [0, -8],
          [0.26, 44],
          [0.42, -84],
          [0.58, -80],
          [1, -8],
        ],
      },
      nearFore: {
        rotation: [
          [0, -62],
          [0.26, -112],
          [0.42, -4],
          [0.58, -8],
          [1, -62],
        ],
      },
      held: {
        rotation: [
          [0, -42],
          [0.26, -8],
          [0.42, -2],
          [0.6, -2],
          [1, -42],
        ],
      },
      farArm: {
        rotation: [
          [0, -8],
          [0.26, -60],
          [0.44, 34],
          [1, -8],
        ],
      },
      farFore: { rotation: -30 },
    },
    looks: {
      face: [
        [0.3, 'shout'],
        [0.7, ''],
      ],
    },
    events: [[0.42, 'hit']],
  },
  staff: {
    ms: 560,
    bones: {
      ...lunge(0.46, 7, 15),
      chest: {
        rotation: [
          [0, 0],
          [0.3, -16],
          [0.46, 20],
          [0.64, 16],
          [1, 0],
        ],
      },
      head: {
        rotation: [
          [0, 0],
          [0.3, -8],
          [0.48, 8],
          [1, 0],
        ],
      },
      nearArm: {
        rotation: [
          [0, -14],
          [0.3, -128],
          [0.46, -48],
          [0.64, -40],
          [1, -14],
        ],
      },
      nearFore: {
        rotation: [
          [0, -48],
          [0.3, -40],
          [0.46, -22],
          [0.64, -26],
          [1, -48],
        ],
      },
      held: {
        rotation: [
          [0, -38],
          [0.3, -116],
          [0.38, -70],
          [0.47, 16],
          [0.64, 22],
          [1, -38],
        ],
      },
    },
    holds: { farHand: ['held', 22, 0] },
    looks: {
      slash: [
        [0, ''],
        [0.4, 'shown'],
        [0.54, ''],
      ],
      face: [
        [0.36, 'shout'],
        [0.7, ''],
      ],
    },
    events: [[0.46, 'hit']],
  },
  gun: {
    ms: 300,
    bones: {
      nearFoot: { x: -7 },
      farFoot: { x: 7 },
      hips: {
        x: [
          [0, 0],
          [0.2, -4],
          [0.6, -1],
          [1, 0],
        ],
        y: 2,
      },
      chest: {
        rotation: [
          [0, 2],
          [0.2, -8],
          [0.6, 0],
          [1, 2],
        ],
      },
      head: {
        rotation: [
          [0, 2],
          [0.24, -4],
          [1, 2],
        ],
      },
      nearArm: {
        rotation: [
          [0, -24],
          [0.18, 4],
          [0.6, -20],
          [1, -24],
        ],
      },
      nearFore: {
        rotation: [
          [0, -66],
          [0.18, -98],
          [0.6, -70],
          [1, -66],
        ],
      },
      held: {
        rotation: [
          [0, 0],
          [0.2, -12],
          [0.6, 1],
          [1, 0],
        ],
      },
    },
    holds: { farHand: ['held', 24, 4] },
    looks: {
      held: [
        [0, 'fire'],
        [0.24, ''],
      ],
    },
    events: [[0, 'hit']],
  },
  /** With one hand: a pistol, a wand. */
  shoot: {
    ms: 340,
    bones: {
      ...feet,
      chest: {
        rotation: [
          [0, 3],
          [0.25, -6],
          [0.7, 2],
          [1, 3],
        ],
      },
      head: {
        rotation: [
          [0, 0],
          [0.3, -4],
          [1, 0],
        ],
      },
      nearArm: {
        rotation: [
          [0, -78],
          [0.2, -104],
          [0.7, -80],
          [1, -78],
        ],
      },
      nearFore: {
        rotation: [
          [0, -8],
          [0.2, -26],
          [0.7, -8],
          [1, -8],
        ],
      },
      held: {
        rotation: [
          [0, 0],
          [0.2, -26],
          [0.7, 1],
          [1, 0],
        ],
      },
      farArm: { rotation: 12 },
      farFore: { rotation: -40 },
    },
    looks: {
      held: [
        [0, 'fire'],
        [0.24, ''],
      ],
    },
    events: [[0, 'hit']],
  },
  throw: {
    ms: 520,
    bones: {
      ...lunge(0.46, 7, 12),
      chest: {
        rotation: [
          [0, 0],
          [0.3, -18],
          [0.46, 18],
          [0.7, 12],
          [1, 0],
        ],
      },
      head: {
        rotation: [
          [0, 0],
          [0.3, -8],
          [0.5, 6],
          [1, 0],
        ],
      },
      nearArm: {
        rotation: [
          [0, 8],
          [0.3, -200],
          [0.46, -96],
          [0.64, -24],
          [1, 8],
        ],
      },
      nearFore: {
        rotation: [
          [0, -16],
          [0.3, -66],
          [0.46, -6],
          [1, -16],
        ],
      },
      farArm: {
        rotation: [
          [0, -8],
          [0.3, -86],
          [0.5, 30],
          [1, -8],
        ],
      },
      farFore: { rotation: -20 },
      held: {
        rotation: [
          [0, -42],
          [0.3, -150],
          [0.46, -10],
          [1, -42],
        ],
      },
    },
    looks: {
      held: [
        [0, ''],
        [0.46, null],
        [0.95, ''],
      ],
    },
    events: [[0.46, 'hit']],
  },
};

const works: Readonly<Record<string, Move>> = {
  eat: {
    ms: 760,
    loops: true,
    bones: {
      ...feet,
      chest: { rotation: wave(3, 1.5, 1, 0.4) },
      head: { rotation: wave(5, 4, 2), y: wave(0, 1, 2) },
      nearArm: { rotation: wave(-62, 14, 1, 0.5) },
      nearFore: { rotation: wave(-96, 16, 1, 0.5) },
      held: { rotation: wave(-26, 12) },
      farArm: { rotation: -14 },
      farFore: { rotation: -46 },
    },
    looks: {
      face: [
        [0, 'shout'],
        [0.3, 'happy'],
        [0.55, 'shout'],
        [0.8, 'happy'],
      ],
    },
  },
  cast: {
    ms: 820,
    bones: {
      ...lunge(0.5, 7, 10),
      chest: {
        rotation: [
          [0, 0],
          [0.34, -18],
          [0.5, 14],
          [0.7, 6],
          [1, 2],
        ],
      },
      head: {
        rotation: [
          [0, 0],
          [0.34, -8],
          [0.55, 4],
          [1, 0],
        ],
      },
      nearArm: {
        rotation: [
          [0, -20],
          [0.34, -168],
          [0.5, -72],
          [0.7, -40],
          [1, -36],
        ],
      },
      nearFore: {
        rotation: [
          [0, -60],
          [0.34, -50],
          [0.5, -10],
          [0.7, -36],
          [1, -46],
        ],
      },
      held: {
        rotation: [
          [0, -40],
          [0.34, -148],
          [0.5, -14],
          [0.62, 4],
          [0.8, -26],
          [1, -22],
        ],
      },
    },
    holds: { farHand: ['held', -14, 2] },
    looks: {
      face: [
        [0.4, 'shout'],
        [0.7, ''],
      ],
    },
    events: [[0.5, 'cast']],
  },
  wait: {
    ms: 2600,
    loops: true,
    bones: {
      ...feet,
      hips: { y: wave(1, 1, 1, 0.5) },
      chest: { scaleY: wave(1.01, 0.016), rotation: 2 },
      head: { rotation: wave(2, 2, 1, 0.3) },
      nearArm: { rotation: wave(-36, 1.5) },
      nearFore: { rotation: wave(-46, 2) },
      held: { rotation: wave(-22, 2.5, 1, 0.2) },
    },
    holds: { farHand: ['held', -14, 2] },
    looks: blink,
  },
  reel: {
    ms: 420,
    loops: true,
    bones: {
      nearFoot: { x: -8 },
      farFoot: { x: 10 },
      hips: { x: wave(-7, 1.5), y: wave(5, 1) },
      chest: { rotation: wave(-12, 3) },
      head: { rotation: wave(-4, 3, 1, 0.2) },
      nearArm: { rotation: wave(-40, 5) },
      nearFore: { rotation: wave(-58, 5) },
      held: { rotation: wave(-52, 6, 1, 0.1) },
      other: { rotation: 0 },
    },
    holds: { farHand: ['held', 10, 9] },
    looks: { face: [[0, 'shout']] },
  },
  dig: {
    ms: 760,
    loops: true,
    bones: {
      nearFoot: { x: -9 },
      farFoot: { x: 8 },
      hips: {
        x: [
          [0, -2],
          [0.36, -5],
          [0.55, 5],
          [0.75, 4],
          [1, -2],
        ],
        y: [
          [0, 3],
          [0.36, 0],
          [0.55, 8],
          [0.75, 7],
          [1, 3],
        ],
      },
      chest: {
        rotation: [
          [0, 4],
          [0.36, -14],
          [0.55, 26],
          [0.72, 22],
          [1, 4],
        ],
      },
      head: {
        rotation: [
          [0, 2],
          [0.36, -8],
          [0.57, 14],
          [1, 2],
        ],
      },
      nearArm: {
        rotation: [
          [0, -30],
          [0.36, -166],
          [0.55, -46],
          [0.72, -36],
          [1, -30],
        ],
      },
      nearFore: {
        rotation: [
          [0, -50],
          [0.36, -38],
          [0.55, -16],
          [1, -50],
        ],
      },
      held: {
        rotation: [
          [0, -36],
          [0.36, -142],
          [0.48, -60],
          [0.55, 44],
          [0.72, 40],
          [1, -36],
        ],
      },
    },
    holds: { farHand: ['held', 20, 0] },
    events: [[0.55, 'hit']],
  },
};
