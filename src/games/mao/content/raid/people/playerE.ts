import {
  artAt,
  component,
  disc,
  faded,
  groundShadow,
  hpBar,
  line,
  outlined,
  path,
  picture,
  place,
  stroke,
} from '#kit';
import { dav } from '../../goods/dav.ts';
import { camp } from '../../palette.ts';
import { gunComp } from './gunComp.ts';
import { holderComp } from './holders.ts';

const [WIDTH, HEIGHT] = [150, 178];
const FOOT = { x: WIDTH / 2, y: HEIGHT } as const;
/** So far up its hands are. */
const HAND = { x: FOOT.x + 8, y: HEIGHT - 44 } as const;

/** Whoever stands in the half before the cat is hit by its blade. */
const REACH = { width: 340, height: 180 } as const;

const parachute = artAt(
  -90,
  -230,
  180,
  160,
  line('M-80 -150 L-6 -76 M80 -150 L6 -76 M-28 -150 L-3 -76 M28 -150 L3 -76', '#3a2a28', 3.5) +
    path(
      'M-86 -148 Q-84 -226 0 -226 Q84 -226 86 -148 Q58 -166 28 -148 Q0 -166 -28 -148 Q-58 -166 -86 -148z',
      '#ff8a3d',
      outlined,
    ) +
    path('M-28 -150 Q-22 -224 0 -224 Q22 -224 28 -150 Q0 -166 -28 -150z', '#fff3de') +
    line('M-62 -184 q10 -24 34 -32', '#ffc9a0', 6),
);

const shield = artAt(
  -84,
  -164,
  168,
  176,
  disc(0, -78, 78, faded('#8fe6ff', 0.24), stroke('#c8f5ff', 5, 0.9)) +
    line('M-50 -112 q14 -24 40 -30', '#ffffff', 7, 0.8),
);

const daoComp = component('DaoComp', REACH.width, REACH.height, {
  clickThrough: true,
  anchor: [0.5, (REACH.height - (FOOT.y - HAND.y)) / REACH.height],
  parts: [
    place(holderComp, { name: 'holder', x: REACH.width / 2 + 16, y: REACH.height - (FOOT.y - HAND.y) }),
  ],
});

/** A blow from above the head down to the ground; to the left it turns the other way. */
const blow = (side: 1 | -1) => ({
  steps: [
    { part: 'daoComp', to: { angle: -80 * side }, ms: 30 },
    { part: 'daoComp', at: 30, to: { angle: 62 * side }, ms: 90, ease: 'quadIn' as const },
    { part: 'daoComp', at: 160, to: { angle: 0 }, ms: 140, ease: 'quadOut' as const },
  ],
});

const lie = (angle: number, held: number) => ({
  steps: [
    { part: 'mao', to: { angle }, ms: 260, ease: 'quadIn' as const },
    { part: 'jj', to: { angle }, ms: 260, ease: 'quadIn' as const },
    { part: 'gun', to: { alpha: held }, ms: 120 },
    { part: 'daoComp', to: { alpha: held }, ms: 120 },
  ],
});

export const playerE = component('PlayerE', WIDTH, HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  controllers: { sk: ['gun', 'mecha', 'melee'] },
  parts: [
    picture(artAt(-56, -18, 112, 36, groundShadow(48, 13)), { name: 'ground', index: 0, ...FOOT }),
    place(holderComp, {
      name: 'jj',
      index: 1,
      ...FOOT,
      visibleOn: { sk: ['mecha'] },
    }),
    place(dav, { name: 'mao', index: 2, ...FOOT, visibleOn: { sk: ['gun', 'melee'] } }),
    place(gunComp, {
      name: 'gun',
      index: 3,
      ...HAND,
      scaleX: 0.85,
      scaleY: 0.85,
      visibleOn: { sk: ['gun', 'mecha'] },
      pages: { sk: { mecha: { y: HAND.y - 62 } } },
    }),
    place(hpBar('HeroHp', camp, 110, 14), {
      name: 'hpBar',
      index: 4,
      x: FOOT.x - 55,
      y: -30,
      pages: { sk: { mecha: { y: -92 } } },
    }),
    place(daoComp, { name: 'daoComp', index: 5, ...HAND, visibleOn: { sk: ['melee'] } }),
    picture(shield, { name: 'shield', ...FOOT, visible: false }),
    picture(parachute, { name: 'chute', x: FOOT.x, y: FOOT.y, alpha: 0 }),
  ],
  transitions: {
    t0: { steps: [{ part: 'mao', to: { alpha: 1 } }] },
    t1: blow(1),
    t2: blow(-1),
    fall: lie(-88, 0),
    rise: lie(0, 1),
    drop: {
      steps: [
        { part: 'chute', from: { alpha: 1, angle: -6 }, to: { angle: 6 }, ms: 700, ease: 'sineInOut' },
        { part: 'chute', at: 700, to: { angle: -6 }, ms: 700, ease: 'sineInOut' },
        { part: 'chute', at: 1400, to: { angle: 0 }, ms: 500, ease: 'sineInOut' },
        { part: 'chute', at: 1900, to: { alpha: 0 }, ms: 300 },
      ],
    },
  },
});
