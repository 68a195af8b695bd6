/*
 * Builds the window in which the player picks one of three tools. The cards are radio buttons tied
 * to controller c1 of the window, so choosing one moves c1 to that card's page and the others let
 * go. Below the cards is a strip for text that starts empty, and the three buttons at the bottom
 * take the pick, take all three tools or draw a new set.
 */
import {
  button,
  buyButton,
  card,
  colorPanel,
  component,
  cover,
  darkText,
  innerPanel,
  normalButton,
  picture,
  place,
  primaryButton,
  selectionFrame,
  text,
  uiIcon,
  windowBackground,
} from '#kit';
import { ink } from '../palette.ts';

const videoIcon = uiIcon('video', 44);

const [TOOL_WIDTH, TOOL_HEIGHT] = [212, 236];

const toolButton = button('ToolCard', TOOL_WIDTH, TOOL_HEIGHT, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'] },
  parts: [
    cover(card(ink), 0, 0, TOOL_WIDTH, TOOL_HEIGHT),
    cover(colorPanel('#b9cfc2', ink.roundness), 14, 14, TOOL_WIDTH - 28, 154, {
      pages: { button: { selected: { art: colorPanel('#ffd76a', ink.roundness) } } },
    }),
    picture(null, { name: 'icon', x: 48, y: 32, width: 116, height: 116, fit: 'contain' }),
    text('', { name: 'title', x: 8, y: 176, width: TOOL_WIDTH - 16, height: 44, ...darkText(ink, 30) }),
    cover(selectionFrame(ink), 0, 0, TOOL_WIDTH, TOOL_HEIGHT - 5, { visibleOn: { button: ['selected'] } }),
  ],
});

const toolPages = ['none', 'first', 'second', 'third'];
const WINDOW_FRAME = { title: '百宝葫芦', x: 0, y: 40, width: 800, height: 560 };
/**
 * Card i takes child index 2 + i and page i + 1, because page 0, "none", belongs to no card. Card
 * 2, for example, gets index 4, page "third" and x = 58 + 2 * 236 = 530; it ends at 742, which
 * leaves the same 58 px margin on the right.
 */
const toolCard = (i: number) =>
  place(toolButton, {
    name: `tool${i}`,
    index: 2 + i,
    x: 58 + i * 236,
    y: 122,
    selectsPage: ['c1', toolPages[i + 1]!],
  });

/** Higher than its frame, so that the centred window leaves space for the trip's hint below. */
export const gourdWindow = component('RewardWnd', 800, 650, {
  controllers: { c1: toolPages },
  parts: [
    windowBackground('RewardGround', ink, WINDOW_FRAME),
    toolCard(0),
    toolCard(1),
    toolCard(2),
    place(primaryButton('RewardOk', ink, 220, 80), {
      name: 'okBtn',
      index: 5,
      x: 290,
      y: 488,
      title: '拿走',
    }),
    place(buyButton('RewardVideo', ink, 220, 80, videoIcon), {
      name: 'videoBtn',
      index: 6,
      x: 532,
      y: 488,
      title: '三样全拿',
    }),
    place(normalButton('RewardRefresh', ink, 220, 80, videoIcon), {
      name: 'refreshBtn',
      index: 8,
      x: 48,
      y: 488,
      title: '换一批',
    }),
    cover(innerPanel(ink), 58, 382, 684, 76, { index: 9 }),
    text('', { name: 'infoTF', index: 10, x: 74, y: 384, width: 652, height: 70, ...darkText(ink, 30) }),
  ],
});
