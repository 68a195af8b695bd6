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
/**
 * Small items around the large one: horizontal and vertical offset and width, as fractions of the width of the large
 * item, then the tilt in degrees.
 */
const SMALL_ITEMS_BEHIND = [
  [-0.98, -0.02, 0.44, -14],
  [0.96, -0.04, 0.42, 16],
] as const;
const SMALL_ITEMS_IN_FRONT = [
  [-0.6, 0.06, 0.5, 8],
  [0.6, 0.07, 0.5, -10],
] as const;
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
  const [x, y] = [width / 2, height / 2];
  const size = item.width;
  const baseY = y + item.height / 2;
  const placedSmallItem = ([offsetX, offsetY, scale, tilt]: (
    | typeof SMALL_ITEMS_BEHIND
    | typeof SMALL_ITEMS_IN_FRONT
  )[number]) => {
    const scaledItem = scaled((scale * size) / smallItem.width, smallItem);
    return turned(
      tilt,
      at(x + offsetX * size - scaledItem.width / 2, baseY + offsetY * size - scaledItem.height, scaledItem),
    );
  };
  const background =
    box(0, 0, width, height, 0, radialGradient(PALE_GOLD, mix(GOLD, PALE_GOLD, 0.3), GOLD)) +
    moved(x, y, beamsAround(width, BEAM_COUNT, '#ffffff', ' opacity=".4"')) +
    oval(x, baseY + size * 0.04, size * 1.3, size * 0.13, '#b9781f', ' opacity=".28"') +
    path(
      SPARK_OFFSETS.map(([dx, dy]) => starPath(x + dx * size, y + dy * size, 7, 0.3, 4)).join(''),
      '#ffffff',
    );
  return compose(
    art(
      width,
      height,
      clipped('windfall', box(0, 0, width, height, CORNER_RADIUS_PX, '#ffffff'), background),
    ),
    ...SMALL_ITEMS_BEHIND.map(placedSmallItem),
    at(x - size / 2, baseY - item.height, item),
    ...SMALL_ITEMS_IN_FRONT.map(placedSmallItem),
  );
}

const outlinedIcon = (name: IconName, size: number) => sceneIcon(name, size, 3);

export const coinWindfall = (width: number, height: number): Art =>
  windfall(
    width,
    height,
    outlinedIcon('noto:money-bag', height * 0.74),
    outlinedIcon('noto:coin', height * 0.4),
  );

export const gemWindfall = (width: number, height: number): Art =>
  windfall(
    width,
    height,
    outlinedIcon('noto:gem-stone', height * 0.7),
    outlinedIcon('noto:gem-stone', height * 0.4),
  );
