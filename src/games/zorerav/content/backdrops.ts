import type { Art, ComponentSource, Palette, PictureSource } from '#kit';
import {
  art,
  artAt,
  BACKDROP_WIDTH,
  Chance,
  cloudPicture,
  component,
  firStrip,
  hillStrip,
  mix,
  moved,
  peaks,
  picture,
  sky,
  sun,
  swing,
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

interface View {
  readonly palette: Palette;
  readonly clouds: `#${string}`;
  /** Both are moved by the camera, the near one more. */
  readonly far: PictureSource;
  readonly near: PictureSource;
}

function backdrop({ palette, clouds, far, near }: View): ComponentSource {
  const places = [1.1, 0.75, 0.95].map((size, i) => ({ size, x: 180 + i * 420, y: 200 - (i % 2) * 70 }));
  return component('backdrop', 1280, 720, {
    parts: [
      picture(art(16, 720, sky(palette, 600)), {
        width: 1280,
        height: 720,
        fit: 'stretch',
        hold: ['stretch', 'stretch'],
      }),
      picture(artAt(-150, -150, 300, 300, sun(0, 0, 50)), { x: 1040, y: 150, hold: ['end', 'start'] }),
      { ...far, name: 'far' },
      ...places.map(({ size, x, y }, i) => picture(cloudPicture(size, clouds), { name: `cloud${i}`, x, y })),
      { ...near, name: 'near' },
    ],
    transitions: Object.fromEntries(
      places.map(({ x }, i) => [`wind${i}`, swing(`cloud${i}`, { x }, { x: x + 90 }, 13000 + i * 2700)]),
    ),
  });
}

const { palette: snow } = mountains;
const PEAKS = { top: 90, foot: 250 } as const;
const range = art(
  BACKDROP_WIDTH,
  PEAKS.foot - PEAKS.top,
  moved(0, -PEAKS.top, peaks(new Chance(4), PEAKS.foot, 150, mix('#8fa9c4', snow.sky, 0.4), '#ffffff')),
);

export const snowyMountains = backdrop({
  palette: snow,
  clouds: '#ffffff',
  far: picture(range, {
    y: HORIZON - 40 - range.height * ZOOM,
    width: range.width * ZOOM,
    height: range.height * ZOOM,
  }),
  near: strip(firStrip(mix(snow.leaf, snow.haze, 0.3), 130, 2)),
});

const { palette: sea } = harbour;
export const burningHarbour = backdrop({
  palette: sea,
  clouds: '#ffd9c4',
  far: strip(hillStrip(mix(sea.leaf, sea.haze, 0.35), 210, 3)),
  near: strip(waveStrip(sea.water, 130)),
});
