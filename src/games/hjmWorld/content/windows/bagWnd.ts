import {
  component,
  cover,
  emptySlots,
  innerPanel,
  list,
  picture,
  pinToCenter,
  place,
  slot,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { SLOT, toolBtn } from '../goods/slots.ts';
import { wild } from '../palette.ts';
import { kinds, line, useOf } from './facts.ts';
import { coin, gem, large, payButton } from './frame.ts';

const WIDTH = 316;
const wide = { x: 10, width: WIDTH - 20 } as const;

export const infoComp = component('Infocomp', WIDTH, 500, {
  controllers: { type: kinds },
  parts: [
    cover(innerPanel(wild), 0, 0, WIDTH, 500),
    picture(null, {
      name: 'icon',
      index: 1,
      x: WIDTH / 2 - 70,
      y: 20,
      width: 140,
      height: 140,
      fit: 'contain',
    }),
    place(payButton, { name: 'cellBtn', index: 2, x: (WIDTH - 230) / 2, y: 410, title: '卖出' }),
    picture(coin, { name: 'coinIcon', index: 3, x: 82, y: 352, pages: { type: { bought: { art: gem } } } }),
    line('nameTF', 5, { ...wide, y: 170 }, '', 30),
    { ...line('atkTF', 6, { ...wide, y: 212 }, '攻击 +{value}'), visibleOn: { type: ['weapon', 'bought'] } },
    { ...line('hpTF', 7, { ...wide, y: 212 }, '回血 +{value}'), visibleOn: { type: ['food'] } },
    line('priceTF', 8, { x: 128, y: 354, width: 130 }, '{value}', 28),
    useOf({ ...wide, y: 264 }),
  ],
});

const frame = large('背包');
const things = list(toolBtn, {
  name: 'list',
  index: 3,
  x: 142,
  y: 158,
  width: 7 * (SLOT + 8),
  height: 5 * (SLOT + 8) - 8,
  layout: 'flow',
  gap: 8,
  lineGap: 8,
});

export const bagWnd = component('BagWnd', 1280, 720, {
  parts: pinToCenter([
    windowBackground('BagGround', wild, frame, [emptySlots(slot(wild), things)]),
    windowCloseButton(frame, { index: 1 }),
    things,
    place(infoComp, { name: 'info', index: 5, x: 832, y: 150 }),
  ]),
});
