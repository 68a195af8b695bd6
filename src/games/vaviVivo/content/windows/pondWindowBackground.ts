import type { PartSource, WindowBackgroundSource } from '#kit';
import { picture, windowBackground } from '#kit';
import { dusk } from '../palette.ts';
import { pondViews } from '../views/index.ts';

/** The village pond. */
const villagePondBackdrop = [picture(pondViews[0]!, { x: -160, width: 1600, height: 720 })];

/** All beneath the parts of a window as large as the screen, as one child. */
export const pondWindowBackground = (
  name: string,
  frame: WindowBackgroundSource,
  extraParts?: readonly PartSource[],
): PartSource => windowBackground(name, dusk, { ...frame, backdrop: villagePondBackdrop }, extraParts);
