import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Palette } from '../Palette.ts';
import { BACKDROP_HEIGHT, BACKDROP_WIDTH } from './layers.ts';

/** Draws the full background of a scene in a game's colours. Each seed gives a slightly different one. */
export type DrawBackdrop = (palette: Palette, seed?: number) => Art;

/**
 * Creates a backdrop from its layers. They are cut off at the edges of the picture. Layers share the random numbers of
 * `chance`, so drawing them in another order changes the picture.
 */
export function backdrop(draw: (palette: Palette, chance: Chance) => string): DrawBackdrop {
  return (palette, seed = 0) => art(BACKDROP_WIDTH, BACKDROP_HEIGHT, draw(palette, new Chance(seed)));
}
