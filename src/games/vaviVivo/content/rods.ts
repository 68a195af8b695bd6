import type { Art, ComponentSource, RodLook } from '#kit';
import { fishingRod, rodInHand } from '#kit';

const rodLooks: readonly RodLook[] = [
  { pole: '#b9a050', grip: '#8f7434', rings: '#7a6228' },
  { pole: '#8fae58', grip: '#b5713a', rings: '#5f7d34' },
  { pole: '#e9e2d0', grip: '#3f78c9', rings: '#3f78c9', reel: '#9fb0c0' },
  { pole: '#4a4a58', grip: '#d8503e', rings: '#d8503e', reel: '#dfe9f2' },
  { pole: '#4fc08a', grip: '#2b7a5c', rings: '#eafff2', reel: '#f2d27a' },
  { pole: '#f0603a', grip: '#8c2a2c', rings: '#ffd23c', reel: '#ffb02e', glow: '#ff9a3c' },
  { pole: '#9fe0ff', grip: '#3f7fd0', rings: '#ffffff', reel: '#e8f8ff', glow: '#8fdcff' },
  { pole: '#ffc531', grip: '#c8362e', rings: '#fff3b0', reel: '#ff7a3c', glow: '#ffe27a' },
];

/** "yg1" to "yg8", after the ids in the table. */
export const rodPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  rodLooks.map((look, i) => [`yg${i + 1}`, fishingRod(look)]),
);

export const rodInAnglersHand: ComponentSource = rodInHand('RodComp', rodPictures.yg1!, 'tip');
