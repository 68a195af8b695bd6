import { times } from '../shapes.ts';

/** They end before the rim of the floor. */
const END = 0.97;

/** The joints between the slabs of a round floor around the origin, from a share of the way to its edge on: for `line`. */
export const circularPavingLines = (across: number, down: number, slabs: number, from: number): string =>
  times(slabs, (i) => {
    const angle = ((i + 0.5) * 2 * Math.PI) / slabs;
    const at = (share: number) =>
      `${(Math.cos(angle) * across * share).toFixed(1)} ${(Math.sin(angle) * down * share).toFixed(1)}`;
    return `M${at(from)} L${at(END)}`;
  });
