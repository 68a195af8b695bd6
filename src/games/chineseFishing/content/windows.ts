/*
 * Describes the layouts of the game's windows and of the items in their lists. Fixed texts and
 * pictures are written here, while amounts, names and icons are empty parts to be filled under
 * their names. Controllers switch between the states of a window or an item, and parts react to
 * them with `only` or `pages`. The larger windows draw their ground and panels first, so the texts
 * placed afterwards lie on top.
 */
import type { Color, ComponentSource } from '#kit';
import {
  button,
  buyButton,
  card,
  component,
  cover,
  field,
  icon,
  inked,
  inMiddle,
  innerPanel,
  label,
  list,
  loadingBar,
  loudButton,
  normalButton,
  pauseWindow,
  picture,
  place,
  quietButton,
  row,
  sign,
  slotFrame,
  text,
  windowCloser,
  windowGround,
} from '#kit';
import { painting } from './painting.ts';
import { ink as p } from './palette.ts';

/**
 * The sign on the four buttons for more time, double pay, all three tools and a new choice.
 */
const video = sign('video', 44);
/**
 * For texts that show money: prices and the player's coins.
 */
const GOLD: Color = '#9a5a12';
/**
 * Colors the title of a `SelectItem` on its page "short", where the picture is also paler.
 */
const SHORT: Color = '#d0301f';

/**
 * The names and indexes of the two buttons are passed in because `pauseWindow` builds the buttons
 * itself.
 */
export const PauseWnd = pauseWindow('PauseWnd', p, {
  home: 'homeBtn',
  goOn: 'continueBtn',
  homeIndex: 1,
  goOnIndex: 2,
});

/** Shown nowhere by this game itself. */
export const LoadingPanel = component('LoadingPanel', 620, 180, {
  parts: [
    cover(innerPanel(p), 0, 0, 620, 180),
    text('正在划船过来……', { name: 'tf', index: 1, x: 40, y: 28, width: 540, height: 50, ...inked(p, 30) }),
    place(loadingBar('FishingLoadingBar', p, 540), { name: 'bar', index: 2, x: 40, y: 100 }),
  ],
});

// ---- More time

const timeFrame = { title: '天快黑了', x: 0, y: 40, width: 620, height: 350 };

/**
 * The frame starts at y 40 and is 350 px high, so it ends exactly at the window's height of 390.
 * The buttons leave 64 px free on both sides. The 10 and 30 seconds are plain words in the text;
 * nothing here calculates them, so they have to be kept in step with the rules of the game.
 */
export const AddTimeWnd = component('AddTimeWnd', 620, 390, {
  parts: [
    windowGround('AddTimeGround', p, timeFrame, [
      picture(icon('noto:hourglass-not-done', 100), { x: 76, y: 132 }),
      text('只剩 10 秒，再钓 30 秒？', { x: 196, y: 146, width: 370, height: 70, ...inked(p, 32) }),
    ]),
    place(quietButton('AddTimeClose', p, 220, 78), {
      name: 'closeBtn',
      index: 1,
      x: 64,
      y: 272,
      title: '不用了',
    }),
    place(loudButton('AddTimeVideo', p, 240, 78, video), {
      name: 'videoBtn',
      index: 2,
      x: 316,
      y: 272,
      title: '加时间',
    }),
  ],
});

// ---- The sale

const SALE = { title: '卖鱼', x: 0, y: 40, width: 920, height: 560 };
/** Part of a fourth row shows that the list goes on. */
const [CATCH_WIDTH, CATCH_HEIGHT] = [412, 92];

/** A fish on the scales; a tagged one lies on gold. */
const ResultItem = label('ResultItem', CATCH_WIDTH, CATCH_HEIGHT, {
  controllers: { c1: ['fish', 'tagged'] },
  parts: [
    cover(row(p), 0, 0, CATCH_WIDTH, CATCH_HEIGHT),
    cover(field('#ffd76a', p.round), 6, 6, CATCH_WIDTH - 12, CATCH_HEIGHT - 17, { only: { c1: ['tagged'] } }),
    picture(null, { name: 'icon', index: 2, x: 14, y: 12, width: 126, height: 76, fit: 'contain' }),
    text('', {
      name: 'title',
      index: 3,
      x: 152,
      y: 8,
      width: 120,
      height: 44,
      ...inked(p, 30),
      align: 'left',
    }),
    text('', {
      name: 'priceTF',
      index: 4,
      x: 272,
      y: 0,
      width: 124,
      height: 86,
      ...inked(p, 32),
      align: 'right',
      color: GOLD,
    }),
    text('', {
      name: 'weightTF',
      index: 5,
      x: 152,
      y: 44,
      width: 140,
      height: 38,
      ...inked(p, 22),
      align: 'left',
    }),
  ],
});

/**
 * On the page "empty" the list has nothing to show, so a fishing rod and a message appear in its
 * place. The button for double pay disappears, and the other button moves from x 400 to its place
 * at 640 and gets another title. Two items and a gap take 412 + 10 + 412 = 834 of the list's 838
 * px, so there are two columns. Three rows with gaps take 300 of 332 px, which leaves 32 px for
 * the fourth.
 */
export const FishResultWnd = component('FishResultWnd', 920, 600, {
  controllers: { catch: ['fish', 'empty'] },
  parts: [
    windowGround('SaleGround', p, SALE, [cover(innerPanel(p), 30, 96, 860, 356)]),
    place(normalButton('SaleOk', p, 220, 80), {
      name: 'okBtn',
      index: 1,
      x: 400,
      y: 488,
      title: '收钱',
      pages: { catch: { empty: { x: 640, text: '回去' } } },
    }),
    place(buyButton('SaleVideo', p, 240, 80, video), {
      name: 'videoBtn',
      index: 2,
      x: 640,
      y: 488,
      title: '双倍收钱',
      only: { catch: ['fish'] },
    }),
    picture(icon('noto:fishing-pole', 120), { index: 3, x: 400, y: 170, only: { catch: ['empty'] } }),
    text('这趟没钓到能卖的鱼，再来一趟吧！', {
      index: 4,
      x: 80,
      y: 310,
      width: 760,
      height: 60,
      ...inked(p, 30),
      only: { catch: ['empty'] },
    }),
    list(ResultItem, {
      name: 'list',
      index: 5,
      x: 42,
      y: 108,
      width: 838,
      height: 332,
      layout: 'flow',
      gap: 10,
      lineGap: 8,
      scroll: 'y',
      select: 'none',
    }),
    picture(icon('noto:money-bag', 66), { index: 6, x: 36, y: 494 }),
    text('', {
      name: 'coinTF',
      index: 7,
      x: 108,
      y: 488,
      width: 280,
      height: 80,
      ...inked(p, 30),
      align: 'left',
      color: GOLD,
    }),
  ],
});

// ---- Tools out of the gourd

const [TOOL_WIDTH, TOOL_HEIGHT] = [212, 236];

/**
 * As a radio button the card changes its own controller "button" between the two pages. On
 * "selected" the field behind the icon becomes golden and the frame appears. The frame is the last
 * part so that nothing covers it.
 */
const ToolCard = button('ToolCard', TOOL_WIDTH, TOOL_HEIGHT, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'] },
  parts: [
    cover(card(p), 0, 0, TOOL_WIDTH, TOOL_HEIGHT),
    cover(field('#b9cfc2', p.round), 14, 14, TOOL_WIDTH - 28, 154, {
      pages: { button: { selected: { art: field('#ffd76a', p.round) } } },
    }),
    picture(null, { name: 'icon', x: 48, y: 32, width: 116, height: 116, fit: 'contain' }),
    text('', { name: 'title', x: 8, y: 176, width: TOOL_WIDTH - 16, height: 44, ...inked(p, 30) }),
    cover(slotFrame(p), 0, 0, TOOL_WIDTH, TOOL_HEIGHT - 5, { only: { button: ['selected'] } }),
  ],
});

/**
 * The page "none" stands for no chosen card. It moves the cards' pages by one, which is why `tool`
 * reads `i + 1`.
 */
const toolPages = ['none', 'first', 'second', 'third'];
/**
 * Starts 40 px below the top of the window and ends at its lower edge, 600.
 */
const REWARD = { title: '百宝葫芦', x: 0, y: 40, width: 800, height: 560 };
/**
 * Places card `i`, which has to be 0, 1 or 2, because `toolPages` has no page for a higher number.
 * Card 2 gets index 4, x 58 + 472 = 530 and the page "third"; it ends at 742, as far from the
 * right edge as card 0 is from the left. `turns` ties the card to its page of `c1`, so that one
 * card at most is chosen.
 */
const tool = (i: number) =>
  place(ToolCard, {
    name: `tool${i}`,
    index: 2 + i,
    x: 58 + i * 236,
    y: 122,
    turns: ['c1', toolPages[i + 1]!],
  });

/**
 * The three cards share the window's controller `c1`, whose page therefore tells which tool is
 * chosen. The buttons are 220 px wide with gaps of 22 px. The text for the chosen tool has a
 * higher index than its panel, so it is drawn on top of it.
 */
export const RewardWnd = component('RewardWnd', 800, 600, {
  controllers: { c1: toolPages },
  parts: [
    windowGround('RewardGround', p, REWARD),
    tool(0),
    tool(1),
    tool(2),
    place(loudButton('RewardOk', p, 220, 80), { name: 'okBtn', index: 5, x: 290, y: 488, title: '拿走' }),
    place(buyButton('RewardVideo', p, 220, 80, video), {
      name: 'videoBtn',
      index: 6,
      x: 532,
      y: 488,
      title: '三样全拿',
    }),
    place(normalButton('RewardRefresh', p, 220, 80, video), {
      name: 'refreshBtn',
      index: 8,
      x: 48,
      y: 488,
      title: '换一批',
    }),
    cover(innerPanel(p), 58, 382, 684, 76, { index: 9 }),
    text('', { name: 'infoTF', index: 10, x: 74, y: 384, width: 652, height: 70, ...inked(p, 30) }),
  ],
});

// ---- Where to go

const [WATER_WIDTH, WATER_HEIGHT] = [268, 282];

/** A water to sail on; on "short" its ticket is dearer than the purse. */
const SelectItem = button('SelectItem', WATER_WIDTH, WATER_HEIGHT, {
  button: { mode: 'radio' },
  controllers: { c1: ['enough', 'short'], button: ['up', 'selected'] },
  parts: [
    cover(card(p), 0, 0, WATER_WIDTH, WATER_HEIGHT),
    picture(null, {
      name: 'icon',
      x: 16,
      y: 16,
      width: 236,
      height: 168,
      pages: { c1: { short: { alpha: 0.55 } } },
    }),
    text('', {
      name: 'title',
      x: 12,
      y: 196,
      width: WATER_WIDTH - 24,
      height: 62,
      ...inked(p, 32),
      pages: { c1: { short: { color: SHORT } } },
    }),
    cover(slotFrame(p), 0, 0, WATER_WIDTH, WATER_HEIGHT - 5, { only: { button: ['selected'] } }),
  ],
});

/**
 * Used for the ground and for `windowCloser`, so the closing button follows when the frame is
 * moved or resized.
 */
const WHERE = { title: '去哪儿钓', x: 40, y: 84, width: 1200, height: 600 };

/**
 * Just the money bag. The amount is a separate text of the window, "coinTF", which has to be moved
 * along with the purse: in `FishingLevelWnd` the bag ends at x 146 and the text starts at 154.
 */
const purse = (name: string): ComponentSource =>
  component(name, 280, 60, {
    hollow: true,
    parts: [picture(icon('noto:money-bag', 60), {})],
  });

/**
 * The painting is stretched with the window, while everything in `inMiddle` keeps its size and
 * stays in the center. Four waters fill the list exactly, 4 * 268 + 3 * 20 = 1132 px, so a fifth
 * one is reached by scrolling sideways. The info text and the coins lie over a panel and a purse
 * that belong to the ground, so their positions have to be changed together.
 */
export const FishingLevelWnd = component('FishingLevelWnd', 1280, 720, {
  parts: [
    place(component('LevelView', 1280, 720, { hollow: true, parts: [painting] }), {
      name: 'bg',
      index: 0,
      hold: ['stretch', 'stretch'],
    }),
    ...inMiddle([
      windowGround('LevelGround', p, WHERE, [
        cover(innerPanel(p), 74, 470, 1132, 70),
        place(purse('LevelPurse'), { x: 86, y: 572 }),
      ]),
      list(SelectItem, {
        name: 'list',
        index: 2,
        x: 74,
        y: 158,
        width: 1132,
        height: 296,
        layout: 'row',
        gap: 20,
        scroll: 'x',
        select: 'single',
      }),
      place(loudButton('LevelOk', p, 300, 88, icon('noto:hook', 50)), {
        name: 'okBtn',
        index: 3,
        x: 490,
        y: 560,
        title: '出发',
      }),
      windowCloser(WHERE, { name: 'backBtn', index: 4 }),
      text('', { name: 'infoTF', index: 5, x: 90, y: 472, width: 1100, height: 64, ...inked(p, 30) }),
      text('', {
        name: 'coinTF',
        index: 6,
        x: 154,
        y: 572,
        width: 320,
        height: 60,
        ...inked(p, 32),
        align: 'left',
        color: GOLD,
      }),
    ]),
  ],
});

// ---- What the fishmonger pays

export const PriceItem = label('PriceItem', 330, 100, {
  parts: [
    cover(row(p), 0, 0, 330, 100),
    picture(null, { name: 'icon', index: 1, x: 14, y: 12, width: 126, height: 72, fit: 'contain' }),
    text('', {
      name: 'title',
      index: 2,
      x: 152,
      y: 8,
      width: 166,
      height: 44,
      ...inked(p, 30),
      align: 'left',
    }),
    text('', {
      name: 'priceTF',
      index: 3,
      x: 152,
      y: 48,
      width: 170,
      height: 40,
      ...inked(p, 26),
      align: 'left',
      color: GOLD,
    }),
  ],
});

/**
 * Leaves 240 px on both sides of the 1280 px wide layout.
 */
const PRICES = { title: '今日鱼价', x: 240, y: 84, width: 800, height: 610 };

/**
 * Painting, ground and purse are wrapped in one component, so they count as a single part below
 * the others. "fishList" is an empty area that cuts off whatever reaches beyond it. At 680 px it
 * has room for two `PriceItem` columns of 330 px with 20 px to spare; the items have to be added
 * and arranged from outside.
 */
export const PriceWnd = component('PriceWnd', 1280, 720, {
  parts: [
    place(
      component('PriceView', 1280, 720, {
        hollow: true,
        parts: [
          painting,
          ...inMiddle([
            windowGround('PriceGround', p, PRICES, [
              cover(innerPanel(p), 270, 150, 740, 440),
              place(purse('PricePurse'), { x: 480, y: 610 }),
            ]),
          ]),
        ],
      }),
      { hold: ['stretch', 'stretch'] },
    ),
    ...inMiddle([
      windowCloser(PRICES, { index: 1 }),
      place(component('PriceList', 680, 420, { clips: true, parts: [] }), {
        name: 'fishList',
        index: 4,
        x: 300,
        y: 160,
      }),
      text('', {
        name: 'coinTF',
        index: 5,
        x: 550,
        y: 610,
        width: 400,
        height: 60,
        ...inked(p, 32),
        align: 'left',
        color: GOLD,
      }),
    ]),
  ],
});

/**
 * These two are also used by the lists above. `ToolCard` stays private, because `tool` places it
 * directly.
 */
export { ResultItem, SelectItem };
