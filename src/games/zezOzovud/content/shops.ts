import type { PartSource } from '#kit';
import {
  buyButton,
  card,
  colorPanel,
  component,
  cover,
  darkText,
  innerPanel,
  label,
  list,
  ownedMark,
  picture,
  place,
  primaryButton,
  roundButton,
  SHORTAGE_COLOR,
  selectionFrame,
  slideBar,
  text,
  uiIcon,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { coinPages, coinPictures, onCoinPages } from './coins.ts';
import { canyon as p } from './palette.ts';

/** A price is red for who can't pay it. */
const purse = {
  controller: ['enough', 'short'],
  pages: { purse: { short: { color: SHORTAGE_COLOR } } },
} as const;
const small = coinPictures(34);

// ---- The lists

const ITEM = { width: 196, height: 216 } as const;
const inItem = { x: 8, width: ITEM.width - 16 } as const;

/** Goods in any of the shops: what they are, what they do and what they cost. */
export const ShopItem = label('ShopItem', ITEM.width, ITEM.height, {
  controllers: { coinType: coinPages, purse: purse.controller, advised: ['no', 'yes'], owned: ['no', 'yes'] },
  parts: [
    cover(card(p), 0, 0, ITEM.width, ITEM.height),
    cover(colorPanel('#ffd9a8', p.round), 12, 10, ITEM.width - 24, 94),
    picture(null, { name: 'icon', x: (ITEM.width - 86) / 2, y: 14, width: 86, height: 86, fit: 'contain' }),
    text('', { name: 'title', ...inItem, y: 105, height: 36, ...darkText(p, 26) }),
    text('', { name: 'atkFT', ...inItem, y: 138, height: 32, ...darkText(p, 22), alpha: 0.8 }),
    picture(small[0]!, { x: 22, y: 171, pages: { coinType: onCoinPages(small) } }),
    text('', {
      name: 'coinTF',
      x: 64,
      y: 169,
      width: 124,
      height: 38,
      ...darkText(p, 28),
      align: 'left',
      pages: purse.pages,
    }),
    ...ownedMark(),
    cover(selectionFrame(p), 0, 0, ITEM.width, ITEM.height - 5, { visibleOn: { advised: ['yes'] } }),
  ],
});

const [GAP, LINE_GAP] = [16, 14] as const;
/** From the edges of a shop's window to its goods. */
const AROUND = { left: 44, top: 72, right: 42, bottom: 42 } as const;

/** A window as large as so many goods need. */
function shopList(name: string, title: string, columns = 4, lines = 2, id?: string) {
  const goods = {
    width: columns * (ITEM.width + GAP) - GAP,
    height: lines * (ITEM.height + LINE_GAP) - LINE_GAP,
  };
  const shop = {
    x: 0,
    y: 40,
    width: AROUND.left + goods.width + AROUND.right,
    height: AROUND.top + goods.height + AROUND.bottom,
  };
  const { left } = AROUND;
  const top = shop.y + AROUND.top;
  return component(name, shop.width, shop.y + shop.height, {
    id,
    parts: [
      windowBackground(`${name}Ground`, p, { title, ...shop }, [
        cover(innerPanel(p), left - 14, top - 12, goods.width + 26, goods.height + 24),
      ]),
      list(ShopItem, {
        name: 'list',
        x: left,
        y: top,
        ...goods,
        layout: 'flow',
        gap: GAP,
        lineGap: LINE_GAP,
        scroll: 'y',
        select: 'none',
      }),
      windowCloseButton(shop),
    ],
  });
}

export const WeaponListWnd = shopList('WeaponListWnd', '武器铺');
export const FoodListWnd = shopList('FoodListWnd', '食物铺', 3, 1);
export const PetListWnd = shopList('PetListWnd', '宠物铺');
export const ExchangeListWnd = shopList('ExchangeListWnd', '换币铺', 4, 2, 'vgqct4');

// ---- One of the goods

const GOODS = { x: 0, y: 40, width: 620, height: 350 } as const;
const BUTTON_Y = 286;
const line = { x: 250, width: 340, align: 'left' } as const;

const goodsPicture = picture(null, { name: 'icon', x: 62, y: 122, width: 136, height: 136, fit: 'contain' });
const nameLine = text('', { name: 'nameTF', y: 100, height: 54, ...darkText(p, 36), ...line });

const goodsGround = (name: string, title: string): PartSource =>
  windowBackground(name, p, { title, ...GOODS }, [cover(colorPanel('#ffd9a8', p.round), 42, 102, 176, 176)]);

const purchase = (name: string, title: string, act: string, id?: string) =>
  component(name, GOODS.width, GOODS.y + GOODS.height, {
    id,
    controllers: { coinType: coinPages, purse: purse.controller, owned: ['no', 'yes'] },
    parts: [
      goodsGround(`${name}Ground`, title),
      goodsPicture,
      windowCloseButton(GOODS),
      place(buyButton(`${name}Buy`, p, 230, 78), {
        name: 'buyBtn',
        x: 250,
        y: BUTTON_Y,
        title: act,
        followsParent: ['purse'],
      }),
      nameLine,
      text('', {
        name: 'cashTF',
        y: 204,
        height: 46,
        ...darkText(p, 32),
        ...line,
        x: 300,
        pages: purse.pages,
      }),
      text('', { name: 'atkTF', y: 158, height: 40, ...darkText(p, 26), ...line }),
      picture(coinPictures(42)[0]!, {
        x: 250,
        y: 206,
        pages: { coinType: onCoinPages(coinPictures(42)) },
      }),
      ...ownedMark(46, 106),
    ],
  });

export const ShopBuyWpWnd = purchase('ShopBuyWpWnd', '购买', '购买');
export const ShopBuyFoodWnd = purchase('ShopBuyFoodWnd', '购买食物', '购买', 'hhemp5');
export const ShopBuyCoinWnd = purchase('ShopBuyCoinWnd', '换币', '兑换');

/** The button that throws away stands far from the one that takes up. */
export const ItemWnd = component('ItemWnd', GOODS.width, GOODS.y + GOODS.height, {
  parts: [
    goodsGround('ItemGround', '物品'),
    goodsPicture,
    windowCloseButton(GOODS),
    place(primaryButton('ItemUse', p, 230, 78), { name: 'useBtn', x: 350, y: BUTTON_Y, title: '拿在手上' }),
    place(roundButton('ItemDiscard', '#8d99a8', 64, uiIcon('close', 40)), { name: 'dqBtn', x: 76, y: 330 }),
    nameLine,
    text('', { name: 'descTF', y: 162, height: 80, ...darkText(p, 28), ...line }),
    text('丢弃', { name: 'dqTF', x: 112, y: 310, width: 80, height: 40, ...darkText(p, 24), align: 'left' }),
  ],
});

// ---- How many of them

const AMOUNT = { x: 0, y: 40, width: 600, height: 330 } as const;
const bar = slideBar('AmountBar', p, 360, 50);
const amountBar = {
  ...bar,
  titleFormat: 'both' as const,
  parts: [...bar.parts, text('', { name: 'title', y: -54, width: 360, height: 46, ...darkText(p, 34) })],
};
const act = { x: 185, y: 268 } as const;

export const ShopBuyNumWnd = component('ShopBuyNumWnd', AMOUNT.width, AMOUNT.y + AMOUNT.height, {
  controllers: { c1: ['buy', 'discard'] },
  parts: [
    windowBackground('AmountGround', p, { title: '选择数量', ...AMOUNT }),
    windowCloseButton(AMOUNT),
    place(buyButton('AmountBuy', p, 230, 78), {
      name: 'buyBtn',
      ...act,
      title: '确定',
      visibleOn: { c1: ['buy'] },
    }),
    place(amountBar, { name: 'slider', x: 120, y: 160, value: 1, max: 1 }),
    place(roundButton('FewerButton', '#f09a3c', 64, uiIcon('minus', 36)), { name: 'cutBtn', x: 74, y: 185 }),
    place(roundButton('MoreButton', '#55c04a', 64, uiIcon('plus', 36)), { name: 'addBtn', x: 526, y: 185 }),
    place(primaryButton('AmountDiscard', p, 230, 78), {
      name: 'dqBtn',
      ...act,
      title: '丢弃',
      visibleOn: { c1: ['discard'] },
    }),
    text('', { name: 'sumTF', x: 40, y: 220, width: 520, height: 40, ...darkText(p, 26) }),
  ],
});
