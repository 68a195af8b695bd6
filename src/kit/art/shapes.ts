import type { Color } from './color.ts';
import type { Point } from './smooth.ts';

/** A colour, a gradient from paint.ts, or 'none'. */
export type Fill = Color | 'none' | `url(${string}` | (string & {});

export const OUTLINE: Color = '#3a2a28';
export const OUTLINE_WIDTH = 4.5;

/** Returns the attributes of a stroke with round corners and ends. */
export const stroke = (color: Color, width: number, alpha = 1): string =>
  ` stroke="${color}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"${alpha < 1 ? ` stroke-opacity="${alpha}"` : ''}`;

/** Returns the attributes of an outline with any width. Most drawings use one of the two below. */
export const outlineStroke = (width: number): string => stroke(OUTLINE, width);
/** The standard outline, for characters and for objects that the player can touch. */
export const outlined = outlineStroke(OUTLINE_WIDTH);
/** The outline of small parts inside an outlined object. */
export const fineline = outlineStroke(3);

// Each of these returns the markup of a shape. `attributes` are added to its element.

/** A rectangle with round corners. */
export const box = (
  x: number,
  y: number,
  w: number,
  h: number,
  r: number,
  fill: Fill,
  attributes = '',
): string => `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}"${attributes}/>`;

/** A filled circle. */
export const disc = (x: number, y: number, r: number, fill: Fill, attributes = ''): string =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"${attributes}/>`;

/** An ellipse with the radii `rx` and `ry`. */
export const oval = (x: number, y: number, rx: number, ry: number, fill: Fill, attributes = ''): string =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${attributes}/>`;

/** A shape with any outline, written as the data of an SVG path. */
export const path = (d: string, fill: Fill, attributes = ''): string =>
  `<path d="${d}" fill="${fill}"${attributes}/>`;

/** Text in a picture, centred at `x`, with its baseline at `y`. */
export const lettering = (
  x: number,
  y: number,
  size: number,
  text: string,
  fill: Fill,
  attributes = '',
): string =>
  `<text x="${x}" y="${y}" font-family="Noto Sans SC" font-weight="800" font-size="${size}" text-anchor="middle" fill="${fill}"${attributes}>${text}</text>`;

/** A line without a fill. */
export const line = (d: string, color: Color, width: number, alpha = 1): string =>
  path(d, 'none', stroke(color, width, alpha));

/** A line with an outline on both sides, for example a pole or a rope. */
export const outlinedLine = (d: string, color: Color, width: number): string =>
  line(d, OUTLINE, width + 7) + line(d, color, width);

/** Moves markup to (x, y), and rotates and scales it there. */
export const moved = (x: number, y: number, svg: string, degrees = 0, scale = 1): string =>
  `<g transform="translate(${x} ${y})${degrees ? ` rotate(${degrees})` : ''}${scale === 1 ? '' : ` scale(${scale})`}">${svg}</g>`;

/** Moves markup to (x, y) and scales it there. */
export const scaledAt = (x: number, y: number, factor: number, svg: string): string =>
  moved(x, y, svg, 0, factor);

/** Scales markup around the origin. */
export const scaledSvg = (factor: number, svg: string): string => scaledAt(0, 0, factor, svg);

/** Makes markup transparent: 0 is invisible, 1 opaque. */
export const withOpacity = (alpha: number, svg: string): string => `<g opacity="${alpha}">${svg}</g>`;

/** Cuts off everything outside a shape. The id must be unique to this shape. */
export const clipped = (id: string, shape: string, svg: string): string =>
  `<clipPath id="${id}">${shape}</clipPath><g clip-path="url(#${id})">${svg}</g>`;

/** Joins the markup of `draw(0)`, `draw(1)` and so on. */
export const times = (count: number, draw: (i: number) => string): string =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');

/** Returns the path of a shape with straight sides between these corners. */
export const polygonPath = (...corners: readonly Point[]): string =>
  `M${corners.map(([x, y]) => `${x} ${y}`).join(' L')}z`;

/** Multiplies all numbers of a path. The path may not contain arcs: their flags would change, too. */
export const scaledPath = (d: string, factor: number): string =>
  d.replace(/-?[\d.]+/g, (value) => `${Number(value) * factor}`);

/** Returns the path of a star around (x, y) with one point at the top. */
export function starPath(x: number, y: number, r: number, innerShare = 0.52, points = 5): string {
  const corners = Array.from({ length: points * 2 }, (_, i) => {
    const angle = (i * Math.PI) / points - Math.PI / 2;
    const isInner = i % 2 === 1;
    const radius = isInner ? r * innerShare : r;
    return pointOnCircle(radius, angle, x, y);
  });
  return `M${corners.join('L')}z`;
}

/** Returns the coordinates of a point on a circle around (x, y), for a path. Angle 0 is on the right. */
export const pointOnCircle = (r: number, angle: number, x = 0, y = 0): string =>
  `${(x + Math.cos(angle) * r).toFixed(1)} ${(y + Math.sin(angle) * r).toFixed(1)}`;

/** The shadow of an object that stands at (x, y). */
export const groundShadow = (rx: number, ry = rx * 0.26, x = 0, y = 0): string =>
  oval(x, y, rx, ry, '#14261c', ' opacity=".22"');
