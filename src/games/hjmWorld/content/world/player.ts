import type { PictureSource, StepSource, TransitionSource } from '#kit';
import { artAt, bullet, component, groundShadow, picture, pingPongSteps, place, slashArc } from '#kit';
import { GRIP, WEAPON } from '../goods/weapons.ts';
import { heroes, joints } from './hero.ts';
import { ripples } from './ripples.ts';

/** His place in the world; he is drawn higher than that. */
const [WIDTH, HEIGHT] = [50, 90] as const;
const FOOT = { x: WIDTH / 2, y: HEIGHT } as const;
const SHOULDER = { x: FOOT.x + joints.shoulder.x, y: FOOT.y + joints.shoulder.y } as const;
const HIP = { x: FOOT.x + joints.hip.x, y: FOOT.y + joints.hip.y } as const;

const [first, second] = heroes as [(typeof heroes)[0], (typeof heroes)[0]];
const shadow = artAt(-40, -12, 80, 24, groundShadow(28, 8));
const leg = (name: string, side: 'nearLeg' | 'farLeg') =>
  picture(first[side], { name, ...HIP, pages: { roleIndex: { second: { art: second[side] } } } });
const legs = component('PlayerLegs', WIDTH, HEIGHT, {
  clickThrough: true,
  controllers: { roleIndex: ['first', 'second'] },
  parts: [picture(shadow, FOOT), leg('far', 'farLeg'), leg('near', 'nearLeg')],
  transitions: {
    walk: {
      steps: [...step('near', 32), ...step('far', -32)],
    },
  },
});

/** Forward, back, and under him again. */
function step(part: string, degrees: number): StepSource[] {
  return [degrees, 0, -degrees, 0].map((angle, i) => ({
    part,
    at: i * 90,
    to: { angle },
    ms: 90,
    ease: 'linear',
  }));
}

/** At rest the hand is in front of the belt, the arm raised so far forward. */
const REST = -52;
const hand = {
  x: joints.arm * Math.sin((-REST * Math.PI) / 180),
  y: joints.arm * Math.cos((REST * Math.PI) / 180),
} as const;

/** Lies in the hand and turns with the arm around the shoulder. */
const inHand = (grip: readonly [x: number, y: number], size: number): Omit<PictureSource, 'part'> => ({
  ...SHOULDER,
  width: size,
  height: size,
  anchor: [(grip[0] - hand.x) / size, (grip[1] - hand.y) / size],
  fit: 'contain',
});

/** In so many milliseconds a blow is over: quicker than the quickest that a player can strike. */
const BLOW_MS = 183;
/** Up, down in front of him, and home: the arm and what it holds, and what shines on its way. */
const blow = (held: string, up: number, down: number, shine: readonly StepSource[]): TransitionSource => {
  const turn = (part: string, rest: number): StepSource[] => {
    const to = (angle: number, at: number, until: number, ease: StepSource['ease']) => ({
      part,
      at: BLOW_MS * at,
      to: { angle: rest + angle },
      ms: BLOW_MS * (until - at),
      ease,
    });
    return [to(up, 0, 0.3, 'quadOut'), to(down, 0.3, 0.65, 'quadIn'), to(0, 0.65, 1, 'quadOut')];
  };
  return { steps: [...turn('arm', REST), ...turn(held, 0), ...shine] };
};

/** Seen from the moment when a weapon comes down until the blow is over. */
function shine(part: string, from: StepSource['from'], to: StepSource['to']): readonly StepSource[] {
  const at = BLOW_MS * 0.3;
  return [
    { part, at, from: { ...from, alpha: 0.9 }, to, ms: BLOW_MS - at, ease: 'quadOut' },
    { part, at: BLOW_MS, to: { alpha: 0 } },
  ];
}

export const playerBody = component('PlayerBody', WIDTH, HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  controllers: { wp: ['blade', 'long', 'goods'], roleIndex: ['first', 'second'], die: ['alive', 'dead'] },
  parts: [
    place(legs, { name: 'legs', index: 0 }),
    picture(first.trunk, {
      name: 'trunk',
      index: 1,
      ...FOOT,
      pages: { roleIndex: { second: { art: second.trunk } } },
    }),
    picture(null, {
      name: 'wp0',
      index: 2,
      ...inHand([GRIP, WEAPON - GRIP], WEAPON),
      visibleOn: { wp: ['blade'] },
    }),
    picture(null, {
      name: 'wp1',
      index: 3,
      ...inHand([GRIP, WEAPON - GRIP], WEAPON),
      visibleOn: { wp: ['long'] },
    }),
    picture(null, { name: 'wp3', index: 4, ...inHand([22, 40], 44), visibleOn: { wp: ['goods'] } }),
    picture(first.arm, {
      name: 'arm',
      index: 5,
      ...SHOULDER,
      angle: REST,
      pages: { roleIndex: { second: { art: second.arm } } },
    }),
    picture(slashArc(130, '#ffe9a0'), { name: 'arc', x: 70, y: 34, alpha: 0 }),
    picture(bullet(80, '#9fe8ff'), { name: 'dart', y: 44, alpha: 0 }),
  ],
  transitions: {
    dx_atk_0: blow('wp0', -70, 75, shine('arc', { angle: -45 }, { angle: 25 })),
    move: {
      steps: [
        { part: 'legs', play: 'walk' },
        ...pingPongSteps('trunk', { y: FOOT.y }, { y: FOOT.y - 3 }, 90),
        { part: 'trunk', at: 180, to: { y: FOOT.y - 3 }, ms: 90 },
        { part: 'trunk', at: 270, to: { y: FOOT.y }, ms: 90 },
      ],
    },
    dx_atk_1: blow('wp1', 26, -8, shine('dart', { x: 90 }, { x: 170 })),
    hurt: {
      steps: ['trunk', 'legs', 'arm'].flatMap((part) => [
        { part, to: { tint: '#ffd8d2' } },
        { part, at: 160, to: { tint: '#ffffff' } },
      ]),
    },
  },
});

/** A role of every mode. He stands by his feet and looks to the right. */
export const player = component('Player', WIDTH, HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  controllers: { Fx: ['right', 'left'], roleIndex: ['first', 'second'], die: ['alive', 'dead'] },
  parts: [
    place(playerBody, {
      name: 'player',
      index: 0,
      ...FOOT,
      anchor: [0.5, 1],
      pages: { Fx: { left: { scaleX: -1 } } },
      visibleOn: { die: ['alive'] },
    }),
    picture(first.fallen, {
      name: 'fallen',
      index: 1,
      ...FOOT,
      visibleOn: { die: ['dead'] },
      pages: { roleIndex: { second: { art: second.fallen } }, Fx: { left: { scaleX: -1 } } },
    }),
    ripples(FOOT),
  ],
});
