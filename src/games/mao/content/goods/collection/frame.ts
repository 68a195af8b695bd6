import type { PartSource } from '#kit';
import { place, windowCloseButton } from '#kit';
import { campBackground } from '../../base/campBackground.ts';
import { coinLabel } from '../coin.ts';

/** The panel of a full screen. The purse lies above it. */
const frame = { x: 50, y: 104, width: 1180, height: 596 } as const;

/** What a full screen of the base begins with: its ground, the purse and the way out. */
export const screenFrame = (
  name: string,
  title: string,
  extraParts: readonly PartSource[] = [],
): PartSource[] => [
  campBackground(`${name}Ground`, { ...frame, title }, extraParts),
  place(coinLabel, { x: 60, y: 20 }),
  windowCloseButton(frame),
];
