import type { ComponentSource } from '#kit';

/** Pictures of all that can be owned, the cat that wears it, and the items of lists. */
export const goodsComponents: ComponentSource[] = [];
export const goodsPictures = {};
