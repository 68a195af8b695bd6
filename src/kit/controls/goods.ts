import type { Art } from '../art/Art.ts';
import { art } from '../art/Art.ts';
import type { Color } from '../art/color.ts';
import { stretched } from '../art/compose.ts';
import { icon } from '../art/icon.ts';
import type { Palette } from '../art/Palette.ts';
import { buttonColor } from '../art/widgets/buttonFace.ts';
import { card, field, slotFrame, slotOf } from '../art/widgets/panel.ts';
import type { SignName } from '../art/widgets/signs.ts';
import { sign } from '../art/widgets/signs.ts';
import type { ComponentSource, ListSource, PartSource, PictureSource } from '../describe.ts';
import { button, label, picture, place, shape, text } from '../describe.ts';
import { buyButton } from './buttons.ts';
import { cover } from './cover.ts';
import { inked, rimmed } from './letters.ts';

/**
 * What a thing is worth, from common to rare, as the qualities of the data tables: the colour of its field, and
 * pages of a controller "worth".
 */
export const worths = {
  green: '#9adf9a',
  blue: '#8cc8ff',
  purple: '#d3a4ff',
  orange: '#ffc766',
  red: '#ff9f94',
  pink: '#ff9fdf',
  gold: '#fff06e',
} as const satisfies Record<string, Color>;

/** For each page of "worth" its own picture of one kind. */
export const byWorth = (draw: (color: Color) => Art) => ({
  worth: Object.fromEntries(Object.entries(worths).map(([name, color]) => [name, { art: draw(color) }])),
});

/** What a shop can say of its goods: "sale" shows the button, the others a sign in its place. */
type GoodsState = 'sale' | 'locked' | 'owned' | 'worn';

export interface GoodsSource {
  readonly width?: number;
  readonly height?: number;
  /** What they are paid with; null for what is got otherwise, by a video for example. */
  readonly money?: Art | null;
  /** Whether a line "about" tells what the goods do, or what unlocks them. Without a price it has two. */
  readonly about?: boolean;
  /** What the button says, and a picture before it. */
  readonly act?: string;
  readonly actIcon?: Art;
  /** The pages of "state", if code relies on their order. */
  readonly states?: readonly GoodsState[];
}

/** The colour of a price that cannot be paid, and of whatever else there is too little of. */
export const SHORT_OF_MONEY: Color = '#e0382c';
/** For `card` and `row`: as grey as `buyButton` is when the player has too little. */
export const tooDear = (palette: Palette): Palette => ({
  ...palette,
  card: '#c6ced5',
  loud: buttonColor(palette, 'grey'),
});

const OWNED: Color = '#3f9a4a';
/** Says in a corner of goods that can be bought again that one has them, on the page "yes" of "owned". */
export const ownedMark = (x = 4, y = 4): readonly PartSource[] => [
  shape('rect', { x, y, width: 80, height: 30, radius: 10, color: OWNED, only: { owned: ['yes'] } }),
  text('已拥有', { x: x + 2, y, width: 76, height: 30, ...rimmed(OWNED, 22), only: { owned: ['yes'] } }),
];

const BUTTON_HEIGHT = 48;

/**
 * Goods in a shop: "icon" on a field by "worth", "title", "price" beside its coin, and "buyBtn". The price turns red
 * on the page "short" of "purse", which `showPurse` of the shell turns.
 */
export function goodsCard(
  name: string,
  palette: Palette,
  goods: Art | null,
  source: GoodsSource = {},
): ComponentSource {
  const { width = 162, height = 304, money = icon('noto:coin', 34), about = false } = source;
  const { act = '购买', actIcon, states = ['sale', 'locked', 'owned', 'worn'] } = source;
  const fieldOf = (color: Color) => field(color, palette.round);
  const wide = { x: 8, width: width - 16 };
  const buttonY = height - 18 - BUTTON_HEIGHT;
  /** From one line to the next, from the button upwards. */
  const line = about ? 31 : 40;
  const priceY = buttonY - line - 4;
  const titleY = priceY - line * (about ? 2 : 1);
  const fieldTop = about ? 12 : 16;
  const fieldHeight = titleY - 8 - fieldTop;
  const iconSize = Math.min(fieldHeight * (about ? 1 : 0.8), width - 58);
  const priceLetters = { ...inked(palette, 24), color: '#b0691a', align: 'left' } as const;
  const on = (...pages: GoodsState[]) => ({ state: pages.filter((page) => states.includes(page)) });
  const signOf = (what: SignName, color: Color, only: ReturnType<typeof on>) =>
    picture(sign(what, 44, color), { x: width / 2 - 22, y: buttonY + 1, only });
  return label(name, width, height, {
    controllers: { state: states, worth: Object.keys(worths), purse: ['enough', 'short'] },
    parts: [
      cover(card(palette), 0, 0, width, height),
      cover(fieldOf(worths.green), 16, fieldTop, width - 32, fieldHeight, { pages: byWorth(fieldOf) }),
      place(buyButton(`${name}Buy`, palette, width - 32, BUTTON_HEIGHT, actIcon), {
        name: 'buyBtn',
        x: 16,
        y: buttonY,
        title: act,
        follows: ['purse'],
        only: { state: ['sale'] },
      }),
      picture(goods, {
        name: 'icon',
        x: (width - iconSize) / 2,
        y: fieldTop + (fieldHeight - iconSize) / 2,
        width: iconSize,
        height: iconSize,
        anchor: [0, 0],
        pages: { state: { locked: { alpha: 0.45 } } },
      }),
      text('商品', { name: 'title', ...wide, y: titleY, height: 34, ...inked(palette, 24) }),
      ...(about
        ? [
            text('', {
              name: 'about',
              ...wide,
              y: titleY + line + 1,
              height: money ? 30 : 62,
              ...inked(palette, 22),
              alpha: 0.8,
            }),
          ]
        : []),
      ...(money
        ? [
            picture(money, {
              name: 'money',
              x: 16,
              y: priceY,
              width: 34,
              height: 34,
              only: { state: ['sale'] },
            }),
            text('100', {
              name: 'price',
              x: 56,
              y: priceY,
              width: width - 68,
              height: 34,
              ...priceLetters,
              only: { state: ['sale'] },
              pages: { purse: { short: { color: SHORT_OF_MONEY } } },
            }),
          ]
        : []),
      signOf('lock', '#8d99a8', on('locked')),
      signOf('check', '#3fae5a', on('owned', 'worn')),
      cover(slotFrame(palette), 0, 0, width, height - 5, { only: on('worn') }),
    ],
  });
}

/** A place in a bag: "icon", how many with "title", and a bright frame while it is chosen. */
export function bagSlot(name: string, palette: Palette, size = 96): ComponentSource {
  const inset = size * 0.13;
  const faceOf = (color: Color) => slotOf(color, undefined, palette.round);
  return button(name, size, size, {
    button: { mode: 'radio' },
    controllers: { button: ['up', 'selected'], worth: Object.keys(worths) },
    parts: [
      cover(faceOf(worths.green), 0, 0, size, size, { pages: byWorth(faceOf) }),
      picture(null, { name: 'icon', x: inset, y: inset, width: size - inset * 2, height: size - inset * 2 }),
      text('', {
        name: 'title',
        x: 6,
        y: size - 34,
        width: size - 14,
        height: 30,
        ...rimmed('#5b6470', 22),
        align: 'right',
      }),
      cover(slotFrame(palette), 0, 0, size, size, { only: { button: ['selected'] } }),
    ],
  });
}

/** What lies beneath a bag's list: an empty place for everything that it has room for. */
export function freePlaces(place: Art, bag: ListSource): PictureSource {
  const { item, x, y, width = 0, height = 0, gap = 0, lineGap = gap } = bag;
  const [wide, high] = [item.width + gap, item.height + lineGap];
  return picture(art(wide, high, stretched(place, item.width, item.height).svg), {
    x,
    y,
    width: Math.floor((width + gap) / wide) * wide,
    height: Math.floor((height + lineGap) / high) * high,
    tiled: true,
  });
}
