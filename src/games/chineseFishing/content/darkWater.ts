import type { Art, Color } from '#kit';
import {
  art,
  blurFilter,
  box,
  component,
  faded,
  oval,
  pingPongSteps,
  shape,
  times,
  verticalGradient,
} from '#kit';
import { DARK_Y, SCENE_HEIGHT, SCENE_WIDTH } from './places.ts';
import { tiled } from './tiled.ts';

const NIGHT: Color = '#0f1f24';
/** Fish are shadows in it, but nobody has to guess where they are. */
const DARKNESS = 0.8;
const CLOUD = 500;

const puff = (x: number, y: number, rx: number, ry: number) =>
  times(3, (i) => oval(x + (i - 1) * CLOUD, y, rx, ry, faded(NIGHT, 0.3)));

/** The upper edge of the dark: ink that spreads in water. */
const inkEdge: Art = art(
  CLOUD,
  90,
  box(0, 0, CLOUD, 90, 0, verticalGradient(faded(NIGHT, 0), faded(NIGHT, 0.35), faded(NIGHT, DARKNESS))) +
    `<g filter="${blurFilter(7)}">${puff(60, 48, 90, 22)}${puff(196, 54, 70, 20)}${puff(300, 42, 84, 18)}${puff(430, 52, 74, 21)}</g>`,
);

const DARK_HEIGHT = SCENE_HEIGHT - DARK_Y;

/** The deep is dark as ink: who has a light moves it down. */
export const Mask = component('Mask', SCENE_WIDTH, DARK_HEIGHT, {
  clickThrough: true,
  parts: [
    {
      part: 'component',
      name: 'bg',
      index: 0,
      item: component('DarkWater', SCENE_WIDTH, DARK_HEIGHT, {
        clickThrough: true,
        parts: [
          { ...tiled(inkEdge, SCENE_WIDTH + CLOUD), name: 'edge', x: -CLOUD },
          shape('rect', {
            y: 90,
            width: SCENE_WIDTH,
            height: DARK_HEIGHT - 90,
            color: NIGHT,
            alpha: DARKNESS,
          }),
        ],
        transitions: {
          spreads: { autoplay: -1, steps: pingPongSteps('edge', { x: -CLOUD }, { x: -CLOUD + 120 }, 7000) },
        },
      }),
    },
  ],
});
