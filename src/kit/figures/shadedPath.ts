import type { Color } from '../art/color.ts';
import { darker } from '../art/color.ts';
import { line, OUTLINE, OUTLINE_WIDTH, outlineStroke, path } from '../art/shapes.ts';

interface SolidOptions {
  /** Markup on the surface; what reaches over the edge is cut off. */
  readonly inside?: string;
  readonly line?: number;
  /** How far the light colour is moved up from the dark one below it. */
  readonly depth?: number;
}

/** A thing of one colour: lit from above, darker at its lower edge, with the outline around it. */
export function shadedPath(d: string, color: Color, options: SolidOptions = {}): string {
  const { inside = '', line = OUTLINE_WIDTH, depth = 4 } = options;
  const name = `s${hash(d)}`;
  const light = path(d, color, ` transform="translate(${depth * 0.4} ${-depth})"`);
  return (
    `<clipPath id="${name}"><path d="${d}"/></clipPath>` +
    path(d, darker(color, 0.2)) +
    `<g clip-path="url(#${name})">${light}${inside}</g>` +
    path(d, 'none', outlineStroke(line))
  );
}

/** A thin thing of one colour, `outer` wide with the outline around it: a tail, a leg, a rope. */
export const cord = (d: string, color: Color, width: number, outer: number): string =>
  line(d, OUTLINE, outer) + line(d, color, width);

/** The same shape has the same name, so any number of drawings can stand in one SVG. */
export function hash(text: string): string {
  let hash = 7;
  for (let i = 0; i < text.length; i++) hash = (Math.imul(hash, 31) + text.charCodeAt(i)) >>> 0;
  return hash.toString(36);
}

/** An upright limb from the origin down, round at both ends. */
export function limb(length: number, top: number, bottom: number): string {
  const [a, b] = [top / 2, bottom / 2];
  return `M${-a} 0 A${a} ${a} 0 0 1 ${a} 0 L${b} ${length} A${b} ${b} 0 0 1 ${-b} ${length} Z`;
}
