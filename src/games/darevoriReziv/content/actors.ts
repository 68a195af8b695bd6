import {
  component,
  explosionFrames,
  hpBar,
  label,
  picture,
  place,
  puffFrames,
  shape,
  text,
  whiteTextOn,
} from '#kit';
import { goodsPictures } from './goods.ts';
import { dusk } from './palette.ts';

// The game adds the figures of the player and of monsters to the part `sk`, which is between their feet.

const PLAYER_SIZE = { width: 60, height: 130 } as const;

export const Player = component('Player', PLAYER_SIZE.width, PLAYER_SIZE.height, {
  clickThrough: true,
  parts: [shape('none', { name: 'sk', index: 1, x: PLAYER_SIZE.width / 2, y: PLAYER_SIZE.height })],
});

/** The game replaces this size with the one in the monster table. */
export const Monster = component('Monster', 60, 140, {
  clickThrough: true,
  parts: [
    shape('none', { name: 'sk', index: 1, x: 30, y: 140, pin: ['middle', 'end'] }),
    place(hpBar('MonsterHp', dusk, 96, 13, 'enemy'), {
      name: 'hpBar',
      index: 2,
      x: -18,
      y: -24,
      pin: ['middle', 'start'],
    }),
  ],
});

/** The area that an attack hits. Only projectiles have a picture. */
export const BulletLabel = label('BulletLabel', 70, 24, {
  clickThrough: true,
  anchor: [0.5, 0.5],
  parts: [
    shape('none', { name: 'bg', index: 0, width: 70, height: 24, pin: ['stretch', 'stretch'] }),
    picture(null, { name: 'icon', width: 70, height: 24, pin: ['stretch', 'stretch'] }),
  ],
});

/** Not used by the game, which shows damage with `showDamage`. But the package must contain this component. */
export const HurtLabel = label('HurtLabel', 120, 40, {
  anchor: [0.5, 1],
  parts: [text('', { name: 'title', width: 120, height: 40, ...whiteTextOn('#7a2a12', 30) })],
  transitions: { t0: { steps: [{ part: 'title', from: { y: 0 }, to: { y: -60, alpha: 0 }, ms: 600 }] } },
});

/** Pictures of items that monsters drop, by item id. 0 stands for coins. */
const dropPictures = {
  0: 'coin',
  13: 'tooth',
  14: 'bones',
  15: 'ruby',
  16: 'scale',
  17: 'frostHeart',
  18: 'darkStar',
} as const;
const DROP_SIZE = 56;

/** An item that a monster has dropped, with its number above. The controller `c1` has a page for each item. */
export const DropLabel = label('DropLabel', DROP_SIZE, DROP_SIZE, {
  clickThrough: true,
  anchor: [0.5, 1],
  controllers: { c1: Object.keys(dropPictures) },
  parts: [
    picture(goodsPictures.coin!, {
      name: 'goods',
      x: DROP_SIZE / 2,
      y: DROP_SIZE / 2,
      width: DROP_SIZE,
      height: DROP_SIZE,
      anchor: [0.5, 0.5],
      pages: {
        c1: Object.fromEntries(
          Object.entries(dropPictures).map(([id, name]) => [id, { art: goodsPictures[name]! }]),
        ),
      },
    }),
    text('', {
      name: 'title',
      x: -20,
      y: -34,
      width: DROP_SIZE + 40,
      height: 36,
      ...whiteTextOn('#5a3a1c', 26),
    }),
  ],
  transitions: {
    t0: {
      autoplay: 1,
      steps: [
        { part: 'goods', from: { y: -60, scaleX: 0.4, scaleY: 0.4 }, to: { scaleX: 1, scaleY: 1 }, ms: 180 },
        { part: 'goods', to: { y: DROP_SIZE / 2 }, ms: 460, ease: 'bounceOut' },
      ],
    },
  },
});

/** Explosions that are shown when an ordinary monster (`puff`) or a boss (`boom`) dies. */
export const clips = {
  puff: { frames: puffFrames(), interval: 50 },
  boom: { frames: explosionFrames(300, '#ffb04a'), interval: 60 },
};
