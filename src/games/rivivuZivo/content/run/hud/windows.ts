/*
 * Builds the two screens of a run and the three windows that interrupt or end it. A run screen
 * puts an empty map layer at index 0 and one or two HUDs above it. The windows for a defeat and a
 * loss place two scenes at the same spot, and the page of the controller "roleIndex" decides which
 * one is visible; a player alone gets the scene of the first player. The reward window has no such
 * controller, and its text "info" starts empty.
 */
import type { ComponentSource, PartSource } from '#kit';
import {
  component,
  darkText,
  place,
  primaryButton,
  shape,
  subtleButton,
  text,
  uiIcon,
  windowBackground,
} from '#kit';
import { campusPalette } from '../../palette.ts';
import { rolePages, roleTag } from '../people/roleTag.ts';
import {
  bossDefeated,
  ENDING_SCENE_WIDTH,
  firstPlayerDefeated,
  firstPlayerLoss,
  secondPlayerDefeated,
  secondPlayerLoss,
} from './endingScenes.ts';
import { duoHud, singlePlayerHud } from './hud.ts';

/**
 * Both run screens use this layer under the name "game". For two players, each HUD contains
 * another part called "game", so a lookup by that name depends on the parent it starts from.
 */
const mapLayer = component('RunMap', 1280, 720, { clickThrough: true, parts: [] });

/** The screen of a run for one player. */
export const gameWnd = component('GameWnd', 1280, 720, {
  id: 'nayu89',
  parts: [
    place(mapLayer, { name: 'game', index: 0 }),
    place(singlePlayerHud, { name: 'gameUI', index: 1, pin: ['stretch', 'stretch'] }),
  ],
});

/**
 * The screen of a run for two players. The window sets the positions of both halves when the width of the screen is
 * known.
 */
export const gameWndDb = component('GameWndDb', 1280, 720, {
  parts: [
    place(mapLayer, { name: 'game', index: 0 }),
    place(duoHud, { name: 'gameUI0', index: 1 }),
    place(duoHud, { name: 'gameUI1', index: 2, x: 640 }),
    shape('rect', { x: 637, width: 6, height: 720, color: '#1d2b2a', pin: ['middle', 'stretch'] }),
  ],
});

const [WIDTH, HEIGHT] = [620, 400];
/**
 * The frame starts 40 below the top of the window and is 40 shorter, so it ends exactly at the
 * lower edge.
 */
const windowFrame = (title: string) => ({ title, x: 0, y: 40, width: WIDTH, height: HEIGHT - 40 });
/**
 * The default of 206 is where the scene ends: it starts at 90 and is 116 high. The text then
 * reaches to 282, which leaves 14 above the buttons.
 */
const message = (caption: string, y = 206) =>
  text(caption, { x: 50, y, width: WIDTH - 100, height: 76, ...darkText(campusPalette, 26) });
/**
 * The constant tuple lets the size be spread into the width and height arguments; a plain number
 * array would not type-check there. Two buttons side by side cover 60 to 290 and 330 to 560, which
 * is symmetric in a window 620 wide.
 */
const BUTTON_SIZE = [230, 76] as const;
const buttonRow = { y: 296 } as const;
/**
 * Centres the scene with (620 - 540) / 2 = 40 on each side. A different scene height also requires
 * a new y for the message.
 */
const scenePosition = { x: (WIDTH - ENDING_SCENE_WIDTH) / 2, y: 90 } as const;

/** Shows the defeated player with their number. */
const sceneOfRole = (firstPlayerScene: ComponentSource, secondPlayerScene: ComponentSource): PartSource[] => [
  place(firstPlayerScene, { ...scenePosition, visibleOn: { roleIndex: ['alone', 'first'] } }),
  place(secondPlayerScene, { ...scenePosition, visibleOn: { roleIndex: ['second'] } }),
  roleTag({ x: WIDTH / 2 + 130, y: 144, scaleX: 1.4, scaleY: 1.4 }),
];

/** Offers a revival for a video. */
export const relifeWnd = component('RelifeWnd', WIDTH, HEIGHT, {
  controllers: { roleIndex: rolePages },
  parts: [
    windowBackground('RelifeGround', campusPalette, windowFrame('倒下了！'), [
      message('看段视频，满血复活\n放弃就会丢掉武器和背包'),
    ]),
    place(primaryButton('RelifeButton', campusPalette, ...BUTTON_SIZE, uiIcon('video', 40)), {
      name: 'relifebtn',
      index: 2,
      x: WIDTH / 2 + 20,
      ...buttonRow,
      title: '复活',
    }),
    place(subtleButton('GiveUpButton', campusPalette, ...BUTTON_SIZE), {
      name: 'homeBtn',
      index: 3,
      x: WIDTH / 2 - 250,
      ...buttonRow,
      title: '放弃',
    }),
    ...sceneOfRole(firstPlayerDefeated, secondPlayerDefeated),
  ],
});

/** Opens when a player gives up. */
export const failWnd = component('FailWnd', WIDTH, HEIGHT, {
  controllers: { roleIndex: rolePages },
  parts: [
    windowBackground('FailGround', campusPalette, windowFrame('行动失败'), [
      message('武器和背包都丢了\n备用的武器放仓库，就不会丢'),
    ]),
    place(primaryButton('FailButton', campusPalette, ...BUTTON_SIZE, uiIcon('home', 40)), {
      name: 'okbtn',
      index: 2,
      x: (WIDTH - BUTTON_SIZE[0]) / 2,
      ...buttonRow,
      title: '回家',
    }),
    ...sceneOfRole(firstPlayerLoss, secondPlayerLoss),
  ],
});

/** Opens when the boss is dead. */
export const rewardWnd = component('RewardWnd', WIDTH, HEIGHT, {
  parts: [
    windowBackground('RewardGround', campusPalette, windowFrame('击败首领！'), [
      place(bossDefeated, scenePosition),
    ]),
    place(primaryButton('RewardButton', campusPalette, ...BUTTON_SIZE), {
      name: 'okbtn',
      index: 1,
      x: (WIDTH - BUTTON_SIZE[0]) / 2,
      ...buttonRow,
      title: '收下',
    }),
    text('', {
      name: 'info',
      index: 2,
      x: 50,
      y: 206,
      width: WIDTH - 100,
      height: 76,
      ...darkText(campusPalette, 32),
    }),
  ],
});
