import {
  buyButton,
  component,
  cover,
  freePlaces,
  inked,
  innerPanel,
  list,
  pauseWindow,
  picture,
  place,
  shape,
  sign,
  slot,
  text,
  windowCloser,
  windowGround,
} from '#kit';
import { openAir } from '#shell/content/scenes/openAir';
import { boostScenes } from './boostScenes.ts';
import { BagSlot, boostPages } from './hud.ts';
import { orePictures } from './ores.ts';
import { canyon as p } from './palette.ts';
import { air, rest } from './rest.ts';

const BAG = { title: '背包', x: 0, y: 40, width: 892, height: 520 } as const;
/** Here he stands beside his things, with what he has in hand. */
const HERO = { x: 34, y: 100, width: 240, height: 388 } as const;
const FEET = 74;
const stage = openAir({ ...HERO, corner: 16, ground: FEET, span: HERO.width }, air);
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
    windowGround('BagGround', p, BAG, [
      place(heroStage, { x: HERO.x, y: HERO.y }),
      cover(innerPanel(p), 286, 100, 572, 388),
      freePlaces(slot(p), things),
      text('点一下看详情', { x: 286, y: 492, width: 572, height: 44, ...inked(p, 24) }),
    ]),
    things,
    windowCloser(BAG),
    shape('none', { name: 'hero', x: HERO.x + HERO.width / 2, y: HERO.y + HERO.height - FEET }),
  ],
});

export const PauseWnd = pauseWindow('PauseWnd', p, {
  home: 'homeBtn',
  goOn: 'closeBtn',
  homeIndex: 1,
  goOnIndex: 2,
  shows: { scene: rest, note: '宠物接着挖，你歇一会儿' },
});

const BOOST = { title: '限时翻倍', x: 0, y: 40, width: 560, height: 440 } as const;
export const BoostWnd = component('BoostWnd', BOOST.width, BOOST.y + BOOST.height, {
  controllers: { c1: boostPages },
  parts: [
    windowGround('BoostGround', p, BOOST),
    windowCloser(BOOST),
    place(buyButton('BoostVideo', p, 250, 80, sign('video', 44)), {
      name: 'videoBtn',
      x: 155,
      y: 366,
      title: '看视频',
    }),
    text('', { name: 'infoTF', x: 30, y: 300, width: 500, height: 50, ...inked(p, 32) }),
    place(boostScenes, { x: (BOOST.width - boostScenes.width) / 2, y: 118, follows: ['c1'] }),
  ],
});
