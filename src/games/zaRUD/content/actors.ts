import type { PartSource } from '#kit';
import {
  artAt,
  burst,
  component,
  compose,
  floatingText,
  glow,
  groundShadow,
  healing,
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
import { foePictures } from './foes.ts';
import { sweets as p } from './palette.ts';

// All lie by their left upper corner: what they cover is what is hit.

// ---- The player's role

const ROLE = { width: 80, height: 116 } as const;
const atFeet = { x: ROLE.width / 2, y: ROLE.height, pin: ['middle', 'end'] } as const;
const atHeart = { x: ROLE.width / 2, y: ROLE.height / 2, pin: ['middle', 'middle'] } as const;
/** Below his feet: over his head are the names of those on whom he stands. */
const LIFE = { width: 156, height: 26 } as const;

export const Role = component('Role', ROLE.width, ROLE.height, {
  clickThrough: true,
  parts: [
    shape('none', { name: 'bg', index: 0, ...ROLE, pin: ['stretch', 'stretch'] }),
    place(component('RoleHolder', 0, 0, { clickThrough: true, parts: [] }), {
      name: 'sk',
      index: 1,
      ...atFeet,
    }),
    place(hpBar('RoleLife', p, LIFE.width, LIFE.height), {
      name: 'hpBar',
      index: 2,
      x: (ROLE.width - LIFE.width) / 2,
      y: ROLE.height + 8,
      pin: ['middle', 'end'],
    }),
    picture(compose(glow(220, '#b8ffb0'), healing()), { name: 'cure', ...atHeart, alpha: 0 }),
    picture(rays(300, '#fff1a8'), { name: 'rays', ...atHeart, alpha: 0 }),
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

/** Follows its owner, held by its feet, and looks to the left. */
export const PetFollower = label('PetFollower', 76, 76, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    picture(artAt(-30, -8, 60, 16, groundShadow(26, 6)), { x: 38, y: 74 }),
    picture(null, { name: 'icon', width: 76, height: 76, fit: 'contain' }),
  ],
});

// ---- Monsters: each has a page of its own

/** As far as its blow reaches; the small ones are hit from a little aside. */
export const MONSTER = { width: 190, height: 160 } as const;
/** How high each of them stands. */
const HEIGHTS = [84, 96, 136, 122, 150, 150, 124, 186, 172] as const;
/** The number stands before the name, in one line. */
const NAME_X = 74;
const pageOf = (i: number) => `m${i + 1}`;
const pages = HEIGHTS.map((_, i) => pageOf(i));
/** Something over the head, whoever shows it. */
const overHead = (y: number): Pick<PartSource, 'y' | 'pages'> => ({
  y: MONSTER.height - HEIGHTS[0] - y,
  pages: {
    c1: Object.fromEntries(HEIGHTS.map((height, i) => [pageOf(i), { y: MONSTER.height - height - y }])),
  },
});

/** What is seen of it: held by its feet, it turns to whoever strikes. */
const MonsterBody = component('MonsterBody', 0, 0, {
  clickThrough: true,
  controllers: { c1: pages },
  parts: [
    picture(foePictures[0] ?? null, {
      name: 'body',
      pages: { c1: Object.fromEntries(foePictures.map((art, i) => [pageOf(i), { art }])) },
    }),
  ],
  transitions: { breathe: pingPong('body', { scaleX: 1, scaleY: 1 }, { scaleX: 1.03, scaleY: 0.95 }, 520) },
});

export const Monster = component('Monster', MONSTER.width, MONSTER.height, {
  clickThrough: true,
  controllers: { c1: pages },
  parts: [
    shape('none', { name: 'bg', index: 0, ...MONSTER }),
    place(MonsterBody, {
      name: 'sk',
      index: 2,
      x: MONSTER.width / 2,
      y: MONSTER.height,
      followsParent: ['c1'],
    }),
    place(hpBar('MonsterLife', p, 120, 14, 'enemy'), {
      name: 'hpBar',
      index: 3,
      x: (MONSTER.width - 120) / 2,
      visible: false,
      ...overHead(20),
    }),
    text('', {
      name: 'nameTF',
      index: 4,
      x: NAME_X,
      width: MONSTER.width - NAME_X,
      height: 32,
      ...whiteTextOn(p.hud, 24),
      align: 'left',
      ...overHead(54),
    }),
    text('', {
      name: 'idTF',
      index: 5,
      width: NAME_X - 6,
      height: 32,
      ...whiteTextOn(p.hud, 22),
      align: 'right',
      ...overHead(54),
    }),
    picture(hitStar(120, '#ffd65c'), {
      name: 'star',
      x: MONSTER.width / 2,
      y: MONSTER.height * 0.6,
      alpha: 0,
    }),
  ],
  transitions: {
    t0: {
      steps: [
        ...burst('star'),
        { part: 'sk', from: { angle: 9, tint: '#ff9a9a' }, to: { angle: -6 }, ms: 110 },
        { part: 'sk', at: 110, to: { angle: 0, tint: '#ffffff' }, ms: 110 },
      ],
    },
  },
});

// ---- What rises and falls

const COIN = 40;
export const Coin = component('Coin', COIN, COIN, {
  clickThrough: true,
  parts: [picture(icon('noto:coin', COIN), { name: 'coin', index: 0 })],
});

/** Words that rise from somebody. */
export const RisingLabel = floatingText('RisingLabel', '#fff0a8', '#b0407a');
