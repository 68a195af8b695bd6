/** '#rrggbb' */
export type Color = `#${string}`;

/** The hues towards which shades and lights drift, in degrees: so a darker yellow is amber, not mud. */
const SHADE_HUE = 270;
const LIGHT_HUE = 60;
const DRIFT = 25;

type Triple = [number, number, number];

/** Red, green and blue, each from 0 to 1. */
export function rgbOf(color: Color): Triple {
  const at = (i: number) => Number.parseInt(color.slice(i, i + 2), 16) / 255;
  return [at(1), at(3), at(5)];
}

function write(rgb: Triple): Color {
  const two = (part: number) =>
    Math.round(Math.min(Math.max(part, 0), 1) * 255)
      .toString(16)
      .padStart(2, '0');
  return `#${rgb.map(two).join('')}`;
}

function toHsl([r, g, b]: Triple): Triple {
  const high = Math.max(r, g, b);
  const low = Math.min(r, g, b);
  const light = (high + low) / 2;
  const range = high - low;
  if (range === 0) return [0, 0, light];
  const sixth =
    high === r ? ((g - b) / range + 6) % 6 : high === g ? (b - r) / range + 2 : (r - g) / range + 4;
  return [sixth * 60, range / (1 - Math.abs(2 * light - 1)), light];
}

function fromHsl([hue, saturation, light]: Triple): Triple {
  const reach = saturation * Math.min(light, 1 - light);
  const part = (n: number) => {
    const k = (n + hue / 30 + 12) % 12;
    return light - reach * Math.max(-1, Math.min(k - 3, 9 - k, 1));
  };
  return [part(0), part(8), part(4)];
}

/** Turns a hue the short way towards another, by so many degrees at most. */
function drift(hue: number, goal: number, degrees: number): number {
  const way = ((goal - hue + 540) % 360) - 180;
  return (hue + Math.sign(way) * Math.min(Math.abs(way), degrees) + 360) % 360;
}

export function mix(a: Color, b: Color, part: number): Color {
  const [from, to] = [rgbOf(a), rgbOf(b)];
  return write([0, 1, 2].map((i) => from[i]! + (to[i]! - from[i]!) * part) as Triple);
}

/** By 0 (as it is) to 1 (white). */
export function lighter(color: Color, by: number): Color {
  const [hue, saturation, light] = toHsl(rgbOf(color));
  return write(fromHsl([drift(hue, LIGHT_HUE, by * DRIFT), saturation, light + (1 - light) * by]));
}

/** By 0 (as it is) to 1 (black). */
export function darker(color: Color, by: number): Color {
  const [hue, saturation, light] = toHsl(rgbOf(color).map((part) => part * (1 - by)) as Triple);
  return write(fromHsl([drift(hue, SHADE_HUE, by * DRIFT), Math.min(saturation * (1 + by / 3), 1), light]));
}

/** The darker twin that lies below a thing and makes it thick; also the rim of the letters on it. */
export function darkerShade(color: Color): Color {
  return darker(color, 0.3);
}

/** See-through: 0 is nothing, 1 the full colour. For fills and gradients inside drawings. */
export function faded(color: Color, alpha: number): Color {
  return `${color.slice(0, 7)}${write([alpha, 0, 0]).slice(1, 3)}` as Color;
}
