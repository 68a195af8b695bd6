import {
  art,
  button,
  chest,
  component,
  disc,
  icon,
  outlined,
  oval,
  picture,
  pulse,
  rimmed,
  sign,
  spin,
  text,
} from '#kit';
import { BEAST_CANVAS } from '../beasts.ts';
import { woods } from '../palettes.ts';

export const SPAWNER = { width: 196, height: 190 } as const;

/** A circle of stones that calls a beast; its picture floats over it. */
export const spawner = button('TitleHpItem', SPAWNER.width, SPAWNER.height, {
  id: 'i4s1l',
  controllers: { active: ['0'] },
  parts: [
    picture(
      art(
        SPAWNER.width,
        90,
        oval(98, 46, 92, 38, '#3a2a28', ' opacity=".2"') +
          oval(98, 42, 90, 37, '#cfc6dd', outlined) +
          oval(98, 40, 72, 28, '#8d6fd8') +
          oval(98, 40, 58, 21, '#c9a8ff') +
          oval(98, 40, 34, 12, '#f4e8ff'),
      ),
      { index: 0, y: 66 },
    ),
    text('', { name: 'titleHp', index: 1, x: -12, y: 162, width: 220, height: 28, ...rimmed('#5b3a1c', 22) }),
    picture(null, {
      name: 'icon',
      x: SPAWNER.width / 2,
      y: 116,
      anchor: [0.5, 1],
      width: BEAST_CANVAS.width * 0.85,
      height: BEAST_CANVAS.height * 0.85,
      // Not there yet: only a vision over the circle.
      alpha: 0.68,
    }),
    text('', { name: 'title', x: -12, y: 132, width: 220, height: 32, ...rimmed('#7a4fc0', 26) }),
  ],
  transitions: { calls: pulse('icon', 1.05, 700) },
});

/** Whoever stops within it has the chest. */
const REACH = 100;

/** A chest on the ground: one is free, the other asks for a video, as can be seen from afar. */
export const treasureChest = component('treasureChest', 96, 84, {
  // Whoever comes near its middle has it.
  anchor: [0.5, 0.5],
  hollow: true,
  controllers: { kind: ['free', 'video'] },
  parts: [
    picture(chest(woods), { name: 'icon', index: 0, x: 48, y: 80 }),
    picture(
      art(
        2 * REACH,
        2 * REACH,
        disc(
          REACH,
          REACH,
          REACH - 4,
          '#ffb02c',
          ' fill-opacity=".14" stroke="#ffb02c" stroke-width="5" stroke-dasharray="18 14"',
        ),
      ),
      { x: 48 - REACH, y: 42 - REACH, only: { kind: ['video'] } },
    ),
    picture(sign('video', 84), {
      name: 'video',
      x: 48,
      y: -34,
      anchor: [0.5, 0.5],
      only: { kind: ['video'] },
    }),
    text('停下看视频', {
      x: -32,
      y: 82,
      width: 160,
      height: 30,
      ...rimmed('#b3541c', 22),
      only: { kind: ['video'] },
    }),
  ],
  transitions: { beckons: pulse('icon', 1.08, 500) },
});

export const PORTAL = 170;

export const portal = component('Portal', PORTAL, PORTAL, {
  hollow: true,
  parts: [
    picture(
      art(
        PORTAL,
        PORTAL,
        oval(85, 100, 82, 60, '#3a2a28', ' opacity=".2"') +
          disc(85, 85, 76, '#8d83a8', outlined) +
          disc(85, 82, 62, '#4a2f8f', outlined),
      ),
    ),
    picture(icon('noto:cyclone', 112), {
      name: 'whirl',
      x: 85,
      y: 82,
      width: 112,
      height: 112,
      anchor: [0.5, 0.5],
    }),
  ],
  transitions: { whirls: spin('whirl', 3600) },
});
