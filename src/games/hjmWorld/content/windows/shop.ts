/*
 * Lays out the weapon shop twice: as a full window with the shopkeeper behind it, and as a panel
 * for one half of the split screen. Both get their list from `weaponList` and use the same names
 * for the parts that are filled in later. They differ in where the details are: the window nests
 * them in `weaponDetails` under "info", while the panel holds them directly and therefore needs
 * the "owned" controller itself.
 */
import type { PartSource, TextSource } from '#kit';
import {
  buyButton,
  component,
  cover,
  figureArt,
  innerPanel,
  list,
  person,
  picture,
  pinToCenter,
  place,
  pointingHand,
  scaled,
  text,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { shopWeaponButton } from '../goods/shopWeaponButton.ts';
import { soloMoneyLabel } from '../hud/money.ts';
import { wild } from '../palette.ts';
import { textLine } from './itemTexts.ts';
import {
  darkTextStyle,
  diamondIcon,
  hutBackdrop,
  largeWindow,
  priceBackground,
  priceText,
  tradeButton,
} from './windowParts.ts';
import { PANEL_SIZE } from './workbench.ts';

const WIDTH = 316;
/**
 * Leaves a margin of 10 on both sides of the card: the text runs from 10 to 306 of 316.
 */
const fullWidth = { x: 10, width: WIDTH - 20 } as const;

/** Says that the player owns this weapon, or else how to get diamonds. */
const ownedText = (position: Pick<TextSource, 'x' | 'y' | 'width'>): PartSource =>
  text('打怪会掉钻石', {
    ...position,
    height: 66,
    ...darkTextStyle(24),
    pages: { owned: { yes: { text: '已拥有', color: '#2f8a3f' } } },
  });
/**
 * `ownedText` has a page for "yes" only, so "no" shows its basic text. Any component that contains
 * `ownedText` needs this controller.
 */
const ownedController = { owned: ['no', 'yes'] } as const;

/**
 * "atkTF", "hpTF" and "priceTF" lie on the same line at y = 244, and only the first is visible at
 * the start. Whoever shows another one has to hide it, or the texts overlap.
 */
export const weaponDetails = component('ShopInfoComp', WIDTH, 500, {
  controllers: ownedController,
  parts: [
    cover(innerPanel(wild), 0, 0, WIDTH, 500),
    picture(null, {
      name: 'icon',
      index: 1,
      x: WIDTH / 2 - 80,
      y: 24,
      width: 160,
      height: 160,
      fit: 'contain',
    }),
    textLine('nameTF', 3, { ...fullWidth, y: 200 }, '', 30),
    textLine('atkTF', 4, { ...fullWidth, y: 244 }, '攻击 +{value}'),
    { ...textLine('hpTF', 5, { ...fullWidth, y: 244 }, '{value}'), visible: false },
    { ...textLine('priceTF', 6, { ...fullWidth, y: 244 }, ''), visible: false },
    priceBackground(diamondIcon, (WIDTH - 180) / 2, 340),
    ownedText({ ...fullWidth, y: 272 }),
  ],
});

const shopFrame = largeWindow('武器商店');

/** Stands behind the counter. */
const shopkeeper = picture(
  scaled(
    0.84,
    figureArt(
      person({ build: 'stout' }),
      {
        beard: 'full',
        hairColor: '#b5652f',
        hat: 'viking',
        clothes: 'apron',
        coatColor: '#8a4a34',
        mood: 'glad',
      },
      { move: 'cheer', moment: 0.3 },
    ),
  ),
  { x: 340, y: 160 },
);

/**
 * Hidden at first, and used by both the window and the panel.
 */
const shopHand = place(pointingHand('ShopHand'), { name: 'hand', visible: false });

const GAP = 10;
/**
 * The width fits the columns exactly, without a gap after the last one: four columns need four
 * buttons and 30 for the gaps. As the list wraps by its width, a smaller value would cost a
 * column.
 */
const weaponList = (columns: number, x: number, y: number, height: number) =>
  list(shopWeaponButton, {
    name: 'list',
    x,
    y,
    width: columns * (shopWeaponButton.width + GAP) - GAP,
    height,
    layout: 'flow',
    gap: GAP,
    lineGap: GAP,
  });

/**
 * The price is not part of `weaponDetails`, although its background is. That background lies at
 * 832 + 68 = 900 and 150 + 340 = 490, which are the numbers given to `priceText`, so all of them
 * have to move together.
 */
export const shopWnd = component('ShopWnd', 1280, 720, {
  parts: pinToCenter([
    windowBackground('ShopGround', wild, { ...shopFrame, backdrop: [...hutBackdrop, shopkeeper] }),
    windowCloseButton(shopFrame, { index: 1 }),
    place(weaponDetails, { name: 'info', index: 3, x: 832, y: 150 }),
    place(tradeButton, { name: 'buyBtn', index: 4, x: 875, y: 560, title: '购买' }),
    priceText(5, 900, 490),
    { ...weaponList(4, 142, 156, 492), index: 6 },
    place(soloMoneyLabel, { name: 'diamond', x: 20, y: 16, initialPages: { c1: 'diamond' } }),
    shopHand,
  ]),
});

/**
 * Starts at 40 and ends at 40 + 560 = 600, the lower edge of the panel.
 */
const panelFrame = {
  title: '武器商店',
  x: 0,
  y: 40,
  width: PANEL_SIZE.width,
  height: PANEL_SIZE.height - 40,
};

/**
 * The middle of this column is 360 + 107 = 467. The picture, the price and the button are centred
 * on it as well, for example 377 + 180 / 2.
 */
const rightColumn = { x: 360, width: 214 } as const;

export const shopPanel = component('ShopPanel', PANEL_SIZE.width, PANEL_SIZE.height, {
  controllers: ownedController,
  parts: [
    windowBackground('ShopPanelGround', wild, panelFrame),
    windowCloseButton(panelFrame, { index: 1 }),
    priceBackground(diamondIcon, 377, 412, { index: 2 }),
    place(buyButton('PayAside', wild, 200, 72), {
      name: 'buyBtn',
      index: 3,
      x: 367,
      y: 480,
      title: '购买',
    }),
    priceText(4, 377, 412),
    { ...weaponList(2, 24, 126, 446), index: 5 },
    picture(null, { name: 'icon', index: 6, x: 402, y: 120, width: 130, height: 130, fit: 'contain' }),
    textLine('nameTF', 8, { ...rightColumn, y: 256 }, '', 28),
    textLine('atkTF', 9, { ...rightColumn, y: 294 }, '攻击 +{value}'),
    { ...textLine('hpTF', 10, { ...rightColumn, y: 294 }, '{value}'), visible: false },
    { ...textLine('priceTF', 11, { ...rightColumn, y: 294 }, ''), visible: false },
    ownedText({ ...rightColumn, y: 332 }),
    shopHand,
  ],
});
