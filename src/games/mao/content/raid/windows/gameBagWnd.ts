import {
  component,
  cover,
  crate,
  darkText,
  icon,
  innerPanel,
  list,
  picture,
  place,
  SHORTAGE_COLOR,
  scaled,
  text,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { bagGoodsItem } from '../../goods/bagGoodsItem.ts';
import { dav } from '../../goods/dav.ts';
import { ghosts } from '../../goods/ghosts.ts';
import { gunCard, qualityLabel } from '../../goods/items.ts';
import { camp } from '../../palette.ts';

const [WIDTH, HEIGHT] = [1080, 660];
const frame = { title: '背包', x: 0, y: 40, width: WIDTH, height: HEIGHT - 40 };
const STEP = qualityLabel.width + 22;
const slotAt = (i: number) => ({ x: 40 + i * STEP, y: 100 });
/** Below the three slots, beside the cat that holds them. */
const gunAt = (i: number) => ({ x: 40, y: 250 + i * (gunCard.height + 8) });
const CAT = { x: 416, y: 494 } as const;
const LIST = { x: 520, y: 150, width: bagGoodsItem.width, height: HEIGHT - 180 } as const;

/** Where things come from, as long as there is none. */
const emptyBag = component('EmptyBag', LIST.width, LIST.height, {
  clickThrough: true,
  parts: [
    picture(scaled(1.5, crate(camp)), { x: LIST.width / 2, y: 230 }),
    text('打倒敌兵，打开箱子\n捡到的东西都装在这里', {
      y: 270,
      width: LIST.width,
      height: 90,
      ...darkText(camp, 28),
    }),
  ],
});

/** What is worn on the left, what is carried on the right. */
export const gameBagWnd = component('GameBagWnd', WIDTH, HEIGHT, {
  controllers: { warns: ['no', 'yes'] },
  parts: [
    windowBackground('GameBagGround', camp, frame, [
      picture(icon('noto:backpack', 44), { x: LIST.x + 6, y: 98 }),
      cover(innerPanel(camp), LIST.x - 8, LIST.y - 8, LIST.width + 16, LIST.height + 10),
    ]),
    windowCloseButton(frame, { index: 2 }),
    place(qualityLabel, { name: 'tk', index: 3, ...slotAt(0) }),
    place(qualityLabel, { name: 'yf', index: 4, ...slotAt(1) }),
    place(qualityLabel, { name: 'bb', index: 5, ...slotAt(2) }),
    place(gunCard, { name: 'gun0', index: 6, ...gunAt(0) }),
    place(gunCard, { name: 'gun1', index: 7, ...gunAt(1) }),
    list(bagGoodsItem, {
      name: 'list',
      index: 8,
      ...LIST,
      height: LIST.height - 6,
      layout: 'column',
      gap: 8,
      select: 'none',
    }),
    place(dav, { name: 'mao', ...CAT }),
    place(emptyBag, { name: 'empty', ...LIST }),
    ...ghosts([slotAt(0), slotAt(1), slotAt(2)], [gunAt(0), gunAt(1)]),
    text('', {
      name: 'weight',
      x: LIST.x + 58,
      y: 102,
      width: 130,
      height: 40,
      ...darkText(camp, 26),
      align: 'left',
    }),
    text('点一下物品，可以装备或丢弃', {
      x: LIST.x + 190,
      y: 104,
      width: 320,
      height: 36,
      ...darkText(camp, 22),
      align: 'right',
      pages: { warns: { yes: { text: '换下第一把枪，它的配件会丢！', color: SHORTAGE_COLOR } } },
    }),
  ],
});
