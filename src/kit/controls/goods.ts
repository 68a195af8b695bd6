import type { Art } from '../art/Art.ts';
import { art } from '../art/Art.ts';
import type { Color } from '../art/color.ts';
import { darkerShade } from '../art/color.ts';
import { stretched } from '../art/compose.ts';
import { icon } from '../art/icon.ts';
import type { Palette } from '../art/Palette.ts';
import { buttonColor } from '../art/widgets/buttonFace.ts';
import { card, coloredSlot, colorPanel, selectionFrame } from '../art/widgets/panel.ts';
import type { UiIconName } from '../art/widgets/uiIcon.ts';
import { uiIcon } from '../art/widgets/uiIcon.ts';
import type { ComponentSource, ListSource, PartSource, PictureSource } from '../describe.ts';
import { button, label, picture, place, shape, text } from '../describe.ts';
import { buyButton } from './buttons.ts';
import { cover } from './cover.ts';
import { priceArea, pricePlate } from './pricePlate.ts';
import { darkText, whiteTextOn } from './textStyles.ts';

/**
 * The background colour of an item for each quality in the data tables, from common to rare. The keys are also the
 * pages of the controller "worth".
 */
export const colorsByQuality = {
  green: '#9adf9a',
  blue: '#8cc8ff',
  purple: '#d3a4ff',
  orange: '#ffc766',
  red: '#ff9f94',
  pink: '#ff9fdf',
  gold: '#fff06e',
} as const satisfies Record<string, Color>;

/** Draws a picture in the colour of each quality. Use the result as the `pages` of a picture. */
export const artByQuality = (draw: (color: Color) => Art) => ({
  worth: Object.fromEntries(
    Object.entries(colorsByQuality).map(([name, color]) => [name, { art: draw(color) }]),
  ),
});

/** The controller "worth" has a page for each quality. */
const qualityController = { worth: Object.keys(colorsByQuality) };

/** A background in the colour of the item's quality. */
const qualityBackground = (
  draw: (color: Color) => Art,
  x: number,
  y: number,
  width: number,
  height: number,
): PictureSource => cover(draw(colorsByQuality.green), x, y, width, height, { pages: artByQuality(draw) });

/** On the page "sale", an item has a buy button; on the others, an icon. */
type GoodsState = 'sale' | 'locked' | 'owned' | 'worn';

export interface GoodsCardOptions {
  readonly width?: number;
  readonly height?: number;
  /** The icon beside the price. Null if the item has no price, for example because it is the reward for a video. */
  readonly currencyIcon?: Art | null;
  /** Adds a text "about" for what the item does or how it is unlocked. It has two lines if there is no price. */
  readonly hasDescription?: boolean;
  /** Title of the buy button. */
  readonly buttonTitle?: string;
  readonly buttonIcon?: Art;
  /** The pages of the controller "state", in the order that code relies on. */
  readonly states?: readonly GoodsState[];
}

/** For prices that the player can't afford, and for other numbers that are too low. */
export const SHORTAGE_COLOR: Color = '#e0382c';
/** A grey palette for the `card` or `row` of an item that the player can't afford. */
export const unaffordablePalette = (palette: Palette): Palette => ({
  ...palette,
  card: '#c6ced5',
  primaryButton: buttonColor(palette, 'grey'),
});

const OWNED_COLOR: Color = '#3f9a4a';
/**
 * A label in the corner of an item that the player owns but can buy again. Visible on the page "yes" of the controller
 * "owned".
 */
export const ownedMark = (x = 4, y = 4): readonly PartSource[] => [
  shape('rect', {
    x,
    y,
    width: 80,
    height: 30,
    radius: 10,
    color: OWNED_COLOR,
    visibleOn: { owned: ['yes'] },
  }),
  text('已拥有', {
    x: x + 2,
    y,
    width: 76,
    height: 30,
    ...whiteTextOn(OWNED_COLOR, 22),
    visibleOn: { owned: ['yes'] },
  }),
];

/** Background of an item that is still locked. The item can be recognised on it, whatever its colour is. */
const LOCKED_COLOR: Color = '#c3cad3';
const BUY_BUTTON_HEIGHT_PX = 48;

/**
 * An item in a shop with "icon", "title", "price" and "buyBtn". The price turns red on the page "short" of the
 * controller "purse", which `showAffordability` selects.
 */
export function goodsCard(
  name: string,
  palette: Palette,
  goodsArt: Art | null,
  options: GoodsCardOptions = {},
): ComponentSource {
  const { width = 162, height = 304, currencyIcon = icon('noto:coin', 34), hasDescription = false } = options;
  const { buttonTitle = '购买', buttonIcon, states = ['sale', 'locked', 'owned', 'worn'] } = options;
  const { lineSpacing, gapAboveButton, textLines, iconAreaY, iconShare } = hasDescription
    ? { lineSpacing: 31, gapAboveButton: 12, textLines: 2, iconAreaY: 12, iconShare: 1 }
    : { lineSpacing: 40, gapAboveButton: 7, textLines: 1, iconAreaY: 16, iconShare: 0.8 };
  // The texts are above the button, and the icon takes the remaining space.
  const buttonY = height - 15 - BUY_BUTTON_HEIGHT_PX;
  const priceY = buttonY - lineSpacing - gapAboveButton;
  const titleY = priceY - lineSpacing * textLines;
  const iconAreaHeight = titleY - 8 - iconAreaY;
  const iconSize = Math.min(iconAreaHeight * iconShare, width - 58);
  const fullWidth = { x: 8, width: width - 16 };

  const onStates = (...pages: GoodsState[]) => ({ state: pages.filter((page) => states.includes(page)) });
  const drawIconBackground = (color: Color) => colorPanel(color, palette.roundness);
  const iconBackgroundArea = [16, iconAreaY, width - 32, iconAreaHeight] as const;
  const iconBackground = {
    ...qualityBackground(drawIconBackground, ...iconBackgroundArea),
    visibleOn: onStates('sale', 'owned', 'worn'),
  };
  const lockedIconBackground = cover(drawIconBackground(LOCKED_COLOR), ...iconBackgroundArea, {
    visibleOn: onStates('locked'),
  });
  const goodsIcon = picture(goodsArt, {
    name: 'icon',
    x: (width - iconSize) / 2,
    y: iconAreaY + (iconAreaHeight - iconSize) / 2,
    width: iconSize,
    height: iconSize,
    anchor: [0, 0],
    pages: { state: { locked: { alpha: 0.75 } } },
  });
  const title = text('商品', {
    name: 'title',
    ...fullWidth,
    y: titleY,
    height: 34,
    ...darkText(palette, 24),
  });
  const description = {
    name: 'about',
    ...fullWidth,
    y: titleY + lineSpacing + 1,
    height: currencyIcon ? 30 : 62,
    ...darkText(palette, 22),
    alpha: 0.8,
  };
  const buyButtonPart = place(
    buyButton(`${name}Buy`, palette, width - 32, BUY_BUTTON_HEIGHT_PX, buttonIcon),
    {
      name: 'buyBtn',
      x: 16,
      y: buttonY,
      title: buttonTitle,
      followsParent: ['purse'],
      visibleOn: { state: ['sale'] },
    },
  );

  const stateIcon = (iconName: UiIconName, color: Color, visibleOn: ReturnType<typeof onStates>) =>
    picture(uiIcon(iconName, 44, color), { x: width / 2 - 22, y: buttonY + 1, visibleOn });
  return label(name, width, height, {
    controllers: { state: states, ...qualityController, purse: ['enough', 'short'] },
    parts: [
      cover(card(palette), 0, 0, width, height),
      iconBackground,
      buyButtonPart,
      lockedIconBackground,
      goodsIcon,
      title,
      ...(hasDescription ? [text('', description)] : []),
      ...(currencyIcon ? priceParts(palette, currencyIcon, priceY, width) : []),
      stateIcon('lock', '#8d99a8', onStates('locked')),
      stateIcon('check', '#3fae5a', onStates('owned', 'worn')),
      cover(selectionFrame(palette), 0, 0, width, height - 5, { visibleOn: onStates('worn') }),
    ],
  });
}

/** The price of an item for sale, with the icon of its currency. */
function priceParts(palette: Palette, currencyIcon: Art, y: number, cardWidth: number): PartSource[] {
  const x = 16;
  const width = cardWidth - 2 * x;
  const money = picture(pricePlate(palette, currencyIcon, width), {
    name: 'money',
    x,
    y,
    visibleOn: { state: ['sale'] },
  });
  const price = text('100', {
    name: 'price',
    ...priceArea(x, y, width),
    size: 24,
    color: '#b0691a',
    align: 'center',
    valign: 'middle',
    autoSize: 'shrink',
    visibleOn: { state: ['sale'] },
    // Red if the player can't afford the item.
    pages: { purse: { short: { color: SHORTAGE_COLOR } } },
  });
  return [money, price];
}

/** A slot in a bag. Shows an item, the number of pieces, and the item's quality as the background colour. */
export function bagSlot(name: string, palette: Palette, size = 96): ComponentSource {
  const drawBackground = (color: Color) => coloredSlot(color, darkerShade(color), palette.roundness);
  return button(name, size, size, {
    button: { mode: 'radio' },
    controllers: { button: ['up', 'selected'], ...qualityController },
    parts: [
      qualityBackground(drawBackground, 0, 0, size, size),
      itemIcon(size),
      pieceCountText(size),
      cover(selectionFrame(palette), 0, 0, size, size, { visibleOn: { button: ['selected'] } }),
    ],
  });
}

/** The icon in the middle of a slot. */
function itemIcon(slotSize: number): PictureSource {
  const margin = slotSize * 0.13;
  const size = slotSize - margin * 2;
  return picture(null, { name: 'icon', x: margin, y: margin, width: size, height: size });
}

/** The number in the lower right corner of a slot. */
function pieceCountText(slotSize: number): PartSource {
  return text('', {
    name: 'title',
    x: 6,
    y: slotSize - 34,
    width: slotSize - 14,
    height: 30,
    ...whiteTextOn('#5b6470', 22),
    align: 'right',
  });
}

/** The empty slots behind a bag's list, as many as fit into it. */
export function emptySlots(emptySlot: Art, bag: ListSource): PictureSource {
  const { item, x, y, width = 0, height = 0, gap = 0, lineGap = gap } = bag;
  const slot = stretched(emptySlot, item.width, item.height);
  const tile = art(item.width + gap, item.height + lineGap, slot.svg);
  const columns = countThatFits({ slotSize: item.width, gap, length: width });
  const rows = countThatFits({ slotSize: item.height, gap: lineGap, length: height });
  return picture(tile, { x, y, width: columns * tile.width, height: rows * tile.height, tiled: true });
}

interface SlotLine {
  readonly slotSize: number;
  readonly gap: number;
  readonly length: number;
}

/** Returns how many slots with gaps between them fit into a line. */
function countThatFits({ slotSize, gap, length }: SlotLine): number {
  // The last slot needs no gap after it.
  const lengthWithLastGap = length + gap;
  return Math.floor(lengthWithLastGap / (slotSize + gap));
}
