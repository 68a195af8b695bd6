import type { Art, Color, ComponentSource, PartSource, PictureSource, TransitionSource } from '#kit';
import {
  art,
  artAt,
  BACKDROP_WIDTH,
  Chance,
  cloudPicture,
  component,
  picture,
  shape,
  stars,
  sun,
  swing,
  toRight,
} from '#kit';

/** The land hides what lies lower. */
export const HORIZON = 566;
/** So wide that the longest way leads to no end. */
const STRIP_WIDTH = 7200;

/** A row that goes on without a seam. */
export const strip = (art: Art): PictureSource =>
  picture(art, { y: HORIZON - art.height, width: STRIP_WIDTH, tiled: true });

/** The light in which a level is played. */
interface Hour {
  /** From the top down to the horizon. */
  readonly sky: readonly Color[];
  readonly light: Color;
  /** What all that is far away looks like when the sun is gone, with stars above. */
  readonly dusk?: Color;
}

interface View {
  readonly clouds: `#${string}`;
  /** Both are moved by the camera, the near one more. */
  readonly far: PictureSource;
  readonly near: PictureSource;
  readonly sunAt?: { readonly x: number; readonly y: number };
  /** One for each level. */
  readonly hours: readonly [Hour, Hour];
  /** Before all of it. */
  readonly weather?: PartSource;
  readonly moves: Readonly<Record<string, TransitionSource>>;
}

const nightSky = art(BACKDROP_WIDTH, 420, stars(new Chance(5), 70, 410));

export function backdrop(view: View): ComponentSource {
  const { clouds, far, near, sunAt = { x: 1040, y: 150 }, hours, weather, moves } = view;
  const places = [1.1, 0.75, 0.95].map((size, i) => ({ size, x: 180 + i * 420, y: 200 - (i % 2) * 70 }));
  const only = (i: number) => ({ only: { hour: [`${i}`] } });
  const inDusk = Object.fromEntries(hours.map(({ dusk }, i) => [i, { tint: dusk ?? '#ffffff' }] as const));
  const pages = { hour: inDusk };
  return component('backdrop', 1280, 720, {
    controllers: { hour: hours.map((_, i) => `${i}`) },
    parts: [
      ...hours.flatMap(({ sky, light, dusk }, i) => [
        shape('rect', {
          colors: sky,
          width: 1280,
          height: HORIZON,
          hold: ['stretch', 'start'],
          ...only(i),
        }),
        ...(dusk ? [picture(nightSky, only(i))] : []),
        picture(artAt(-150, -150, 300, 300, sun(0, 0, 50, light)), {
          ...sunAt,
          ...toRight,
          ...only(i),
        }),
      ]),
      { ...far, name: 'far', pages },
      ...places.map(({ size, x, y }, i) =>
        picture(cloudPicture(size, clouds), { name: `cloud${i}`, x, y, pages }),
      ),
      { ...near, name: 'near', pages },
      ...(weather ? [weather] : []),
    ],
    transitions: {
      ...Object.fromEntries(
        places.map(({ x }, i) => [`wind${i}`, swing(`cloud${i}`, { x }, { x: x + 90 }, 13000 + i * 2700)]),
      ),
      ...moves,
    },
  });
}
