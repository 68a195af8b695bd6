import type { PartSource, WindowBackgroundSource } from '#kit';
import { picture, windowBackground } from '#kit';
import { dusk } from '../palette.ts';
import { views } from '../views/index.ts';

/** The village pond. */
const backdrop = [picture(views[0]!, { x: -160, width: 1600, height: 720 })];

/** All beneath the parts of a window as large as the screen, as one child. */
export const eveningGround = (
  name: string,
  frame: WindowBackgroundSource,
  more?: readonly PartSource[],
): PartSource => windowBackground(name, dusk, { ...frame, backdrop }, more);
