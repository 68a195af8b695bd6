/*
 * Defines the game's dialogs: pause, death, revival, trial start, selling, video rewards and item
 * information. Most share one size and a set of button positions, and differ in their controllers,
 * whose pages switch texts, pictures and visibility. Scenes with pages of their own follow the
 * controller of the dialog around them, so the page names must agree. Texts with {value} are
 * templates for a number or text that is set later.
 */
import {
  coinWindfall,
  component,
  gemWindfall,
  pauseWindow,
  picture,
  place,
  primaryButton,
  text,
  uiIcon,
  windowCloseButton,
} from '#kit';
import { largeItemSlot } from '../goods/slots.ts';
import { wild } from '../palette.ts';
import { duoDeathScene, SCENE_SIZE, soloDeathScene, trialStartScene } from './deathScenes.ts';
import { itemKinds, textLine, usageText } from './itemTexts.ts';
import { pauseScene } from './pauseScene.ts';
import {
  coinIcon,
  darkTextStyle,
  dialogBackground,
  dialogFrame,
  diamondIcon,
  innerPanelAt,
  plainButton,
  textBlock,
  tradeButton,
  videoButton,
} from './windowParts.ts';

const [WIDTH, HEIGHT] = [620, 420] as const;
/**
 * Buttons are 230 wide. In a window of 620 the left one covers 60 to 290 and the right one 330 to
 * 560, which leaves 40 between them and 60 on either side.
 */
const leftButtonPosition = { x: WIDTH / 2 - 250, y: 316 } as const;
const rightButtonPosition = { x: WIDTH / 2 + 20, y: 316 } as const;
/**
 * For a dialog with a single button: (620 - 230) / 2 puts it at x 195.
 */
const middleButtonPosition = { x: (WIDTH - 230) / 2, y: 316 } as const;

/**
 * The button indexes match those of the death dialog, where homeBtn also has 4 and the other
 * button 3.
 */
const basicPauseWnd = pauseWindow('PauseWnd', wild, {
  homeButtonName: 'homeBtn',
  resumeButtonName: 'reBtn',
  homeButtonIndex: 4,
  resumeButtonIndex: 3,
  illustration: { scene: pauseScene, note: '怪物也停下来烤火，谁也不动手' },
});
/**
 * Adapts the shared pause window by copying it. Only the part at position 0 gets the name panel,
 * since i is falsy just for that one. The others keep their names, so the background must stay
 * first in the list.
 */
export const pauseWnd = {
  ...basicPauseWnd,
  controllers: { result: ['pause'] },
  parts: basicPauseWnd.parts.map((part, i) => (i ? part : { ...part, name: 'panel' })),
};

/**
 * On the trial page the text gets shorter and moves from y 216 to 254, which makes room for the
 * wave count at y 208. The scene ends at 88 + 118 = 206, just above that line. It follows the
 * result controller, whose pages world and trial exist in both.
 */
export const deathWnd = component('ResultWnd', WIDTH, HEIGHT, {
  controllers: { result: ['world', 'trial'] },
  parts: [
    { ...dialogBackground('ResultGround', dialogFrame('倒下了！')), name: 'bg' },
    text('看段视频，满血复活\n或者回到地图中央重新开始', {
      index: 1,
      x: 40,
      y: 216,
      width: WIDTH - 80,
      height: 80,
      ...darkTextStyle(),
      pages: { result: { trial: { text: '看段视频，满血复活接着打', y: 254, height: 44 } } },
    }),
    place(soloDeathScene, { x: (WIDTH - SCENE_SIZE.width) / 2, y: 88, followsParent: ['result'] }),
    place(videoButton, { name: 'videoBtn', index: 3, ...rightButtonPosition, title: '复活' }),
    place(plainButton, {
      name: 'homeBtn',
      index: 4,
      ...leftButtonPosition,
      title: '重新开始',
      pages: { result: { trial: { text: '离开' } } },
    }),
    text('撑到了第{value}波！', {
      name: 'wave',
      x: 40,
      y: 208,
      width: WIDTH - 80,
      height: 48,
      ...darkTextStyle(36),
      visibleOn: { result: ['trial'] },
    }),
  ],
});

/**
 * At 560 this window is narrower than the others, so it can't use the shared button positions: its
 * buttons cover 36 to 266 and 294 to 524. The text is the same for both players and is therefore
 * part of the background, while the scene follows roleIndex.
 */
export const reviveWnd = component('RelifeWnd', 560, HEIGHT, {
  id: 'lwmcts',
  controllers: { roleIndex: ['first', 'second'] },
  parts: [
    {
      ...dialogBackground('RelifeGround', dialogFrame('倒下了！', 560), [
        textBlock('看段视频，原地复活\n或者回到地图中央', 40, 216, 480, 80),
      ]),
      name: 'panel',
    },
    place(duoDeathScene, { x: (560 - SCENE_SIZE.width) / 2, y: 88, followsParent: ['roleIndex'] }),
    place(videoButton, { name: 'videoBtn', index: 3, x: 294, y: 316, title: '复活' }),
    place(plainButton, { name: 'homeBtn', index: 4, x: 36, y: 316, title: '回中央' }),
  ],
});

/**
 * The plain button is called closeBtn but its title says start. The scene has no pages, so it is
 * drawn into the background, while the text must be a part of its own because it changes for
 * players from the two-player world.
 */
export const trialPauseWnd = component('TrialPauseWnd', WIDTH, HEIGHT, {
  // The trial uses the level and weapons from the single-player world. Players who come from the two-player world are
  // told so.
  controllers: { from: ['one', 'two'] },
  parts: [
    {
      ...dialogBackground('TrialGround', dialogFrame('试炼'), [
        place(trialStartScene, { x: (WIDTH - SCENE_SIZE.width) / 2, y: 88 }),
      ]),
      name: 'panel',
    },
    place(videoButton, { name: 'videoBtn', index: 3, ...rightButtonPosition, title: '自动攻击' }),
    place(plainButton, { name: 'closeBtn', index: 4, ...leftButtonPosition, title: '开始' }),
    text('怪物一波接一波，看你能撑多久\n看段视频，武器自动挥个不停', {
      x: 40,
      y: 216,
      width: WIDTH - 80,
      height: 80,
      ...darkTextStyle(),
      pages: { from: { two: { text: '试炼只能一个人打，\n用你单人世界里的等级和武器' } } },
    }),
  ],
});

/** Sells items for their price, or for twice as much after a video. */
export const sellWnd = component('ItemWnd', WIDTH, HEIGHT, {
  controllers: { c1: ['coin', 'diamond'] },
  parts: [
    { ...dialogBackground('ItemGround', dialogFrame('卖出')), name: 'panel' },
    picture(coinIcon, {
      index: 1,
      x: WIDTH / 2 - 62,
      y: 254,
      pages: { c1: { diamond: { art: diamondIcon } } },
    }),
    place(largeItemSlot, { name: 'icon', index: 3, x: WIDTH / 2 - 64, y: 114 }),
    place(videoButton, { name: 'videoBtn', index: 4, ...rightButtonPosition, title: '双倍' }),
    windowCloseButton(dialogFrame(''), { index: 5 }),
    place(tradeButton, { name: 'okBtn', index: 6, ...leftButtonPosition, title: '卖出' }),
    text('0', {
      name: 'coinTF',
      index: 7,
      x: WIDTH / 2 - 14,
      y: 254,
      width: 160,
      height: 42,
      ...darkTextStyle(32),
      align: 'left',
    }),
  ],
});

/**
 * As wide as the inner panel behind it, which is 500. With its upper edge at y 100 the picture
 * ends at 234, so the amount fits below it from y 240. On the ore page an item slot takes the
 * place of both.
 */
const REWARD_SIZE = { width: WIDTH - 120, height: 134 } as const;
/** Offers coins, diamonds or ore for watching a video. */
export const videoWnd = component('VideoWnd', WIDTH, HEIGHT, {
  controllers: { c1: ['coin', 'diamond', 'ore'] },
  parts: [
    {
      ...dialogBackground('VideoGround', dialogFrame('免费领取'), [innerPanelAt(60, 100, WIDTH - 120, 200)]),
      name: 'panel',
    },
    picture(coinWindfall(REWARD_SIZE.width, REWARD_SIZE.height), {
      index: 1,
      x: 60,
      y: 100,
      visibleOn: { c1: ['coin', 'diamond'] },
      pages: { c1: { diamond: { art: gemWindfall(REWARD_SIZE.width, REWARD_SIZE.height) } } },
    }),
    place(videoButton, { name: 'videoBtn', index: 3, ...middleButtonPosition, title: '领取' }),
    windowCloseButton(dialogFrame(''), { index: 4 }),
    text('500', {
      name: 'coinTF',
      index: 6,
      x: 40,
      y: 240,
      width: WIDTH - 80,
      height: 54,
      ...darkTextStyle(40),
      visibleOn: { c1: ['coin', 'diamond'] },
    }),
    place(largeItemSlot, {
      name: 'ore',
      index: 7,
      x: WIDTH / 2 - 64,
      y: 132,
      visibleOn: { c1: ['ore'] },
      initialPages: { c1: 'other' },
    }),
  ],
});

/**
 * Attack and the line called hpTF share y 290. The attack line depends on the type page, but hpTF
 * starts hidden and has no page to show it, so other code must make it visible. Its template is a
 * bare {value}, so any label has to come with the text.
 */
export const itemInfoWnd = component('ItemInfoWnd', 460, 540, {
  controllers: { type: itemKinds },
  parts: [
    dialogBackground('ItemInfoGround', dialogFrame('物品', 460, 540)),
    picture(null, { name: 'icon', index: 1, x: 165, y: 110, width: 130, height: 130, fit: 'contain' }),
    place(primaryButton('ItemInfoOk', wild, 200, 70, uiIcon('check', 36)), {
      name: 'okBtn',
      index: 2,
      x: 130,
      y: 444,
      title: '知道了',
    }),
    textLine('nameTF', 3, { x: 30, y: 250, width: 400 }, '', 30),
    {
      ...textLine('atkTF', 4, { x: 30, y: 290, width: 400 }, '攻击 +{value}'),
      visibleOn: { type: ['weapon'] },
    },
    { ...textLine('hpTF', 5, { x: 30, y: 290, width: 400 }, '{value}'), visible: false },
    textLine('priceTF', 6, { x: 30, y: 394, width: 400 }, '售价 {value}'),
    usageText({ x: 30, y: 326, width: 400 }),
  ],
});
