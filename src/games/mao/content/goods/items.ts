import type { ComponentSource, PartSource } from '#kit';
import {
  button,
  card,
  colorsByQuality,
  component,
  cover,
  darker,
  darkText,
  icon,
  innerPanel,
  label,
  picture,
  place,
  SHORTAGE_COLOR,
  selectionFrame,
  slot,
  text,
  whiteTextOn,
} from '#kit';
import { camp } from '../palette.ts';
import { comparisonController, outlinedComparisonArrow } from './comparison.ts';
import { pawCoin } from './itemPictures.ts';
import { qualityBackground, qualityController } from './quality.ts';

const selectedFrame = (width: number, height: number): PartSource =>
  cover(selectionFrame(camp), 0, 0, width, height, { visibleOn: { button: ['selected'] } });

/** A button with an item's picture and, as "title", the number of pieces. */
function countedGoodsButton(name: string, width: number, height: number): ComponentSource {
  return button(name, width, height, {
    button: { mode: 'radio' },
    controllers: { button: ['up', 'selected'], ...qualityController, ...comparisonController },
    parts: [
      qualityBackground(0, 0, width, height),
      picture(null, { name: 'icon', x: 8, y: 8, width: width - 16, height: height - 30 }),
      text('', {
        name: 'title',
        x: 8,
        y: height - 35,
        width: width - 18,
        height: 30,
        ...whiteTextOn('#5b6470', 24),
        align: 'right',
      }),
      outlinedComparisonArrow(6, 4),
      selectedFrame(width, height),
    ],
  });
}

/** A card with an item's picture and, as "title", its name. Narrow cards need a higher caption for two lines. */
function namedGoodsParts(width: number, height: number, captionHeight = 34): PartSource[] {
  return [
    cover(card(camp), 0, 0, width, height),
    qualityBackground(8, 8, width - 16, height - captionHeight - 16),
    picture(null, { name: 'icon', x: 14, y: 14, width: width - 28, height: height - captionHeight - 28 }),
    text('', {
      name: 'title',
      x: 6,
      y: height - captionHeight - 8,
      width: width - 12,
      height: captionHeight,
      ...darkText(camp, 22),
    }),
  ];
}

/** An item in the shop. "about" is its main stat, and "title" its price, which is red if the player can't afford it. */
export const shopListItem = button('QualityBtn', 176, 178, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'], ...qualityController, purse: ['enough', 'short'] },
  parts: [
    cover(card(camp), 0, 0, 176, 178),
    qualityBackground(8, 8, 160, 76),
    picture(null, { name: 'icon', x: 13, y: 12, width: 150, height: 68 }),
    text('', { name: 'name', x: 8, y: 84, width: 160, height: 28, ...darkText(camp, 22) }),
    text('', {
      name: 'about',
      x: 8,
      y: 110,
      width: 160,
      height: 28,
      ...darkText(camp, 22),
      color: '#3f7a34',
    }),
    picture(pawCoin(26), { x: 30, y: 138 }),
    text('0', {
      name: 'title',
      x: 62,
      y: 136,
      width: 104,
      height: 32,
      ...darkText(camp, 24),
      color: '#b0691a',
      align: 'left',
      pages: { purse: { short: { color: SHORTAGE_COLOR } } },
    }),
    selectedFrame(176, 173),
  ],
});

/** An equipment slot for a helmet, armour or a backpack. */
export const equipmentSlot = button('ItemBtn', 132, 140, {
  controllers: qualityController,
  parts: namedGoodsParts(132, 140, 54),
});
/** An equipment slot that can't be pressed. */
export const equipmentLabel = label('QualityLabel', 132, 140, {
  controllers: qualityController,
  parts: namedGoodsParts(132, 140, 54),
});

/** An item in the warehouse or in the raid package. */
export const storedItem = countedGoodsButton('ZbCkItem', 136, 104);

/** An item in the catalogue. */
export const catalogueItem = label('ShowItem', 176, 150, {
  controllers: qualityController,
  parts: namedGoodsParts(176, 150),
});

/** The details of the selected item in the shop. */
export const selectedShopItem = label('ShopItem', 300, 330, {
  id: '8spk1e',
  controllers: qualityController,
  parts: [
    cover(card(camp), 0, 0, 300, 330),
    qualityBackground(14, 14, 272, 124),
    picture(null, { name: 'icon', x: 24, y: 22, width: 252, height: 106 }),
    text('', { name: 'title', x: 14, y: 142, width: 272, height: 38, ...darkText(camp, 26) }),
    cover(innerPanel(camp), 14, 184, 272, 92),
    text('', { name: 'info', index: 5, x: 24, y: 188, width: 252, height: 84, ...darkText(camp, 22) }),
    text('', {
      name: 'weight',
      index: 6,
      x: 64,
      y: 282,
      width: 210,
      height: 34,
      ...darkText(camp, 22),
      align: 'left',
    }),
    picture(icon('game-icons:weight', 30, camp.ink), { x: 26, y: 283 }),
  ],
});

const ACCESSORY_SLOT_SIZE = 52;

/** A slot of a gun and the accessory in it. */
const accessorySlot = label('AccessoryPlace', ACCESSORY_SLOT_SIZE, ACCESSORY_SLOT_SIZE, {
  parts: [
    cover(slot(camp), 0, 0, ACCESSORY_SLOT_SIZE, ACCESSORY_SLOT_SIZE),
    picture(null, {
      name: 'icon',
      x: 4,
      y: 4,
      width: ACCESSORY_SLOT_SIZE - 8,
      height: ACCESSORY_SLOT_SIZE - 8,
    }),
  ],
});

const accessoryTypes = [0, 1, 2, 3, 4] as const;
const accessoryPosition = (type: number) => ({ x: 14 + type * (ACCESSORY_SLOT_SIZE + 5), y: 118 });

const gunCardBackground = component('GunGround', 310, 184, {
  parts: [
    cover(card(camp), 0, 0, 310, 184),
    ...accessoryTypes.map((type) => {
      const { x, y } = accessoryPosition(type);
      return cover(slot(camp), x, y, ACCESSORY_SLOT_SIZE, ACCESSORY_SLOT_SIZE, { alpha: 0.25 });
    }),
  ],
});

/**
 * An equipped gun: its "name", its type of bullets as "zd", and its accessories "pj0" to "pj4", one for each accessory
 * type. Slots that the gun doesn't have are almost transparent.
 */
export const gunCard = component('GunCard', 310, 184, {
  controllers: qualityController,
  parts: [
    place(gunCardBackground, {}),
    picture(null, { name: 'icon', index: 1, x: 18, y: 38, width: 180, height: 76 }),
    text('', { name: 'name', index: 2, x: 14, y: 6, width: 282, height: 32, ...darkText(camp, 24) }),
    text('', {
      name: 'zd',
      index: 3,
      x: 200,
      y: 58,
      width: 100,
      height: 36,
      ...darkText(camp, 22),
      color: darker(colorsByQuality.orange, 0.45),
    }),
    ...accessoryTypes.map((type) =>
      place(accessorySlot, {
        name: `pj${type}`,
        index: 4 + type,
        ...accessoryPosition(type),
        visible: false,
      }),
    ),
  ],
});
