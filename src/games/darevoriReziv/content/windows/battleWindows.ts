/*
 * Builds the windows that interrupt or end a fight: pause, revival and rewards. Each contains an
 * illustration. The pause scene goes in through pauseWindow, while the defeat and victory scenes
 * are placed here as a part named `gate`. Those two scenes have their own controllers, level and
 * foes, which must be set on that part and not on the window.
 */
import {
  buyButton,
  colorPanel,
  component,
  cover,
  darkText,
  label,
  list,
  pauseWindow,
  picture,
  place,
  primaryButton,
  subtleButton,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
} from '#kit';
import { dusk as p } from '../palette.ts';
import { defeatScene, victoryScene } from './battleScenes.ts';
import { pauseScene } from './pauseScene.ts';

const pauseWnd = pauseWindow('PauseWnd', p, {
  homeButtonName: 'outBtn',
  resumeButtonName: 'goOnBtn',
  homeButtonIndex: 4,
  resumeButtonIndex: 3,
  illustration: { scene: pauseScene, note: '城墙有人守着，放心歇一会儿' },
});
/**
 * Only the first part gets the name, so this relies on pauseWindow returning the background first.
 */
export const PauseWnd = {
  ...pauseWnd,
  parts: pauseWnd.parts.map((part, i) => (i === 0 ? { ...part, name: 'bg' } : part)),
};

const REVIVE_WINDOW = { title: '城墙告急！', x: 0, y: 40, width: 620, height: 450 } as const;
/**
 * The scene is 560 × 190, so x 30 centers it in 620. It ends at y 294, just above the text at 306.
 * A taller scene would need the text, the buttons and the frame moved down.
 */
export const ReviveWnd = component('ReviveWnd', REVIVE_WINDOW.width, REVIVE_WINDOW.y + REVIVE_WINDOW.height, {
  id: 'jrgzqi',
  parts: [
    {
      ...windowBackground('ReviveGround', p, REVIVE_WINDOW, [
        text('站起来，满血接着守！', { x: 30, y: 306, width: 560, height: 50, ...darkText(p, 30) }),
      ]),
      name: 'bg',
    },
    place(buyButton('ReviveVideo', p, 250, 80, uiIcon('video', 44)), {
      name: 'videoBtn',
      index: 3,
      x: 310,
      y: 376,
      title: '满血复活',
    }),
    place(subtleButton('ReviveOut', p, 210, 80, uiIcon('home', 40)), {
      name: 'outBtn',
      index: 4,
      x: 60,
      y: 376,
      title: '回家',
    }),
    place(defeatScene, { name: 'gate', x: 30, y: 104 }),
  ],
});

const rewardSlot = label('RewardSlot', 120, 130, {
  parts: [
    cover(colorPanel('#ffdf9a', p.roundness), 5, 0, 110, 110),
    picture(null, { name: 'icon', x: 20, y: 14, width: 80, height: 80, fit: 'contain' }),
    text('', { name: 'title', y: 90, width: 120, height: 40, ...whiteTextOn('#7a4a2c', 30) }),
  ],
});
const REWARD_WINDOW = { title: '守住了！', x: 0, y: 40, width: 640, height: 560 } as const;
/**
 * From top to bottom: the scene ends at 294, the text starts at 304, the list takes 352 to 488,
 * and the button ends at 576 inside a component 600 high.
 */
export const LevelRewardWnd = component(
  'LevelRewardWnd',
  REWARD_WINDOW.width,
  REWARD_WINDOW.y + REWARD_WINDOW.height,
  {
    id: 'n2cddh',
    controllers: { result: ['won', 'lost'] },
    parts: [
      windowBackground('RewardGround', p, REWARD_WINDOW, [
        text('首领留下了这些', { x: 30, y: 304, width: 580, height: 44, ...darkText(p, 28) }),
      ]),
      place(primaryButton('RewardTake', p, 240, 80), {
        name: 'closeBtn',
        index: 3,
        x: 200,
        y: 496,
        title: '收下回家',
      }),
      list(rewardSlot, {
        name: 'list',
        index: 4,
        x: 110,
        y: 352,
        width: 420,
        height: 136,
        layout: 'row',
        gap: 30,
        scroll: 'x',
        select: 'none',
      }),
      place(victoryScene, { name: 'gate', x: 40, y: 104 }),
    ],
  },
);
