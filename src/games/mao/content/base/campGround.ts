import type { GroundSource, PartSource } from '#kit';
import { groundTile, picture, shape, windowGround } from '#kit';
import { camp } from '../palette.ts';

/** The meadow on which the camp lies. */
export const grass = groundTile({ ...camp, ground: '#a9c46c' }, 'grass');

/** As wide as the widest screens. */
const SCREEN = { x: -160, width: 1600, height: 720 } as const;

/** The meadow in the shade. */
const behind = [
  picture(grass, { ...SCREEN, tiled: true }),
  shape('rect', { ...SCREEN, color: '#24331c', alpha: 0.45 }),
];

/** All that lies beneath a window's own parts, as one child. */
export const campGround = (name: string, frame: GroundSource, more?: readonly PartSource[]): PartSource =>
  windowGround(name, camp, { ...frame, behind }, more);
