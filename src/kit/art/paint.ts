import type { Color } from './color.ts';

/**
 * Gradients and blurs by what they look like: `fill="${verticalGradient('#fff', '#cde')}"`. Equal ones share one name, so any
 * number of pictures can stand in one SVG; a picture gets the definitions that it uses when it is made.
 */
const definitions = new Map<string, string>();

function paint(name: string, definition: (id: string) => string): string {
  const id = name.replace(/[^\w-]+/g, '_');
  if (!definitions.has(id)) definitions.set(id, definition(id));
  return `url(#${id})`;
}

const stops = (colors: readonly Color[]): string =>
  colors.map((color, i) => `<stop offset="${i / (colors.length - 1)}" stop-color="${color}"/>`).join('');

/** From the top of the shape to its bottom. */
export function verticalGradient(...colors: Color[]): string {
  return paint(
    `down${colors.join('')}`,
    (id) => `<linearGradient id="${id}" x2="0" y2="1">${stops(colors)}</linearGradient>`,
  );
}

/** Between two heights of the drawing, whatever the shape. */
export function verticalGradientBetween(top: number, bottom: number, ...colors: Color[]): string {
  return paint(
    `down${top}_${bottom}${colors.join('')}`,
    (id) =>
      `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" x2="0" y1="${top}" y2="${bottom}">${stops(colors)}</linearGradient>`,
  );
}

/** From the left of the shape to its right. */
export function horizontalGradient(...colors: Color[]): string {
  return paint(
    `across${colors.join('')}`,
    (id) => `<linearGradient id="${id}">${stops(colors)}</linearGradient>`,
  );
}

/** From the middle of the shape outwards. */
export function radialGradient(...colors: Color[]): string {
  return paint(
    `around${colors.join('')}`,
    (id) => `<radialGradient id="${id}">${stops(colors)}</radialGradient>`,
  );
}

/** For the `filter` of a shape: soft by so many pixels. */
export function blurFilter(px: number): string {
  return paint(
    `soft${px}`,
    (id) =>
      `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${px}"/></filter>`,
  );
}

export function withPaints(svg: string): string {
  const used = new Set([...svg.matchAll(/url\(#([\w-]+)\)/g)].map((match) => match[1]!));
  const missing = [...used].filter((id) => definitions.has(id) && !svg.includes(` id="${id}"`));
  return missing.map((id) => definitions.get(id)).join('') + svg;
}
