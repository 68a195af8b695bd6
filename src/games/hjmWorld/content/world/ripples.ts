import type { Art, PartSource } from '#kit';
import { artAt, oval, picture, scaled, stroke } from '#kit';

/** Rings in the water that hide the feet of a wading character. */
const ripplesArt: Art = artAt(
  -44,
  -22,
  88,
  40,
  oval(0, -3, 29, 11, '#62c4cf') +
    oval(0, -3, 29, 11, 'none', stroke('#e4fafb', 3, 0.9)) +
    oval(0, -2, 39, 15, 'none', stroke('#e4fafb', 2.5, 0.5)),
);

export const ripples = (feetPosition: { readonly x: number; readonly y: number }, size = 1): PartSource =>
  picture(scaled(size, ripplesArt), { name: 'ripples', ...feetPosition, alpha: 0 });
