import type { Art, RodLook } from '#kit';
import { fishingRod, rodInHand } from '#kit';

/** In the order of the ids in the table, from green bamboo to dragon bone. */
const rodLooks: readonly RodLook[] = [
  { pole: '#7fae4e', grip: '#b5773a', rings: '#557f30' },
  { pole: '#3fb58f', grip: '#2b6f5c', rings: '#c8fff0', reel: '#f2d27a' },
  { pole: '#f2a0b4', grip: '#9c4a5f', rings: '#fff0f2', reel: '#ffd6e0' },
  { pole: '#e0552f', grip: '#7a2c22', rings: '#ffc15a', reel: '#ffb02e' },
  { pole: '#f5c236', grip: '#8f5a24', rings: '#fff3b0', reel: '#ffe27a', glow: '#ffe27a' },
  { pole: '#a6e6ff', grip: '#3f74c8', rings: '#ffffff', reel: '#e8f8ff', glow: '#8fdcff' },
  { pole: '#f6f0dc', grip: '#a8302c', rings: '#e8503f', reel: '#ffca3a', glow: '#ff8a4a' },
];

/** "yg1" to "yg7", the names in the table. */
export const rodPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  rodLooks.map((look, i) => [`yg${i + 1}`, fishingRod(look)]),
);

export const rodInAnglersHand = { ...rodInHand('Ygan', rodPictures.yg1!, 'point'), id: 'dfe32l' };
