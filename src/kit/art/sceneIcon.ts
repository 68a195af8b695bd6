import type { Art } from './Art.ts';
import { withOutline } from './compose.ts';
import type { IconName } from './icon.ts';
import { icon } from './icon.ts';

/** Draws an icon for a scene: the icon fills its square, and the outline is added around it. */
export const sceneIcon = (name: IconName, size: number, outlineWidth = 4): Art =>
  withOutline(icon(name, size, { outline: false }), outlineWidth);
