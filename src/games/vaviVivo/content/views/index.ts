import type { Art, Palette } from '#kit';
import { art, BACKDROP_HEIGHT, BACKDROP_WIDTH, Chance, clouds, lighter, mix, scaled, sky, sun } from '#kit';
import { dusk } from '../palette.ts';
import { evenings } from './evenings.ts';
import type { Evening } from './water.ts';
import { pond, SHORE } from './water.ts';

/** The whole evening is soft: a smaller picture is sharp enough, and light. */
const SHARPNESS = 0.58;

function view(evening: Evening, seed: number): Art {
  const chance = new Chance(seed + 3);
  const { light } = evening;
  const p: Palette = {
    ...dusk,
    sky: evening.sky,
    haze: evening.haze,
    leaf: evening.leaf,
    water: evening.water,
  };
  const drawn =
    sky(p, SHORE) +
    sun(light.x, light.y, light.r, light.color) +
    clouds(chance, 4, 70, 130, lighter(mix(evening.sky, evening.haze, 0.7), 0.25)) +
    evening.land(p, chance) +
    pond(evening, chance) +
    (evening.afloat?.(p, chance) ?? '');
  return scaled(SHARPNESS, art(BACKDROP_WIDTH, BACKDROP_HEIGHT, drawn));
}

/** By the map's `MapId`. */
export const views: readonly Art[] = evenings.map(view);

export const viewPages = views.map((_, i) => `${i}`);
export const viewByPage = { mapIndex: Object.fromEntries(views.map((art, i) => [`${i}`, { art }])) };
/** "lv0" and so on. */
export const viewPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  views.map((art, i) => [`lv${i}`, art]),
);
