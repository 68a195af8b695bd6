/*
 * Lays out the bag, the pause window and the window for a timed boost. The bag joins a small
 * landscape for the player's figure with a scrolling list of slots, and both are built beforehand
 * as constants. The boost window passes its page on to the nested scenes, so they change together
 * with it.
 */
import {
  buyButton,
  component,
  cover,
  darkText,
  emptySlots,
  innerPanel,
  list,
  pauseWindow,
  picture,
  place,
  shape,
  slot,
  text,
  uiIcon,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { boostScenes } from './boostScenes.ts';
import { BagSlot, boostPages } from './hud.ts';
import { orePictures } from './ores.ts';
import { canyonPalette as p } from './palette.ts';
import { pauseScene, windowLandscapeColors } from './pauseScene.ts';

const BAG_WINDOW = { title: '背包', x: 0, y: 40, width: 892, height: 520 } as const;
/** Area next to the list for the player's figure with the held item. */
const HERO_AREA = { x: 34, y: 100, width: 240, height: 388 } as const;
/**
 * The landscape, the ore and the `hero` marker all use this height, so they keep to the same
 * ground when it changes.
 */
const GROUND_HEIGHT = 74;
const heroLandscape = simpleLandscape(
  { ...HERO_AREA, corner: 16, groundHeight: GROUND_HEIGHT, visibleWidth: HERO_AREA.width },
  windowLandscapeColors,
);
const ore = picture(orePictures.m3!, {
  x: 168,
  y: HERO_AREA.height - GROUND_HEIGHT - 20,
  scaleX: 0.66,
  scaleY: 0.66,
});
const heroStage = heroLandscape.scene('BagStage', ore);
/**
 * Used twice in the window: `emptySlots` takes it to draw the background slots, and the list
 * itself is placed above them.
 */
const bagItems = list(BagSlot, {
  name: 'list',
  x: 300,
  y: 106,
  width: 544,
  // Ends within the fifth row, so that the player notices that the bag can be scrolled.
  height: 378,
  layout: 'flow',
  gap: 8,
  lineGap: 4,
  scroll: 'y',
  select: 'none',
});
/**
 * The `hero` shape draws nothing and only marks a position: 34 + 240 / 2 = 154 across and 100 +
 * 388 - 74 = 414 down, the middle of the landscape at the top edge of its ground.
 */
export const BagWnd = component('BagWnd', BAG_WINDOW.width, BAG_WINDOW.y + BAG_WINDOW.height, {
  parts: [
    windowBackground('BagGround', p, BAG_WINDOW, [
      place(heroStage, { x: HERO_AREA.x, y: HERO_AREA.y }),
      cover(innerPanel(p), 286, 100, 572, 388),
      emptySlots(slot(p), bagItems),
      text('点一下看详情', { x: 286, y: 492, width: 572, height: 44, ...darkText(p, 24) }),
    ]),
    bagItems,
    windowCloseButton(BAG_WINDOW),
    shape('none', {
      name: 'hero',
      x: HERO_AREA.x + HERO_AREA.width / 2,
      y: HERO_AREA.y + HERO_AREA.height - GROUND_HEIGHT,
    }),
  ],
});

export const PauseWnd = pauseWindow('PauseWnd', p, {
  homeButtonName: 'homeBtn',
  resumeButtonName: 'closeBtn',
  homeButtonIndex: 1,
  resumeButtonIndex: 2,
  illustration: { scene: pauseScene, note: '宠物接着挖，你歇一会儿' },
});

const BOOST_WINDOW = { title: '限时翻倍', x: 0, y: 40, width: 560, height: 440 } as const;
/**
 * The button is centered by hand, (560 - 250) / 2 = 155, so adjust its `x` if either width
 * changes.
 */
export const BoostWnd = component('BoostWnd', BOOST_WINDOW.width, BOOST_WINDOW.y + BOOST_WINDOW.height, {
  controllers: { c1: boostPages },
  parts: [
    windowBackground('BoostGround', p, BOOST_WINDOW),
    windowCloseButton(BOOST_WINDOW),
    place(buyButton('BoostVideo', p, 250, 80, uiIcon('video', 44)), {
      name: 'videoBtn',
      x: 155,
      y: 366,
      title: '看视频',
    }),
    text('', { name: 'infoTF', x: 30, y: 300, width: 500, height: 50, ...darkText(p, 32) }),
    place(boostScenes, { x: (BOOST_WINDOW.width - boostScenes.width) / 2, y: 118, followsParent: ['c1'] }),
  ],
});
