import type { Color } from './color.ts';
import { withPaintDefinitions } from './paint.ts';

/**
 * A picture drawn in code: SVG markup without its outer element, and the rectangle that it covers, in design pixels.
 * The origin is the point where an object stands or is held; for panels and buttons it is the upper left corner.
 */
export interface Art {
  readonly svg: string;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  /** Nine-slice pictures only: the parts at the edges that are not stretched. */
  readonly edges?: Edges;
  /** A colour that is applied when the game shows the picture; see `dyed`. */
  readonly dye?: Color;
}

/** Widths of the four edges of a nine-slice picture. */
export interface Edges {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

/** Creates a picture whose upper left corner is the origin. */
export function art(width: number, height: number, svg: string, edges?: Edges): Art {
  return { svg: withPaintDefinitions(svg), x: 0, y: 0, width, height, edges };
}

/** Creates a picture around the origin: `artAt(-40, -90, 80, 100, tree)` stands on the ground at (0, 0). */
export function artAt(x: number, y: number, width: number, height: number, svg: string): Art {
  return { svg: withPaintDefinitions(svg), x, y, width, height };
}

/** Creates a picture that is stretched in nine parts. A single number is the width of all four edges. */
export function nineSlice(width: number, height: number, svg: string, edges: number | Edges): Art {
  const allEdges = typeof edges === 'number' ? equalEdges(edges) : edges;
  return art(width, height, svg, withEvenWidths(allEdges));
}

const equalEdges = (edge: number): Edges => ({ left: edge, top: edge, right: edge, bottom: edge });

/** Rounds edges up to even widths. Others would end inside a pixel of the atlas and leave a visible seam. */
const withEvenWidths = ({ left, top, right, bottom }: Edges): Edges => ({
  left: roundUpToEven(left),
  top: roundUpToEven(top),
  right: roundUpToEven(right),
  bottom: roundUpToEven(bottom),
});

const roundUpToEven = (value: number): number => Math.ceil(value / 2) * 2;

/** Edges of a picture that only stretches horizontally. */
export const sideEdges = (edge: number): Edges => ({ left: edge, top: 0, right: edge, bottom: 0 });
