import type { Art, BasePartSource, ChildSource, Color, PartSource } from '#kit';
import {
  buyButton,
  component,
  cover,
  darkText,
  groundTile,
  icon,
  innerPanel,
  picture,
  place,
  primaryButton,
  shape,
  subtleButton,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
} from '#kit';
import { wild } from '../palette.ts';

/** The wall of the hut, behind all large windows. */
const darkBoards = component('Boards', 1600, 720, {
  clickThrough: true,
  parts: [
    picture(groundTile(wild, 'planks'), { width: 1600, height: 720, tiled: true }),
    shape('rect', { width: 1600, height: 720, color: '#3a2414', alpha: 0.42 }),
  ],
});
export const hutBackdrop: readonly PartSource[] = [place(darkBoards, { x: -160 })];

/** A window that fills the screen. */
export const largeWindow = (title: string, width = 1080) => ({
  title,
  x: (1280 - width) / 2,
  y: 84,
  width,
  height: 600,
  backdrop: hutBackdrop,
});

/** A small window over the game. */
export const dialogFrame = (title: string, width = 620, height = 420) => ({
  title,
  x: 0,
  y: 40,
  width,
  height: height - 40,
});

export const darkTextStyle = (size = 26) => darkText(wild, size);
export const coinIcon = icon('noto:coin', 40);
export const diamondIcon = icon('noto:gem-stone', 40);

/** The two answers in a dialog: with a video and without. */
export const videoButton = primaryButton('ForVideo', wild, 230, 72, uiIcon('video', 40));
export const plainButton = subtleButton('Without', wild, 230, 72);
export const tradeButton = buyButton('Pay', wild, 230, 72);

/** The background of a dialog, with more parts on it. */
export const dialogBackground = (
  name: string,
  frame: ReturnType<typeof dialogFrame>,
  extraParts: readonly PartSource[] = [],
): ChildSource => windowBackground(name, wild, frame, extraParts);

export const innerPanelAt = (x: number, y: number, width: number, height: number): PartSource =>
  cover(innerPanel(wild), x, y, width, height);
export const textBlock = (
  message: string,
  x: number,
  y: number,
  width: number,
  height: number,
  size = 26,
): PartSource => text(message, { x, y, width, height, ...darkTextStyle(size) });

const PRICE_SIZE = { width: 180, height: 52 } as const;
const PRICE_BACKGROUND_COLOR: Color = '#17120f';
const roundedArea = { ...PRICE_SIZE, radius: PRICE_SIZE.height / 2 } as const;
/** The background of a price, with a coin or a diamond. It is dark for white numbers, and light for red ones. */
export const priceBackground = (
  moneyIcon: Art,
  x: number,
  y: number,
  options: BasePartSource = {},
): PartSource =>
  place(
    component(
      moneyIcon === coinIcon ? 'PriceInCoins' : 'PriceInDiamonds',
      PRICE_SIZE.width,
      PRICE_SIZE.height,
      {
        controllers: { purse: ['enough', 'short'] },
        parts: [
          shape('rect', {
            ...roundedArea,
            color: PRICE_BACKGROUND_COLOR,
            alpha: 0.88,
            visibleOn: { purse: ['enough'] },
          }),
          shape('rect', { ...roundedArea, color: '#fffaf0', visibleOn: { purse: ['short'] } }),
          picture(moneyIcon, { x: 12, y: 6 }),
        ],
      },
    ),
    { name: 'cost', x, y, ...options },
  );
/** The price. The game makes it red if the player can't pay. */
export const priceText = (index: number, x: number, y: number): PartSource =>
  text('0', {
    name: 'coinTF',
    index,
    x: x + 56,
    y,
    width: PRICE_SIZE.width - 70,
    height: 50,
    ...whiteTextOn(PRICE_BACKGROUND_COLOR, 30),
  });
