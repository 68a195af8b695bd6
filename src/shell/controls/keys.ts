import { input } from '#engine';

/** The numbers of the keys that lead up, left, down and right. */
export type WayKeys = readonly [up: number, left: number, down: number, right: number];

export const WASD: WayKeys = [87, 65, 83, 68];
export const ARROWS: WayKeys = [38, 37, 40, 39];

export const isAnyDown = (keys: WayKeys) => keys.some((code) => input.isDown(code));

/** Where the keys that are down lead together; null for none, and for opposite ones. */
export function angleOfKeys(keys: WayKeys): number | null {
  const [up, left, down, right] = keys.map((code) => Number(input.isDown(code))) as [
    number,
    number,
    number,
    number,
  ];
  const [dx, dy] = [right - left, down - up];
  return dx || dy ? Math.atan2(dy, dx) : null;
}
