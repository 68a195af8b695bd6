import type { ComponentSource } from '#kit';
import { component, cover, hudPanel, shape } from '#kit';
import { SLOT } from '../goods/slots.ts';
import { wild } from '../palette.ts';

/** Between the places on it, and around them. */
export const [GAP, BELT_EDGE] = [6, 10] as const;

/** Beneath what somebody carries: so many places in a row, and room for a button beside them. */
export const belt = (name: string, places: number, aside = 0): ComponentSource => {
  const width = places * (SLOT + GAP) - GAP + aside + 2 * BELT_EDGE;
  return component(name, width, SLOT + 2 * BELT_EDGE, {
    clickThrough: true,
    parts: [
      cover(hudPanel(wild), 0, 0, width, SLOT + 2 * BELT_EDGE),
      ...Array.from({ length: places }, (_, i) =>
        shape('rect', {
          x: BELT_EDGE + i * (SLOT + GAP) + 3,
          y: BELT_EDGE + 3,
          width: SLOT - 6,
          height: SLOT - 6,
          radius: 14,
          color: '#000000',
          alpha: 0.22,
        }),
      ),
    ],
  });
};
