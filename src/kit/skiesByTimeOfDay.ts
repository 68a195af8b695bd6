import { art, artAt } from './art/Art.ts';
import { BACKDROP_WIDTH, stars, sun } from './art/backdrops/layers.ts';
import { Chance } from './art/Chance.ts';
import type { Color } from './art/color.ts';
import { pinnedRight } from './controls/pinned.ts';
import type { PartSource } from './describe.ts';
import { picture, shape } from './describe.ts';

/** Colours of sky and light in a level. */
export interface TimeOfDay {
  /** From the top of the screen to the horizon. */
  readonly skyColors: readonly Color[];
  readonly sunColor: Color;
  /** Tint of distant parts when the sun is low or gone. Also adds stars. */
  readonly duskTint?: Color;
}

const nightSky = art(BACKDROP_WIDTH, 420, stars(new Chance(5), 70, 410));

/**
 * Skies for levels at different times of day, one for each page of the controller "hour". Use `pages` for the
 * controller, put `skies` behind all other parts, and spread `distantTint` into distant parts to tint them.
 */
export function skiesByTimeOfDay(
  timesOfDay: readonly TimeOfDay[],
  horizonY: number,
  sunPosition: { readonly x: number; readonly y: number },
) {
  const onlyOn = (page: number) => ({ visibleOn: { hour: [`${page}`] } });
  const skies = timesOfDay.flatMap(({ skyColors, sunColor, duskTint }, page): PartSource[] => [
    shape('rect', {
      colors: skyColors,
      width: 1280,
      height: horizonY,
      pin: ['stretch', 'start'],
      ...onlyOn(page),
    }),
    ...(duskTint ? [picture(nightSky, onlyOn(page))] : []),
    picture(artAt(-150, -150, 300, 300, sun(0, 0, 50, sunColor)), {
      ...sunPosition,
      ...pinnedRight,
      ...onlyOn(page),
    }),
  ]);
  const tintsByPage = timesOfDay.map(
    ({ duskTint }, page) => [`${page}`, { tint: duskTint ?? '#ffffff' }] as const,
  );
  return {
    pages: timesOfDay.map((_, page) => `${page}`),
    skies,
    distantTint: { pages: { hour: Object.fromEntries(tintsByPage) } },
  };
}
