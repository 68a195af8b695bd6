import type { Art, Edges } from './Art.ts';
import { art, artAt } from './Art.ts';
import type { Color } from './color.ts';
import { rgbOf } from './color.ts';
import { clipped, moved, OUTLINE, scaledSvg } from './shapes.ts';

/** Moves a picture: `at(40, 20, tree)` puts the foot of the tree at (40, 20). */
export function at(x: number, y: number, picture: Art): Art {
  const isMoved = x !== 0 || y !== 0;
  const svg = isMoved ? moved(x, y, picture.svg) : picture.svg;
  return artAt(picture.x + x, picture.y + y, picture.width, picture.height, svg);
}

/** Combines pictures into one that covers them all. The first one is at the back. */
export function compose(...pictures: readonly Art[]): Art {
  const left = Math.min(...pictures.map((picture) => picture.x));
  const top = Math.min(...pictures.map((picture) => picture.y));
  const right = Math.max(...pictures.map((picture) => picture.x + picture.width));
  const bottom = Math.max(...pictures.map((picture) => picture.y + picture.height));
  return artAt(left, top, right - left, bottom - top, pictures.map((picture) => picture.svg).join(''));
}

/** Makes a picture larger or smaller. Its origin stays where it is. */
export function scaled(factor: number, picture: Art): Art {
  const { x, y, width, height, svg } = picture;
  return artAt(x * factor, y * factor, width * factor, height * factor, scaledSvg(factor, svg));
}

/** Flips a picture horizontally around its origin. */
export function mirrored(picture: Art): Art {
  const { x, y, width, height, svg } = picture;
  return artAt(-x - width, y, width, height, `<g transform="scale(-1 1)">${svg}</g>`);
}

/** Rotates a picture clockwise around its middle. The size of the picture stays the same. */
export function turned(degrees: number, picture: Art): Art {
  const centerX = picture.x + picture.width / 2;
  const centerY = picture.y + picture.height / 2;
  return { ...picture, svg: `<g transform="rotate(${degrees} ${centerX} ${centerY})">${picture.svg}</g>` };
}

/** Fills the shape of a picture with one colour: for items that the player doesn't own yet, or the flash of a hit. */
export function silhouette(color: Color, picture: Art): Art {
  const [r, g, b] = rgbOf(color);
  const id = `tint${color.slice(1)}`;
  // Replaces every colour by the new one, and keeps the opacity.
  const matrix = `0 0 0 0 ${r} 0 0 0 0 ${g} 0 0 0 0 ${b} 0 0 0 1 0`;
  return {
    ...picture,
    svg:
      `<filter id="${id}" color-interpolation-filters="sRGB"><feColorMatrix values="${matrix}"/></filter>` +
      `<g filter="url(#${id})">${picture.svg}</g>`,
  };
}

/** The outline consists of dark copies that are moved in all directions. */
const OUTLINE_ANGLES = Array.from({ length: 12 }, (_, i) => (i * Math.PI) / 6);

/** Adds the dark outline that all objects in a scene have, for example to an icon. */
export function withOutline(picture: Art, width = 4): Art {
  const darkCopy = silhouette(OUTLINE, picture).svg;
  const outline = OUTLINE_ANGLES.map((angle) =>
    moved(Math.cos(angle) * width, Math.sin(angle) * width, darkCopy),
  ).join('');
  return artAt(
    picture.x - width,
    picture.y - width,
    picture.width + 2 * width,
    picture.height + 2 * width,
    outline + picture.svg,
  );
}

/**
 * Tints a picture when the game shows it, so that a hundred colours need only one image in the package. White parts
 * take the colour, black parts stay black. Apply it last: `compose` and `at` drop the colour.
 */
export function dyed(dye: Color, picture: Art): Art {
  return { ...picture, dye };
}

/** Moves the upper left corner of a picture to the origin. */
export function withTopLeftOrigin(picture: Art): Art {
  const { x, y, width, height, svg, edges } = picture;
  if (x === 0 && y === 0) return picture;
  return art(width, height, moved(-x, -y, svg), edges);
}

const NO_EDGES: Edges = { left: 0, top: 0, right: 0, bottom: 0 };

/** Draws a nine-slice picture at another size, for use inside a larger drawing. */
export function stretched(picture: Art, width: number, height: number): Art {
  const { x, y, svg, edges = NO_EDGES } = picture;
  const columns = stretchedSpans(x, picture.width, edges.left, edges.right, width);
  const rows = stretchedSpans(y, picture.height, edges.top, edges.bottom, height);
  const parts = rows.flatMap((row) => columns.map((column) => stretchedPart(svg, column, row)));
  return artAt(x, y, width, height, parts.join(''));
}

interface Span {
  readonly start: number;
  readonly length: number;
}

/** A row or column of a nine-slice picture, before and after stretching. */
interface StretchedSpan {
  readonly original: Span;
  readonly target: Span;
}

/** Splits one dimension into first edge, middle and last edge. Only the middle changes its length. */
function stretchedSpans(
  start: number,
  length: number,
  firstEdge: number,
  lastEdge: number,
  newLength: number,
): StretchedSpan[] {
  const middleStart = start + firstEdge;
  const spans: StretchedSpan[] = [
    { original: { start, length: firstEdge }, target: { start, length: firstEdge } },
    {
      original: { start: middleStart, length: length - firstEdge - lastEdge },
      target: { start: middleStart, length: newLength - firstEdge - lastEdge },
    },
    {
      original: { start: start + length - lastEdge, length: lastEdge },
      target: { start: start + newLength - lastEdge, length: lastEdge },
    },
  ];
  return spans.filter(({ original, target }) => original.length > 0 && target.length > 0);
}

/** Draws one of the nine parts at its new size: stretches the whole picture, then cuts off the other parts. */
function stretchedPart(svg: string, column: StretchedSpan, row: StretchedSpan): string {
  const stretchedPicture = stretchUntilPartFits(svg, column, row);
  const { start: x, length: width } = column.target;
  const { start: y, length: height } = row.target;
  const area = `<rect x="${x}" y="${y}" width="${width}" height="${height}" shape-rendering="crispEdges"/>`;
  return clipped(`part${x}_${y}_${width}_${height}`, area, stretchedPicture);
}

/** Stretches and moves a picture so that the part in this column and row gets its new size and position. */
function stretchUntilPartFits(svg: string, column: StretchedSpan, row: StretchedSpan): string {
  const offset = `translate(${stretchedOffset(column)} ${stretchedOffset(row)})`;
  const scale = `scale(${stretchedScale(column)} ${stretchedScale(row)})`;
  return `<g transform="${offset} ${scale}">${svg}</g>`;
}

const stretchedScale = ({ original, target }: StretchedSpan): number => target.length / original.length;

/** Returns how far the scaled picture has to move, so that the span starts at its new place. */
const stretchedOffset = (span: StretchedSpan): number =>
  span.target.start - span.original.start * stretchedScale(span);
