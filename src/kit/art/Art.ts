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
}

export interface Edges {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

/** A picture that begins at the origin. */
export function art(width: number, height: number, svg: string, edges?: Edges): Art {
  return { svg, x: 0, y: 0, width, height, edges };
}

/** A picture around its origin: `art.at(-40, -90, 80, 100, tree)` stands on the ground at (0, 0). */
export function artAt(x: number, y: number, width: number, height: number, svg: string): Art {
  return { svg, x, y, width, height };
}
