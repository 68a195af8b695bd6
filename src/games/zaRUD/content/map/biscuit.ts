import type { StyledPath } from '#kit';
import { darker, filledPath, lighter, strokedPath } from '#kit';
import type { Clearing } from './clearings.ts';
import type { Area } from './mapPlan.ts';

/** Length of each wave along a biscuit's edge, and how far it sticks out. */
const EDGE_WAVE = { length: 130, height: 40 } as const;
const CORNER_SIZE = 80;
const BISCUIT_THICKNESS = 14;
/** The inner half of the outline is covered by the biscuit. */
const OUTLINE_WIDTH = 9;

/** Returns the SVG path of a rectangle with waves along its edges. */
function wavyEdge([x, y, width, height]: Area): string {
  let d = `M${x + CORNER_SIZE} ${y}`;
  for (const [dx, dy, length] of [
    [1, 0, width],
    [0, 1, height],
    [-1, 0, width],
    [0, -1, height],
  ] as const) {
    const waves = Math.max(1, Math.round((length - 2 * CORNER_SIZE) / EDGE_WAVE.length));
    const step = (length - 2 * CORNER_SIZE) / waves;
    // The path runs clockwise, so the outside is on its left.
    const [outX, outY] = [dy * EDGE_WAVE.height, -dx * EDGE_WAVE.height];
    const pointAt = (distance: number, waveHeights: number) =>
      `${Math.round(dx * distance + outX * waveHeights)} ${Math.round(dy * distance + outY * waveHeights)}`;
    d += `c${pointAt(0, 1)} ${pointAt(step, 1)} ${pointAt(step, 0)}`.repeat(waves);
    // Continue around the corner to the start of the next side.
    d += `c${pointAt(CORNER_SIZE * 0.6, 1.1)} ${pointAt(CORNER_SIZE + EDGE_WAVE.height * 1.1, -(CORNER_SIZE * 0.4) / EDGE_WAVE.height)} ${pointAt(CORNER_SIZE, -CORNER_SIZE / EDGE_WAVE.height)}`;
  }
  return `${d}z`;
}

/** Draws a clearing as a thick biscuit with icing along its edge. */
export function biscuit({ area, color }: Clearing): StyledPath[] {
  const [x, y, width, height] = area;
  const dark = darker(color, 0.32);
  return [
    filledPath(dark, wavyEdge([x, y + BISCUIT_THICKNESS, width, height])),
    strokedPath(dark, OUTLINE_WIDTH, wavyEdge(area)),
    filledPath(color, wavyEdge(area)),
    strokedPath(lighter(color, 0.5), 8, wavyEdge([x + 22, y + 22, width - 44, height - 44])),
  ];
}
