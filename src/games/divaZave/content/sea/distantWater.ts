import { art, blurFilter, component, faded, path, picture, shape, times, verticalGradient } from '#kit';
import { PARALLAX_SHARES } from '../../data/constants.ts';
import { createReefs } from './reefs.ts';
import { SCENE_HEIGHT, SCENE_WIDTH, SCREEN_HEIGHT } from './sceneLayout.ts';
import { seaPages } from './seas.ts';
import { tintedBySunlight } from './waterColors.ts';

// Background layers of the water. They follow the camera partly, so they scroll more slowly than the rocks in front.

const SHOAL_SIZE = { width: 300, height: 130 } as const;
const shoalArt = art(
  SHOAL_SIZE.width,
  SHOAL_SIZE.height,
  times(13, (i) => {
    const [x, y] = [24 + ((i * 89) % 250), 14 + ((i * 47) % 104)];
    return path(`M${x + 18} ${y} q-12 -11 -27 -2 l-10 -7 l3 9 l-3 9 l10 -7 q15 9 27 -2z`, '#ffffff');
  }),
);

/** For each distant shoal of fish: its y position in px, where it starts, and how long it takes to cross the scene. */
const shoalRoutes: readonly (readonly [y: number, startShareOfWidth: number, crossingSeconds: number])[] = [
  [800, 0.3, 70],
  [1160, 0.7, 90],
  [1700, 0.2, 80],
  [2300, 0.6, 100],
  [3000, 0.4, 90],
];

/** Three slanting rays of light. They are blurred and drawn small, to be enlarged later. */
const lightShafts = art(
  80,
  100,
  `<g filter="${blurFilter(1)}">${[
    [40, 9],
    [55, 5],
    [65, 10],
  ]
    .map(([x, width]) =>
      path(
        `M${x} 3 h${width} L${x! + width! * 1.2 - 33} 97 h${-width! * 1.9}z`,
        verticalGradient(
          faded('#ffffff', 0),
          faded('#ffffff', 0.3),
          faded('#ffffff', 0.16),
          faded('#ffffff', 0),
        ),
      ),
    )
    .join('')}</g>`,
);

const waterLayer = { clickThrough: true, controllers: { sea: seaPages } };

export const farWater = component('FarWater', SCENE_WIDTH, SCENE_HEIGHT, {
  ...waterLayer,
  parts: [
    ...createReefs({ followShare: PARALLAX_SHARES.far, spacing: 210, scale: 2, lightening: 0.13 }),
    ...shoalRoutes.map(([y], i) =>
      picture(shoalArt, { name: `shoal${i}`, x: -SHOAL_SIZE.width, y, alpha: 0.22 }),
    ),
    ...[0, 1000].map((x) =>
      picture(lightShafts, { x, y: 560, scaleX: 15, scaleY: 18, alpha: 0.8, ...tintedBySunlight }),
    ),
  ],
  transitions: Object.fromEntries(
    shoalRoutes.map(([, startShare, seconds], i) => {
      const [part, start, ms] = [`shoal${i}`, startShare * SCENE_WIDTH, seconds * 1000];
      return [
        `swim${i}`,
        {
          autoplay: -1,
          steps: [
            {
              part,
              from: { x: start },
              to: { x: SCENE_WIDTH },
              ms: ms * (1 - startShare),
              ease: 'linear' as const,
            },
            {
              part,
              at: ms * (1 - startShare),
              from: { x: -SHOAL_SIZE.width },
              to: { x: start },
              ms: ms * startShare,
              ease: 'linear' as const,
            },
          ],
        },
      ];
    }),
  ),
});

export const nearWater = component('NearWater', SCENE_WIDTH, SCENE_HEIGHT, {
  ...waterLayer,
  parts: createReefs({ followShare: PARALLAX_SHARES.near, spacing: 560, scale: 2.8, lightening: 0.2 }),
});

const BAND_COUNT = 36;
const MAX_OPACITY = 0.5;
/**
 * Darkens the background towards the bottom of the screen, at any depth. It consists of bands, because a
 * gradient picture shows streaks.
 */
export const darknessBelow = component('Deeper', SCENE_WIDTH, SCREEN_HEIGHT, {
  clickThrough: true,
  parts: Array.from({ length: BAND_COUNT }, (_, i) =>
    shape('rect', {
      y: (i * SCREEN_HEIGHT) / BAND_COUNT,
      width: SCENE_WIDTH,
      height: SCREEN_HEIGHT / BAND_COUNT,
      color: '#04122c',
      alpha: (MAX_OPACITY * (i + 1)) / BAND_COUNT,
    }),
  ),
});
