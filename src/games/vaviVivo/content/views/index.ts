import type { Art, Palette } from '#kit';
import { art, BACKDROP_HEIGHT, BACKDROP_WIDTH, Chance, clouds, lighter, mix, scaled, sky, sun } from '#kit';
import { dusk } from '../palette.ts';
import { pondLooks } from './pondLooks.ts';
import type { PondLook } from './water.ts';
import { SHORE_Y, waterSvg } from './water.ts';

/** The pictures are soft, so a lower resolution is enough and keeps the package small. */
const PICTURE_SCALE = 0.58;

function drawPond(look: PondLook, seed: number): Art {
  const random = new Chance(seed + 3);
  const { sunOrMoon } = look;
  const p: Palette = {
    ...dusk,
    sky: look.sky,
    haze: look.haze,
    leaf: look.leaf,
    water: look.water,
  };
  const drawn =
    sky(p, SHORE_Y) +
    sun(sunOrMoon.x, sunOrMoon.y, sunOrMoon.r, sunOrMoon.color) +
    clouds(random, 4, 70, 130, lighter(mix(look.sky, look.haze, 0.7), 0.25)) +
    look.landSvg(p, random) +
    waterSvg(look, random) +
    (look.floatingObjectsSvg?.(p, random) ?? '');
  return scaled(PICTURE_SCALE, art(BACKDROP_WIDTH, BACKDROP_HEIGHT, drawn));
}

/** Pictures of the ponds, by the `MapId` of their map. */
export const pondViews: readonly Art[] = pondLooks.map(drawPond);

export const pondViewPages = pondViews.map((_, i) => `${i}`);
export const pondViewByPage = { mapIndex: Object.fromEntries(pondViews.map((art, i) => [`${i}`, { art }])) };
/** Pictures of the ponds by name: "lv0" and so on. */
export const pondViewPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  pondViews.map((art, i) => [`lv${i}`, art]),
);
