import type { PartSource } from '../describe.ts';

/** Where a part of a screen stays when that is wider than its design. */
export const pinnedCenter = { pin: ['middle', 'start'] } as const;
export const pinnedRight = { pin: ['end', 'start'] } as const;

/** Where players look for the pause in every game: a `hudButton` of 64 px. */
export const pauseButtonPlacement = { name: 'pauseBtn', x: 1196, y: 16, ...pinnedRight } as const;

/** Keeps parts in the middle of wide screens, each at its place to the others. */
export const pinToCenter = (parts: readonly PartSource[]): PartSource[] =>
  parts.map((part) => ({ ...pinnedCenter, ...part }));
