import { times } from '../shapes.ts';

/** Where the lines end, as a fraction of the radius: just before the edge of the floor. */
const PAVING_END_SHARE = 0.97;

/**
 * Returns the path of the joints between the slabs of a round floor around the origin. They start at `startShare` of
 * the radius.
 */
export const circularPavingLines = (rx: number, ry: number, slabCount: number, startShare: number): string =>
  times(slabCount, (i) => {
    const angle = ((i + 0.5) * 2 * Math.PI) / slabCount;
    const pointAt = (share: number) =>
      `${(Math.cos(angle) * rx * share).toFixed(1)} ${(Math.sin(angle) * ry * share).toFixed(1)}`;
    return `M${pointAt(startShare)} L${pointAt(PAVING_END_SHARE)}`;
  });
