/*
 * Draws a picture for each look and makes a held rod from the first. The keys come from the
 * position in `rodLooks`, so inserting a look in the middle would shift the id of each rod after
 * it; new ones belong at the end. Simple rods omit `reelColor` and `glowColor`.
 */
import type { Art, ComponentSource, RodLook } from '#kit';
import { fishingRod, rodInHand } from '#kit';

// biome-ignore format: one rod per line
const rodLooks: readonly RodLook[] = [
  { poleColor: '#b9a050', gripColor: '#8f7434', ringColor: '#7a6228' },
  { poleColor: '#8fae58', gripColor: '#b5713a', ringColor: '#5f7d34' },
  { poleColor: '#e9e2d0', gripColor: '#3f78c9', ringColor: '#3f78c9', reelColor: '#9fb0c0' },
  { poleColor: '#4a4a58', gripColor: '#d8503e', ringColor: '#d8503e', reelColor: '#dfe9f2' },
  { poleColor: '#4fc08a', gripColor: '#2b7a5c', ringColor: '#eafff2', reelColor: '#f2d27a' },
  { poleColor: '#f0603a', gripColor: '#8c2a2c', ringColor: '#ffd23c', reelColor: '#ffb02e', glowColor: '#ff9a3c' },
  { poleColor: '#9fe0ff', gripColor: '#3f7fd0', ringColor: '#ffffff', reelColor: '#e8f8ff', glowColor: '#8fdcff' },
  { poleColor: '#ffc531', gripColor: '#c8362e', ringColor: '#fff3b0', reelColor: '#ff7a3c', glowColor: '#ffe27a' },
];

/** "yg1" to "yg8", after the ids in the table. */
export const rodPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  rodLooks.map((look, i) => [`yg${i + 1}`, fishingRod(look)]),
);

/**
 * The `!` holds as long as `rodLooks` has at least one entry.
 */
export const rodInAnglersHand: ComponentSource = rodInHand('RodComp', rodPictures.yg1!, 'tip');
