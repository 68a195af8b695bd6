import type { Art, ComponentSource, PartSource, PictureSource, TimeOfDay, TransitionSource } from '#kit';
import { cloudPicture, component, picture, pingPong, skiesByTimeOfDay } from '#kit';

/** Lower edge of the scenery. The ground of the level hides everything below it. */
export const HORIZON_Y = 566;
/** Width of the repeated pictures. It is enough for the longest level. */
const STRIP_WIDTH = 7200;

/** Repeats a picture along the horizon. */
export const tiledStrip = (art: Art): PictureSource =>
  picture(art, { y: HORIZON_Y - art.height, width: STRIP_WIDTH, tiled: true });

interface BackdropSource {
  readonly cloudColor: `#${string}`;
  /** The camera scrolls both pictures, `near` faster than `far`. */
  readonly far: PictureSource;
  readonly near: PictureSource;
  readonly sunPosition?: { readonly x: number; readonly y: number };
  /** The time of day in each level. */
  readonly timeOfDayByLevel: readonly [TimeOfDay, TimeOfDay];
  /** For example snow, which is drawn in front of the scenery. */
  readonly weather?: PartSource;
  readonly transitions: Readonly<Record<string, TransitionSource>>;
}

export function backdrop(source: BackdropSource): ComponentSource {
  const {
    cloudColor,
    far,
    near,
    sunPosition = { x: 1040, y: 150 },
    timeOfDayByLevel,
    weather,
    transitions,
  } = source;
  const clouds = [1.1, 0.75, 0.95].map((size, i) => ({ size, x: 180 + i * 420, y: 200 - (i % 2) * 70 }));
  const { pages, skies, distantTint } = skiesByTimeOfDay(timeOfDayByLevel, HORIZON_Y, sunPosition);
  return component('backdrop', 1280, 720, {
    controllers: { hour: pages },
    parts: [
      ...skies,
      { ...far, name: 'far', ...distantTint },
      ...clouds.map(({ size, x, y }, i) =>
        picture(cloudPicture(size, cloudColor), { name: `cloud${i}`, x, y, ...distantTint }),
      ),
      { ...near, name: 'near', ...distantTint },
      ...(weather ? [weather] : []),
    ],
    transitions: {
      ...Object.fromEntries(
        clouds.map(({ x }, i) => [`wind${i}`, pingPong(`cloud${i}`, { x }, { x: x + 90 }, 13000 + i * 2700)]),
      ),
      ...transitions,
    },
  });
}
