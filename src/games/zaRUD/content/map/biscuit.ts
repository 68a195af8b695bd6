import type { StyledPath } from '#kit';
import { darker, filledPath, lighter, strokedPath } from '#kit';
import type { Land } from './lands.ts';
import type { Area } from './plan.ts';

/** How long the waves of a biscuit's edge are, and how far they reach out. */
const WAVE = { length: 130, reach: 40 } as const;
const CORNER = 80;
const THICK = 14;
/** Half of it is seen. */
const RIM = 9;

/** Once around, in waves that are round outside and pointed inside. */
function edge([x, y, width, height]: Area): string {
  let way = `M${x + CORNER} ${y}`;
  for (const [across, down, length] of [
    [1, 0, width],
    [0, 1, height],
    [-1, 0, width],
    [0, -1, height],
  ] as const) {
    const waves = Math.max(1, Math.round((length - 2 * CORNER) / WAVE.length));
    const step = (length - 2 * CORNER) / waves;
    // Outside lies to the left of the way.
    const [outX, outY] = [down * WAVE.reach, -across * WAVE.reach];
    const to = (along: number, out: number) =>
      `${Math.round(across * along + outX * out)} ${Math.round(down * along + outY * out)}`;
    way += `c${to(0, 1)} ${to(step, 1)} ${to(step, 0)}`.repeat(waves);
    // Around the corner, to where the next side begins.
    way += `c${to(CORNER * 0.6, 1.1)} ${to(CORNER + WAVE.reach * 1.1, -(CORNER * 0.4) / WAVE.reach)} ${to(CORNER, -CORNER / WAVE.reach)}`;
  }
  return `${way}z`;
}

/** A land as a thick biscuit with icing along its edge. */
export function biscuit({ area, color }: Land): StyledPath[] {
  const [x, y, width, height] = area;
  const dark = darker(color, 0.32);
  return [
    filledPath(dark, edge([x, y + THICK, width, height])),
    strokedPath(dark, RIM, edge(area)),
    filledPath(color, edge(area)),
    strokedPath(lighter(color, 0.5), 8, edge([x + 22, y + 22, width - 44, height - 44])),
  ];
}
