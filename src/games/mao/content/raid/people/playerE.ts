/*
 * Assembles the player from all the bodies and weapons it can have, and the controller `sk` shows
 * those that fit the current mode. With the mecha, the gun and the health bar both move up by 62
 * units. The transitions swing the melee weapon to either side, lay the player down and raise it
 * again, and let the parachute sway and fade. The parachute starts with alpha 0 and the shield
 * starts hidden.
 */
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
import { equippedCat } from '../../goods/equippedCat.ts';
import { camp } from '../../palette.ts';
import { figureHolder } from './figureHolders.ts';
import { gunComp } from './gunComp.ts';

const [WIDTH, HEIGHT] = [150, 178];
/**
 * The bodies, the ground shadow, the shield and the parachute all start from this point, and it
 * matches the component's anchor.
 */
const FEET_POSITION = { x: WIDTH / 2, y: HEIGHT } as const;
/**
 * This is x = 83, y = 134, so the hands are 44 above the ground. `bladeHolder` uses that distance
 * for its anchor, (180 - 44) / 180, which puts its lower edge on the ground when it is placed
 * here.
 */
const HAND_POSITION = { x: FEET_POSITION.x + 8, y: HEIGHT - 44 } as const;

/** The half in front of the cat is the area that a melee weapon hits. */
const BLADE_AREA = { width: 340, height: 180 } as const;

/**
 * The origin is at the cat's feet, so the whole drawing lies above it: the strings end at -76 and
 * the canopy reaches up to -226. The white middle panel is drawn over the orange canopy.
 */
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

/** Visible while the cat is protected after a revival. */
const shield = artAt(
  -84,
  -164,
  168,
  176,
  disc(0, -78, 78, faded('#8fe6ff', 0.24), stroke('#c8f5ff', 5, 0.9)) +
    line('M-50 -112 q14 -24 40 -30', '#ffffff', 7, 0.8),
);

/** Holds the figure of a melee weapon. */
const bladeHolder = component('DaoComp', BLADE_AREA.width, BLADE_AREA.height, {
  clickThrough: true,
  anchor: [0.5, (BLADE_AREA.height - (FEET_POSITION.y - HAND_POSITION.y)) / BLADE_AREA.height],
  parts: [
    place(figureHolder, {
      name: 'holder',
      x: BLADE_AREA.width / 2 + 16,
      y: BLADE_AREA.height - (FEET_POSITION.y - HAND_POSITION.y),
    }),
  ],
});

/** Swings the weapon from above the head to the ground. `side` is −1 if the cat looks to the left. */
const swingTransition = (side: 1 | -1) => ({
  steps: [
    { part: 'daoComp', to: { angle: -80 * side }, ms: 30 },
    { part: 'daoComp', at: 30, to: { angle: 62 * side }, ms: 90, ease: 'quadIn' as const },
    { part: 'daoComp', at: 160, to: { angle: 0 }, ms: 140, ease: 'quadOut' as const },
  ],
});

/**
 * Serves both "fall" (-88°, weapon hidden) and "rise" (0°, weapon visible). It turns the cat and
 * the mecha together and fades both weapon parts, so it works in each mode without asking which
 * one is shown. The weapon is gone after 120 ms, before the body has finished turning at 260 ms.
 * "rise" has to follow "fall", which leaves the body lying and the weapons at alpha 0.
 */
const rotateTransition = (angle: number, weaponAlpha: number) => ({
  steps: [
    { part: 'mao', to: { angle }, ms: 260, ease: 'quadIn' as const },
    { part: 'jj', to: { angle }, ms: 260, ease: 'quadIn' as const },
    { part: 'gun', to: { alpha: weaponAlpha }, ms: 120 },
    { part: 'daoComp', to: { alpha: weaponAlpha }, ms: 120 },
  ],
});

/** The player in a raid: the cat (`mao`) or the mecha (`jj`), with a gun or a melee weapon (`daoComp`). */
export const playerE = component('PlayerE', WIDTH, HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  controllers: { sk: ['gun', 'mecha', 'melee'] },
  parts: [
    picture(artAt(-56, -18, 112, 36, groundShadow(48, 13)), { name: 'ground', index: 0, ...FEET_POSITION }),
    place(figureHolder, {
      name: 'jj',
      index: 1,
      ...FEET_POSITION,
      visibleOn: { sk: ['mecha'] },
    }),
    place(equippedCat, { name: 'mao', index: 2, ...FEET_POSITION, visibleOn: { sk: ['gun', 'melee'] } }),
    place(gunComp, {
      name: 'gun',
      index: 3,
      ...HAND_POSITION,
      scaleX: 0.85,
      scaleY: 0.85,
      visibleOn: { sk: ['gun', 'mecha'] },
      pages: { sk: { mecha: { y: HAND_POSITION.y - 62 } } },
    }),
    place(hpBar('HeroHp', camp, 110, 14), {
      name: 'hpBar',
      index: 4,
      x: FEET_POSITION.x - 55,
      y: -30,
      pages: { sk: { mecha: { y: -92 } } },
    }),
    place(bladeHolder, { name: 'daoComp', index: 5, ...HAND_POSITION, visibleOn: { sk: ['melee'] } }),
    picture(shield, { name: 'shield', ...FEET_POSITION, visible: false }),
    picture(parachute, { name: 'chute', x: FEET_POSITION.x, y: FEET_POSITION.y, alpha: 0 }),
  ],
  transitions: {
    t0: { steps: [{ part: 'mao', to: { alpha: 1 } }] },
    t1: swingTransition(1),
    t2: swingTransition(-1),
    fall: rotateTransition(-88, 0),
    rise: rotateTransition(0, 1),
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
