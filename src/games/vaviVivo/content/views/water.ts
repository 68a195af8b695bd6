import type { Chance, Color, Palette } from '#kit';
import {
  BACKDROP_HEIGHT,
  BACKDROP_WIDTH,
  box,
  darker,
  line,
  mix,
  times,
  verticalGradientBetween,
} from '#kit';

/** Height at which the far bank meets the water. */
export const SHORE_Y = 262;

/** The look of a pond. */
export interface PondLook {
  readonly sky: Color;
  readonly haze: Color;
  readonly leaf: Color;
  readonly water: Color;
  readonly sunOrMoon: { readonly x: number; readonly y: number; readonly r: number; readonly color: Color };
  /** Draws what is between the sky and the water. */
  readonly landSvg: (p: Palette, random: Chance) => string;
  /** Draws objects on the water. */
  readonly floatingObjectsSvg?: (p: Palette, random: Chance) => string;
}

/** Draws still water that reflects the sky and the sun or moon. */
export function waterSvg({ haze, water, sunOrMoon }: PondLook, random: Chance): string {
  const depth = BACKDROP_HEIGHT - SHORE_Y;
  const surface = verticalGradientBetween(
    SHORE_Y,
    BACKDROP_HEIGHT,
    mix(water, haze, 0.62),
    water,
    darker(water, 0.42),
  );
  const reflectionLine = (x: number, y: number, length: number, color: Color, alpha: number) =>
    line(`M${x - length / 2} ${y} h${length}`, color, 4 + (y - SHORE_Y) / 120, alpha);
  return (
    box(0, SHORE_Y, BACKDROP_WIDTH, depth, 0, surface) +
    times(15, (i) => {
      const y = SHORE_Y + 12 + i * 15 + i ** 1.6;
      return reflectionLine(
        sunOrMoon.x + random.between(-26, 26),
        y,
        random.between(40, 120) + i * 5,
        sunOrMoon.color,
        0.5 - i * 0.026,
      );
    }) +
    times(26, () => {
      const y = SHORE_Y + random.next() ** 1.4 * depth;
      return reflectionLine(random.between(0, BACKDROP_WIDTH), y, 40 + (y - SHORE_Y) / 3, '#ffffff', 0.13);
    })
  );
}
