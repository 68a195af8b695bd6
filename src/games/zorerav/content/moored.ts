import type { Art, ComponentSource } from '#kit';
import { artAt, boat, component, picture, pingPong, scaled, waveStrip } from '#kit';
import { SCREEN_HEIGHT } from './levels/Plan.ts';
import { harbour } from './places.ts';

const { palette } = harbour;

/** Where boats float; the waves before them hide what is lower. */
export const WATERLINE = 624;
const DEPTH = SCREEN_HEIGHT - WATERLINE + 16;
/** Waves repeat after so many pixels. */
const WAVE = 160;

const green = { ...palette, main: palette.secondary, secondary: palette.primaryButton };
/** So low that they have room before every quay. */
export const dinghies: readonly Art[] = [palette, green].map((colors) =>
  scaled(0.75, artAt(-104, -44, 208, 78, boat(colors, null).svg)),
);

/** They lie where the quay is higher than their masts. */
export const sailingBoats: readonly Art[] = [
  scaled(1.5, boat(palette, '#ffe9cf')),
  scaled(1.35, boat(green, '#f3d2b4')),
];

/** Laps at the foot of the quay, along a whole level. */
export const tide = (width: number): ComponentSource =>
  component(`tide${width}`, width, DEPTH, {
    clickThrough: true,
    parts: [
      picture(waveStrip(palette.water, DEPTH), {
        name: 'waves',
        x: -WAVE,
        width: width + WAVE,
        tiled: true,
      }),
    ],
    transitions: { laps: pingPong('waves', { x: -WAVE, y: 0 }, { x: -WAVE / 2, y: 5 }, 3600) },
  });
