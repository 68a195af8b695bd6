import type { PartSource } from '../describe.ts';

/** Keeps a part at the centre or at the right edge if the screen is wider than the design. */
export const pinnedCenter = { pin: ['middle', 'start'] } as const;
export const pinnedRight = { pin: ['end', 'start'] } as const;

/** For a `hudButton` of 64 px. The pause button is at the same position in every game. */
export const pauseButtonPlacement = { name: 'pauseBtn', x: 1196, y: 16, ...pinnedRight } as const;

/** Keeps parts together in the centre of wide screens. */
export const pinToCenter = (parts: readonly PartSource[]): PartSource[] =>
  parts.map((part) => ({ ...pinnedCenter, ...part }));
