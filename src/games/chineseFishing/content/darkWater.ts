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
import { DARK_WATER_Y, SCENE_HEIGHT, SCENE_WIDTH } from './sceneLayout.ts';
import { tiled } from './tiled.ts';

const DARK_COLOR: Color = '#0f1f24';
/** Dark enough to hide the colours of fish, but not their outlines. */
const DARK_OPACITY = 0.8;
const INK_TILE_WIDTH = 500;

const inkPuff = (x: number, y: number, rx: number, ry: number) =>
  times(3, (i) => oval(x + (i - 1) * INK_TILE_WIDTH, y, rx, ry, faded(DARK_COLOR, 0.3)));

/** The upper edge of the dark water, which looks like ink spreading in water. */
const inkEdge: Art = art(
  INK_TILE_WIDTH,
  90,
  box(
    0,
    0,
    INK_TILE_WIDTH,
    90,
    0,
    verticalGradient(faded(DARK_COLOR, 0), faded(DARK_COLOR, 0.35), faded(DARK_COLOR, DARK_OPACITY)),
  ) +
    `<g filter="${blurFilter(7)}">${inkPuff(60, 48, 90, 22)}${inkPuff(196, 54, 70, 20)}${inkPuff(300, 42, 84, 18)}${inkPuff(430, 52, 74, 21)}</g>`,
);

const DARK_HEIGHT = SCENE_HEIGHT - DARK_WATER_Y;

/** Covers the deep water. Tools that give light move it down. */
export const darkWater = component('Mask', SCENE_WIDTH, DARK_HEIGHT, {
  clickThrough: true,
  parts: [
    {
      part: 'component',
      name: 'bg',
      index: 0,
      item: component('DarkWater', SCENE_WIDTH, DARK_HEIGHT, {
        clickThrough: true,
        parts: [
          { ...tiled(inkEdge, SCENE_WIDTH + INK_TILE_WIDTH), name: 'edge', x: -INK_TILE_WIDTH },
          shape('rect', {
            y: 90,
            width: SCENE_WIDTH,
            height: DARK_HEIGHT - 90,
            color: DARK_COLOR,
            alpha: DARK_OPACITY,
          }),
        ],
        transitions: {
          spreads: {
            autoplay: -1,
            steps: pingPongSteps('edge', { x: -INK_TILE_WIDTH }, { x: -INK_TILE_WIDTH + 120 }, 7000),
          },
        },
      }),
    },
  ],
});
