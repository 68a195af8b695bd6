import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Palette } from '../Palette.ts';
import { BACKDROP_HEIGHT, BACKDROP_WIDTH } from './layers.ts';

/** A whole place behind a game, in the game's colours and a little different for each seed. */
export type Backdrop = (palette: Palette, seed?: number) => Art;

/** The layers are cut off at the picture's edges. */
export function backdrop(draw: (palette: Palette, chance: Chance) => string): Backdrop {
  return (palette, seed = 0) => art(BACKDROP_WIDTH, BACKDROP_HEIGHT, draw(palette, new Chance(seed)));
}
