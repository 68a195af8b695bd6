import type { Color } from '../art/color.ts';
import { darker } from '../art/color.ts';
import { line, OUTLINE, OUTLINE_WIDTH, outlineStroke, path } from '../art/shapes.ts';

interface ShadedPathOptions {
  /** Markup on the surface; what reaches over the edge is cut off. */
  readonly inside?: string;
  readonly line?: number;
  /** How far the light colour is moved up from the dark one below it. */
  readonly depth?: number;
}

/** A thing of one colour: lit from above, darker at its lower edge, with the outline around it. */
export function shadedPath(d: string, color: Color, options: ShadedPathOptions = {}): string {
  const { inside = '', line = OUTLINE_WIDTH, depth = 4 } = options;
  const clipId = `s${hash(d)}`;
  const litSurface = path(d, color, ` transform="translate(${depth * 0.4} ${-depth})"`);
  return (
    `<clipPath id="${clipId}"><path d="${d}"/></clipPath>` +
    path(d, darker(color, 0.2)) +
    `<g clip-path="url(#${clipId})">${litSurface}${inside}</g>` +
    path(d, 'none', outlineStroke(line))
  );
}

/** A thin thing of one colour, `outer` wide with the outline around it: a tail, a leg, a rope. */
export const lineWithOutline = (d: string, color: Color, width: number, totalWidth: number): string =>
  line(d, OUTLINE, totalWidth) + line(d, color, width);

/** The same shape has the same name, so any number of drawings can stand in one SVG. */
export function hash(text: string): string {
  let value = 7;
  for (let i = 0; i < text.length; i++) value = (Math.imul(value, 31) + text.charCodeAt(i)) >>> 0;
  return value.toString(36);
}

/** An upright limb from the origin down, round at both ends. */
export function limbPath(length: number, topWidth: number, bottomWidth: number): string {
  const [topRadius, bottomRadius] = [topWidth / 2, bottomWidth / 2];
  return `M${-topRadius} 0 A${topRadius} ${topRadius} 0 0 1 ${topRadius} 0 L${bottomRadius} ${length} A${bottomRadius} ${bottomRadius} 0 0 1 ${-bottomRadius} ${length} Z`;
}
