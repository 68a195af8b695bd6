import type { Color } from './color.ts';

/**
 * SVG definitions of all gradients and blurs, used like this: `fill="${verticalGradient('#fff', '#cde')}"`. Equal ones
 * share an id, so one SVG can contain any number of pictures. `art()` adds the definitions that a picture uses.
 */
const paintDefinitionsById = new Map<string, string>();

/** Stores a definition under an id made from its name, and returns the reference to it. */
function sharedPaint(name: string, definition: (id: string) => string): string {
  const id = name.replace(/[^\w-]+/g, '_');
  if (!paintDefinitionsById.has(id)) paintDefinitionsById.set(id, definition(id));
  return `url(#${id})`;
}

const gradientStops = (colors: readonly Color[]): string =>
  colors.map((color, i) => `<stop offset="${i / (colors.length - 1)}" stop-color="${color}"/>`).join('');

/** A gradient from the top of the shape to its bottom. */
export function verticalGradient(...colors: Color[]): string {
  return sharedPaint(
    `down${colors.join('')}`,
    (id) => `<linearGradient id="${id}" x2="0" y2="1">${gradientStops(colors)}</linearGradient>`,
  );
}

/** A gradient between two heights of the drawing, independent of the shape. */
export function verticalGradientBetween(top: number, bottom: number, ...colors: Color[]): string {
  return sharedPaint(
    `down${top}_${bottom}${colors.join('')}`,
    (id) =>
      `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" x2="0" y1="${top}" y2="${bottom}">${gradientStops(colors)}</linearGradient>`,
  );
}

/** A gradient from the left of the shape to its right. */
export function horizontalGradient(...colors: Color[]): string {
  return sharedPaint(
    `across${colors.join('')}`,
    (id) => `<linearGradient id="${id}">${gradientStops(colors)}</linearGradient>`,
  );
}

/** A gradient from the middle of the shape outwards. */
export function radialGradient(...colors: Color[]): string {
  return sharedPaint(
    `around${colors.join('')}`,
    (id) => `<radialGradient id="${id}">${gradientStops(colors)}</radialGradient>`,
  );
}

/** Returns a value for the `filter` attribute of a shape, which blurs the shape. */
export function blurFilter(px: number): string {
  return sharedPaint(
    `soft${px}`,
    (id) =>
      `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${px}"/></filter>`,
  );
}

/** Puts the definitions that the markup uses in front of it. */
export function withPaintDefinitions(svg: string): string {
  const usedIds = new Set([...svg.matchAll(/url\(#([\w-]+)\)/g)].map((match) => match[1]!));
  const missingIds = [...usedIds].filter(
    (id) => paintDefinitionsById.has(id) && !svg.includes(` id="${id}"`),
  );
  return missingIds.map((id) => paintDefinitionsById.get(id)).join('') + svg;
}
