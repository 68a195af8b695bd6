/*
 * Builds the whole game screen: the scene at the back, and over it the pause button, the enemy's
 * life bar and the drag hint. What can change is kept in controllers, such as `thirds` for the
 * life bar, whose pages decide which pictures are visible. The hint is moved by its `drag`
 * transition instead, which fades its parts in and out again within 2150 ms.
 */
import {
  barFill,
  barTrack,
  button,
  component,
  hintLine,
  hudButtonFace,
  icon,
  picture,
  pinnedCenter,
  pinnedRight,
  place,
  progressBar,
  uiIcon,
} from '#kit';
import { cast } from '#shell/content/cast/cast';
import { portrait } from '#shell/content/cast/portrait';
import { night } from './palette.ts';
import { scene } from './scene.ts';

/** The pause button in the corner. */
export const pauseButton = button('signButton', 60, 60, {
  controllers: { c1: ['pause', 'play'], is: ['on', 'off'] },
  parts: [
    picture(hudButtonFace(night, 60), { pages: { is: { off: { alpha: 0.5 } } } }),
    picture(uiIcon('pause', 48), { x: 6, y: 6, pages: { c1: { play: { art: uiIcon('play', 48) } } } }),
  ],
});

const [BAR_WIDTH, BAR_HEIGHT] = [300, 34];
const BAR_RIM = 4;
/** Space between the three parts of the life bar. */
const LIFE_PART_GAP = 5;
/**
 * The rim and the gaps are taken off first: (300 - 8 - 10) / 3 = 94. The parts then start at x 4,
 * 103 and 202, and the last one ends at 296, which leaves the same rim of 4 on the right.
 */
const LIFE_PART_WIDTH = (BAR_WIDTH - BAR_RIM * 2 - LIFE_PART_GAP * 2) / 3;
/**
 * The page is the number of parts that are left. Part `i` is visible on the pages after `i`, so on
 * page `2` the parts 0 and 1 remain, the right one goes first, and page `0` shows none.
 */
const lifeBarPages = ['0', '1', '2', '3'] as const;

/** The enemy's life in three parts. Each ram removes one. */
const lifeBar = progressBar('lifeBar', BAR_WIDTH, BAR_HEIGHT, {
  controllers: { thirds: lifeBarPages },
  parts: [
    picture(barTrack(night.hud, BAR_HEIGHT), { width: BAR_WIDTH }),
    ...[0, 1, 2].map((i) =>
      picture(barFill('#ff4f6d', BAR_HEIGHT - BAR_RIM * 2), {
        x: BAR_RIM + i * (LIFE_PART_WIDTH + LIFE_PART_GAP),
        y: BAR_RIM,
        width: LIFE_PART_WIDTH,
        visibleOn: { thirds: lifeBarPages.slice(i + 1) },
      }),
    ),
    picture(portrait(cast.villain, '#8b7cf0', { face: 'shout' }), { x: 0, y: BAR_HEIGHT / 2 }),
  ],
});

/**
 * The hand swings around this point, from y 390 up to 300, down to 480 and back, so a repeat
 * starts where the last run ended. The arrows at 260 and 520 lie beyond both turning points.
 */
const HAND_POSITION = { x: 400, y: 390 } as const;
const HINT_WIDTH = 500;

/** Shows how to drag the hero, and the goal of the game at the top. */
const dragHint = component('dragHint', 1280, 720, {
  clickThrough: true,
  parts: [
    place(hintLine('ChaseHint', night, HINT_WIDTH), {
      x: (1280 - HINT_WIDTH) / 2,
      y: 26,
      title: '上下拖动：躲开障碍，撞倒他三次！',
      ...pinnedCenter,
    }),
    picture(uiIcon('up', 70), {
      name: 'up',
      x: HAND_POSITION.x,
      y: HAND_POSITION.y - 130,
      anchor: [0.5, 0.5],
      alpha: 0,
    }),
    picture(uiIcon('down', 70), {
      name: 'down',
      x: HAND_POSITION.x,
      y: HAND_POSITION.y + 130,
      anchor: [0.5, 0.5],
      alpha: 0,
    }),
    picture(icon('noto:backhand-index-pointing-up', 96), {
      name: 'hand',
      ...HAND_POSITION,
      anchor: [0.4, 0.1],
      alpha: 0,
    }),
  ],
  transitions: {
    drag: {
      autoplay: -1,
      steps: [
        ...['up', 'down', 'hand'].map((part) => ({ part, to: { alpha: 0.95 }, ms: 250 })),
        { part: 'hand', at: 250, to: { y: HAND_POSITION.y - 90 }, ms: 450, ease: 'sineInOut' },
        { part: 'hand', at: 700, to: { y: HAND_POSITION.y + 90 }, ms: 800, ease: 'sineInOut' },
        { part: 'hand', at: 1500, to: { y: HAND_POSITION.y }, ms: 400, ease: 'sineInOut' },
        ...['up', 'down', 'hand'].map((part) => ({ part, at: 1900, to: { alpha: 0 }, ms: 250 })),
      ],
    },
  },
});

/**
 * The hint covers the whole screen, so it must not be touchable, or it would take the touches
 * meant for the parts below it.
 */
export const gameComp = component('gameComp', 1280, 720, {
  parts: [
    place(scene, { name: 'Scene', index: 0, pin: ['stretch', 'stretch'] }),
    place(pauseButton, { name: 'pauseBtn', index: 1, x: 1196, y: 22, ...pinnedRight }),
    place(lifeBar, { name: 'superBar1', index: 2, x: 60, y: 35, value: 2, max: 2, touchable: false }),
    place(dragHint, { name: 'hint', touchable: false, pin: ['stretch', 'stretch'] }),
  ],
});
