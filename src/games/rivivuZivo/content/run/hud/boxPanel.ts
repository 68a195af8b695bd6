import type { ComponentSource } from '#kit';
import {
  button,
  closeButton,
  component,
  cover,
  hudPanel,
  icon,
  list,
  picture,
  place,
  text,
  whiteTextOn,
} from '#kit';
import { iconItem } from '../../home/iconItem.ts';
import { campusPalette } from '../../palette.ts';

/** The panel is low enough to fit above a player's head on a split screen. */
const [WIDTH, HEIGHT] = [430, 158];
const ITEM_SIZE = { width: 128, height: 140 } as const;

const priceLine = { y: 108, height: 28, ...whiteTextOn(campusPalette.hud, 22), color: '#ffe27a' } as const;

/**
 * Goods in a box. Pressing them puts them into the bag. Goods that can be sold show their price. The others pay for a
 * skin.
 */
const boxGoods = button('BoxGoods', ITEM_SIZE.width, ITEM_SIZE.height, {
  controllers: { use: ['sale', 'skin'] },
  parts: [
    place(iconItem, { name: 'item', x: (ITEM_SIZE.width - iconItem.width) / 2 }),
    text('', {
      name: 'title',
      y: 86,
      width: ITEM_SIZE.width,
      height: 28,
      ...whiteTextOn(campusPalette.hud, 22),
    }),
    picture(icon('noto:coin', 24), { x: 12, y: 110, visibleOn: { use: ['sale'] } }),
    text('', { name: 'price', x: 40, width: 84, ...priceLine, align: 'left', visibleOn: { use: ['sale'] } }),
    text('换皮肤', { width: ITEM_SIZE.width, ...priceLine, visibleOn: { use: ['skin'] } }),
  ],
});

/** Shows the goods in the open box. Only the split screen needs a button to close it. */
export const boxPanel = (name: string, hasCloseButton: boolean): ComponentSource =>
  component(name, WIDTH, HEIGHT, {
    parts: [
      cover(hudPanel(campusPalette), 0, 0, WIDTH, HEIGHT),
      list(boxGoods, {
        name: 'list',
        x: 13,
        y: 5,
        width: WIDTH - 26,
        height: ITEM_SIZE.height,
        layout: 'row',
        gap: 10,
        scroll: 'none',
        select: 'none',
      }),
      ...(hasCloseButton ? [place(closeButton('BoxClose'), { name: 'closeBtn', x: WIDTH - 6, y: 40 })] : []),
    ],
  });
