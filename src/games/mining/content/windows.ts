import type { PartSource } from '#kit';
import {
  button,
  buttonColor,
  buttonFace,
  buyButton,
  card,
  coinWindfall,
  colorPanel,
  component,
  cover,
  darkText,
  icon,
  normalButton,
  ownedMark,
  pauseWindow,
  picture,
  pinToCenter,
  place,
  primaryButton,
  subtleButton,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { views } from './map.ts';
import { mine as p } from './palette.ts';
import { rest } from './rest.ts';

const video = uiIcon('video', 44);
const GOLD = '#b0691a';

// ---- Selling

const heap = coinWindfall(440, 96);

const SELL = { title: '收矿铺', x: 380, y: 210, width: 520, height: 300 } as const;
export const SellWnd = component('SellWnd', 1280, 720, {
  clickThrough: true,
  parts: pinToCenter([
    windowBackground('SellGround', p, SELL, [
      picture(heap, { x: 420, y: 250 }),
      text('把背包里的矿石全部卖掉？', { x: 400, y: 340, width: 480, height: 50, ...darkText(p, 30) }),
    ]),
    place(primaryButton('SellYes', p, 200, 76), { name: 'yesBtn', index: 2, x: 660, y: 408, title: '全卖' }),
    place(subtleButton('SellNo', p, 200, 76), { name: 'noBtn', index: 3, x: 420, y: 408, title: '先不卖' }),
  ]),
});

const REWARD = { title: '成交', x: 0, y: 40, width: 600, height: 350 } as const;
export const SellRewardWnd = component('SellRewardWnd', REWARD.width, REWARD.y + REWARD.height, {
  parts: [
    windowBackground('RewardGround', p, REWARD, [picture(heap, { x: 80, y: 96 })]),
    windowCloseButton(REWARD, { index: 2 }),
    place(normalButton('RewardOk', p, 200, 80), { name: 'okBtn', index: 4, x: 70, y: 280, title: '收钱' }),
    place(buyButton('RewardVideo', p, 240, 80, video), {
      name: 'videoBtn',
      index: 5,
      x: 294,
      y: 280,
      title: '双倍收钱',
    }),
    picture(icon('noto:coin', 56), { index: 6, x: 196, y: 206 }),
    text('', {
      name: 'coin',
      index: 7,
      x: 268,
      y: 200,
      width: 270,
      height: 68,
      ...darkText(p, 52),
      color: GOLD,
      align: 'left',
    }),
  ],
});

// ---- Goods

const GOODS = { x: 0, y: 40, width: 620, height: 360 } as const;
const BUTTON_Y = 296;

function goodsGround(name: string, title: string): PartSource {
  return windowBackground(name, p, { title, ...GOODS }, [
    cover(colorPanel('#ffdf9a', p.round), 40, 100, 176, 176),
  ]);
}
const pictureOfGoods = picture(null, {
  name: 'Icon',
  index: 1,
  x: 58,
  y: 118,
  width: 140,
  height: 140,
  fit: 'contain',
});
const lines = (nameAt: number): PartSource[] => [
  text('', {
    name: 'nameTF',
    index: nameAt,
    x: 240,
    y: 98,
    width: 350,
    height: 56,
    ...darkText(p, 36),
    align: 'left',
  }),
  text('', {
    name: 'priceTF',
    index: nameAt + 1,
    x: 240,
    y: 158,
    width: 350,
    height: 44,
    ...darkText(p, 30),
    color: GOLD,
    align: 'left',
  }),
  text('', {
    name: 'infoTF',
    index: nameAt + 2,
    x: 240,
    y: 208,
    width: 350,
    height: 70,
    ...darkText(p, 28),
    align: 'left',
  }),
];

/** The pages of "PayType" are numbered as in the table of tools. */
export const BuyToolWnd = component('BuyToolWnd', GOODS.width, GOODS.y + GOODS.height, {
  controllers: { PayType: ['none', 'coins', 'video'], owned: ['no', 'yes'] },
  parts: [
    goodsGround('BuyGround', '购买'),
    pictureOfGoods,
    place(buyButton('BuyTool', p, 240, 80, icon('noto:coin', 44)), {
      name: 'buyBtn',
      index: 3,
      x: 190,
      y: BUTTON_Y,
      title: '购买',
      visibleOn: { PayType: ['coins'] },
    }),
    place(buyButton('VideoTool', p, 240, 80, video), {
      name: 'videoBtn',
      index: 4,
      x: 190,
      y: BUTTON_Y,
      title: '免费领',
      visibleOn: { PayType: ['video'] },
    }),
    windowCloseButton(GOODS, { index: 5 }),
    ...lines(7),
    ...ownedMark(44, 104),
  ],
});

/** In the bag one takes a tool into the hand, at the counter one also sells. */
export const ToolInfoWnd = component('ToolInfoWnd', GOODS.width, GOODS.y + GOODS.height, {
  controllers: { page: ['tool', 'toolAtShop', 'goodsAtShop', 'ore'] },
  parts: [
    goodsGround('InfoGround', '物品'),
    pictureOfGoods,
    place(normalButton('SellTool', p, 200, 80, icon('noto:coin', 44)), {
      name: 'cellBtn',
      index: 3,
      x: 90,
      y: BUTTON_Y,
      title: '卖掉',
      visibleOn: { page: ['toolAtShop', 'goodsAtShop'] },
      pages: { page: { goodsAtShop: { x: 210 } } },
    }),
    place(primaryButton('EquipTool', p, 200, 80), {
      name: 'equipBtn',
      index: 4,
      x: 330,
      y: BUTTON_Y,
      title: '拿在手上',
      visibleOn: { page: ['tool', 'toolAtShop'] },
      pages: { page: { tool: { x: 210 } } },
    }),
    windowCloseButton(GOODS, { index: 5 }),
    ...lines(6),
  ],
});

// ---- The lift

const DOOR = { width: 320, height: 300 } as const;
const inDoor = { x: 14, width: DOOR.width - 28 } as const;
/** All of the door can be pressed; what it does looks like a button. */
const ACT = { x: 24, y: 210, width: DOOR.width - 48, height: 68 } as const;

/** A mine, under its open country. */
export const MineDoor = button('MineDoor', DOOR.width, DOOR.height, {
  controllers: { c1: ['open', 'locked'] },
  parts: [
    cover(card(p), 0, 0, DOOR.width, DOOR.height),
    picture(views[0]!, {
      name: 'icon',
      ...inDoor,
      y: 14,
      height: 132,
      anchor: [0, 0],
      pages: { c1: { locked: { alpha: 0.45 } } },
    }),
    picture(uiIcon('lock', 84, '#5b6470'), { x: 118, y: 36, visibleOn: { c1: ['locked'] } }),
    text('', { name: 'title', ...inDoor, y: 152, height: 54, ...darkText(p, 34) }),
    cover(buttonFace(p.primaryButton, ACT.height, p.round), ACT.x, ACT.y, ACT.width, ACT.height, {
      pages: { c1: { locked: { art: buttonFace(buttonColor(p, 'grey'), ACT.height, p.round) } } },
    }),
    text('坐电梯下去', {
      ...ACT,
      height: ACT.height - 6,
      ...whiteTextOn(p.primaryButton, 30),
      pages: { c1: { locked: { text: '去商店拿通行证', outlineColor: '#5b6470' } } },
    }),
  ],
});

const LIFT = { title: '坐电梯', x: 90, y: 150, width: 1100, height: 450 } as const;
const names = ['一号矿场 60层', '二号矿场 90层', '三号矿场 120层'] as const;

export const LevelWnd = component('LevelWnd', 1280, 720, {
  clickThrough: true,
  parts: pinToCenter([
    windowBackground('LiftGround', p, LIFT, [
      text('每次下去都是新的矿，背包里的东西还在', {
        x: 120,
        y: 214,
        width: 1040,
        height: 44,
        ...darkText(p, 26),
      }),
    ]),
    ...names.map((title, i) =>
      place(MineDoor, {
        name: `lvBtn${i + 1}`,
        index: i + 2,
        x: 130 + i * (DOOR.width + 30),
        y: 270,
        title,
        icon: views[i]!,
      }),
    ),
    windowCloseButton(LIFT, { index: 5 }),
  ]),
});

export const PauseWnd = pauseWindow('PauseWnd', p, {
  home: 'homeBtn',
  resume: 'goOnBtn',
  illustration: { scene: rest, note: '矿石跑不掉，背包里的东西都在' },
});
