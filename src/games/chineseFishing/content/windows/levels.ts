/*
 * Lays out the full-screen window for choosing a lake, and the card that its list repeats. A card
 * has two independent controllers: c1 switches it to the colours for an unaffordable ticket, while
 * button shows the selection frame, so both can apply to one card at once. The window puts a
 * stretched painting behind a centred group with the list, an info line, the purse and the button
 * that sets off.
 */
import {
  button,
  card,
  component,
  cover,
  darkText,
  icon,
  innerPanel,
  list,
  picture,
  pingPongSteps,
  pinToCenter,
  place,
  primaryButton,
  SHORTAGE_COLOR,
  selectionFrame,
  text,
  unaffordablePalette,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { mountainPainting } from '../mountainPainting.ts';
import { ink } from '../palette.ts';
import { MONEY_COLOR, moneyBag } from './moneyBag.ts';

/** Five cards fit next to each other. */
const [LAKE_CARD_WIDTH, LAKE_CARD_HEIGHT] = [210, 236];

/** The card of a lake. On page "short", the player can't afford the ticket. The card hops when that changes. */
export const lakeCard = button('SelectItem', LAKE_CARD_WIDTH, LAKE_CARD_HEIGHT, {
  button: { mode: 'radio' },
  controllers: { c1: ['enough', 'short'], button: ['up', 'selected'] },
  parts: [
    cover(card(ink), 0, 0, LAKE_CARD_WIDTH, LAKE_CARD_HEIGHT, {
      pages: { c1: { short: { art: card(unaffordablePalette(ink)) } } },
    }),
    picture(null, { name: 'icon', x: 16, y: 16, width: 178, height: 127 }),
    text('', {
      name: 'title',
      x: 4,
      y: 154,
      width: LAKE_CARD_WIDTH - 8,
      height: 58,
      ...darkText(ink, 24),
      pages: { c1: { short: { color: SHORTAGE_COLOR } } },
    }),
    cover(selectionFrame(ink), 0, 0, LAKE_CARD_WIDTH, LAKE_CARD_HEIGHT - 5, {
      visibleOn: { button: ['selected'] },
    }),
  ],
  transitions: {
    opens: {
      steps: [
        ...pingPongSteps('icon', { y: 16 }, { y: 2 }, 190),
        ...pingPongSteps('title', { y: 154 }, { y: 144 }, 190),
      ],
    },
  },
});

/**
 * In the coordinates of the 1280 x 720 window. The background and the close button both take it,
 * so that the button stays with the frame when it moves.
 */
const WINDOW_FRAME = { title: '去哪儿钓', x: 40, y: 84, width: 1200, height: 600 };

/**
 * The painting stretches with the screen, while the other parts are pinned to the centre. Five
 * cards need 5 * 210 + 4 * 20 = 1130 px, which just fits the list's 1132; with a wider card or
 * gap, five lakes no longer fit without scrolling.
 */
export const lakeChoiceWindow = component('FishingLevelWnd', 1280, 720, {
  parts: [
    place(component('LevelView', 1280, 720, { clickThrough: true, parts: [mountainPainting] }), {
      name: 'bg',
      index: 0,
      pin: ['stretch', 'stretch'],
    }),
    ...pinToCenter([
      windowBackground('LevelGround', ink, WINDOW_FRAME, [
        cover(innerPanel(ink), 74, 470, 1132, 70),
        place(moneyBag('LevelPurse'), { x: 86, y: 572 }),
      ]),
      list(lakeCard, {
        name: 'list',
        index: 2,
        x: 74,
        y: 184,
        width: 1132,
        height: 250,
        layout: 'row',
        gap: 20,
        scroll: 'x',
        select: 'single',
      }),
      place(primaryButton('LevelOk', ink, 300, 88, icon('noto:hook', 50)), {
        name: 'okBtn',
        index: 3,
        x: 490,
        y: 560,
        title: '出发',
      }),
      windowCloseButton(WINDOW_FRAME, { name: 'backBtn', index: 4 }),
      text('', { name: 'infoTF', index: 5, x: 90, y: 472, width: 1100, height: 64, ...darkText(ink, 30) }),
      text('', {
        name: 'coinTF',
        index: 6,
        x: 154,
        y: 572,
        width: 320,
        height: 60,
        ...darkText(ink, 32),
        align: 'left',
        color: MONEY_COLOR,
      }),
    ]),
  ],
});
