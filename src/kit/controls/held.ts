import type { PartSource } from '../describe.ts';

/** Where a part of a screen stays when that is wider than its design. */
export const toMiddle = { hold: ['middle', 'start'] } as const;
export const toRight = { hold: ['end', 'start'] } as const;

/** Where players look for the pause in every game: a `hudButton` of 64 px. */
export const pauseCorner = { name: 'pauseBtn', x: 1196, y: 16, ...toRight } as const;

/** Keeps parts in the middle of wide screens, each at its place to the others. */
export const inMiddle = (parts: readonly PartSource[]): PartSource[] =>
  parts.map((part) => ({ ...toMiddle, ...part }));
