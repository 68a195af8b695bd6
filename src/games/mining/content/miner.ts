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
  moved,
  OUTLINE,
  outlined,
  person,
  picture,
  place,
  radialGradient,
} from '#kit';
import { HELD } from './tools.ts';

/** What of him runs against blocks: he goes through every gap that is one block wide or high. */
const [WIDTH, HEIGHT] = [44, 70] as const;

const look: PersonLook = {
  hat: 'miner',
  hatColor: '#ffc531',
  clothes: 'overalls',
  coat: '#3f7fd0',
  trim: '#f4e3c4',
  boots: '#7a4a2c',
  mood: 'glad',
};
const SKIN = '#ffdcb8';

const SCALE = 0.52;
const PICTURE = { width: 110, height: 108, x: 55, foot: 104 } as const;

const body = person({ build: 'child' });

/** Without the arm that swings, which is a part of its own. */
function drawn(moment?: number): Art {
  const without = ['shadow', 'nearArm', 'held'];
  const { svg } = figureArt(
    body,
    look,
    moment === undefined ? { without } : { without, move: 'walk', moment },
  );
  return art(PICTURE.width, PICTURE.height, moved(PICTURE.x, PICTURE.foot, svg, 0, SCALE));
}

const arm = artAt(
  -8,
  -8,
  16,
  34,
  line('M0 0 V16', OUTLINE, 12) +
    line('M0 0 V13', '#f4e3c4', 8) +
    disc(0, 19, 5, SKIN, outlined.replace('4.5', '2.5')),
);

// ---- How he moves

const SHOULDER = { x: 19, y: 33 } as const;
const ARM = 18;
const TOOL_SCALE = 0.5;

/** The arm hangs down at 0 and is raised forward by less; a tool points forward at 0. Degrees. */
interface Pose {
  readonly arm: number;
  readonly tool: number;
  readonly forward?: number;
}
const REST: Pose = { arm: -38, tool: -62 };
/** What is thrust points forward. */
const AIMED: Pose = { arm: -38, tool: -8 };

function looksOf({ arm, tool, forward = 0 }: Pose): { arm: LookSource; tool: LookSource } {
  const turn = (arm * Math.PI) / 180;
  const x = SHOULDER.x + forward;
  const hand = { x: x - Math.sin(turn) * ARM, y: SHOULDER.y + Math.cos(turn) * ARM };
  return { arm: { x, angle: arm }, tool: { ...hand, angle: tool } };
}

/** From pose to pose, each with the time that it takes. */
function swing(tool: 'wp0' | 'wp1', poses: readonly (readonly [Pose, ms: number])[]): TransitionSource {
  let at = 0;
  const steps = poses.flatMap(([pose, ms]): StepSource[] => {
    const to = looksOf(pose);
    const both = [
      { part: 'arm', at, to: to.arm, ms },
      { part: tool, at, to: to.tool, ms },
    ];
    at += ms;
    return both;
  });
  return { steps };
}

const FRAMES = 8;
const FRAME_MS = 55;
const standing = drawn();

/** Goes one step with each foot, then stands, unless he walks on. */
const MinerBody = component('MinerBody', WIDTH, HEIGHT, {
  clickThrough: true,
  parts: [
    picture(standing, {
      name: 'body',
      x: WIDTH / 2,
      y: HEIGHT + 1,
      anchor: [PICTURE.x / PICTURE.width, PICTURE.foot / PICTURE.height],
    }),
  ],
  transitions: {
    walk: {
      steps: [...Array.from({ length: FRAMES }, (_, i) => drawn(i / FRAMES)), standing].map((art, i) => ({
        part: 'body',
        at: i * FRAME_MS + (i === FRAMES ? 20 : 0),
        to: { art },
      })),
    },
  },
});

const rest = looksOf(REST);
const held = {
  ...rest.tool,
  width: HELD.width * TOOL_SCALE,
  height: HELD.height * TOOL_SCALE,
  anchor: [-HELD.x / HELD.width, -HELD.y / HELD.height],
} as const;

export const MinerFigure = component('MinerFigure', WIDTH, HEIGHT, {
  clickThrough: true,
  anchor: [0.5, 0],
  controllers: { Fx: ['right', 'left'], wp: ['swung', 'thrust'] },
  parts: [
    place(MinerBody, { name: 'body', index: 0 }),
    picture(null, { name: 'wp0', index: 1, ...held, visibleOn: { wp: ['swung'] } }),
    picture(null, { name: 'wp1', index: 2, ...held, ...looksOf(AIMED).tool, visibleOn: { wp: ['thrust'] } }),
    picture(arm, { name: 'arm', y: SHOULDER.y, ...rest.arm }),
  ],
  transitions: {
    dx_atk_0: swing('wp0', [
      [{ arm: -150, tool: -150 }, 70],
      [{ arm: -52, tool: 28 }, 80],
      [REST, 100],
    ]),
    move: {
      steps: [
        { part: 'body', play: 'walk' },
        { part: 'body', at: FRAMES * FRAME_MS },
      ],
    },
    dx_atk_1: swing('wp1', [
      [{ arm: -60, tool: -8, forward: -6 }, 70],
      [{ arm: -88, tool: 0, forward: 12 }, 60],
      [AIMED, 120],
    ]),
  },
});

const NIGHT: Color = '#150c1c';
/** Wider and higher than any screen, wherever on it he stands. */
const LIGHT = 3200;
/** How dark it is from his lamp outwards, in even rings. */
const rings = [0, 0.04, 0.3, 0.5, 0.62, 0.62, 0.62].map((share) => faded(NIGHT, share));
/** Smooth, so that a small picture of it does. */
const lamplight: Art = art(256, 256, box(0, 0, 256, 256, 0, radialGradient(...rings)));

export const MinerComp = component('MinerComp', WIDTH, HEIGHT, {
  clickThrough: true,
  controllers: { Fx: ['right', 'left'] },
  parts: [
    place(MinerFigure, {
      name: 'player',
      index: 0,
      x: WIDTH / 2,
      pages: { Fx: { left: { scaleX: -1 } } },
    }),
    picture(lamplight, {
      name: 'light',
      x: WIDTH / 2,
      y: HEIGHT / 2,
      width: LIGHT,
      height: LIGHT,
      anchor: [0.5, 0.5],
      alpha: 0,
    }),
  ],
});
