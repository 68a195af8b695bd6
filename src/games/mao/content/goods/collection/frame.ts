import type { PartSource } from '#kit';
import { place, windowCloseButton } from '#kit';
import { campBackground } from '../../base/campBackground.ts';
import { coinLabel } from '../coin.ts';

/** The window below the coin label. */
const frame = { x: 50, y: 104, width: 1180, height: 596 } as const;

/** The common parts of full-screen windows: background, coin label and close button. */
export const screenFrame = (
  name: string,
  title: string,
  extraParts: readonly PartSource[] = [],
): PartSource[] => [
  campBackground(`${name}Ground`, { ...frame, title }, extraParts),
  place(coinLabel, { x: 60, y: 20 }),
  windowCloseButton(frame),
];
