import type { Art, RodLook } from '#kit';
import { fishingRod, rodInHand } from '#kit';

/** In the order of the ids in the table, from green bamboo to dragon bone. */
// biome-ignore format: one rod per line
const rodLooks: readonly RodLook[] = [
  { poleColor: '#7fae4e', gripColor: '#b5773a', ringColor: '#557f30' },
  { poleColor: '#3fb58f', gripColor: '#2b6f5c', ringColor: '#c8fff0', reelColor: '#f2d27a' },
  { poleColor: '#f2a0b4', gripColor: '#9c4a5f', ringColor: '#fff0f2', reelColor: '#ffd6e0' },
  { poleColor: '#e0552f', gripColor: '#7a2c22', ringColor: '#ffc15a', reelColor: '#ffb02e' },
  { poleColor: '#f5c236', gripColor: '#8f5a24', ringColor: '#fff3b0', reelColor: '#ffe27a', glowColor: '#ffe27a' },
  { poleColor: '#a6e6ff', gripColor: '#3f74c8', ringColor: '#ffffff', reelColor: '#e8f8ff', glowColor: '#8fdcff' },
  { poleColor: '#f6f0dc', gripColor: '#a8302c', ringColor: '#e8503f', reelColor: '#ffca3a', glowColor: '#ff8a4a' },
];

/** "yg1" to "yg7", the names in the table. */
export const rodPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  rodLooks.map((look, i) => [`yg${i + 1}`, fishingRod(look)]),
);

export const rodInAnglersHand = { ...rodInHand('Ygan', rodPictures.yg1!, 'point'), id: 'dfe32l' };
