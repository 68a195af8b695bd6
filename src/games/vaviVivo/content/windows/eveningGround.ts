import type { GroundSource, PartSource } from '#kit';
import { picture, windowGround } from '#kit';
import { dusk } from '../palette.ts';
import { views } from '../views/index.ts';

/** The village pond. */
const behind = [picture(views[0]!, { x: -160, width: 1600, height: 720 })];

/** All beneath the parts of a window as large as the screen, as one child. */
export const eveningGround = (name: string, frame: GroundSource, more?: readonly PartSource[]): PartSource =>
  windowGround(name, dusk, { ...frame, behind }, more);
