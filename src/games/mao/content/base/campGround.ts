import type { GroundSource, PartSource } from '#kit';
import { component, groundTile, picture, place, shape, windowFrame } from '#kit';
import { camp } from '../palette.ts';

/** The meadow on which the camp lies. */
export const grass = groundTile({ ...camp, ground: '#a9c46c' }, 'grass');

/** As wide as the widest screens. */
const SCREEN = { x: -160, width: 1600, height: 720 } as const;

/** All that lies beneath a window's own parts, as one child: the meadow in the shade, the panel and its title. */
export const campGround = (name: string, frame: GroundSource, more: readonly PartSource[] = []): PartSource =>
  place(
    component(name, 1280, 720, {
      hollow: true,
      parts: [
        picture(grass, { ...SCREEN, tiled: true }),
        shape('rect', { ...SCREEN, color: '#24331c', alpha: 0.45 }),
        ...windowFrame(camp, { ...frame, closes: false }),
        ...more,
      ],
    }),
  );
