import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import type { Color } from '../color.ts';
import { mix } from '../color.ts';
import { at, compose, scaled, turned } from '../compose.ts';
import type { IconName } from '../icon.ts';
import { radialGradient } from '../paint.ts';
import { sceneIcon } from '../sceneIcon.ts';
import { box, clipped, moved, oval, path, starPath } from '../shapes.ts';
import { beamsPath } from './rays.ts';

const GOLD: Color = '#ffd166';
const PALE_GOLD: Color = '#fff6d8';

/** A small item beside the large one. Lengths are fractions of the width of the large item. */
interface SmallItemLayout {
  readonly offsetX: number;
  readonly offsetY: number;
  readonly width: number;
  readonly tiltDegrees: number;
}

const SMALL_ITEMS_BEHIND: readonly SmallItemLayout[] = [
  { offsetX: -0.98, offsetY: -0.02, width: 0.44, tiltDegrees: -14 },
  { offsetX: 0.96, offsetY: -0.04, width: 0.42, tiltDegrees: 16 },
];
const SMALL_ITEMS_IN_FRONT: readonly SmallItemLayout[] = [
  { offsetX: -0.6, offsetY: 0.06, width: 0.5, tiltDegrees: 8 },
  { offsetX: 0.6, offsetY: 0.07, width: 0.5, tiltDegrees: -10 },
];

/**
 * Draws the scene for a window in which the player gets an item: the item in front of sun rays, with small ones around
 * it.
 */
export function windfall(width: number, height: number, item: Art, smallItem: Art): Art {
  const middleX = width / 2;
  const baseY = height / 2 + item.height / 2;
  const background = drawSunburst(width, height, item.width, baseY);
  const position = { middleX, baseY, width: item.width };
  const itemsBehind = SMALL_ITEMS_BEHIND.map((layout) => placeSmallItem(smallItem, layout, position));
  const largeItem = standingAt(middleX, baseY, item);
  const itemsInFront = SMALL_ITEMS_IN_FRONT.map((layout) => placeSmallItem(smallItem, layout, position));
  return compose(background, ...itemsBehind, largeItem, ...itemsInFront);
}

interface LargeItemPosition {
  readonly middleX: number;
  readonly baseY: number;
  readonly width: number;
}

/** Scales and tilts a small item, and puts it beside the large one. */
function placeSmallItem(smallItem: Art, layout: SmallItemLayout, largeItem: LargeItemPosition): Art {
  const width = layout.width * largeItem.width;
  const x = largeItem.middleX + layout.offsetX * largeItem.width;
  const baseY = largeItem.baseY + layout.offsetY * largeItem.width;
  const scaledItem = scaled(width / smallItem.width, smallItem);
  return turned(layout.tiltDegrees, standingAt(x, baseY, scaledItem));
}

/** Moves a picture so that the middle of its lower edge is at (x, baseY). */
const standingAt = (x: number, baseY: number, picture: Art): Art =>
  at(x - picture.width / 2, baseY - picture.height, picture);

/** Draws the golden background with sun rays and sparks, and the shadow of an item that stands at `baseY`. */
function drawSunburst(width: number, height: number, itemWidth: number, baseY: number): Art {
  const [middleX, middleY] = [width / 2, height / 2];
  const gold = box(0, 0, width, height, 0, radialGradient(PALE_GOLD, mix(GOLD, PALE_GOLD, 0.3), GOLD));
  const sunRays = moved(middleX, middleY, path(beamsPath(width, 14), '#ffffff', ' opacity=".4"'));
  const shadow = drawItemShadow(middleX, baseY, itemWidth);
  const sparks = drawSparks(middleX, middleY, itemWidth);
  const background = gold + sunRays + shadow + sparks;
  return art(width, height, withRoundCorners(width, height, background));
}

const withRoundCorners = (width: number, height: number, svg: string): string =>
  clipped('windfall', box(0, 0, width, height, 16, '#ffffff'), svg);

/** Draws a flat shadow that is wider than the item above it. */
const drawItemShadow = (x: number, baseY: number, itemWidth: number): string =>
  oval(x, baseY + itemWidth * 0.04, itemWidth * 1.3, itemWidth * 0.13, '#b9781f', ' opacity=".28"');

/** Draws two sparks on the left and two on the right of an item whose middle is at (x, y). */
function drawSparks(x: number, y: number, itemWidth: number): string {
  const sparkPath = (dx: number, dy: number) => starPath(x + dx * itemWidth, y + dy * itemWidth, 7, 0.3, 4);
  const leftSparks = sparkPath(-1.55, -0.32) + sparkPath(-1.2, -0.12);
  const rightSparks = sparkPath(1.24, -0.2) + sparkPath(1.5, -0.2);
  return path(leftSparks + rightSparks, '#ffffff');
}

const outlinedIcon = (name: IconName, size: number) => sceneIcon(name, size, 3);

/** A bag of money between coins. */
export function coinWindfall(width: number, height: number): Art {
  const moneyBag = outlinedIcon('noto:money-bag', height * 0.74);
  const coin = outlinedIcon('noto:coin', height * 0.4);
  return windfall(width, height, moneyBag, coin);
}

/** A large gem between small ones. */
export function gemWindfall(width: number, height: number): Art {
  const largeGem = outlinedIcon('noto:gem-stone', height * 0.7);
  const smallGem = outlinedIcon('noto:gem-stone', height * 0.4);
  return windfall(width, height, largeGem, smallGem);
}
