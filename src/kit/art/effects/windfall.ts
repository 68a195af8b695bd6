import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import type { Color } from '../color.ts';
import { mix } from '../color.ts';
import { at, compose, scaled, turned } from '../compose.ts';
import type { IconName } from '../icon.ts';
import { radialGradient } from '../paint.ts';
import { sceneIcon } from '../sceneIcon.ts';
import { box, clipped, moved, oval, path, starPath } from '../shapes.ts';
import { beamsAround } from './rays.ts';

const CORNER_RADIUS_PX = 16;
const BEAM_COUNT = 14;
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
/** Offsets from the middle of the large item, as fractions of its width. */
const SPARK_OFFSETS = [
  [-1.55, -0.32],
  [-1.2, -0.12],
  [1.24, -0.2],
  [1.5, -0.2],
] as const;

/**
 * Draws the scene for a window in which the player gets an item: the item in front of sun rays, with small ones around
 * it.
 */
export function windfall(width: number, height: number, item: Art, smallItem: Art): Art {
  const middleX = width / 2;
  const baseY = height / 2 + item.height / 2;
  /** The layout is relative to the width of the large item. */
  const drawSmallItem = (layout: SmallItemLayout) => {
    const newWidth = layout.width * item.width;
    const scaledItem = scaled(newWidth / smallItem.width, smallItem);
    const x = middleX + layout.offsetX * item.width - scaledItem.width / 2;
    const y = baseY + layout.offsetY * item.width - scaledItem.height;
    return turned(layout.tiltDegrees, at(x, y, scaledItem));
  };
  return compose(
    drawSunburst(width, height, item.width, baseY),
    ...SMALL_ITEMS_BEHIND.map(drawSmallItem),
    at(middleX - item.width / 2, baseY - item.height, item),
    ...SMALL_ITEMS_IN_FRONT.map(drawSmallItem),
  );
}

/** Draws the golden background with sun rays and sparks, and the shadow of an item that stands at `baseY`. */
function drawSunburst(width: number, height: number, itemWidth: number, baseY: number): Art {
  const [x, y] = [width / 2, height / 2];
  const gold = box(0, 0, width, height, 0, radialGradient(PALE_GOLD, mix(GOLD, PALE_GOLD, 0.3), GOLD));
  const sunRays = moved(x, y, beamsAround(width, BEAM_COUNT, '#ffffff', ' opacity=".4"'));
  const shadowY = baseY + itemWidth * 0.04;
  const [shadowRx, shadowRy] = [itemWidth * 1.3, itemWidth * 0.13];
  const shadow = oval(x, shadowY, shadowRx, shadowRy, '#b9781f', ' opacity=".28"');
  /** A small star with four thin points. */
  const sparkPath = (sparkX: number, sparkY: number) => starPath(sparkX, sparkY, 7, 0.3, 4);
  const sparkPaths = SPARK_OFFSETS.map(([dx, dy]) => sparkPath(x + dx * itemWidth, y + dy * itemWidth));
  const sparks = path(sparkPaths.join(''), '#ffffff');
  const roundedFrame = box(0, 0, width, height, CORNER_RADIUS_PX, '#ffffff');
  return art(width, height, clipped('windfall', roundedFrame, gold + sunRays + shadow + sparks));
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
