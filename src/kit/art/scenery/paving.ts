import { times } from '../shapes.ts';

/** They end before the rim of the floor. */
const END_SHARE = 0.97;

/** The joints between the slabs of a round floor around the origin, from a share of the way to its edge on: for `line`. */
export const circularPavingLines = (rx: number, ry: number, slabCount: number, startShare: number): string =>
  times(slabCount, (i) => {
    const angle = ((i + 0.5) * 2 * Math.PI) / slabCount;
    const pointAt = (share: number) =>
      `${(Math.cos(angle) * rx * share).toFixed(1)} ${(Math.sin(angle) * ry * share).toFixed(1)}`;
    return `M${pointAt(startShare)} L${pointAt(END_SHARE)}`;
  });
