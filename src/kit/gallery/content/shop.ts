/*
 * Describes a fishing shop window for the gallery: a framed row of goods cards with two buttons
 * below and two currency pills above. The card is a component of its own, which the window's list
 * repeats.
 */
import {
  buyButton,
  card,
  coinPill,
  component,
  cover,
  field,
  gemPill,
  icon,
  inked,
  list,
  loudButton,
  normalButton,
  pack,
  palettes,
  picture,
  place,
  sign,
  text,
  windowFrame,
} from '#kit';

const { sea } = palettes;
/**
 * The keys are also the pages of the card's "color" controller. Green is the base art, while each
 * other colour needs its own entry under pages in the card.
 */
const fields = { green: '#9adf9a', blue: '#8cc8ff', purple: '#d3a4ff', orange: '#ffc766' } as const;

/**
 * Parts are centred by hand in the width of 162: 16 + 130 + 16 for the field, 29 + 104 + 29 for
 * the icon.
 */
const goods = component('GoodsCard', 162, 304, {
  controllers: { color: Object.keys(fields) },
  parts: [
    cover(card(sea), 0, 0, 162, 304),
    cover(field(fields.green), 16, 16, 130, 130, {
      pages: {
        color: {
          blue: { art: field(fields.blue) },
          purple: { art: field(fields.purple) },
          orange: { art: field(fields.orange) },
        },
      },
    }),
    picture(icon('game-icons:fishing-pole', 104, '#2c6b35'), { name: 'icon', x: 29, y: 29 }),
    text('碳素鱼竿', { name: 'title', x: 8, y: 154, width: 146, height: 34, ...inked(sea, 24) }),
    picture(icon('noto:coin', 34), { x: 16, y: 194 }),
    text('1,200', {
      name: 'price',
      x: 56,
      y: 194,
      width: 90,
      height: 34,
      ...inked(sea, 24),
      color: '#b0691a',
      align: 'left',
    }),
    place(buyButton('BuyButton', sea, 130, 48), { name: 'buyBtn', x: 16, y: 238, title: '购买' }),
  ],
});

/**
 * Four cards just fit the list: 4 * 162 + 3 * 16 = 696 of 700. A fifth would have to scroll.
 */
const shop = component('ShopWindow', 1280, 720, {
  parts: [
    ...windowFrame(sea, { title: '钓具商店', x: 250, y: 110, width: 780, height: 500 }),
    list(goods, {
      name: 'goodsList',
      x: 290,
      y: 174,
      width: 700,
      height: 310,
      layout: 'row',
      gap: 16,
      scroll: 'x',
      count: 4,
    }),
    place(loudButton('FreeButton', sea, 216, 64, sign('video', 36)), {
      name: 'freeBtn',
      x: 410,
      y: 512,
      title: '免费领取',
    }),
    place(normalButton('BackButton', sea, 200, 64), { name: 'backBtn', x: 656, y: 512, title: '返回' }),
    place(coinPill('CoinPill', sea), { name: 'coins', x: 32, y: 18, title: '128,400' }),
    place(gemPill('GemPill', sea), { name: 'gems', x: 242, y: 18, title: '36' }),
  ],
});

export default pack({ name: 'GalleryShop', id: 'gallshop', folder: 'subpack2/fgui', components: [shop] });
