import type { GroundSource, PartSource } from '#kit';
import { component, picture, place, windowFrame } from '#kit';
import { dusk } from '../palette.ts';
import { views } from '../views.ts';

/** All beneath the parts of a window as large as the screen, as one child: the village pond and the panel. */
export const eveningGround = (
  name: string,
  frame: GroundSource,
  more: readonly PartSource[] = [],
): PartSource =>
  place(
    component(name, 1280, 720, {
      hollow: true,
      parts: [
        picture(views[0]!, { x: -160, width: 1600, height: 720 }),
        ...windowFrame(dusk, { ...frame, closes: false }),
        ...more,
      ],
    }),
  );
