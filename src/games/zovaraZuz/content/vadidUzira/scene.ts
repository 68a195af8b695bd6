import type { Art } from '#kit';
import {
  art,
  box,
  button,
  component,
  darker,
  horizontalGradient,
  lighter,
  OUTLINE,
  outlined,
  picture,
  place,
  pulse,
  text,
  times,
  verticalGradient,
  whiteTextOn,
} from '#kit';
import { clickPlayer } from '../actors.ts';
import { portrait } from '../beasts.ts';
import { neon } from '../palettes.ts';
import { town } from './town.ts';

const WIDTH = 5200;
/** Feet stand here; below lie the buttons. */
const FLOOR = 484;
const LEVELS = 20;
/** It hangs over all heads, so that nobody stands before its words. */
const BOARD = { width: 222, height: 98, y: 184 } as const;
/** Left of a board's words; what it shows looks a little out of it. */
const FIELD = { x: 8, y: 8, width: 80, height: 82 } as const;
const PICTURE = { width: 94, height: 92 } as const;
const FIRST_BOARD = 380;
const BOARD_STEP = 234;

/** A lit board on its pole: what it shows can be called out of it. */
function board(): Art {
  const { width, height, y } = BOARD;
  const [middle, foot] = [width / 2, FLOOR - y];
  return art(
    width,
    foot,
    box(middle - 9, height - 10, 18, foot - height, 4, darker(neon.stone, 0.3), outlined) +
      box(middle - 40, foot - 14, 80, 14, 6, neon.stone, outlined) +
      box(3, 3, width - 6, height - 6, 16, '#23264f', outlined) +
      box(14, 7, width - 28, 4, 2, lighter('#2b2f5e', 0.25)) +
      box(FIELD.x, FIELD.y, FIELD.width, FIELD.height, 10, verticalGradient('#3f6fe0', '#8f4fd0', '#ff6fb0')),
  );
}

const words = { x: 94, width: BOARD.width - 102, align: 'left' } as const;

/** With some of the pole, out of which whoever is called hops; the hand still shows the board. */
const CALLS = 220;
/** Calls an enemy of its level. */
export const titleHpBtn = button('TitleHpBtn', BOARD.width, CALLS, {
  parts: [
    picture(board(), { name: 'bg', index: 0 }),
    picture(null, {
      name: 'icon',
      index: 1,
      ...PICTURE,
      x: FIELD.x + FIELD.width / 2,
      y: FIELD.y + FIELD.height,
      anchor: [0.5, 1],
    }),
    text('', { name: 'titleHp', index: 2, ...words, y: 36, height: 56, ...whiteTextOn('#23264f', 24) }),
    text('', { name: 'title', ...words, y: 7, height: 30, ...whiteTextOn(neon.main, 24) }),
  ],
  transitions: { calls: pulse('icon', 1.06, 600) },
});

const KEY = { width: 96, height: 74 } as const;
const KEYS = 6;

/** One walks along the frame of a keyboard, whose keys are lit from below. Goes on to both sides. */
function keyboard(): Art {
  const [width, height] = [KEY.width * KEYS, 720 - FLOOR];
  const key = (x: number, y: number) =>
    box(x + 5, y + 4, KEY.width - 10, KEY.height - 6, 13, '#1c1d45') +
    box(x + 7, y + 5, KEY.width - 14, KEY.height - 14, 11, '#343873') +
    box(x + 14, y + 8, KEY.width - 28, KEY.height - 25, 8, '#43488a') +
    box(x + 20, y + 11, KEY.width - 40, 5, 2.5, '#5a60a6');
  return art(
    width,
    height,
    box(0, 0, width, height, 0, horizontalGradient('#a83a78', '#5a45c0', '#2b7cba', '#5a45c0', '#a83a78')) +
      times(3, (row) =>
        times(KEYS + 1, (i) => key(i * KEY.width - (row % 2 ? KEY.width / 2 : 0), 36 + row * KEY.height)),
      ) +
      box(0, 0, width, 34, 0, OUTLINE) +
      box(0, 4, width, 26, 0, verticalGradient('#8c92cf', '#5f64a8')) +
      box(0, 4, width, 6, 0, '#b9beea'),
  );
}

export const floorPiece = component('FloorPiece', WIDTH, 720 - FLOOR, {
  id: 'i4s11o',
  parts: [picture(keyboard(), { name: 'floor', index: 0, width: WIDTH, height: 720 - FLOOR, tiled: true })],
});

/** One floor with the twenty levels along it. */
export const vadidUziraScene = component('VadidUziraScene', WIDTH, 720, {
  clickThrough: true,
  parts: [
    place(town(WIDTH), { name: 'town' }),
    place(floorPiece, { name: 'floor', index: 1, y: FLOOR }),
    ...Array.from({ length: LEVELS }, (_, i) =>
      place(titleHpBtn, {
        name: `addEnemy${i + 1}`,
        index: i + 2,
        x: FIRST_BOARD + i * BOARD_STEP,
        y: BOARD.y,
        icon: portrait(i + 1, PICTURE.width, PICTURE.height),
      }),
    ),
    place(component('EnemyLayer', 0, 0, { clickThrough: true, parts: [] }), {
      name: 'enemyScene',
      index: LEVELS + 2,
    }),
    place(clickPlayer, { name: 'player', index: LEVELS + 3, x: 160, y: FLOOR - 104 }),
  ],
});
