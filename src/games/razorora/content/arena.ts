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
import { ring } from './palette.ts';

/** The ring reaches from post to post: beyond them nobody is hidden beneath a thumb. */
const WIDTH = 2940;
const HEIGHT = 720;
const POSTS = [300, 2500] as const;
/** Where feet stand, in the middle of the mat. */
const FLOOR = 610;
const MAT_TOP = 552;
const TILE = 160;

/** The mat from its far edge to its near one, and the apron below. */
const mat: Art = art(
  TILE,
  190,
  box(0, 0, TILE, 104, 0, verticalGradient(darker(ring.ground, 0.12), lighter(ring.ground, 0.12))) +
    box(0, 0, TILE, 7, 0, lighter(ring.ground, 0.5)) +
    line('M0 7 V104', darker(ring.ground, 0.18), 3, 0.6) +
    line('M0 54 H160', lighter(ring.ground, 0.3), 3, 0.5) +
    box(0, 104, TILE, 12, 0, '#ffd23c') +
    box(0, 113, TILE, 4, 0, '#c9862a') +
    box(0, 117, TILE, 73, 0, verticalGradient(ring.main, darker(ring.main, 0.35))) +
    path(starPath(80, 146, 17), '#ffe08a'),
);

const rope = (y: number, color: string) =>
  line(`M0 ${y} H${TILE}`, '#3a2a28', 15) +
  line(`M0 ${y} H${TILE}`, color as `#${string}`, 9) +
  line(`M0 ${y - 2} H${TILE}`, '#ffffff', 2.5, 0.6);
const ropes: Art = art(
  TILE,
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

/** Boards on chains, so high that whoever stands on the floor jumps up to them. */
const boards = [
  { x: 900, y: FLOOR - 140, width: 320 },
  { x: 1580, y: FLOOR - 140, width: 320 },
] as const;
const BOARD_HEIGHT = 36;

const across = { width: WIDTH + 800, x: -400, tiled: true } as const;

/** Whatever is called "wall" is solid: the floor, two ends and two boards. */
export const arenaMap = component('Map', WIDTH, HEIGHT, {
  clickThrough: true,
  parts: [
    shape('none', { name: 'wall0', index: 0, y: FLOOR, width: WIDTH, height: HEIGHT - FLOOR }),
    shape('none', { name: 'wall1', index: 1, y: -900, width: POSTS[0], height: 900 + FLOOR }),
    shape('none', { name: 'wall2', index: 2, x: POSTS[1], y: -900, width: POSTS[0], height: 900 + FLOOR }),
    ...boards.map((place, i) =>
      shape('none', { name: `wall${i + 3}`, index: i + 3, height: BOARD_HEIGHT, ...place }),
    ),
    picture(mat, { ...across, y: MAT_TOP }),
    picture(ropes, { x: POSTS[0] - 4, y: 420, width: POSTS[1] - POSTS[0] + 8, tiled: true }),
    ...boards.flatMap(({ x, y, width }, i) => [
      ...[x + 14, x + width - 28].map((x) => picture(chain, { x, y: -8, height: y + 10, tiled: true })),
      picture(platform(ring, 'wood', width, BOARD_HEIGHT, i), { x, y }),
    ]),
    ...[POSTS[0] - 46, POSTS[1] - 18].map((x) => picture(post, { x, y: 374 })),
    ...[40, 150, WIDTH - 262, WIDTH - 152].map((x, i) => picture(speaker, { x, y: i % 3 ? 392 : 376 })),
  ],
});
