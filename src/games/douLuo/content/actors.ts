import type { StepSource } from '#kit';
import {
  artAt,
  burstSteps,
  component,
  disc,
  faded,
  floatingText,
  groundShadow,
  hitStar,
  hpBar,
  icon,
  label,
  picture,
  pingPong,
  place,
  radialGradient,
  shape,
  slashArc,
  stroke,
  text,
  whiteTextOn,
} from '#kit';
import { valley as p } from './palette.ts';

// The position of a character is the point between its feet.

// ---- The player

const PLAYER_SIZE = { width: 80, height: 110 } as const;
/** Position of the hand until the figure is loaded. */
const HAND_POSITION = { x: 66, y: 62 } as const;
const WEAPON_SIZE = 88;
/** Above the hair. */
const HP_BAR = { width: 112, height: 22, y: -50 } as const;

const protectionAura = artAt(
  -74,
  -146,
  148,
  160,
  disc(0, -62, 72, radialGradient(faded('#a8f0ff', 0), faded('#a8f0ff', 0.16), faded('#58c7ff', 0.6))) +
    disc(0, -62, 70, 'none', stroke('#e6fbff', 4, 0.9)),
);

/** Items are held at their lower left corner, where long weapons have their grip. */
export const player = component('PlayerComp', PLAYER_SIZE.width, PLAYER_SIZE.height, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    shape('none', { name: 'bg', index: 0, ...PLAYER_SIZE }),
    picture(null, {
      name: 'wpIcon',
      index: 1,
      ...HAND_POSITION,
      width: WEAPON_SIZE,
      height: WEAPON_SIZE,
      anchor: [0.16, 0.84],
      fit: 'contain',
    }),
    place(
      { ...hpBar('PlayerLife', p, HP_BAR.width, HP_BAR.height), titleFormat: 'value' },
      {
        name: 'hpBar',
        index: 2,
        x: PLAYER_SIZE.width / 2,
        y: HP_BAR.y,
        anchor: [0.5, 0],
      },
    ),
    picture(protectionAura, {
      name: 'safe',
      x: PLAYER_SIZE.width / 2,
      y: PLAYER_SIZE.height,
      visible: false,
    }),
    picture(slashArc(150, '#ffe27a'), { name: 'arc', x: PLAYER_SIZE.width + 20, y: 50, alpha: 0 }),
  ],
  transitions: {
    atkT: {
      steps: [
        { part: 'wpIcon', to: { angle: -75 }, ms: 60, ease: 'quadOut' },
        { part: 'wpIcon', at: 60, to: { angle: 95 }, ms: 90, ease: 'quadIn' },
      ],
    },
    rest: {
      steps: [
        {
          part: 'arc',
          from: { alpha: 1, scaleX: 0.7, scaleY: 0.9 },
          to: { scaleX: 1.1, scaleY: 1.1 },
          ms: 90,
        },
        { part: 'arc', at: 90, to: { alpha: 0 }, ms: 80 },
        { part: 'wpIcon', at: 60, to: { angle: 0 }, ms: 150, ease: 'quadOut' },
      ],
    },
  },
});

// ---- Monsters

/** Sways from one foot to the other with small hops. */
const waddle: readonly StepSource[] = [
  { angle: 0, y: 92 },
  { angle: 4, y: 100 },
  { angle: 0, y: 92 },
  { angle: -4, y: 100 },
].map((to, i) => ({ part: 'icon', at: i * 170, to, ms: 170, ease: i % 2 ? 'sineIn' : 'sineOut' }));

/** Gets the size of its picture. */
export const monsterPicture = component('MonsterIcon', 100, 100, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [picture(null, { name: 'icon', x: 50, y: 100, anchor: [0.5, 1], pin: ['middle', 'end'] })],
  transitions: { waddle: { autoplay: -1, steps: waddle } },
});

const MONSTER_SIZE = 100;
/** A monster with its name and HP bar. */
export const monsterWithHpBar = component('MonsterComp', MONSTER_SIZE, MONSTER_SIZE, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    picture(artAt(-60, -14, 120, 28, groundShadow(54, 11)), {
      name: 'bg',
      index: 0,
      x: MONSTER_SIZE / 2,
      y: MONSTER_SIZE,
      pin: ['middle', 'end'],
    }),
    place(hpBar('MonsterLife', p, 104, 12, 'enemy'), {
      name: 'hpBar',
      index: 1,
      x: (MONSTER_SIZE - 104) / 2,
      y: -20,
      pin: ['middle', 'start'],
    }),
    place(monsterPicture, {
      name: 'icon',
      index: 2,
      x: MONSTER_SIZE / 2,
      y: MONSTER_SIZE,
      pin: ['middle', 'end'],
    }),
    text('', {
      name: 'nameTF',
      index: 3,
      x: (MONSTER_SIZE - 160) / 2,
      y: -52,
      width: 160,
      height: 32,
      ...whiteTextOn(p.hud, 22),
      pin: ['middle', 'start'],
    }),
    picture(hitStar(110, '#ffd65c'), {
      name: 'star',
      x: MONSTER_SIZE / 2,
      y: MONSTER_SIZE / 2,
      alpha: 0,
      pin: ['middle', 'middle'],
    }),
  ],
  transitions: {
    bite: {
      steps: [
        { part: 'icon', to: { y: MONSTER_SIZE - 26 }, ms: 90, ease: 'quadOut' },
        { part: 'icon', at: 90, to: { y: MONSTER_SIZE }, ms: 120, ease: 'quadIn' },
      ],
    },
    hit: {
      steps: [...burstSteps('star')],
    },
  },
});

// ---- Loot: the soul floats above the coin

const SOUL_SIZE = 76;
/** A soul. The player picks it up with a button. */
export const droppedSoul = label('HunComp', SOUL_SIZE, SOUL_SIZE, {
  id: 'xi8mp0',
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    picture(artAt(-26, -8, 52, 16, groundShadow(22, 6)), {
      name: 'bg',
      index: 0,
      x: SOUL_SIZE / 2,
      y: SOUL_SIZE,
    }),
    picture(null, { name: 'icon', width: SOUL_SIZE, height: SOUL_SIZE, y: -14, fit: 'contain' }),
  ],
  transitions: { float: pingPong('icon', { y: -10 }, { y: -22 }, 700) },
});

/** The coin is drawn around the point that the player has to touch. */
export const droppedCoins = label('CoinComp', 64, 60, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    picture(icon('noto:coin', 40), { x: 12, y: 40 }),
    text('', { name: 'title', x: -8, y: 60, width: 80, height: 28, ...whiteTextOn(p.hud, 22) }),
  ],
});

/** Text that rises from the player, for example "attack +1". */
export const soulGainLabel = floatingText('HurtLabel', '#b8ffd0', '#1f6a5a');
