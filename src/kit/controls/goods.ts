import type { Art } from '../art/Art.ts';
import type { Color } from '../art/color.ts';
import { icon } from '../art/icon.ts';
import type { Palette } from '../art/Palette.ts';
import { star } from '../art/widgets/counters.ts';
import { card, field, row, rowChosen, slotFrame, slotOf } from '../art/widgets/panel.ts';
import type { ComponentSource } from '../describe.ts';
import { button, component, label, picture, place, text } from '../describe.ts';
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
const byWorth = (draw: (color: Color) => Art) => ({
  worth: Object.fromEntries(Object.entries(worths).map(([name, color]) => [name, { art: draw(color) }])),
});

/** Goods in a shop: "icon" on a field by "worth", "title", "price" beside its coin, and "buyBtn". */
export function goodsCard(
  name: string,
  palette: Palette,
  goods: Art,
  money: Art = icon('noto:coin', 34),
): ComponentSource {
  const [width, height] = [162, 304];
  const fieldOf = (color: Color) => field(color, palette.round);
  const priceLetters = { ...inked(palette, 24), color: '#b0691a', align: 'left' } as const;
  return label(name, width, height, {
    controllers: { worth: Object.keys(worths) },
    parts: [
      cover(card(palette), 0, 0, width, height),
      cover(fieldOf(worths.green), 16, 16, 130, 130, { pages: byWorth(fieldOf) }),
      picture(goods, { name: 'icon', x: 29, y: 29, width: 104, height: 104, anchor: [0, 0] }),
      text('商品', { name: 'title', x: 8, y: 154, width: 146, height: 34, ...inked(palette, 24) }),
      picture(money, { name: 'money', x: 16, y: 194, width: 34, height: 34 }),
      text('100', { name: 'price', x: 56, y: 194, width: 94, height: 34, ...priceLetters }),
      place(buyButton(`${name}Buy`, palette, 130, 48), { name: 'buyBtn', x: 16, y: 238, title: '购买' }),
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

/** A row of a ranking or a list of tasks: "icon", "title" and "value"; the player's own on the page "own". */
export function listRow(name: string, palette: Palette, width: number, height = 76): ComponentSource {
  const size = height - 24;
  const place = { y: 0, height: height - 5 };
  return label(name, width, height, {
    controllers: { whose: ['other', 'own'] },
    parts: [
      cover(row(palette), 0, 0, width, height, { pages: { whose: { own: { art: rowChosen(palette) } } } }),
      picture(null, { name: 'icon', x: 16, y: 10, width: size, height: size }),
      text('', {
        name: 'title',
        x: size + 32,
        width: width * 0.5,
        ...place,
        ...inked(palette, 26),
        align: 'left',
      }),
      text('', {
        name: 'value',
        x: width - 200,
        width: 180,
        ...place,
        ...inked(palette, 26),
        align: 'right',
      }),
    ],
  });
}

/** The three stars of a result, on the pages "0" to "3" of "stars". */
export function starRow(name: string, size = 110): ComponentSource {
  const high = size * 0.2;
  const places = [
    [0, high, 1],
    [size * 0.94, 0, 1.24],
    [size * 2.12, high, 1],
  ] as const;
  return component(name, size * 3.12, size * 1.24, {
    controllers: { stars: ['0', '1', '2', '3'] },
    parts: places.map(([x, y, scale], i) => {
      const earned = ['0', '1', '2', '3']
        .slice(i + 1)
        .map((page) => [page, { art: star(size * scale, true) }]);
      return picture(star(size * scale, false), {
        name: `star${i + 1}`,
        x,
        y,
        pages: { stars: Object.fromEntries(earned) },
      });
    }),
  });
}
