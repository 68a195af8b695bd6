import type { PartSource, WindowBackgroundOptions } from '#kit';
import { picture, windowBackground } from '#kit';
import { dusk } from '../palette.ts';
import { pondViews } from '../views/index.ts';

const villagePondBackdrop = [picture(pondViews[0]!, { x: -160, width: 1600, height: 720 })];

/** Returns the background of a window that fills the screen, as a single part. */
export const pondWindowBackground = (
  name: string,
  frame: WindowBackgroundOptions,
  extraParts?: readonly PartSource[],
): PartSource => windowBackground(name, dusk, { ...frame, backdrop: villagePondBackdrop }, extraParts);
