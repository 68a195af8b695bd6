import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import type { Palette } from '../Palette.ts';
import { RandomGenerator } from '../RandomGenerator.ts';
import { BACKDROP_HEIGHT, BACKDROP_WIDTH } from './layers.ts';

/** Draws the full background of a scene in a game's colours. Each seed gives a slightly different one. */
export type DrawBackdrop = (palette: Palette, seed?: number) => Art;

/**
 * Creates a backdrop from its layers. They are cut off at the edges of the picture. Layers share the random numbers of
 * `random`, so drawing them in another order changes the picture.
 */
export function backdrop(draw: (palette: Palette, random: RandomGenerator) => string): DrawBackdrop {
  return (palette, seed = 0) =>
    art(BACKDROP_WIDTH, BACKDROP_HEIGHT, draw(palette, new RandomGenerator(seed)));
}
