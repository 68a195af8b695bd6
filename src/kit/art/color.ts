import { clamp } from '../../engine/clamp.ts';

/** For example '#ff8a2b'. */
export type Color = `#${string}`;

/** Darker colours shift towards purple, and lighter ones towards yellow. */
const SHADE_HUE_DEG = 270;
const LIGHT_HUE_DEG = 60;
const MAX_HUE_SHIFT_DEG = 25;

/** Red, green and blue, or hue, saturation and lightness. */
type ColorValues = readonly [number, number, number];

/** Returns red, green and blue, each from 0 to 1. */
export function rgbOf(color: Color): ColorValues {
  const valueAt = (i: number) => Number.parseInt(color.slice(i, i + 2), 16) / 255;
  return [valueAt(1), valueAt(3), valueAt(5)];
}

const toHex = (rgb: readonly number[]): Color => `#${rgb.map(twoHexDigits).join('')}`;

/** Converts a value from 0 to 1 into "00" to "ff". */
function twoHexDigits(value: number): string {
  return Math.round(clamp(value, 0, 1) * 255)
    .toString(16)
    .padStart(2, '0');
}

function rgbToHsl(rgb: ColorValues): ColorValues {
  const [max, min] = [Math.max(...rgb), Math.min(...rgb)];
  const [range, lightness] = [max - min, (max + min) / 2];
  if (range === 0) return [0, 0, lightness];
  const saturation = range / (1 - Math.abs(2 * lightness - 1));
  return [hueOf(rgb, max, range), saturation, lightness];
}

/** Starts at the hue of the strongest channel, and moves up to 60 degrees towards the second strongest. */
function hueOf([r, g, b]: ColorValues, max: number, range: number): number {
  // Red is at 0 degrees, so hues just before it are close to 360.
  if (max === r) return (((g - b) / range + 6) % 6) * 60;
  if (max === g) return ((b - r) / range + 2) * 60;
  return ((r - g) / range + 4) * 60;
}

function hslToRgb([hue, saturation, lightness]: ColorValues): ColorValues {
  const maxDifference = saturation * Math.min(lightness, 1 - lightness);
  const red = lightness + maxDifference * channelStrength(hue, 360);
  const green = lightness + maxDifference * channelStrength(hue, 120);
  const blue = lightness + maxDifference * channelStrength(hue, 240);
  return [red, green, blue];
}

/** Returns the strength of a channel in a hue, from 1 near the channel's own hue to -1 on the opposite side. */
function channelStrength(hue: number, channelHue: number): number {
  const steps = stepsBetweenHues(hue, channelHue);
  if (steps <= 2) return 1;
  if (steps >= 4) return -1;
  return 3 - steps;
}

/** Returns the distance of two hues in steps of 30 degrees. The colour circle has 12 of them, so it is at most 6. */
function stepsBetweenHues(hue: number, otherHue: number): number {
  const steps = (hue / 30 + (360 - otherHue) / 30 + 12) % 12;
  return Math.min(steps, 12 - steps);
}

/** Turns a hue towards another one in the shorter direction, by at most `maxDegrees`. */
function shiftHue(hue: number, targetHue: number, maxDegrees: number): number {
  /** From -180 to 180. */
  const difference = ((targetHue - hue + 540) % 360) - 180;
  return (hue + Math.sign(difference) * Math.min(Math.abs(difference), maxDegrees) + 360) % 360;
}

/** `share` is from 0 (only the first colour) to 1 (only the second). */
export function mix(first: Color, second: Color, share: number): Color {
  const secondRgb = rgbOf(second);
  return toHex(rgbOf(first).map((value, i) => value + (secondRgb[i]! - value) * share));
}

/** `amount` is from 0 (unchanged) to 1 (white). The hue shifts towards yellow, as in warm light. */
export function lighter(color: Color, amount: number): Color {
  const [hue, saturation, lightness] = rgbToHsl(rgbOf(color));
  const warmerHue = shiftHue(hue, LIGHT_HUE_DEG, amount * MAX_HUE_SHIFT_DEG);
  return toHex(hslToRgb([warmerHue, saturation, lightness + (1 - lightness) * amount]));
}

/**
 * `amount` is from 0 (unchanged) to 1 (black). The hue shifts towards purple and gets more saturated, so that a darker
 * yellow looks amber, not muddy.
 */
export function darker(color: Color, amount: number): Color {
  const [r, g, b] = rgbOf(color);
  const lightShare = 1 - amount;
  const [hue, saturation, lightness] = rgbToHsl([r * lightShare, g * lightShare, b * lightShare]);
  const shadeHue = shiftHue(hue, SHADE_HUE_DEG, amount * MAX_HUE_SHIFT_DEG);
  const richerSaturation = Math.min(saturation * (1 + amount / 3), 1);
  return toHex(hslToRgb([shadeHue, richerSaturation, lightness]));
}

/** Returns the colour for the lower side of a button or card, and for the outline of text on it. */
export function darkerShade(color: Color): Color {
  return darker(color, 0.3);
}

/** Makes a colour transparent: 0 is invisible, 1 opaque. For fills and gradients in drawings. */
export function faded(color: Color, alpha: number): Color {
  return `${color.slice(0, 7) as Color}${twoHexDigits(alpha)}`;
}
