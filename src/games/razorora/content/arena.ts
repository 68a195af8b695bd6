import type { Art } from '#kit';
import {
  art,
  box,
  component,
  darker,
  disc,
  lighter,
  line,
  outlined,
  path,
  picture,
  platform,
  shape,
  starPath,
  verticalGradient,
} from '#kit';
import { palette } from './palette.ts';

/** The fight takes place between the two posts. The areas outside keep the fighters away from the touch controls. */
const MAP_WIDTH = 2940;
const MAP_HEIGHT = 720;
const POSTS_X = [300, 2500] as const;
/** The height at which fighters stand, in the middle of the mat. */
const FLOOR_Y = 610;
const MAT_TOP_Y = 552;
const TILE_WIDTH = 160;

/** The floor of the boxing ring and the cloth at its front edge, as a tile. */
const mat: Art = art(
  TILE_WIDTH,
  190,
  box(
    0,
    0,
    TILE_WIDTH,
    104,
    0,
    verticalGradient(darker(palette.ground, 0.12), lighter(palette.ground, 0.12)),
  ) +
    box(0, 0, TILE_WIDTH, 7, 0, lighter(palette.ground, 0.5)) +
    line('M0 7 V104', darker(palette.ground, 0.18), 3, 0.6) +
    line('M0 54 H160', lighter(palette.ground, 0.3), 3, 0.5) +
    box(0, 104, TILE_WIDTH, 12, 0, '#ffd23c') +
    box(0, 113, TILE_WIDTH, 4, 0, '#c9862a') +
    box(0, 117, TILE_WIDTH, 73, 0, verticalGradient(palette.main, darker(palette.main, 0.35))) +
    path(starPath(80, 146, 17), '#ffe08a'),
);

const rope = (y: number, color: string) =>
  line(`M0 ${y} H${TILE_WIDTH}`, '#3a2a28', 15) +
  line(`M0 ${y} H${TILE_WIDTH}`, color as `#${string}`, 9) +
  line(`M0 ${y - 2} H${TILE_WIDTH}`, '#ffffff', 2.5, 0.6);
const ropes: Art = art(
  TILE_WIDTH,
  150,
  line('M80 14 V126', '#3a2a28', 6) + rope(16, '#ff5a4d') + rope(68, '#f4f4fa') + rope(120, '#4f8df0'),
);

const post: Art = art(
  64,
  216,
  box(19, 4, 26, 208, 6, '#b8c0d0', outlined) +
    box(23, 8, 7, 200, 3, '#eef2fa') +
    box(5, 22, 54, 150, 14, verticalGradient('#ff6a55', '#c9303a'), outlined) +
    box(12, 30, 12, 132, 6, '#ffb0a0', ' opacity=".7"') +
    disc(32, 97, 15, '#ffe08a'),
);

const speaker: Art = art(
  112,
  214,
  box(4, 4, 104, 206, 12, '#3b3550', outlined) +
    box(10, 9, 92, 10, 5, '#6a6288') +
    [64, 150]
      .map(
        (y, i) =>
          disc(56, y, 34 + i * 4, '#22202f', outlined) +
          disc(56, y, 22 + i * 3, '#57507a') +
          disc(56, y, 9, '#c9c2ea'),
      )
      .join(''),
);

const chain: Art = art(
  14,
  28,
  `<rect x="3" y="2" width="8" height="16" rx="4" fill="none" stroke="#3a2a28" stroke-width="5"/>` +
    `<rect x="3" y="2" width="8" height="16" rx="4" fill="none" stroke="#aab2c8" stroke-width="2"/>` +
    line('M7 17 V30', '#3a2a28', 5) +
    line('M7 17 V30', '#dfe4f0', 2),
);

/** Platforms that hang on chains. Fighters can jump onto them from the floor. */
const platforms = [
  { x: 900, y: FLOOR_Y - 140, width: 320 },
  { x: 1580, y: FLOOR_Y - 140, width: 320 },
] as const;
const PLATFORM_HEIGHT = 36;

const tiledFullWidth = { width: MAP_WIDTH + 800, x: -400, tiled: true } as const;

/** The map. Parts whose names begin with "wall" are solid: the floor, the two ends and the two platforms. */
export const arenaMap = component('Map', MAP_WIDTH, MAP_HEIGHT, {
  clickThrough: true,
  parts: [
    shape('none', { name: 'wall0', index: 0, y: FLOOR_Y, width: MAP_WIDTH, height: MAP_HEIGHT - FLOOR_Y }),
    shape('none', { name: 'wall1', index: 1, y: -900, width: POSTS_X[0], height: 900 + FLOOR_Y }),
    shape('none', {
      name: 'wall2',
      index: 2,
      x: POSTS_X[1],
      y: -900,
      width: POSTS_X[0],
      height: 900 + FLOOR_Y,
    }),
    ...platforms.map((bounds, i) =>
      shape('none', { name: `wall${i + 3}`, index: i + 3, height: PLATFORM_HEIGHT, ...bounds }),
    ),
    picture(mat, { ...tiledFullWidth, y: MAT_TOP_Y }),
    picture(ropes, { x: POSTS_X[0] - 4, y: 420, width: POSTS_X[1] - POSTS_X[0] + 8, tiled: true }),
    ...platforms.flatMap(({ x, y, width }, i) => [
      ...[x + 14, x + width - 28].map((x) => picture(chain, { x, y: -8, height: y + 10, tiled: true })),
      picture(platform(palette, 'wood', width, PLATFORM_HEIGHT, i), { x, y }),
    ]),
    ...[POSTS_X[0] - 46, POSTS_X[1] - 18].map((x) => picture(post, { x, y: 374 })),
    ...[40, 150, MAP_WIDTH - 262, MAP_WIDTH - 152].map((x, i) =>
      picture(speaker, { x, y: i % 3 ? 392 : 376 }),
    ),
  ],
});
