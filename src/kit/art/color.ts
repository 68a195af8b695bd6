/** For example '#ff8a2b'. */
export type Color = `#${string}`;

/** Darker colours shift towards purple and lighter ones towards yellow. So a darker yellow looks amber, not muddy. */
const SHADE_HUE_DEG = 270;
const LIGHT_HUE_DEG = 60;
const MAX_HUE_SHIFT_DEG = 25;

/** Red, green and blue, or hue, saturation and lightness. */
type ColorValues = [number, number, number];

/** Returns red, green and blue, each from 0 to 1. */
export function rgbOf(color: Color): ColorValues {
  const valueAt = (i: number) => Number.parseInt(color.slice(i, i + 2), 16) / 255;
  return [valueAt(1), valueAt(3), valueAt(5)];
}

function toHex(rgb: ColorValues): Color {
  const toTwoDigits = (value: number) =>
    Math.round(Math.min(Math.max(value, 0), 1) * 255)
      .toString(16)
      .padStart(2, '0');
  return `#${rgb.map(toTwoDigits).join('')}`;
}

function rgbToHsl([r, g, b]: ColorValues): ColorValues {
  const max = Math.max(r, g, b);
  const min = Math.min(r, g, b);
  const lightness = (max + min) / 2;
  const range = max - min;
  if (range === 0) return [0, 0, lightness];
  const hueSector =
    max === r ? ((g - b) / range + 6) % 6 : max === g ? (b - r) / range + 2 : (r - g) / range + 4;
  return [hueSector * 60, range / (1 - Math.abs(2 * lightness - 1)), lightness];
}

function hslToRgb([hue, saturation, lightness]: ColorValues): ColorValues {
  const amplitude = saturation * Math.min(lightness, 1 - lightness);
  const valueFor = (offset: number) => {
    const position = (offset + hue / 30 + 12) % 12;
    return lightness - amplitude * Math.max(-1, Math.min(position - 3, 9 - position, 1));
  };
  return [valueFor(0), valueFor(8), valueFor(4)];
}

/** Turns a hue towards another one in the shorter direction, by at most `maxDegrees`. */
function shiftHue(hue: number, targetHue: number, maxDegrees: number): number {
  const difference = ((targetHue - hue + 540) % 360) - 180;
  return (hue + Math.sign(difference) * Math.min(Math.abs(difference), maxDegrees) + 360) % 360;
}

export function mix(a: Color, b: Color, share: number): Color {
  const [fromRgb, toRgb] = [rgbOf(a), rgbOf(b)];
  return toHex([0, 1, 2].map((i) => fromRgb[i]! + (toRgb[i]! - fromRgb[i]!) * share) as ColorValues);
}

/** `amount` is from 0 (unchanged) to 1 (white). */
export function lighter(color: Color, amount: number): Color {
  const [hue, saturation, lightness] = rgbToHsl(rgbOf(color));
  return toHex(
    hslToRgb([
      shiftHue(hue, LIGHT_HUE_DEG, amount * MAX_HUE_SHIFT_DEG),
      saturation,
      lightness + (1 - lightness) * amount,
    ]),
  );
}

/** `amount` is from 0 (unchanged) to 1 (black). */
export function darker(color: Color, amount: number): Color {
  const [hue, saturation, lightness] = rgbToHsl(
    rgbOf(color).map((value) => value * (1 - amount)) as ColorValues,
  );
  return toHex(
    hslToRgb([
      shiftHue(hue, SHADE_HUE_DEG, amount * MAX_HUE_SHIFT_DEG),
      Math.min(saturation * (1 + amount / 3), 1),
      lightness,
    ]),
  );
}

/** Returns the colour for the lower side of a button or card, and for the outline of text on it. */
export function darkerShade(color: Color): Color {
  return darker(color, 0.3);
}

/** Makes a colour transparent: 0 is invisible, 1 opaque. For fills and gradients in drawings. */
export function faded(color: Color, alpha: number): Color {
  return `${color.slice(0, 7)}${toHex([alpha, 0, 0]).slice(1, 3)}` as Color;
}
