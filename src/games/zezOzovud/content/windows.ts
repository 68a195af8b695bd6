import {
  buyButton,
  component,
  cover,
  icon,
  inked,
  innerPanel,
  list,
  pauseWindow,
  picture,
  place,
  sign,
  text,
  windowCloser,
  windowGround,
} from '#kit';
import { BagSlot, boostPages } from './hud.ts';
import { canyon as p } from './palette.ts';

const BAG = { title: '背包', x: 0, y: 40, width: 640, height: 480 } as const;
export const BagWnd = component('BagWnd', BAG.width, BAG.y + BAG.height, {
  parts: [
    windowGround('BagGround', p, BAG, [
      cover(innerPanel(p), 30, 98, 580, 344),
      text('点一下看详情', { x: 30, y: 452, width: 580, height: 44, ...inked(p, 24) }),
    ]),
    list(BagSlot, {
      name: 'list',
      x: 46,
      y: 112,
      width: 552,
      height: 316,
      layout: 'flow',
      gap: 8,
      lineGap: 8,
      scroll: 'y',
      select: 'none',
    }),
    windowCloser(BAG),
  ],
});

const pause = pauseWindow('PauseWnd', p, { home: 'homeBtn', goOn: 'closeBtn', homeIndex: 1, goOnIndex: 2 });
/** Whoever leaves loses what is left of a boost. */
export const PauseWnd = {
  ...pause,
  parts: [
    ...pause.parts,
    text('回家后，翻倍时间就没有了', {
      name: 'warnTF',
      x: 30,
      y: 85,
      width: 500,
      height: 40,
      ...inked(p, 26),
    }),
  ],
};

const BOOST = { title: '限时翻倍', x: 0, y: 40, width: 560, height: 360 } as const;
export const BoostWnd = component('BoostWnd', BOOST.width, BOOST.y + BOOST.height, {
  controllers: { c1: boostPages },
  parts: [
    windowGround('BoostGround', p, BOOST),
    windowCloser(BOOST),
    place(buyButton('BoostVideo', p, 250, 80, sign('video', 44)), {
      name: 'videoBtn',
      x: 155,
      y: 296,
      title: '看视频',
    }),
    text('', { name: 'infoTF', x: 30, y: 228, width: 500, height: 50, ...inked(p, 32) }),
    picture(icon('noto:crossed-swords', 110), {
      x: 225,
      y: 110,
      pages: { c1: { income: { art: icon('noto:money-bag', 110) } } },
    }),
  ],
});
