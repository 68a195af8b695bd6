import type { PartSource } from '#kit';
import {
  artAt,
  burstSteps,
  component,
  compose,
  floatingText,
  glow,
  groundShadow,
  healingCrosses,
  hitStar,
  hpBar,
  icon,
  label,
  picture,
  pingPong,
  place,
  rays,
  shape,
  text,
  whiteTextOn,
} from '#kit';
import { monsterPictures } from './monsters.ts';
import { sweets as p } from './palette.ts';

// The player and the monsters have their origin in the upper left corner. They can be hit anywhere within their size.

// ---- The player

const ROLE_SIZE = { width: 80, height: 116 } as const;
const pinnedToFeet = { x: ROLE_SIZE.width / 2, y: ROLE_SIZE.height, pin: ['middle', 'end'] } as const;
const pinnedToMiddle = {
  x: ROLE_SIZE.width / 2,
  y: ROLE_SIZE.height / 2,
  pin: ['middle', 'middle'],
} as const;
/** The bar is below the player's feet, because the names of touched monsters are above the head. */
const ROLE_HP_BAR = { width: 156, height: 26 } as const;

export const playerOnMap = component('Role', ROLE_SIZE.width, ROLE_SIZE.height, {
  clickThrough: true,
  parts: [
    shape('none', { name: 'bg', index: 0, ...ROLE_SIZE, pin: ['stretch', 'stretch'] }),
    place(component('RoleHolder', 0, 0, { clickThrough: true, parts: [] }), {
      name: 'sk',
      index: 1,
      ...pinnedToFeet,
    }),
    place(hpBar('RoleLife', p, ROLE_HP_BAR.width, ROLE_HP_BAR.height), {
      name: 'hpBar',
      index: 2,
      x: (ROLE_SIZE.width - ROLE_HP_BAR.width) / 2,
      y: ROLE_SIZE.height + 8,
      pin: ['middle', 'end'],
    }),
    picture(compose(glow(220, '#b8ffb0'), healingCrosses()), { name: 'cure', ...pinnedToMiddle, alpha: 0 }),
    picture(rays(300, '#fff1a8'), { name: 'rays', ...pinnedToMiddle, alpha: 0 }),
  ],
  transitions: {
    heal: {
      steps: [
        { part: 'cure', from: { alpha: 1, scaleX: 0.5, scaleY: 0.5 }, to: { scaleX: 1, scaleY: 1 }, ms: 400 },
        { part: 'cure', at: 400, to: { alpha: 0 }, ms: 350 },
      ],
    },
    up: {
      steps: [
        {
          part: 'rays',
          from: { alpha: 1, scaleX: 0.2, scaleY: 0.2, angle: 0 },
          to: { scaleX: 1, scaleY: 1 },
          ms: 350,
        },
        { part: 'rays', to: { angle: 90 }, ms: 1200, ease: 'linear' },
        { part: 'rays', at: 800, to: { alpha: 0 }, ms: 400 },
      ],
    },
  },
});

/** A pet on the map. Its origin is at its feet, and it looks to the left. */
export const PetFollower = label('PetFollower', 76, 76, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    picture(artAt(-30, -8, 60, 16, groundShadow(26, 6)), { x: 38, y: 74 }),
    picture(null, { name: 'icon', width: 76, height: 76, fit: 'contain' }),
  ],
});

// ---- Monsters, each on its own page

/** Area in which a monster can be hit. It is the same for all, so small ones can be hit from a short distance. */
export const MONSTER_SIZE = { width: 190, height: 160 } as const;
/** Heights of the drawn monsters, by page. */
const MONSTER_HEIGHTS = [84, 96, 136, 122, 150, 150, 124, 186, 172] as const;
/** The monster's number is to the left of its name, in the same line. */
const NAME_X = 74;
const monsterPage = (i: number) => `m${i + 1}`;
const monsterPages = MONSTER_HEIGHTS.map((_, i) => monsterPage(i));
/** Places a part at a distance above the head of the monster on the current page. */
const placedOverHead = (distance: number): Pick<PartSource, 'y' | 'pages'> => ({
  y: MONSTER_SIZE.height - MONSTER_HEIGHTS[0] - distance,
  pages: {
    c1: Object.fromEntries(
      MONSTER_HEIGHTS.map((height, i) => [monsterPage(i), { y: MONSTER_SIZE.height - height - distance }]),
    ),
  },
});

/** The visible part of a monster. Its origin is at the feet, so that it can be mirrored when the monster turns. */
const MonsterBody = component('MonsterBody', 0, 0, {
  clickThrough: true,
  controllers: { c1: monsterPages },
  parts: [
    picture(monsterPictures[0] ?? null, {
      name: 'body',
      pages: { c1: Object.fromEntries(monsterPictures.map((art, i) => [monsterPage(i), { art }])) },
    }),
  ],
  transitions: { breathe: pingPong('body', { scaleX: 1, scaleY: 1 }, { scaleX: 1.03, scaleY: 0.95 }, 520) },
});

export const Monster = component('Monster', MONSTER_SIZE.width, MONSTER_SIZE.height, {
  clickThrough: true,
  controllers: { c1: monsterPages },
  parts: [
    shape('none', { name: 'bg', index: 0, ...MONSTER_SIZE }),
    place(MonsterBody, {
      name: 'sk',
      index: 2,
      x: MONSTER_SIZE.width / 2,
      y: MONSTER_SIZE.height,
      followsParent: ['c1'],
    }),
    place(hpBar('MonsterLife', p, 120, 14, 'enemy'), {
      name: 'hpBar',
      index: 3,
      x: (MONSTER_SIZE.width - 120) / 2,
      visible: false,
      ...placedOverHead(20),
    }),
    text('', {
      name: 'nameTF',
      index: 4,
      x: NAME_X,
      width: MONSTER_SIZE.width - NAME_X,
      height: 32,
      ...whiteTextOn(p.hud, 24),
      align: 'left',
      ...placedOverHead(54),
    }),
    text('', {
      name: 'idTF',
      index: 5,
      width: NAME_X - 6,
      height: 32,
      ...whiteTextOn(p.hud, 22),
      align: 'right',
      ...placedOverHead(54),
    }),
    picture(hitStar(120, '#ffd65c'), {
      name: 'star',
      x: MONSTER_SIZE.width / 2,
      y: MONSTER_SIZE.height * 0.6,
      alpha: 0,
    }),
  ],
  transitions: {
    t0: {
      steps: [
        ...burstSteps('star'),
        { part: 'sk', from: { angle: 9, tint: '#ff9a9a' }, to: { angle: -6 }, ms: 110 },
        { part: 'sk', at: 110, to: { angle: 0, tint: '#ffffff' }, ms: 110 },
      ],
    },
  },
});

// ---- Coins and floating text

const COIN_SIZE = 40;
export const Coin = component('Coin', COIN_SIZE, COIN_SIZE, {
  clickThrough: true,
  parts: [picture(icon('noto:coin', COIN_SIZE), { name: 'coin', index: 0 })],
});

/** Text that rises above the player after a level-up. */
export const RisingLabel = floatingText('RisingLabel', '#fff0a8', '#b0407a');
