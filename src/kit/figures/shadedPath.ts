import type { Color } from '../art/color.ts';
import { darker } from '../art/color.ts';
import { line, OUTLINE, OUTLINE_WIDTH, outlineStroke, path, scaledSvg } from '../art/shapes.ts';

interface ShadedPathOptions {
  /** Markup on the surface, clipped at the edge. */
  readonly inside?: string;
  readonly line?: number;
  /** Height of the dark lower edge. */
  readonly depth?: number;
}

/** Draws a shape in one colour: lit from above, with a darker lower edge and an outline. */
export function shadedPath(d: string, color: Color, options: ShadedPathOptions = {}): string {
  const { inside = '', line: lineWidth = OUTLINE_WIDTH, depth = 4 } = options;
  const darkSurface = path(d, darker(color, 0.2));
  // The same shape, moved up a little, leaves the lower edge dark.
  const litSurface = path(d, color, ` transform="translate(${depth * 0.4} ${-depth})"`);
  const clipId = `s${hash(d)}`;
  const clipPath = `<clipPath id="${clipId}"><path d="${d}"/></clipPath>`;
  const clippedSurface = `<g clip-path="url(#${clipId})">${litSurface}${inside}</g>`;
  const outline = path(d, 'none', outlineStroke(lineWidth));
  return clipPath + darkSurface + clippedSurface + outline;
}

/** Draws a tail, leg or rope. `totalWidth` includes the outline on both sides. */
export const lineWithOutline = (d: string, color: Color, width: number, totalWidth: number): string =>
  line(d, OUTLINE, totalWidth) + line(d, color, width);

/** Scales markup around the origin. */
export const scaled = (scale: number, svg: string): string => scaledSvg(scale, svg);

/** Returns a short id. Equal shapes get equal ids, so drawings can be combined in one SVG without conflicts. */
export function hash(text: string): string {
  let value = 7;
  for (let i = 0; i < text.length; i++) value = (Math.imul(value, 31) + text.charCodeAt(i)) >>> 0;
  return value.toString(36);
}

/** The outline of a limb that hangs down from the origin, with round ends. */
export function limbPath(length: number, topWidth: number, bottomWidth: number): string {
  const topRadius = topWidth / 2;
  const bottomRadius = bottomWidth / 2;
  const topEnd = `A${topRadius} ${topRadius} 0 0 1 ${topRadius} 0`;
  const bottomEnd = `A${bottomRadius} ${bottomRadius} 0 0 1 ${-bottomRadius} ${length}`;
  return `M${-topRadius} 0 ${topEnd} L${bottomRadius} ${length} ${bottomEnd} Z`;
}
