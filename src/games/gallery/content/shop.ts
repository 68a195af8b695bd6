/*
 * Lays out a single shop window as data: a seaside background, a framed panel with a row of goods,
 * two buttons below it and two counters at the top. The card count and both counter values are
 * fixed in the layout.
 */
import {
  coinCounterPill,
  component,
  gemCounterPill,
  goodsCard,
  icon,
  list,
  normalButton,
  pack,
  palettes,
  picture,
  place,
  primaryButton,
  seaside,
  uiIcon,
  windowFrame,
} from '#kit';

const { sea } = palettes;

const goods = goodsCard('GoodsCard', sea, icon('game-icons:fishing-pole', 104, '#2c6b35'));
const videoButton = primaryButton('FreeButton', sea, 216, 64, uiIcon('video', 36));
const backButton = normalButton('BackButton', sea, 200, 64);

/**
 * The frame is spread because it is a list of parts. The goods list keeps 40 free on both sides
 * inside it: 290 to 990 within 250 to 1030.
 */
const shop = component('ShopWindow', 1280, 720, {
  parts: [
    picture(seaside(sea), { x: -160 }),
    ...windowFrame(sea, { title: '钓具商店', x: 250, y: 110, width: 780, height: 500 }),
    list(goods, {
      name: 'goodsList',
      x: 290,
      y: 174,
      width: 700,
      height: 310,
      layout: 'row',
      gap: 16,
      count: 4,
    }),
    place(videoButton, { name: 'freeBtn', x: 410, y: 512, title: '免费领取' }),
    place(backButton, { name: 'backBtn', x: 656, y: 512, title: '返回' }),
    place(coinCounterPill('CoinPill', sea), { name: 'coins', x: 32, y: 18, title: '128,400' }),
    place(gemCounterPill('GemPill', sea), { name: 'gems', x: 242, y: 18, title: '36' }),
  ],
});

export default pack({ name: 'GalleryShop', id: 'gallshop', folder: 'subpack2/fgui', components: [shop] });
