/*
 * Lays out the window shown before a dive, with a row of boosts and a button to go on without
 * them. One item component serves all three kinds of boost: its controller c1 picks the panel
 * colour, the caption and either an icon or the drawn ball.
 */
import {
  buyButton,
  card,
  colorPanel,
  colorsByQuality,
  component,
  cover,
  darkText,
  energyBall,
  label,
  list,
  picture,
  pinToCenter,
  place,
  primaryButton,
  text,
  uiIcon,
  windowBackground,
} from '#kit';
import { openSea as p } from '../palette.ts';

const [ITEM_WIDTH, ITEM_HEIGHT] = [250, 336];
/**
 * The parts are written for rod, and the other pages list just what differs. On ball a fixed
 * caption takes the line of levelTF, which is not hidden there and therefore has to stay empty.
 */
const boostPages = ['rod', 'hook', 'ball'];

/** An upgrade for one dive. */
const boostItem = label('VideoToolItem', ITEM_WIDTH, ITEM_HEIGHT, {
  id: 'pcj1ya',
  controllers: { c1: boostPages },
  parts: [
    cover(card(p), 0, 0, ITEM_WIDTH, ITEM_HEIGHT),
    cover(colorPanel(colorsByQuality.green, p.roundness), 16, 16, ITEM_WIDTH - 32, 150, {
      pages: {
        c1: {
          hook: { art: colorPanel(colorsByQuality.blue, p.roundness) },
          ball: { art: colorPanel(colorsByQuality.purple, p.roundness) },
        },
      },
    }),
    place(buyButton('BoostButton', p, ITEM_WIDTH - 40, 66, uiIcon('video', 38)), {
      name: 'videoBtn',
      index: 2,
      x: 20,
      y: ITEM_HEIGHT - 84,
      title: '获取',
    }),
    picture(null, {
      name: 'icon',
      x: 60,
      y: 26,
      width: 130,
      height: 130,
      visibleOn: { c1: ['rod', 'hook'] },
    }),
    picture(energyBall(120), { x: ITEM_WIDTH / 2, y: 91, visibleOn: { c1: ['ball'] } }),
    text('加长鱼线', {
      x: 10,
      y: 172,
      width: ITEM_WIDTH - 20,
      height: 38,
      ...darkText(p, 28),
      pages: { c1: { hook: { text: '锋利鱼钩' }, ball: { text: '闪电球' } } },
    }),
    text('', {
      name: 'levelTF',
      index: 6,
      y: 208,
      width: ITEM_WIDTH,
      height: 34,
      ...darkText(p, 24),
      alpha: 0.85,
    }),
    text('范围攻击', {
      y: 208,
      width: ITEM_WIDTH,
      height: 34,
      ...darkText(p, 24),
      alpha: 0.85,
      visibleOn: { c1: ['ball'] },
    }),
  ],
});

const windowFrame = { title: '下钩之前', x: 200, y: 92, width: 880, height: 560 };

/**
 * List and button are both centred on x 640, like the frame. Three items need 3 * 250 + 2 * 16 =
 * 782 px of the list's 790, and as it doesn't scroll, a fourth would not fit.
 */
export const boostWnd = component('ToosVideoWnd', 1280, 720, {
  parts: pinToCenter([
    windowBackground('BoostGround', p, windowFrame),
    list(boostItem, {
      name: 'list',
      index: 1,
      x: 640,
      y: 160,
      width: 790,
      anchor: [0.5, 0],
      height: 350,
      layout: 'row',
      gap: 16,
      scroll: 'none',
    }),
    place(primaryButton('BoostGo', p, 280, 84), {
      name: 'btnClose',
      index: 2,
      x: 500,
      y: 538,
      title: '直接下钩',
    }),
  ]),
});
