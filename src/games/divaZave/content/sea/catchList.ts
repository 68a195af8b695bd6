/*
 * Lays out the window that lists what a dive brought up, as a row of cards that scrolls sideways.
 * Each card has two independent controllers: xx gives the grade, with its colour and stars, and
 * coin decides between a price and the note for fish. The window's own c1 adds a video button when
 * there are coins to multiply.
 */
import type { Color } from '#kit';
import {
  buyButton,
  card,
  colorPanel,
  colorsByQuality,
  component,
  cover,
  darkText,
  icon,
  innerPanel,
  list,
  picture,
  pinToCenter,
  place,
  primaryButton,
  star,
  text,
  uiIcon,
  windowBackground,
} from '#kit';
import { openSea as p } from '../palette.ts';

/**
 * Each page name equals its index, which the cards rely on: slice(nth) yields the grades with at
 * least nth stars, and +page turns a name back into the grade. Grade 0 has no stars.
 */
const gradePages = ['0', '1', '2', '3', '4', '5'];
/**
 * Looked up by the index of the grade page, so both lists need the same length. Grades 0 and 1
 * share green.
 */
const gradeColors: readonly Color[] = [
  colorsByQuality.green,
  colorsByQuality.green,
  colorsByQuality.blue,
  colorsByQuality.purple,
  colorsByQuality.orange,
  colorsByQuality.red,
];
const [ITEM_WIDTH, ITEM_HEIGHT] = [166, 236];
/**
 * Stars are 25 px apart around x 72, where a single one would sit. Grade 3 puts them at 47, 72 and
 * 97, grade 2 at 59.5 and 84.5. Each star therefore needs its own x for every grade that shows it.
 */
const STAR_SIZE = 22;

/** Returns the x position of a star in a centred row of as many stars as the grade. */
const starX = (nth: number, grade: number) =>
  (ITEM_WIDTH - STAR_SIZE) / 2 + (nth - (grade + 1) / 2) * (STAR_SIZE + 3);

/** A card whose upper part is coloured by grade. */
const itemBackground = component('CatchGround', ITEM_WIDTH, ITEM_HEIGHT, {
  clickThrough: true,
  controllers: { xx: gradePages },
  parts: [
    cover(card(p), 0, 0, ITEM_WIDTH, ITEM_HEIGHT),
    cover(colorPanel(gradeColors[1]!, p.roundness), 12, 12, ITEM_WIDTH - 24, 112, {
      pages: {
        xx: Object.fromEntries(
          gradePages.map((page, i) => [page, { art: colorPanel(gradeColors[i]!, p.roundness) }]),
        ),
      },
    }),
  ],
});

/** A kind of fish or treasure in the catch list: number caught, grade and, for treasures, the coins. */
const catchItem = component('CatchItem', ITEM_WIDTH, ITEM_HEIGHT, {
  controllers: { xx: gradePages, coin: ['fish', 'treasure'] },
  parts: [
    place(itemBackground, { name: 'ground' }),
    picture(null, { name: 'icon', index: 1, x: 24, y: 18, width: 118, height: 100, fit: 'contain' }),
    ...[1, 2, 3, 4, 5].map((nth) =>
      picture(star(STAR_SIZE, true), {
        index: 2 + nth,
        y: 128,
        visibleOn: { xx: gradePages.slice(nth) },
        pages: {
          xx: Object.fromEntries(gradePages.slice(nth).map((page) => [page, { x: starX(nth, +page) }])),
        },
      }),
    ),
    text('', { name: 'numTF', index: 8, y: 152, width: ITEM_WIDTH, height: 36, ...darkText(p, 30) }),
    text('', {
      name: 'coinTF',
      index: 9,
      x: 68,
      y: 188,
      width: 90,
      height: 34,
      ...darkText(p, 26),
      align: 'left',
      color: '#b0691a',
      visibleOn: { coin: ['treasure'] },
    }),
    picture(icon('noto:coin', 34), { x: 30, y: 188, visibleOn: { coin: ['treasure'] } }),
    text('入舱', {
      y: 188,
      width: ITEM_WIDTH,
      height: 34,
      ...darkText(p, 24),
      alpha: 0.8,
      visibleOn: { coin: ['fish'] },
    }),
  ],
});

const windowFrame = { title: '收获', x: 190, y: 96, width: 900, height: 540 };

/**
 * On page fish the OK button stands alone at x 525, where 525 + 230 / 2 = 640 is the middle; on
 * coins it moves right to make room for the video button. Four cards take 4 * 166 + 3 * 14 = 706
 * px of the list's 800, so scrolling starts with the fifth.
 */
export const catchListWnd = component('CatchListWnd', 1280, 720, {
  controllers: { c1: ['fish', 'coins'] },
  parts: pinToCenter([
    windowBackground('CatchListGround', p, windowFrame, [
      cover(innerPanel(p), 226, 216, 828, 284),
      picture(icon('noto:anchor', 44), { x: 536, y: 158 }),
      text('最深', { x: 582, y: 158, width: 70, height: 44, ...darkText(p, 28) }),
    ]),
    place(primaryButton('CatchListOk', p, 230, 78), {
      name: 'okBtn',
      index: 2,
      x: 664,
      y: 526,
      title: '收下',
      pages: { c1: { fish: { x: 525 } } },
    }),
    list(catchItem, {
      name: 'list',
      index: 3,
      x: 240,
      y: 232,
      width: 800,
      height: 252,
      layout: 'row',
      gap: 14,
      scroll: 'x',
    }),
    place(buyButton('CatchListVideo', p, 270, 78, uiIcon('video', 44)), {
      name: 'videoBtn',
      index: 4,
      x: 366,
      y: 526,
      title: '金币十倍',
      visibleOn: { c1: ['coins'] },
    }),
    // Contains the depth in pixels, which players don't need.
    text('', { name: 'depthTF', index: 6, visible: false }),
    text('', {
      name: 'metresTF',
      x: 656,
      y: 158,
      width: 150,
      height: 44,
      ...darkText(p, 32),
      align: 'left',
    }),
  ]),
});
