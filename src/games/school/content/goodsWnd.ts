import {
  buyButton,
  coloredSlot,
  colorsByQuality,
  component,
  cover,
  darkText,
  normalButton,
  picture,
  place,
  primaryButton,
  roundButton,
  slideBar,
  subtleButton,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { softRays } from '#shell/content/scenes/softRays';
import { palette } from './palette.ts';
import { pointer } from './pointer.ts';

/** The coin window has the same size, because it opens in front of this window and should cover it. */
export const GOODS_FRAME = { title: '物品', x: 0, y: 40, width: 680, height: 470 } as const;
const BUTTONS_Y = 396;
const ACTION_BUTTON = { width: 230, height: 80, left: 98, right: 352 } as const;
/** Centres a button that has no other one beside it. */
const SINGLE_BUTTON_X = (GOODS_FRAME.width - ACTION_BUTTON.width) / 2;
const GOODS_FIELD = { x: 40, y: 112, size: 262, icon: 176 } as const;
const ICON_INSET = (GOODS_FIELD.size - GOODS_FIELD.icon) / 2;
const coloredField = (color: (typeof colorsByQuality)[keyof typeof colorsByQuality]) =>
  coloredSlot(color, undefined, palette.roundness);

/** The background of the item's picture, in the colour of its quality. */
const goodsField = component('GoodsField', GOODS_FIELD.size, GOODS_FIELD.size, {
  controllers: { Quality: Object.keys(colorsByQuality) },
  parts: [
    cover(coloredField(colorsByQuality.green), 0, 0, GOODS_FIELD.size, GOODS_FIELD.size, {
      pages: {
        Quality: Object.fromEntries(
          Object.entries(colorsByQuality).map(([name, c]) => [name, { art: coloredField(c) }]),
        ),
      },
    }),
    softRays(GOODS_FIELD.size / 2, GOODS_FIELD.size / 2, GOODS_FIELD.size - 12),
  ],
});

/** Options for the texts beside the picture. They are lower if there is no amount slider below them. */
const textLine = (y: number, height: number, size: number) =>
  ({
    x: 334,
    y,
    width: 320,
    height,
    ...darkText(palette, size),
    align: 'left',
    pages: { ts: { single: { y: y + 44 } } },
  }) as const;
/** For parts that are visible only while the player can choose an amount. */
const onlyWithAmount = { visibleOn: { type: ['bag', 'home', 'shop'], ts: ['many'] } } as const;

/** The action buttons. The last column lists where the goods are when the button is visible. */
const actionButtons = (
  [
    ['getBtn', primaryButton, '拿走', SINGLE_BUTTON_X, ['found']],
    ['dqBtn', subtleButton, '丢掉', ACTION_BUTTON.left, ['bag']],
    ['buyBtn', buyButton, '购买', SINGLE_BUTTON_X, ['shop']],
    ['sellBtn', normalButton, '卖掉', ACTION_BUTTON.left, ['home']],
    ['useBtn', primaryButton, '用掉', ACTION_BUTTON.right, ['bag', 'home']],
  ] as const
).map(([name, button, title, x, type], i) =>
  place(button(`${name}Face`, palette, ACTION_BUTTON.width, ACTION_BUTTON.height), {
    name,
    index: 3 + i,
    x,
    y: BUTTONS_Y,
    title,
    visibleOn: { type, ...(name === 'useBtn' ? { use: ['usable'] } : {}) },
    pages:
      name === 'useBtn' ? { ts: { single: { text: '换上' } } } : { use: { useless: { x: SINGLE_BUTTON_X } } },
  }),
);

export const GoodsWnd = component('GoodsWnd', GOODS_FRAME.width, GOODS_FRAME.y + GOODS_FRAME.height, {
  controllers: {
    type: ['found', 'bag', 'home', 'shop'],
    Quality: Object.keys(colorsByQuality),
    ts: ['single', 'many'],
    use: ['usable', 'useless'],
  },
  parts: [
    windowBackground('GoodsGround', palette, GOODS_FRAME),
    place(goodsField, { index: 1, x: GOODS_FIELD.x, y: GOODS_FIELD.y, followsParent: ['Quality'] }),
    windowCloseButton(GOODS_FRAME, { name: 'noBtn', index: 2 }),
    ...actionButtons,
    picture(null, {
      name: 'icon',
      index: 8,
      x: GOODS_FIELD.x + ICON_INSET,
      y: GOODS_FIELD.y + ICON_INSET,
      width: GOODS_FIELD.icon,
      height: GOODS_FIELD.icon,
      fit: 'contain',
    }),
    place(slideBar('CountBar', palette, 180), { name: 'tiao', index: 9, x: 400, y: 298, ...onlyWithAmount }),
    place(roundButton('LessButton', palette.secondary, 56, uiIcon('minus', 34)), {
      name: 'jianBtn',
      index: 10,
      x: 360,
      y: 320,
      ...onlyWithAmount,
    }),
    place(roundButton('MoreButton', palette.secondary, 56, uiIcon('plus', 34)), {
      name: 'jiaBtn',
      index: 11,
      x: 620,
      y: 320,
      ...onlyWithAmount,
    }),
    text('', { name: 'nameTF', index: 13, ...textLine(112, 54, 38) }),
    text('', { name: 'infoTF', index: 14, ...textLine(172, 44, 28) }),
    text('', { name: 'priceTF', index: 16, ...textLine(220, 46, 30), color: '#b0691a' }),
    text('', {
      name: 'countTF',
      x: GOODS_FIELD.x + 12,
      y: GOODS_FIELD.y + GOODS_FIELD.size - 56,
      width: GOODS_FIELD.size - 28,
      height: 48,
      ...whiteTextOn(palette.hud, 34),
      align: 'right',
      ...onlyWithAmount,
    }),
    pointer,
  ],
});
