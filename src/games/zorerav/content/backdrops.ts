import type { Art, Color, ComponentSource, PartSource, PictureSource, TransitionSource } from '#kit';
import {
  art,
  artAt,
  BACKDROP_WIDTH,
  Chance,
  cloudPicture,
  component,
  disc,
  firStrip,
  hillStrip,
  mix,
  moved,
  peaks,
  picture,
  shape,
  stars,
  sun,
  swing,
  times,
  waveStrip,
} from '#kit';
import { harbour, mountains } from './places.ts';

/** The land hides what lies lower. */
const HORIZON = 566;
/** So wide that the longest way leads to no end. */
const STRIP_WIDTH = 7200;
/** What is far away is drawn small and shown large. */
const ZOOM = 1.6;

/** A row that goes on without a seam. */
const strip = (art: Art): PictureSource =>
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
  /** One for each level. */
  readonly hours: readonly [Hour, Hour];
  /** Before all of it. */
  readonly weather?: PartSource;
  readonly moves: Readonly<Record<string, TransitionSource>>;
}

const nightSky = art(BACKDROP_WIDTH, 420, stars(new Chance(5), 70, 410));

function backdrop({ clouds, far, near, hours, weather, moves }: View): ComponentSource {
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
          x: 1040,
          y: 150,
          hold: ['end', 'start'],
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

const { palette: snow } = mountains;
const PEAKS = { top: 90, foot: 250 } as const;
const range = art(
  BACKDROP_WIDTH,
  PEAKS.foot - PEAKS.top,
  moved(0, -PEAKS.top, peaks(new Chance(4), PEAKS.foot, 150, mix('#8fa9c4', snow.sky, 0.4), '#ffffff')),
);

/** Falls by just its own size, and so without end. */
const FLAKES = { width: 400, height: 360 } as const;
const drift = new Chance(9);
const flakes = art(
  FLAKES.width,
  FLAKES.height,
  times(14, () => {
    const r = drift.between(2, 5);
    return disc(drift.between(r, FLAKES.width - r), drift.between(r, FLAKES.height - r), r, '#ffffff');
  }),
);

export const snowyMountains = backdrop({
  clouds: '#ffffff',
  far: picture(range, {
    y: HORIZON - 40 - range.height * ZOOM,
    width: range.width * ZOOM,
    height: range.height * ZOOM,
  }),
  near: strip(firStrip(mix(snow.leaf, snow.haze, 0.3), 130, 2)),
  hours: [
    { sky: [snow.sky, mix(snow.sky, snow.haze, 0.55), snow.haze], light: '#fff3b0' },
    { sky: ['#2f3f8f', '#7a6fc0', '#f0a9b8', '#ffd9b0'], light: '#f4f1ff', dusk: '#9a94d8' },
  ],
  weather: picture(flakes, {
    name: 'flakes',
    width: 1280 + FLAKES.width,
    height: 720 + FLAKES.height,
    tiled: true,
    alpha: 0.8,
    hold: ['stretch', 'start'],
  }),
  moves: {
    snow: {
      auto: -1,
      steps: [
        {
          part: 'flakes',
          from: { x: 0, y: -FLAKES.height },
          to: { x: -FLAKES.width, y: 0 },
          ms: 7000,
          ease: 'linear',
        },
      ],
    },
  },
});

const { palette: sea } = harbour;
const waves = strip(waveStrip(sea.water, 130));
export const burningHarbour = backdrop({
  clouds: '#ffd9c4',
  far: strip(hillStrip(mix(sea.leaf, sea.haze, 0.35), 210, 3)),
  near: waves,
  hours: [
    { sky: [sea.sky, mix(sea.sky, sea.haze, 0.55), sea.haze], light: '#fff3b0' },
    { sky: ['#1d2150', '#4b3f86', '#b0628a', '#ff9a7a'], light: '#f4f1ff', dusk: '#8a80c0' },
  ],
  moves: { swell: swing('near', { y: waves.y! }, { y: waves.y! + 8 }, 1600) },
});
