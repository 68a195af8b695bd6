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
import { ink as p } from '../palette.ts';

const video = uiIcon('video', 44);

const [TOOL_WIDTH, TOOL_HEIGHT] = [212, 236];

const ToolCard = button('ToolCard', TOOL_WIDTH, TOOL_HEIGHT, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'] },
  parts: [
    cover(card(p), 0, 0, TOOL_WIDTH, TOOL_HEIGHT),
    cover(colorPanel('#b9cfc2', p.round), 14, 14, TOOL_WIDTH - 28, 154, {
      pages: { button: { selected: { art: colorPanel('#ffd76a', p.round) } } },
    }),
    picture(null, { name: 'icon', x: 48, y: 32, width: 116, height: 116, fit: 'contain' }),
    text('', { name: 'title', x: 8, y: 176, width: TOOL_WIDTH - 16, height: 44, ...darkText(p, 30) }),
    cover(selectionFrame(p), 0, 0, TOOL_WIDTH, TOOL_HEIGHT - 5, { visibleOn: { button: ['selected'] } }),
  ],
});

const toolPages = ['none', 'first', 'second', 'third'];
const REWARD = { title: '百宝葫芦', x: 0, y: 40, width: 800, height: 560 };
const tool = (i: number) =>
  place(ToolCard, {
    name: `tool${i}`,
    index: 2 + i,
    x: 58 + i * 236,
    y: 122,
    selectsPage: ['c1', toolPages[i + 1]!],
  });

/** Its height has room below, where the trip's hint stands. */
export const RewardWnd = component('RewardWnd', 800, 650, {
  controllers: { c1: toolPages },
  parts: [
    windowBackground('RewardGround', p, REWARD),
    tool(0),
    tool(1),
    tool(2),
    place(primaryButton('RewardOk', p, 220, 80), { name: 'okBtn', index: 5, x: 290, y: 488, title: '拿走' }),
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
    text('', { name: 'infoTF', index: 10, x: 74, y: 384, width: 652, height: 70, ...darkText(p, 30) }),
  ],
});
