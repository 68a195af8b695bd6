/*
 * Builds the bag window: a scrolling list of items on the left and a details panel on the right.
 * The panel's type and sale controllers decide which icon, texts and positions it shows. List and
 * panel share one upper edge and height.
 */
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
import { itemSlot, SLOT_SIZE } from '../goods/slots.ts';
import { wild } from '../palette.ts';
import { itemKinds, textLine, usageText } from './itemTexts.ts';
import { coinIcon, diamondIcon, largeWindow, tradeButton } from './windowParts.ts';

const WIDTH = 316;
/** Upper edge and height of the list and the details. A sixth row is partly visible, as the list can be scrolled. */
const CONTENT_AREA = { y: 150, height: 500 } as const;
const fullWidth = { x: 10, width: WIDTH - 20 } as const;

/**
 * Attack and healing share the line at y 212, which works because no type page shows both. Bought
 * items have their price marked with a diamond instead of a coin. When a sale is impossible, the
 * price text spreads over the full width, from x 10 to 306.
 */
export const itemDetails = component('Infocomp', WIDTH, CONTENT_AREA.height, {
  controllers: { type: itemKinds, sale: ['possible', 'impossible'] },
  parts: [
    cover(innerPanel(wild), 0, 0, WIDTH, CONTENT_AREA.height),
    picture(null, {
      name: 'icon',
      index: 1,
      x: WIDTH / 2 - 70,
      y: 20,
      width: 140,
      height: 140,
      fit: 'contain',
    }),
    place(tradeButton, {
      name: 'cellBtn',
      index: 2,
      x: (WIDTH - 230) / 2,
      y: 410,
      title: '卖出',
    }),
    picture(coinIcon, {
      name: 'coinIcon',
      index: 3,
      x: 106,
      y: 352,
      pages: { type: { bought: { art: diamondIcon } } },
    }),
    textLine('nameTF', 5, { ...fullWidth, y: 170 }, '', 30),
    {
      ...textLine('atkTF', 6, { ...fullWidth, y: 212 }, '攻击 +{value}'),
      visibleOn: { type: ['weapon', 'bought'] },
    },
    { ...textLine('hpTF', 7, { ...fullWidth, y: 212 }, '回血 +{value}'), visibleOn: { type: ['food'] } },
    {
      ...textLine('priceTF', 8, { x: 146, y: 354, width: 68 }, '{value}', 28),
      pages: { sale: { impossible: fullWidth } },
    },
    usageText({ ...fullWidth, y: 264 }),
  ],
});

const bagFrame = largeWindow('背包');
/**
 * This list is used twice: as a part of the window, and by the background to draw empty slots
 * behind it. Changing its gaps or size here keeps both aligned.
 */
const itemList = list(itemSlot, {
  name: 'list',
  index: 3,
  x: 142,
  ...CONTENT_AREA,
  width: 7 * (SLOT_SIZE + 8),
  layout: 'flow',
  gap: 8,
  lineGap: 6,
});

export const bagWnd = component('BagWnd', 1280, 720, {
  parts: pinToCenter([
    windowBackground('BagGround', wild, bagFrame, [emptySlots(slot(wild), itemList)]),
    windowCloseButton(bagFrame, { index: 1 }),
    itemList,
    place(itemDetails, { name: 'info', index: 5, x: 832, y: CONTENT_AREA.y }),
  ]),
});
