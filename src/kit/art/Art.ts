import type { Color } from './color.ts';
import { withPaintDefinitions } from './paint.ts';

/**
 * A picture drawn in code: SVG markup without its outer element, in design pixels, and the part of the plane
 * that belongs to it. The origin is the point by which the thing is held or on which it stands; a panel or a
 * button simply begins there.
 */
export interface Art {
  readonly svg: string;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  /** For a picture that stretches in nine parts: how much of each edge keeps its size. */
  readonly edges?: Edges;
  /** See `dyed`. */
  readonly dye?: Color;
}

export interface Edges {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

/** A picture that begins at the origin. */
export function art(width: number, height: number, svg: string, edges?: Edges): Art {
  return { svg: withPaintDefinitions(svg), x: 0, y: 0, width, height, edges };
}

/** A picture around its origin: `artAt(-40, -90, 80, 100, tree)` stands on the ground at (0, 0). */
export function artAt(x: number, y: number, width: number, height: number, svg: string): Art {
  return { svg: withPaintDefinitions(svg), x, y, width, height };
}

/**
 * A picture that stretches in nine parts. Edges are widened to even numbers: at the atlas's one and a half pixels
 * to the design pixel they end between two pixels, and no seam shows.
 */
export function nineSlice(width: number, height: number, svg: string, edges: number | Edges): Art {
  const roundUpToEven = (edge: number) => Math.ceil(edge / 2) * 2;
  const { left, top, right, bottom } =
    typeof edges === 'number' ? { left: edges, top: edges, right: edges, bottom: edges } : edges;
  return art(width, height, svg, {
    left: roundUpToEven(left),
    top: roundUpToEven(top),
    right: roundUpToEven(right),
    bottom: roundUpToEven(bottom),
  });
}

/** For pictures of a fixed height whose width stretches. */
export const sideEdges = (edge: number): Edges => ({ left: edge, top: 0, right: edge, bottom: 0 });
