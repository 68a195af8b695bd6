import type { Art } from '#kit';
import {
  across,
  art,
  box,
  button,
  component,
  darker,
  disc,
  down,
  lighter,
  line,
  OUTLINE,
  outlined,
  picture,
  place,
  pulse,
  rimmed,
  text,
  times,
} from '#kit';
import { clickPlayer } from '../actors.ts';
import { portrait } from '../beasts.ts';
import { neon } from '../palettes.ts';
import { town } from './town.ts';

const WIDTH = 5200;
/** Feet stand here; below lie the buttons. */
const FLOOR = 484;
const LEVELS = 20;
const SCREEN = { width: 204, height: 226 } as const;
/** What a monitor shows. */
const PICTURE = { width: 168, height: 112 } as const;
const FIRST_SCREEN = 380;
const SCREEN_STEP = 234;

/** A monitor on its foot: what it shows can be called out of it. */
function monitor(): Art {
  const { width, height } = SCREEN;
  return art(
    width,
    height,
    box(78, 168, 48, 50, 6, darker(neon.stone, 0.3), outlined) +
      box(44, 208, 116, 16, 8, neon.stone, outlined) +
      box(4, 4, width - 8, 176, 16, '#2b2f5e', outlined) +
      box(8, 7, width - 16, 10, 5, lighter('#2b2f5e', 0.25)) +
      box(16, 18, width - 32, 116, 8, down('#3f6fe0', '#8f4fd0', '#ff6fb0')) +
      line('M28 126 L74 26 M50 126 L96 26', '#ffffff', 8, 0.14) +
      disc(width - 20, 12, 4, '#39e08a'),
  );
}

/** Calls an enemy of its level. */
export const titleHpBtn = button('TitleHpBtn', SCREEN.width, SCREEN.height, {
  parts: [
    picture(monitor(), { name: 'bg', index: 0 }),
    picture(null, {
      name: 'icon',
      index: 1,
      x: SCREEN.width / 2,
      y: 132,
      anchor: [0.5, 1],
      ...PICTURE,
    }),
    text('', {
      name: 'titleHp',
      index: 2,
      x: 10,
      y: 140,
      width: SCREEN.width - 20,
      height: 34,
      ...rimmed('#2b2f5e', 24),
    }),
    text('', { name: 'title', x: -4, y: -32, width: SCREEN.width + 8, height: 34, ...rimmed(neon.main, 26) }),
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
    box(0, 0, width, height, 0, across('#a83a78', '#5a45c0', '#2b7cba', '#5a45c0', '#a83a78')) +
      times(3, (row) =>
        times(KEYS + 1, (i) => key(i * KEY.width - (row % 2 ? KEY.width / 2 : 0), 36 + row * KEY.height)),
      ) +
      box(0, 0, width, 34, 0, OUTLINE) +
      box(0, 4, width, 26, 0, down('#8c92cf', '#5f64a8')) +
      box(0, 4, width, 6, 0, '#b9beea'),
  );
}

export const floorPiece = component('FloorPiece', WIDTH, 720 - FLOOR, {
  id: 'i4s11o',
  parts: [picture(keyboard(), { name: 'floor', index: 0, width: WIDTH, height: 720 - FLOOR, tiled: true })],
});

/** One floor with the twenty levels along it. */
export const vadidUziraScene = component('VadidUziraScene', WIDTH, 720, {
  hollow: true,
  parts: [
    place(town(WIDTH), { name: 'town' }),
    place(floorPiece, { name: 'floor', index: 1, y: FLOOR }),
    ...Array.from({ length: LEVELS }, (_, i) =>
      place(titleHpBtn, {
        name: `addEnemy${i + 1}`,
        index: i + 2,
        x: FIRST_SCREEN + i * SCREEN_STEP,
        y: FLOOR - SCREEN.height + 4,
        icon: portrait(i + 1, PICTURE.width, PICTURE.height),
      }),
    ),
    place(component('EnemyLayer', 0, 0, { hollow: true, parts: [] }), {
      name: 'enemyScene',
      index: LEVELS + 2,
    }),
    place(clickPlayer, { name: 'player', index: LEVELS + 3, x: 160, y: FLOOR - 104 }),
  ],
});
