import type { Color, ComponentSource, PartSource } from '#kit';
import {
  artByQuality,
  button,
  buyButton,
  card,
  closeButton,
  coinWindfall,
  colorPanel,
  colorsByQuality,
  component,
  cover,
  dangerButton,
  darkText,
  emptySlots,
  filledPath,
  forest,
  icon,
  innerPanel,
  label,
  list,
  normalButton,
  pauseWindow,
  picture,
  pinnedRight,
  pinToCenter,
  place,
  pointingHand,
  primaryButton,
  roundButtonFace,
  SHORTAGE_COLOR,
  selectionFrame,
  shape,
  slot,
  subtleButton,
  text,
  uiIcon,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { fallen, GLIMPSE } from './fallen.ts';
import { BagBtn1, CoinLabel } from './hud.ts';
import { valley as p } from './palette.ts';
import { rest } from './rest.ts';

const PRICE = '#b0691a';
const video = uiIcon('video', 44);

// ---- The shop

const ITEM = { width: 206, height: 244 } as const;
const wide = { x: 8, width: ITEM.width - 16 } as const;

const colored = (color: Color) => colorPanel(color, p.round);
/** The card is what lies beneath all that stands on it. */
const ItemCard = label('ItemCard', ITEM.width, ITEM.height, {
  controllers: { worth: Object.keys(colorsByQuality) },
  parts: [
    cover(card(p), 0, 0, ITEM.width, ITEM.height),
    cover(colored(colorsByQuality.green), 12, 12, ITEM.width - 24, 94, { pages: artByQuality(colored) }),
    picture(null, { name: 'icon', x: (ITEM.width - 84) / 2, y: 17, width: 84, height: 84, fit: 'contain' }),
  ],
});

const act = { x: 14, y: ITEM.height - 64 } as const;
export const ShopItem = component('ShopItem', ITEM.width, ITEM.height, {
  controllers: {
    payType: ['coins', 'video'],
    purse: ['enough', 'short'],
    has: ['no', 'yes'],
    advised: ['no', 'yes'],
  },
  parts: [
    place(ItemCard, { name: 'icon', index: 0 }),
    text('', { name: 'aboutTF', index: 1, ...wide, y: 140, height: 32, ...darkText(p, 22), alpha: 0.8 }),
    place(buyButton('CoinBuy', p, ITEM.width - 28, 50), {
      name: 'coinBtn',
      index: 2,
      ...act,
      visibleOn: { payType: ['coins'] },
      followsParent: ['purse'],
    }),
    place(buyButton('VideoBuy', p, ITEM.width - 28, 50, uiIcon('video', 34)), {
      name: 'videoBtn',
      index: 3,
      ...act,
      title: '免费拿',
      visibleOn: { payType: ['video'] },
    }),
    picture(icon('noto:coin', 34), { index: 4, x: 34, y: act.y + 5, visibleOn: { payType: ['coins'] } }),
    text('', { name: 'nameTF', index: 5, ...wide, y: 106, height: 36, ...darkText(p, 27) }),
    text('', {
      name: 'priceTF',
      index: 6,
      x: 72,
      y: act.y + 2,
      width: ITEM.width - 96,
      height: 42,
      size: 28,
      color: '#ffffff',
      outlineColor: '#2c6a2a',
      outlineWidth: 3,
      valign: 'middle',
      autoSize: 'shrink',
      visibleOn: { payType: ['coins'] },
      pages: { purse: { short: { outlineColor: SHORTAGE_COLOR } } },
    }),
    picture(uiIcon('check', 40, '#3fae5a'), { x: ITEM.width - 54, y: 14, visibleOn: { has: ['yes'] } }),
    cover(selectionFrame(p), 0, 0, ITEM.width, ITEM.height - 5, { visibleOn: { advised: ['yes'] } }),
  ],
});

const SHOP = { title: '武器铺', x: 70, y: 76, width: 1140, height: 620 } as const;
const backdrop = forest(p, 3);
export const DlShopWnd = component('DlShopWnd', 1280, 720, {
  id: 'xi8mmu',
  parts: pinToCenter([
    windowBackground('ShopGround', p, { ...SHOP, backdrop }, [cover(innerPanel(p), 96, 140, 1088, 530)]),
    windowCloseButton(SHOP, { index: 1 }),
    list(ShopItem, {
      name: 'list',
      index: 2,
      x: 112,
      y: 152,
      width: 1062,
      height: 508,
      layout: 'flow',
      gap: 8,
      lineGap: 10,
      scroll: 'y',
      select: 'none',
    }),
    place(CoinLabel, { x: 930, y: 84 }),
    place(pointingHand('ShopHand'), { name: 'hand', visible: false }),
  ]),
});

// ---- The bag

const BAG = { title: '背包', x: 190, y: 90, width: 900, height: 560 } as const;
/** Here he stands beside his things. */
const HERO = { x: 220, y: 156, width: 236, height: 424 } as const;
const HILL = `M0 330 Q${HERO.width * 0.55} 270 ${HERO.width} 316 V${HERO.height - p.round} q0 ${p.round} -${p.round} ${p.round} H${p.round} q-${p.round} 0 -${p.round} -${p.round}z`;
const things = list(BagBtn1, {
  name: 'list',
  index: 3,
  x: 492,
  y: 179,
  width: 548,
  height: 378,
  layout: 'flow',
  gap: 8,
  lineGap: 14,
  scroll: 'y',
  select: 'none',
});
export const DlBagWnd = component('DlBagWnd', 1280, 720, {
  parts: pinToCenter([
    windowBackground('BagGround', p, { ...BAG, backdrop }, [
      cover(colorPanel('#cfe0fa', p.round), HERO.x, HERO.y, HERO.width, HERO.height),
      shape('drawing', { ...HERO, paths: [filledPath('#8fd3b0', HILL)] }),
      cover(innerPanel(p), 470, HERO.y, 590, HERO.height),
      emptySlots(slot(p), things),
    ]),
    text('', { name: 'tipTF', index: 1, x: 470, y: 588, width: 590, height: 44, ...darkText(p, 26) }),
    windowCloseButton(BAG, { index: 2 }),
    things,
    shape('none', { name: 'hero', x: HERO.x + HERO.width / 2, y: HERO.y + 366 }),
  ]),
});

const TIPS = { title: '物品', x: 0, y: 40, width: 600, height: 340 } as const;
/** What throws away stands far from what takes in hand. */
export const DlPropTipsWnd = component('DlPropTipsWnd', TIPS.width, TIPS.y + TIPS.height, {
  id: 'sj0lp9',
  parts: [
    windowBackground('TipsGround', p, TIPS, [cover(colorPanel('#cfd6ff', p.round), 40, 104, 140, 140)]),
    picture(null, { name: 'icon', index: 1, x: 58, y: 120, width: 104, height: 104, fit: 'contain' }),
    place(dangerButton('TipsDrop', p, 150, 70), { name: 'noBtn', index: 2, x: 36, y: 284, title: '丢弃' }),
    place(primaryButton('TipsUse', p, 240, 78), {
      name: 'useBtn',
      index: 3,
      x: 326,
      y: 278,
      title: '拿在手上',
    }),
    text('', { name: 'descTF', index: 4, x: 200, y: 160, width: 370, height: 90, ...darkText(p, 24) }),
    windowCloseButton(TIPS, { index: 5 }),
    text('', { name: 'nameTF', x: 200, y: 108, width: 370, height: 48, ...darkText(p, 34) }),
  ],
});

// ---- Questions

interface Question {
  readonly name: string;
  readonly title: string;
  readonly height?: number;
  readonly more: readonly PartSource[];
  readonly no: string;
  readonly yes: string;
}
const ASK = { x: 0, y: 40, width: 600, height: 340 } as const;
const question = (
  { name, title, height = ASK.height, more, no, yes }: Question,
  parts: readonly PartSource[] = [],
): ComponentSource =>
  component(name, ASK.width, ASK.y + height, {
    parts: [
      windowBackground(`${name}Ground`, p, { ...ASK, height, title }, more),
      place(subtleButton(`${name}No`, p, 220, 82), {
        name: 'noBtn',
        index: 2,
        x: 48,
        y: height - 66,
        title: no,
      }),
      place(buyButton(`${name}Yes`, p, 250, 82, video), {
        name: 'videoBtn',
        index: 3,
        x: 306,
        y: height - 66,
        title: yes,
      }),
      ...parts,
    ],
  });
const line = { x: 40, width: ASK.width - 80, height: 44 } as const;

export const DlResultWnd = question({
  name: 'DlResultWnd',
  title: '倒下了',
  height: 436,
  more: [
    picture(fallen, { x: (ASK.width - GLIMPSE.width) / 2, y: 100 }),
    text('两种都满血；原地复活不用再走回来', { ...line, y: 304, ...darkText(p, 27) }),
  ],
  no: '回村复活',
  yes: '原地复活',
});

export const DlAddCoinWnd = question(
  {
    name: 'DlAddCoinWnd',
    title: '领金币',
    more: [picture(coinWindfall(480, 112), { x: (ASK.width - 480) / 2, y: 88 })],
    no: '不用了',
    yes: '领取',
  },
  [text('', { name: 'descTF', index: 4, ...line, y: 204, ...darkText(p, 30), color: PRICE })],
);

export const PauseWnd = pauseWindow('PauseWnd', p, {
  home: 'homeBtn',
  resume: 'goOnBtn',
  homeIndex: 2,
  resumeIndex: 3,
  illustration: { scene: rest, note: '火边歇一会儿，怪物在原地等你' },
});

// ---- In the package under their names, on no screen

export const StateBtn = button('StateBtn', 84, 84, {
  id: 'sj0lp7',
  controllers: { state: ['off', 'on'] },
  parts: [
    picture(roundButtonFace(p.secondary, 84), {
      pages: { state: { on: { art: roundButtonFace(p.primaryButton, 84) } } },
    }),
  ],
});
const btn2 = normalButton('Btn2', p, 200, 70);
export const Btn2: ComponentSource = { ...btn2, name: 'Btn2' };

export const DlHomeWnd = component('DlHomeWnd', 1280, 720, {
  parts: [
    picture(null),
    place(btn2, { name: 'startBtn', index: 1, x: 540, y: 400, title: '开始' }),
    place(btn2, { name: 'ysBtn', index: 2, x: 540, y: 490, title: '隐私' }),
    place(btn2, { name: 'moreBtn', index: 3, x: 540, y: 580, title: '更多' }),
    place(closeButton('HomeClose'), { name: 'backBtn', index: 4, x: 1216, y: 60, ...pinnedRight }),
  ],
  transitions: { show: { steps: [{ part: 'startBtn', from: { alpha: 0 }, to: { alpha: 1 }, ms: 300 }] } },
});
