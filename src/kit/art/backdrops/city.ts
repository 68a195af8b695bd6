import type { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter, mix, rgbOf } from '../color.ts';
import { at, compose, scaled } from '../compose.ts';
import type { Palette } from '../Palette.ts';
import { verticalGradient, verticalGradientBetween } from '../paint.ts';
import { lamp } from '../scenery/props.ts';
import { box, line, moved, path, times } from '../shapes.ts';
import type { DrawBackdrop } from './backdrop.ts';
import { backdrop } from './backdrop.ts';
import { BACKDROP_WIDTH, clouds, horizontalBand, sky, stars, sun } from './layers.ts';

const isNight = ({ sky }: Palette): boolean => rgbOf(sky)[0] < 0.375;

/** The street without lamps, for games that place other objects there. It repeats seamlessly to both sides. */
export const houseFronts = backdrop((palette, chance) => {
  const { haze, stone, sky: skyColor } = palette;
  const groundColor = mix(stone, skyColor, 0.3);
  const litWindows: LitWindows = isNight(palette)
    ? { darkWindowShare: 0.42, colors: ['#ffe08a', '#ffe08a', '#9fe8ff'] }
    : { darkWindowShare: 0.2, colors: ['#e8f8ff'] };
  const distantHouses = drawHouseRow(chance, {
    minHeight: 220,
    maxHeight: 370,
    color: mix(stone, haze, 0.62),
  });
  const houses = drawHouseRow(chance, {
    minHeight: 130,
    maxHeight: 280,
    color: mix(stone, skyColor, 0.34),
    litWindows,
  });
  const pavement = horizontalBand(506, 40, lighter(groundColor, 0.3));
  const kerb = horizontalBand(540, 10, groundColor);
  const roadColor = verticalGradientBetween(550, 720, darker(groundColor, 0.42), darker(groundColor, 0.5));
  const road = horizontalBand(550, 170, roadColor);
  const roadMarkings = times(11, (i) =>
    path(`M${i * 160 + 8} 628 h86 l-8 14 h-86z`, '#ffe9a8', ' opacity=".85"'),
  );
  return distantHouses + houses + pavement + kerb + road + roadMarkings;
});

interface LitWindows {
  /** Share of the windows that are not lit. */
  readonly darkWindowShare: number;
  readonly colors: readonly Color[];
}

interface HouseRowStyle {
  readonly minHeight: number;
  readonly maxHeight: number;
  readonly color: Color;
  /** Without this, the houses have no windows. */
  readonly litWindows?: LitWindows;
}

/**
 * Draws a row of houses. A house that is cut off at the right edge continues at the left one, so the picture can be
 * repeated.
 */
function drawHouseRow(chance: Chance, style: HouseRowStyle): string {
  let row = '';
  let x = -20;
  while (x < BACKDROP_WIDTH) {
    const width = Math.round(chance.between(90, 160));
    const house = drawHouse(chance, x, width, style);
    row += house;
    const isCutOff = x + width > BACKDROP_WIDTH;
    if (isCutOff) row += moved(-BACKDROP_WIDTH, 0, house);
    x += width + 4;
  }
  return row;
}

/** Draws a house of random height and shade. `x` is its left edge, and the pavement hides its foot. */
function drawHouse(chance: Chance, x: number, width: number, style: HouseRowStyle): string {
  const footY = 520;
  const height = Math.round(chance.between(style.minHeight, style.maxHeight));
  const y = footY - height;
  const color = mix(style.color, darker(style.color, 0.2), chance.next());
  const wall = box(x, y, width, height, 3, verticalGradient(lighter(color, 0.1), color));
  const edgeOfRoof = box(x, y, width, 7, 3, lighter(color, 0.28));
  const hasAntenna = chance.next() > 0.6;
  const antenna = hasAntenna ? line(`M${x + width / 2} ${y} v-34`, color, 5) : '';
  const windows = style.litWindows
    ? drawWindows(chance, { x, y, width, height, color }, style.litWindows)
    : '';
  return wall + edgeOfRoof + antenna + windows;
}

interface House {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly color: Color;
}

/** Draws as many windows as fit on a house, row by row. */
function drawWindows(chance: Chance, house: House, litWindows: LitWindows): string {
  const lastX = house.x + house.width - 30;
  const lastY = house.y + house.height - 48;
  let windows = '';
  for (let y = house.y + 24; y <= lastY; y += 32) {
    for (let x = house.x + 14; x <= lastX; x += 24) {
      windows += drawWindow(chance, x, y, house.color, litWindows);
    }
  }
  return windows;
}

/** Draws a window that is either dark or lit, by chance. */
function drawWindow(chance: Chance, x: number, y: number, wallColor: Color, litWindows: LitWindows): string {
  const isLit = chance.next() > litWindows.darkWindowShare;
  const color = isLit ? chance.pick(litWindows.colors) : darker(wallColor, 0.26);
  return box(x, y, 13, 18, 2, color);
}

/** The city without its sky, for games that scroll along it. It repeats seamlessly to both sides. */
export const street: DrawBackdrop = (palette, seed) => {
  const streetLamp = scaled(1.1, lamp(isNight(palette)));
  const streetLamps = [140, 620, 980, 1460].map((x) => at(x, 540, streetLamp));
  return compose(houseFronts(palette, seed), ...streetLamps);
};

/** The sky above the city: moon and stars, or sun and clouds. */
export const citySky = backdrop((palette, chance) =>
  isNight(palette)
    ? sky(palette, 520) + stars(chance, 90, 260) + sun(1220, 120, 46, '#fff6d8')
    : sky(palette, 520) + sun(1220, 120, 52) + clouds(chance, 4, 80, 180),
);

/** A city street by day or by night, depending on the palette. */
export const city: DrawBackdrop = (palette, seed) => compose(citySky(palette, seed), street(palette, seed));
