/*
 * Builds the bag window, the treasure box window and the window for a single item. The first two
 * share one pattern: a fixed background with faint empty slots, and in front of it a list of item
 * cells with the same position and spacing. The item window has no list. Its controllers decide
 * which buttons are visible and where they stand, while quality selects the panel behind the icon.
 * Named parts and their indexes are set by hand, so a new part must not take an index that is
 * already used.
 */
import type { PartSource } from '#kit';
import {
  buyButton,
  chest,
  component,
  cover,
  emptySlots,
  figureArt,
  glow,
  icon,
  innerPanel,
  list,
  normalButton,
  person,
  picture,
  pinToCenter,
  place,
  primaryButton,
  scaled,
  slot,
  subtleButton,
  text,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { peak } from '../palette.ts';
import { coinCounter } from '../scenes/hud.ts';
import { disciple } from '../scenes/people.ts';
import {
  itemCell,
  PRICE_COLOR,
  qualityColors,
  qualityController,
  qualityPanel,
  qualityPictures,
  statFields,
  windowTextStyle,
} from './itemCell.ts';

/**
 * Centred across the 1280 wide screen, with 100 free on both sides. The panel inside starts at x
 * 125 and is 1030 wide, which leaves 25 on each side.
 */
const BAG_WINDOW = { title: '背包', x: 100, y: 84, width: 1080, height: 606 } as const;
const BAG_PANEL = { width: 1030, height: 540 } as const;

/** Slots around the picture of the player, in the order of `ZavIrovPlace`. */
const equipmentSlots = [
  { x: 24, y: 28, title: '武器' },
  { x: 24, y: 152, title: '头冠' },
  { x: 24, y: 276, title: '法袍' },
  { x: 342, y: 28, title: '鞋子' },
  { x: 342, y: 152, title: '玉佩' },
  { x: 342, y: 276, title: '戒指' },
  { x: 58, y: 408, title: '功法' },
  { x: 182, y: 408, title: '功法' },
  { x: 306, y: 408, title: '功法' },
] as const;

/**
 * Four cells of 112 with gaps of 10 need 478, so 488 has room for four columns and four rows. The
 * list doesn't scroll. The background reuses these values with a height of 366, which gives three
 * rows of faint slots.
 */
const bagList = list(itemCell, {
  name: 'list',
  index: 13,
  x: 510,
  y: 30,
  width: 488,
  height: 488,
  layout: 'flow',
  gap: 10,
  lineGap: 10,
  scroll: 'none',
  select: 'none',
});

/** The background of the bag. Faint slots show the space that a better ring would add. */
const panelBackground = component('BagPanelGround', BAG_PANEL.width, BAG_PANEL.height, {
  clickThrough: true,
  parts: [
    cover(innerPanel(peak), 8, 16, 462, 516),
    cover(innerPanel(peak), 484, 16, 538, 516),
    { ...emptySlots(slot(peak), { ...bagList, height: 366 }), alpha: 0.35 },
    picture(scaled(1.3, figureArt(person(), disciple, {})), { x: 239, y: 330 }),
  ],
});

/**
 * The nine equipment cells become `eq1` to `eq9` with indexes 4 to 12, and the list follows at 13.
 * Another slot would collide with the list unless its index moves too.
 */
export const bagPanel = component('BagPanelXX', BAG_PANEL.width, BAG_PANEL.height, {
  parts: [
    place(panelBackground, { index: 0 }),
    ...equipmentSlots.map(({ x, y, title }, i) =>
      place(itemCell, { name: `eq${i + 1}`, index: 4 + i, x, y, title }),
    ),
    bagList,
    text('', { name: 'hint', x: 494, y: 414, width: 518, height: 60, ...windowTextStyle(28), alpha: 0.7 }),
  ],
});

export const bagWindow = component('BagXXWnd', 1280, 720, {
  clickThrough: true,
  parts: pinToCenter([
    windowBackground('BagGround', peak, BAG_WINDOW),
    place(bagPanel, { name: 'bag', index: 1, x: 125, y: 138 }),
    windowCloseButton(BAG_WINDOW, { index: 2 }),
    place(coinCounter, { x: 131, y: 98 }),
  ]),
});

/** The window of a treasure box. It is larger than the item window, which opens in front of it. */
const BOX_WINDOW = { title: '宝箱', x: 200, y: 104, width: 880, height: 500 } as const;
/**
 * Room for eight cells: four columns as in the bag, and two rows that need exactly 2 × 112 + 10 =
 * 234. Above and below the list, 34 of the inner panel stay free.
 */
const boxList = list(itemCell, {
  name: 'list',
  index: 1,
  x: 523,
  y: 218,
  width: 488,
  height: 234,
  layout: 'flow',
  gap: 10,
  lineGap: 10,
  scroll: 'none',
  select: 'none',
});
/**
 * The panel, the glow, the chest and the faint slots are handed to the background, so the real
 * list lies in front of them. The hint has the same x and width as the inner panel and must stay
 * below its lower edge at 486.
 */
export const treasureBoxWindow = component('BaoXXWnd', 1280, 720, {
  clickThrough: true,
  parts: pinToCenter([
    windowBackground('BoxGround', peak, BOX_WINDOW, [
      cover(innerPanel(peak), 488, 184, 548, 302),
      picture(glow(280, '#fff0a0'), { x: 352, y: 330 }),
      picture(scaled(1.9, chest(peak, true)), { x: 352, y: 410 }),
      { ...emptySlots(slot(peak), boxList), alpha: 0.35 },
    ]),
    boxList,
    windowCloseButton(BOX_WINDOW, { index: 2 }),
    text('', { name: 'hint', x: 488, y: 510, width: 548, height: 50, ...windowTextStyle(28) }),
  ]),
});

// ---- A single item

const ITEM_WINDOW = { title: '宝物', x: 0, y: 40, width: 620, height: 380 } as const;
/**
 * The pages of the `type` controller. `ItemPage` is derived from this list, so a misspelled page
 * in a button's options is a type error.
 */
const itemPages = ['goods', 'sale', 'potion', 'worn', 'box'] as const;
type ItemPage = (typeof itemPages)[number];
/**
 * Two buttons of 220 with 40 between them fill the window from 70 to 550, which leaves 70 on both
 * sides of its 620. A single button is centred at (620 - 220) / 2 = 200.
 */
const LEFT_BUTTON_X = 70;
const RIGHT_BUTTON_X = 330;
const SINGLE_BUTTON_X = 200;
const ACTION_BUTTON = { width: 220, height: 78, y: 316 } as const;

interface ActionButtonOptions {
  readonly index: number;
  readonly x: number;
  readonly title: string;
  readonly shownOnPages: readonly ItemPage[];
  /**
   * Conditions on other controllers, such as `isGame`. They are spread after `type`, so a `type`
   * key in here would replace `shownOnPages`.
   */
  readonly visibleOn?: Readonly<Record<string, readonly string[]>>;
  /** Pages on which this is the only button. */
  readonly singleOnPages?: readonly ItemPage[];
}
/**
 * Places a button that shows itself according to the controllers. `sellBtn`, for example, normally
 * stands at x 330 beside another button, but its entry for the page `sale` moves it to 200.
 * `dqBtn` uses the same places, which works because one needs `home` and the other `battle`.
 */
const actionButton = (
  name: string,
  drawButton: typeof primaryButton,
  options: ActionButtonOptions,
): PartSource => {
  // Without `singleOnPages` the record of pages below is empty, and the button keeps its `x` on
  // every page.
  const { index, x, title, shownOnPages, visibleOn, singleOnPages = [] } = options;
  return place(drawButton(`Item_${name}`, peak, ACTION_BUTTON.width, ACTION_BUTTON.height), {
    name,
    index,
    x,
    y: ACTION_BUTTON.y,
    title,
    visibleOn: { type: shownOnPages, ...visibleOn },
    pages: { type: Object.fromEntries(singleOnPages.map((page) => [page, { x: SINGLE_BUTTON_X }])) },
  });
};

/**
 * The window for a single item. The code that opens it selects the page. During a battle, the player can throw items
 * away but not sell them.
 */
export const itemWindow = component('BagXXItemWnd', ITEM_WINDOW.width, ITEM_WINDOW.y + ITEM_WINDOW.height, {
  controllers: { ...qualityController, type: itemPages, isGame: ['home', 'battle'] },
  parts: [
    windowBackground('ItemGround', peak, ITEM_WINDOW),
    windowCloseButton(ITEM_WINDOW, { index: 1 }),
    cover(qualityPanel(qualityColors[0]!), 40, 104, 176, 176, {
      index: 2,
      pages: qualityPictures(qualityPanel),
    }),
    picture(null, { name: 'icon', index: 3, x: 62, y: 126, width: 132, height: 132, fit: 'contain' }),
    actionButton('eqBtn', primaryButton, {
      index: 4,
      x: LEFT_BUTTON_X,
      title: '穿上',
      shownOnPages: ['goods'],
    }),
    actionButton('unEqBtn', normalButton, {
      index: 5,
      x: SINGLE_BUTTON_X,
      title: '脱下',
      shownOnPages: ['worn'],
    }),
    actionButton('sellBtn', buyButton, {
      index: 6,
      x: RIGHT_BUTTON_X,
      title: '卖掉',
      shownOnPages: ['goods', 'sale', 'potion'],
      visibleOn: { isGame: ['home'] },
      singleOnPages: ['sale'],
    }),
    actionButton('useBtn', primaryButton, {
      index: 7,
      x: LEFT_BUTTON_X,
      title: '服用',
      shownOnPages: ['potion'],
    }),
    actionButton('dqBtn', subtleButton, {
      index: 8,
      x: RIGHT_BUTTON_X,
      title: '丢掉',
      shownOnPages: ['goods', 'sale', 'potion'],
      visibleOn: { isGame: ['battle'] },
      singleOnPages: ['sale'],
    }),
    {
      ...actionButton('storeBtn', normalButton, {
        index: 9,
        x: SINGLE_BUTTON_X,
        title: '入库',
        shownOnPages: [],
      }),
      visible: false,
    },
    actionButton('takeBtn', primaryButton, {
      index: 10,
      x: SINGLE_BUTTON_X,
      title: '装进背包',
      shownOnPages: ['box'],
    }),
    text('', {
      name: 'nameTF',
      index: 12,
      x: 240,
      y: 100,
      width: 350,
      height: 52,
      ...windowTextStyle(36),
      align: 'left',
    }),
    ...statFields(13, 240, 156, 350),
    text('', {
      name: 'priceTF',
      index: 15,
      x: 290,
      y: 240,
      width: 290,
      height: 44,
      ...windowTextStyle(30),
      color: PRICE_COLOR,
      align: 'left',
    }),
    picture(icon('noto:coin', 40), { x: 240, y: 242 }),
  ],
});
