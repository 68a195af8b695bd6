import type { Art } from '../art/Art.ts';
import type { ComponentSource } from '../describe.ts';
import { component, label, picture, place } from '../describe.ts';
import { ROD_GRIP, ROD_LENGTH } from '../figures/person/fishingRod.ts';

const rodTip = component('RodTip', 2, 2, { clickThrough: true, parts: [] });

/** The fishing rod in a figure's hand. It points to the right and turns around its grip. Child 1 marks the tip. */
export const rodInHand = (name: string, rodArt: Art, tipName: string): ComponentSource =>
  label(name, ROD_LENGTH, 12, {
    clickThrough: true,
    anchor: [0, 0.5],
    parts: [
      picture(rodArt, { name: 'icon', y: 6, angle: 45, anchor: ROD_GRIP }),
      place(rodTip, { name: tipName, index: 1, x: ROD_LENGTH, y: 6 }),
    ],
  });
