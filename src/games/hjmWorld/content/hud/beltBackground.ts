import type { ComponentSource } from '#kit';
import { component, cover, hudPanel, shape } from '#kit';
import { SLOT_SIZE } from '../goods/slots.ts';
import { wild } from '../palette.ts';

/** Space between the slots, and around all of them. */
export const [SLOT_GAP, BELT_PADDING] = [6, 10] as const;

/** The background of a bag on the screen. `extraWidth` leaves space for a button. */
export const beltBackground = (name: string, slotCount: number, extraWidth = 0): ComponentSource => {
  const width = slotCount * (SLOT_SIZE + SLOT_GAP) - SLOT_GAP + extraWidth + 2 * BELT_PADDING;
  return component(name, width, SLOT_SIZE + 2 * BELT_PADDING, {
    clickThrough: true,
    parts: [
      cover(hudPanel(wild), 0, 0, width, SLOT_SIZE + 2 * BELT_PADDING),
      ...Array.from({ length: slotCount }, (_, i) =>
        shape('rect', {
          x: BELT_PADDING + i * (SLOT_SIZE + SLOT_GAP) + 3,
          y: BELT_PADDING + 3,
          width: SLOT_SIZE - 6,
          height: SLOT_SIZE - 6,
          radius: 14,
          color: '#000000',
          alpha: 0.22,
        }),
      ),
    ],
  });
};
