/*
 * Assembles the game scene from named, layered parts, and defines the fish and the piece of
 * fishing line as components of their own. The `index` values run from the map at 0 to the coins
 * at 12 and must agree with the order of the list. Transitions address their targets by part name,
 * so renaming a part means changing its steps too. The `c1` controller has one page per sea and
 * tints the front waves here with that sea's colour at the horizon. Visitors, thrown meat and
 * coins all take their x position from `VISITOR_X`, which keeps them lined up.
 */
import { art, box, component, hpBar, icon, label, picture, pinnedRight, place, shape } from '#kit';
import { openSea } from '../palette.ts';
import { BOAT_POSITION, boat } from './boat.ts';
import { DECK_Y, HOOK_POINT, SCENE_HEIGHT, SCENE_WIDTH, VISITOR_X, WATERLINE_Y } from './sceneLayout.ts';
import { bySea, seaPages } from './seas.ts';
import { signs } from './signs.ts';
import { seaMap } from './water.ts';
import { waveMotion, waveRow } from './waves.ts';

/**
 * Makes an empty layer as large as the scene. The layers for lines and fish lie above the boat,
 * the signs and the player, so they are click-through and don't block what is below them.
 */
const emptyLayer = (name: string) =>
  component(name, SCENE_WIDTH, SCENE_HEIGHT, { clickThrough: true, parts: [] });

/** The origin is at the player's feet. The game adds the animated figure. */
const player = component('PlayerComp', 80, 150, {
  anchor: [0.5, 1],
  clickThrough: true,
  controllers: { dir: ['stand', 'walk'] },
  parts: [],
});

/**
 * The positions inside the hook derive from this size. With 56 px the line hangs at x 28, the tip
 * is at [28, 48] and the ball point is in the middle at [28, 28]. The line starts with height 0
 * and is anchored at its bottom end, so a greater height extends it upwards while its lower end
 * stays at the eye.
 */
const HOOK_SIZE = 56;

/** The origin is the hook's eye, where the fishing line ends. The line grows upwards from there. */
const hook = label('HookComp', HOOK_SIZE, HOOK_SIZE, {
  anchor: [0.5, 0],
  clickThrough: true,
  parts: [
    picture(art(4, 16, box(0, 0, 4, 16, 0, '#ffffff')), {
      name: 'line',
      fit: 'stretch',
      x: HOOK_SIZE / 2,
      width: 3,
      height: 0,
      anchor: [0.5, 1],
    }),
    picture(null, { name: 'icon', width: HOOK_SIZE, height: HOOK_SIZE }),
    shape('none', { name: 'hookTip', x: HOOK_SIZE / 2, y: HOOK_SIZE - 8 }),
    shape('none', { name: 'ballPoint', x: HOOK_SIZE / 2, y: HOOK_SIZE / 2 }),
  ],
});

/** A piece of fishing line. It is opaque, because each piece overlaps the one before. */
export const linePiece = component('LinePiece', 3, 12, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    picture(art(4, 16, box(0, 0, 4, 16, 0, '#e9eff6')), {
      width: 3,
      height: 12,
      fit: 'stretch',
    }),
  ],
});

/** Margin around a fish in which the hook's tip touches it, px: the hook is wider than its tip. */
const TOUCH_MARGIN = 16;

/** The points pt0 to pt3 mark the corners, also when the game resizes a fish to fit its picture. */
export const fishItem = component('Fish', 100, 60, {
  className: 'FishItem',
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [
    picture(null, {
      name: 'img',
      x: 50,
      y: 30,
      width: 100,
      height: 60,
      anchor: [0.5, 0.5],
      pin: ['stretch', 'stretch'],
    }),
    shape('none', { name: 'pt0', x: -TOUCH_MARGIN, y: -TOUCH_MARGIN, pin: ['start', 'start'] }),
    shape('none', { name: 'pt1', x: 100 + TOUCH_MARGIN, y: -TOUCH_MARGIN, ...pinnedRight }),
    shape('none', { name: 'pt2', x: 100 + TOUCH_MARGIN, y: 60 + TOUCH_MARGIN, pin: ['end', 'end'] }),
    shape('none', { name: 'pt3', x: -TOUCH_MARGIN, y: 60 + TOUCH_MARGIN, pin: ['start', 'end'] }),
    place(hpBar('FishLife', openSea, 90, 14, 'enemy'), {
      name: 'life',
      x: 50,
      y: 30,
      anchor: [0.5, 5],
      pin: ['middle', 'middle'],
      visible: false,
    }),
  ],
});

/** The pages are large, medium and small pieces. */
const meat = component('Meat', 90, 90, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  controllers: { lv: ['0', '1', '2'] },
  parts: [
    picture(icon('noto:cut-of-meat', 90), {
      x: 45,
      y: 45,
      anchor: [0.5, 0.5],
      pages: { lv: { 1: { scaleX: 0.78, scaleY: 0.78 }, 2: { scaleX: 0.58, scaleY: 0.58 } } },
    }),
  ],
});

/**
 * The large coin is listed first, so the two smaller ones overlap it. It spans x 28 to 92, which
 * centres it in the 120 px width.
 */
const coinPile = component('Cash', 120, 100, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  controllers: { c1: ['0'] },
  parts: [
    picture(icon('noto:coin', 64), { name: 'icon', x: 28 }),
    picture(icon('noto:coin', 50), { x: 0, y: 40 }),
    picture(icon('noto:coin', 50), { x: 68, y: 42 }),
  ],
});

/**
 * How far thrown meat rises above its starting point. In `feeding`, x moves at a constant speed
 * for 620 ms while y goes from 400 up to 310 in 300 ms and down to 450 in the next 320 ms, which
 * together make an arc. The two vertical steps must add up to the time of the horizontal one, or
 * the meat lands before or after it reaches the visitor. It then fades out within 60 ms.
 */
const THROW_HEIGHT = 90;

/**
 * The whole scene from back to front: the sea, the boat with the player and its visitors, and everything under water.
 */
export const gameScene = component('GameScene', SCENE_WIDTH, SCENE_HEIGHT, {
  controllers: { c1: seaPages },
  parts: [
    place(seaMap, { name: 'map', index: 0 }),
    place(boat, { name: 'boat', index: 1, ...BOAT_POSITION }),
    place(component('HungerComp', 10, 10, { clickThrough: true, parts: [] }), {
      name: 'hungerComp',
      index: 2,
      x: VISITOR_X,
      y: WATERLINE_Y + 18,
    }),
    place(signs, { name: 'signs', index: 3 }),
    place(player, { name: 'player', index: 4, x: 1470, y: DECK_Y + 2 }),
    {
      ...waveRow('#ffffff', SCENE_WIDTH, {
        name: 'front',
        y: WATERLINE_Y - 6,
        height: 70,
        alpha: 0.3,
        foam: 0.85,
      }),
      index: 5,
      pages: { c1: bySea((sea) => ({ tint: sea.surface[0] })) },
    },
    place(emptyLayer('LineComp'), { name: 'lineComp', index: 6 }),
    place(emptyLayer('FishComp'), { name: 'fishComp', index: 7 }),
    place(hook, { name: 'hook', index: 8, ...HOOK_POINT, visible: false }),
    shape('none', { name: 'dark', index: 9, alpha: 0 }),
    shape('none', { name: 'hookPoint', index: 10, ...HOOK_POINT }),
    place(meat, { name: 'meat', index: 11, x: 1660, y: 400, alpha: 0 }),
    place(coinPile, { name: 'cash', index: 12, x: VISITOR_X, y: 470, alpha: 0 }),
  ],
  transitions: {
    moveIn: {
      steps: [
        {
          part: 'hungerComp',
          from: { x: SCENE_WIDTH + 200 },
          to: { x: VISITOR_X },
          ms: 1800,
          ease: 'quadOut',
        },
      ],
    },
    moveOut: {
      steps: [
        {
          part: 'hungerComp',
          from: { x: VISITOR_X },
          to: { x: SCENE_WIDTH + 200 },
          ms: 1400,
          ease: 'quadIn',
        },
      ],
    },
    feeding: {
      steps: [
        {
          part: 'meat',
          from: { x: 1660, y: 400, alpha: 1, angle: 0 },
          to: { x: VISITOR_X - 40, angle: 320 },
          ms: 620,
          ease: 'linear',
        },
        { part: 'meat', to: { y: 400 - THROW_HEIGHT }, ms: 300, ease: 'quadOut' },
        { part: 'meat', at: 300, to: { y: 450 }, ms: 320, ease: 'quadIn' },
        { part: 'meat', at: 620, to: { alpha: 0 }, ms: 60 },
        { part: 'meat', at: 1300, to: { alpha: 0 } },
      ],
    },
    getCash: {
      steps: [
        {
          part: 'cash',
          from: { y: 470, alpha: 1, scaleX: 0.4, scaleY: 0.4 },
          to: { y: 320, scaleX: 1, scaleY: 1 },
          ms: 520,
          ease: 'backOut',
        },
        { part: 'cash', at: 700, to: { alpha: 0, y: 250 }, ms: 300 },
      ],
    },
    langMove1: waveMotion('front', 4200),
  },
});
