import type { Art, ComponentSource } from '#kit';
import { artAt, boat, component, picture, pingPong, scaled, waveStrip } from '#kit';
import { harbour } from './environments.ts';
import { SCREEN_HEIGHT } from './levels/Plan.ts';

const { palette } = harbour;

/** Height at which boats float. Waves hide everything below. */
export const WATERLINE_Y = 624;
const WATER_HEIGHT = SCREEN_HEIGHT - WATERLINE_Y + 16;
/** The wave pattern repeats after this distance. */
const WAVE_WIDTH = 160;

const greenPalette = { ...palette, main: palette.secondary, secondary: palette.primaryButton };
/** Small boats fit in front of every quay wall. */
export const dinghies: readonly Art[] = [palette, greenPalette].map((colors) =>
  scaled(0.75, artAt(-104, -44, 208, 78, boat(colors, null).svg)),
);

/** Sailing boats are only used where the quay wall is higher than their masts. */
export const sailingBoats: readonly Art[] = [
  scaled(1.5, boat(palette, '#ffe9cf')),
  scaled(1.35, boat(greenPalette, '#f3d2b4')),
];

/** Moving water in front of the quay wall, along the whole level. */
export const harbourWater = (width: number): ComponentSource =>
  component(`tide${width}`, width, WATER_HEIGHT, {
    clickThrough: true,
    parts: [
      picture(waveStrip(palette.water, WATER_HEIGHT), {
        name: 'waves',
        x: -WAVE_WIDTH,
        width: width + WAVE_WIDTH,
        tiled: true,
      }),
    ],
    transitions: { laps: pingPong('waves', { x: -WAVE_WIDTH, y: 0 }, { x: -WAVE_WIDTH / 2, y: 5 }, 3600) },
  });
