import type { Fill } from '../shapes.ts';
import { box } from '../shapes.ts';

/** A rectangle with round corners. By default, it starts at the upper left corner of the picture. */
export interface RoundedArea {
  readonly x?: number;
  readonly y?: number;
  readonly width: number;
  readonly height: number;
  readonly r: number;
}

/** Space that a box leaves free at the edges of its area. */
interface Margins {
  readonly sides?: number;
  readonly top?: number;
  readonly bottom?: number;
}

/** Draws a box that fills an area except for the margins. Whatever lies behind it stays visible there. */
export function boxIn(area: RoundedArea, fill: Fill, margins: Margins = {}): string {
  const { x = 0, y = 0, width, height, r } = area;
  const { sides = 0, top = 0, bottom = 0 } = margins;
  return box(x + sides, y + top, width - 2 * sides, height - (top + bottom), r - sides, fill);
}
