/*
 * Describes two shop windows as data: one strengthens three fishing tools, the other hands out
 * bait. The windows change through controllers, whose pages swap art, captions, positions and
 * visibility. In the tools window the tabs select the page of c1, while video and full decide how
 * the button, the price and the next value look. In the bait window the controller step moves a
 * highlight along three cards.
 */
import type { ComponentSource, PartSource } from '#kit';
import {
  barFill,
  barTrack,
  card,
  closeButton,
  coinCounterPill,
  colorPanel,
  component,
  cover,
  darkText,
  icon,
  innerPanel,
  picture,
  place,
  primaryButton,
  progressBar,
  row,
  SHORTAGE_COLOR,
  tab,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
} from '#kit';
import { openSea as p } from '../../palette.ts';

/**
 * The background, the inner panel, the close button and the purse follow this size, but the other
 * parts have fixed positions and must be moved by hand if it changes. The upgrade button is one of
 * them: once a tool is full, the price beside it disappears and the button goes to x 275, where
 * 275 + 270 / 2 = 410 is the middle of the window.
 */
const [TOOLS_WINDOW_WIDTH, TOOLS_WINDOW_HEIGHT] = [820, 600];
/** Captions of the three tabs. The keys are pages of the window. */
const toolCaptions = { knife: '刀', rod: '鱼竿', hook: '鱼钩' };
/**
 * Tabs are placed 174 px apart, which leaves gaps of 10 px: they start at 48, 222 and 396, and the
 * last one ends at 560, just before the purse at 594. They take the indexes 2 to 4. A fourth tab
 * would run into the purse and share index 5 with the colour panel.
 */
const toolTab = tab('ToolTab', p, 164, 66);

/** Upgrades for knife, rod and hook. Each sea has its own tools and coins. */
const toolsWnd = component('ToolsWnd', TOOLS_WINDOW_WIDTH, TOOLS_WINDOW_HEIGHT, {
  controllers: { c1: Object.keys(toolCaptions), video: ['coins', 'video'], full: ['no', 'yes'] },
  parts: [
    windowBackground(
      'ToolsGround',
      p,
      { title: '渔具强化', x: 0, y: 40, width: TOOLS_WINDOW_WIDTH, height: TOOLS_WINDOW_HEIGHT - 40 },
      [
        cover(innerPanel(p), 40, 186, TOOLS_WINDOW_WIDTH - 80, 270),
        cover(row(p), 318, 278, 436, 74),
        cover(row(p), 318, 360, 436, 74),
      ],
    ),
    place(closeButton('ToolsClose'), { name: 'btnClose', index: 1, x: TOOLS_WINDOW_WIDTH - 18, y: 58 }),
    ...Object.entries(toolCaptions).map(
      ([page, title], i): PartSource =>
        place(toolTab, { index: 2 + i, x: 48 + i * 174, y: 116, title, selectsPage: ['c1', page] }),
    ),
    cover(colorPanel('#9adf9a', p.roundness), 66, 208, 226, 226, {
      index: 5,
      pages: {
        c1: {
          rod: { art: colorPanel('#8cc8ff', p.roundness) },
          hook: { art: colorPanel('#ffc766', p.roundness) },
        },
      },
    }),
    text('强化后', {
      x: 342,
      y: 370,
      width: 300,
      height: 48,
      ...darkText(p, 28),
      align: 'left',
      pages: { full: { yes: { text: '已经是最好的了' } } },
    }),
    text('', {
      name: 'nextTF',
      x: 446,
      y: 366,
      width: 290,
      height: 56,
      ...darkText(p, 38),
      color: '#2f9a4a',
      align: 'left',
      visibleOn: { full: ['no'] },
    }),
    picture(icon('noto:coin', 52), {
      name: 'money',
      x: 183,
      y: 490,
      visibleOn: { full: ['no'] },
    }),
    place(primaryButton('ToolsUp', p, 270, 82), {
      name: 'upBtn',
      index: 9,
      x: 367,
      y: 474,
      title: '强化',
      pages: { full: { yes: { x: 275 } }, video: { video: { text: '　免费强化' } } },
    }),
    picture(uiIcon('video', 46), { x: 385, y: 488, visibleOn: { full: ['no'], video: ['video'] } }),
    place(coinCounterPill('ToolsCoins', p, 190), { name: 'purse', x: TOOLS_WINDOW_WIDTH - 226, y: 118 }),
    picture(null, {
      name: 'icon',
      index: 13,
      x: 179,
      y: 321,
      width: 190,
      height: 190,
      fit: 'contain',
      anchor: [0.5, 0.5],
      pages: { c1: { knife: { height: 200, angle: 38 } } },
    }),
    text('', {
      name: 'coinTF',
      index: 14,
      x: 241,
      y: 490,
      width: 116,
      height: 52,
      ...darkText(p, 36),
      align: 'left',
      color: '#b0691a',
      visibleOn: { full: ['no'] },
      pages: { video: { video: { color: SHORTAGE_COLOR } } },
    }),
    text('', {
      name: 'infoTF',
      index: 15,
      x: 342,
      y: 284,
      width: 400,
      height: 56,
      ...darkText(p, 38),
      align: 'left',
    }),
    text('', {
      name: 'levelTF',
      index: 16,
      x: 330,
      y: 206,
      width: 420,
      height: 60,
      ...whiteTextOn(p.main, 42),
      align: 'left',
    }),
  ],
});

const [BAIT_WINDOW_WIDTH, BAIT_WINDOW_HEIGHT] = [760, 510];
/**
 * The position of a caption is also the number of its card and of its page in step. A further
 * caption needs another page there, a larger max for the bar, and a change to each literal 3 in
 * the widths below.
 */
const packCaptions = ['+10', '+20', '今日无限'];
const [CARD_WIDTH, CARD_HEIGHT, CARD_GAP] = [200, 190, 26];
/**
 * Centres the row of cards: (760 - 600 - 52) / 2 leaves 54 px on the left, so the cards start at
 * 54, 280 and 506, and the last one ends at 706, again 54 px from the edge.
 */
const cardX = (i: number) =>
  (BAIT_WINDOW_WIDTH - 3 * CARD_WIDTH - 2 * CARD_GAP) / 2 + i * (CARD_WIDTH + CARD_GAP);
/**
 * As wide as the whole row of cards, 652 px, so that the bar placed at cardX(0) ends level with
 * the last card.
 */
const BAIT_BAR_WIDTH = 3 * CARD_WIDTH + 2 * CARD_GAP;

/** Number of bait packs that the player got today. Each one costs a video. */
const baitBar = progressBar('BaitSteps', BAIT_BAR_WIDTH, 26, {
  parts: [
    picture(barTrack(p.hud, 26), { width: BAIT_BAR_WIDTH }),
    picture(barFill('#6fce5a', 18), { name: 'bar', x: 4, y: 4, width: BAIT_BAR_WIDTH - 8 }),
  ],
});

/**
 * The page of step is the number of the card that comes next. That card turns orange, and the
 * cards before it get a check mark, because slice(i + 1) lists just the pages after a card's own.
 * On page 1, card 0 is checked, card 1 is orange and card 2 is plain. The bar has its own value,
 * which nothing here ties to step.
 */
const baitWnd = component('AddBaitWnd', BAIT_WINDOW_WIDTH, BAIT_WINDOW_HEIGHT, {
  controllers: { step: ['0', '1', '2'] },
  parts: [
    windowBackground('BaitGround', p, {
      title: '补充鱼饵',
      x: 0,
      y: 40,
      width: BAIT_WINDOW_WIDTH,
      height: BAIT_WINDOW_HEIGHT - 40,
    }),
    place(closeButton('BaitClose'), { name: 'closeBtn', index: 1, x: BAIT_WINDOW_WIDTH - 18, y: 58 }),
    place(primaryButton('BaitVideo', p, 300, 82, uiIcon('video', 46)), {
      name: 'videoBtn',
      index: 2,
      x: (BAIT_WINDOW_WIDTH - 300) / 2,
      y: 400,
      title: '免费领取',
    }),
    place(baitBar, { name: 'bar', index: 3, x: cardX(0), y: 350, max: 3, value: 0 }),
    text('停在这片海时，每10分钟补1个，最多10个', {
      y: 86,
      width: BAIT_WINDOW_WIDTH,
      height: 40,
      ...darkText(p, 26),
    }),
    ...packCaptions.flatMap((pack, i): PartSource[] => [
      cover(card(p), cardX(i), 130, CARD_WIDTH, CARD_HEIGHT),
      cover(colorPanel('#9adf9a', p.roundness), cardX(i) + 14, 144, CARD_WIDTH - 28, 106, {
        pages: { step: { [i]: { art: colorPanel('#ffc766', p.roundness) } } },
      }),
      picture(icon('noto:worm', 84), { x: cardX(i) + (CARD_WIDTH - 84) / 2, y: 154 }),
      text(pack, { x: cardX(i), y: 256, width: CARD_WIDTH, height: 50, ...darkText(p, 36) }),
      picture(uiIcon('check', 64, '#3fae5a'), {
        x: cardX(i) + CARD_WIDTH - 66,
        y: 126,
        visibleOn: { step: ['0', '1', '2'].slice(i + 1) },
      }),
    ]),
  ],
});

export const shopWnds: readonly ComponentSource[] = [toolsWnd, baitWnd];
