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
import { canyon as p } from './palette.ts';
import { air, rest } from './rest.ts';

const BAG = { title: '背包', x: 0, y: 40, width: 892, height: 520 } as const;
/** Here he stands beside his things, with what he has in hand. */
const HERO = { x: 34, y: 100, width: 240, height: 388 } as const;
const FEET = 74;
const stage = simpleLandscape({ ...HERO, corner: 16, groundHeight: FEET, visibleWidth: HERO.width }, air);
const lode = picture(orePictures.m3!, { x: 168, y: HERO.height - FEET - 20, scaleX: 0.66, scaleY: 0.66 });
const heroStage = stage.scene('BagStage', lode);
const things = list(BagSlot, {
  name: 'list',
  x: 300,
  y: 114,
  width: 544,
  height: 360,
  layout: 'flow',
  gap: 8,
  lineGap: 8,
  scroll: 'y',
  select: 'none',
});
export const BagWnd = component('BagWnd', BAG.width, BAG.y + BAG.height, {
  parts: [
    windowBackground('BagGround', p, BAG, [
      place(heroStage, { x: HERO.x, y: HERO.y }),
      cover(innerPanel(p), 286, 100, 572, 388),
      emptySlots(slot(p), things),
      text('点一下看详情', { x: 286, y: 492, width: 572, height: 44, ...darkText(p, 24) }),
    ]),
    things,
    windowCloseButton(BAG),
    shape('none', { name: 'hero', x: HERO.x + HERO.width / 2, y: HERO.y + HERO.height - FEET }),
  ],
});

export const PauseWnd = pauseWindow('PauseWnd', p, {
  home: 'homeBtn',
  resume: 'closeBtn',
  homeIndex: 1,
  resumeIndex: 2,
  illustration: { scene: rest, note: '宠物接着挖，你歇一会儿' },
});

const BOOST = { title: '限时翻倍', x: 0, y: 40, width: 560, height: 440 } as const;
export const BoostWnd = component('BoostWnd', BOOST.width, BOOST.y + BOOST.height, {
  controllers: { c1: boostPages },
  parts: [
    windowBackground('BoostGround', p, BOOST),
    windowCloseButton(BOOST),
    place(buyButton('BoostVideo', p, 250, 80, uiIcon('video', 44)), {
      name: 'videoBtn',
      x: 155,
      y: 366,
      title: '看视频',
    }),
    text('', { name: 'infoTF', x: 30, y: 300, width: 500, height: 50, ...darkText(p, 32) }),
    place(boostScenes, { x: (BOOST.width - boostScenes.width) / 2, y: 118, followsParent: ['c1'] }),
  ],
});
