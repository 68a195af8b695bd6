import type { Art, Color, LookSource, PersonLook, StepSource, TransitionSource } from '#kit';
import {
  art,
  artAt,
  box,
  component,
  disc,
  faded,
  figureArt,
  line,
  OUTLINE,
  outlined,
  person,
  picture,
  place,
  radialGradient,
  scaledAt,
} from '#kit';
import { HELD_TOOL_AREA } from './tools.ts';

/** Size of the body that collides with blocks. It fits through gaps of one block. */
const [BODY_WIDTH, BODY_HEIGHT] = [44, 70] as const;

const minerLook: PersonLook = {
  hat: 'miner',
  hatColor: '#ffc531',
  clothes: 'overalls',
  coatColor: '#3f7fd0',
  trimColor: '#f4e3c4',
  bootColor: '#7a4a2c',
  mood: 'glad',
};
const SKIN_COLOR = '#ffdcb8';

const FIGURE_SCALE = 0.52;
const BODY_PICTURE = { width: 110, height: 108, x: 55, feetY: 104 } as const;

const minerBody = person({ build: 'child' });

/**
 * Draws the miner without the front arm, which is a separate part because it swings. `walkMoment` is a moment of the
 * walk from 0 to 1. Without it, the miner stands.
 */
function drawBody(walkMoment?: number): Art {
  const hiddenSlots = ['shadow', 'nearArm', 'held'];
  const { svg } = figureArt(
    minerBody,
    minerLook,
    walkMoment === undefined ? { hiddenSlots } : { hiddenSlots, move: 'walk', moment: walkMoment },
  );
  return art(
    BODY_PICTURE.width,
    BODY_PICTURE.height,
    scaledAt(BODY_PICTURE.x, BODY_PICTURE.feetY, FIGURE_SCALE, svg),
  );
}

const armArt = artAt(
  -8,
  -8,
  16,
  34,
  line('M0 0 V16', OUTLINE, 12) +
    line('M0 0 V13', '#f4e3c4', 8) +
    disc(0, 19, 5, SKIN_COLOR, outlined.replace('4.5', '2.5')),
);

// ---- Movement

const SHOULDER_POSITION = { x: 19, y: 33 } as const;
const ARM_LENGTH = 18;
const TOOL_SCALE = 0.5;

/** Angles in degrees. At 0, the arm hangs down and the tool points forwards. Negative angles raise them. */
interface Pose {
  readonly armAngle: number;
  readonly toolAngle: number;
  readonly armOffsetX?: number;
}
const REST_POSE: Pose = { armAngle: -38, toolAngle: -62 };
/** The pose between two attacks with a tool that is thrust, such as a trident. */
const THRUST_REST_POSE: Pose = { armAngle: -38, toolAngle: -8 };

/** Returns the position and angle of the arm and the tool in a pose. */
function partsInPose({ armAngle, toolAngle, armOffsetX = 0 }: Pose): {
  arm: LookSource;
  tool: LookSource;
} {
  const armRadians = (armAngle * Math.PI) / 180;
  const x = SHOULDER_POSITION.x + armOffsetX;
  const handPosition = {
    x: x - Math.sin(armRadians) * ARM_LENGTH,
    y: SHOULDER_POSITION.y + Math.cos(armRadians) * ARM_LENGTH,
  };
  return { arm: { x, angle: armAngle }, tool: { ...handPosition, angle: toolAngle } };
}

/**
 * Moves the arm and the tool from pose to pose. `ms` is the time for each movement. The tool is the part "wp0" if the
 * miner swings it, and "wp1" if the miner thrusts it.
 */
function attackAnimation(
  tool: 'wp0' | 'wp1',
  poses: readonly (readonly [Pose, ms: number])[],
): TransitionSource {
  let startMs = 0;
  const steps = poses.flatMap(([pose, ms]): StepSource[] => {
    const to = partsInPose(pose);
    const armAndTool = [
      { part: 'arm', at: startMs, to: to.arm, ms },
      { part: tool, at: startMs, to: to.tool, ms },
    ];
    startMs += ms;
    return armAndTool;
  });
  return { steps };
}

const WALK_FRAME_COUNT = 8;
const WALK_FRAME_MS = 55;
const standingBody = drawBody();

/** The animation "walk" is one step with each foot, followed by the standing picture. */
const MinerBody = component('MinerBody', BODY_WIDTH, BODY_HEIGHT, {
  clickThrough: true,
  parts: [
    picture(standingBody, {
      name: 'body',
      x: BODY_WIDTH / 2,
      y: BODY_HEIGHT + 1,
      anchor: [BODY_PICTURE.x / BODY_PICTURE.width, BODY_PICTURE.feetY / BODY_PICTURE.height],
    }),
  ],
  transitions: {
    walk: {
      steps: [
        ...Array.from({ length: WALK_FRAME_COUNT }, (_, i) => drawBody(i / WALK_FRAME_COUNT)),
        standingBody,
      ].map((art, i) => ({
        part: 'body',
        at: i * WALK_FRAME_MS + (i === WALK_FRAME_COUNT ? 20 : 0),
        to: { art },
      })),
    },
  },
});

const restingParts = partsInPose(REST_POSE);
const heldToolOptions = {
  ...restingParts.tool,
  width: HELD_TOOL_AREA.width * TOOL_SCALE,
  height: HELD_TOOL_AREA.height * TOOL_SCALE,
  anchor: [-HELD_TOOL_AREA.x / HELD_TOOL_AREA.width, -HELD_TOOL_AREA.y / HELD_TOOL_AREA.height],
} as const;

export const MinerFigure = component('MinerFigure', BODY_WIDTH, BODY_HEIGHT, {
  clickThrough: true,
  anchor: [0.5, 0],
  controllers: { Fx: ['right', 'left'], wp: ['swung', 'thrust'] },
  parts: [
    place(MinerBody, { name: 'body', index: 0 }),
    picture(null, { name: 'wp0', index: 1, ...heldToolOptions, visibleOn: { wp: ['swung'] } }),
    picture(null, {
      name: 'wp1',
      index: 2,
      ...heldToolOptions,
      ...partsInPose(THRUST_REST_POSE).tool,
      visibleOn: { wp: ['thrust'] },
    }),
    picture(armArt, { name: 'arm', y: SHOULDER_POSITION.y, ...restingParts.arm }),
  ],
  transitions: {
    // Swings the tool.
    dx_atk_0: attackAnimation('wp0', [
      [{ armAngle: -150, toolAngle: -150 }, 70],
      [{ armAngle: -52, toolAngle: 28 }, 80],
      [REST_POSE, 100],
    ]),
    move: {
      steps: [
        { part: 'body', play: 'walk' },
        { part: 'body', at: WALK_FRAME_COUNT * WALK_FRAME_MS },
      ],
    },
    // Thrusts the tool.
    dx_atk_1: attackAnimation('wp1', [
      [{ armAngle: -60, toolAngle: -8, armOffsetX: -6 }, 70],
      [{ armAngle: -88, toolAngle: 0, armOffsetX: 12 }, 60],
      [THRUST_REST_POSE, 120],
    ]),
  },
});

const DARKNESS_COLOR: Color = '#150c1c';
/** Larger than two screens, so that it covers the screen wherever the miner is. */
const DARKNESS_SIZE = 3200;
/** Opacity of the darkness from the lamp outwards, in steps of equal width. */
const darknessColors = [0, 0.04, 0.3, 0.5, 0.62, 0.62, 0.62].map((share) => faded(DARKNESS_COLOR, share));
/** A small picture is enough, because a smooth gradient can be enlarged. */
const darkness: Art = art(256, 256, box(0, 0, 256, 256, 0, radialGradient(...darknessColors)));

export const MinerComp = component('MinerComp', BODY_WIDTH, BODY_HEIGHT, {
  clickThrough: true,
  controllers: { Fx: ['right', 'left'] },
  parts: [
    place(MinerFigure, {
      name: 'player',
      index: 0,
      x: BODY_WIDTH / 2,
      pages: { Fx: { left: { scaleX: -1 } } },
    }),
    picture(darkness, {
      name: 'light',
      x: BODY_WIDTH / 2,
      y: BODY_HEIGHT / 2,
      width: DARKNESS_SIZE,
      height: DARKNESS_SIZE,
      anchor: [0.5, 0.5],
      alpha: 0,
    }),
  ],
});
