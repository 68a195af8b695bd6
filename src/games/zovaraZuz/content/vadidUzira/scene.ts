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
import { clickerPlayer } from '../actors.ts';
import { portrait } from '../beasts.ts';
import { neon } from '../palettes.ts';
import { town } from './town.ts';

const STREET_WIDTH = 5200;
/** Characters walk at this height. The buttons are below it. */
const FLOOR_Y = 484;
const LEVEL_COUNT = 20;
/** The billboards are above the heads of all characters, so nobody covers their text. */
const BILLBOARD = { width: 222, height: 98, y: 184 } as const;
/** Frame on the left of a billboard. The beast in it is slightly larger than the frame. */
const BEAST_FRAME = { x: 8, y: 8, width: 80, height: 82 } as const;
const BEAST_PICTURE_SIZE = { width: 94, height: 92 } as const;
const FIRST_BILLBOARD_X = 380;
const BILLBOARD_SPACING = 234;

/** Draws a lit billboard on a pole. It shows the enemy that can be called. */
function billboardPicture(): Art {
  const { width, height, y } = BILLBOARD;
  const [middleX, totalHeight] = [width / 2, FLOOR_Y - y];
  return art(
    width,
    totalHeight,
    box(middleX - 9, height - 10, 18, totalHeight - height, 4, darker(neon.stone, 0.3), outlined) +
      box(middleX - 40, totalHeight - 14, 80, 14, 6, neon.stone, outlined) +
      box(3, 3, width - 6, height - 6, 16, '#23264f', outlined) +
      box(14, 7, width - 28, 4, 2, lighter('#2b2f5e', 0.25)) +
      box(
        BEAST_FRAME.x,
        BEAST_FRAME.y,
        BEAST_FRAME.width,
        BEAST_FRAME.height,
        10,
        verticalGradient('#3f6fe0', '#8f4fd0', '#ff6fb0'),
      ),
  );
}

const captionArea = { x: 94, width: BILLBOARD.width - 102, align: 'left' } as const;

/** Height of the pressable area. It includes part of the pole, because enemies appear in the middle of the button. */
const BUTTON_HEIGHT = 220;
/** A billboard that calls an enemy when it is pressed. */
export const billboardButton = button('TitleHpBtn', BILLBOARD.width, BUTTON_HEIGHT, {
  parts: [
    picture(billboardPicture(), { name: 'bg', index: 0 }),
    picture(null, {
      name: 'icon',
      index: 1,
      ...BEAST_PICTURE_SIZE,
      x: BEAST_FRAME.x + BEAST_FRAME.width / 2,
      y: BEAST_FRAME.y + BEAST_FRAME.height,
      anchor: [0.5, 1],
    }),
    text('', { name: 'titleHp', index: 2, ...captionArea, y: 36, height: 56, ...whiteTextOn('#23264f', 24) }),
    text('', { name: 'title', ...captionArea, y: 7, height: 30, ...whiteTextOn(neon.main, 24) }),
  ],
  transitions: { calls: pulse('icon', 1.06, 600) },
});

const KEY_SIZE = { width: 96, height: 74 } as const;
const KEYS_PER_ROW = 6;

/** Draws the floor: the frame of a keyboard with lit keys below it. Can be tiled horizontally. */
function keyboardPicture(): Art {
  const [width, height] = [KEY_SIZE.width * KEYS_PER_ROW, 720 - FLOOR_Y];
  const key = (x: number, y: number) =>
    box(x + 5, y + 4, KEY_SIZE.width - 10, KEY_SIZE.height - 6, 13, '#1c1d45') +
    box(x + 7, y + 5, KEY_SIZE.width - 14, KEY_SIZE.height - 14, 11, '#343873') +
    box(x + 14, y + 8, KEY_SIZE.width - 28, KEY_SIZE.height - 25, 8, '#43488a') +
    box(x + 20, y + 11, KEY_SIZE.width - 40, 5, 2.5, '#5a60a6');
  return art(
    width,
    height,
    box(0, 0, width, height, 0, horizontalGradient('#a83a78', '#5a45c0', '#2b7cba', '#5a45c0', '#a83a78')) +
      times(3, (row) =>
        times(KEYS_PER_ROW + 1, (i) =>
          key(i * KEY_SIZE.width - (row % 2 ? KEY_SIZE.width / 2 : 0), 36 + row * KEY_SIZE.height),
        ),
      ) +
      box(0, 0, width, 34, 0, OUTLINE) +
      box(0, 4, width, 26, 0, verticalGradient('#8c92cf', '#5f64a8')) +
      box(0, 4, width, 6, 0, '#b9beea'),
  );
}

export const floorPiece = component('FloorPiece', STREET_WIDTH, 720 - FLOOR_Y, {
  id: 'i4s11o',
  parts: [
    picture(keyboardPicture(), {
      name: 'floor',
      index: 0,
      width: STREET_WIDTH,
      height: 720 - FLOOR_Y,
      tiled: true,
    }),
  ],
});

/** The street with a billboard for each of the twenty enemies. */
export const vadidUziraScene = component('VadidUziraScene', STREET_WIDTH, 720, {
  clickThrough: true,
  parts: [
    place(town(STREET_WIDTH), { name: 'town' }),
    place(floorPiece, { name: 'floor', index: 1, y: FLOOR_Y }),
    ...Array.from({ length: LEVEL_COUNT }, (_, i) =>
      place(billboardButton, {
        name: `addEnemy${i + 1}`,
        index: i + 2,
        x: FIRST_BILLBOARD_X + i * BILLBOARD_SPACING,
        y: BILLBOARD.y,
        icon: portrait(i + 1, BEAST_PICTURE_SIZE.width, BEAST_PICTURE_SIZE.height),
      }),
    ),
    place(component('EnemyLayer', 0, 0, { clickThrough: true, parts: [] }), {
      name: 'enemyScene',
      index: LEVEL_COUNT + 2,
    }),
    place(clickerPlayer, { name: 'player', index: LEVEL_COUNT + 3, x: 160, y: FLOOR_Y - 104 }),
  ],
});
