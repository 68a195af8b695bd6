/*
 * Holds the decorations shared between regions, and a helper that places them at another size or
 * in another colour. Drawing happens once when the module loads; the regions then only refer to
 * the finished art with a scale and a tint. The drawings stand near y = 0, with the ground shadow
 * first so that the rest covers it.
 */
import type { Art, Color, PictureSource } from '#kit';
import {
  artAt,
  crystals,
  darker,
  fineline,
  groundShadow,
  lighter,
  line,
  moved,
  mushroom,
  outlined,
  oval,
  path,
  picture,
  rock,
  slab,
  times,
} from '#kit';
import { valley, valleyWith } from '../palette.ts';

// Decorations that several regions use. Each is drawn only once.

export const scaledArt = (size: number, art: Art, tint?: Color): PictureSource =>
  picture(art, { scaleX: size, scaleY: size, ...(tint && { tint }) });

/**
 * Three shapes in a pale stone colour, from seeds 1 to 3. The index is the shape minus one, so a
 * fourth shape needs an entry here as well as a wider type below.
 */
const rocks = [1, 2, 3].map((seed) => rock(valleyWith({ stone: '#dfe2ec' }), seed));
/** Returns a function that creates rocks in this colour. */
export const rocksIn =
  (color: Color) =>
  (size: number, shape: 1 | 2 | 3): PictureSource =>
    scaledArt(size, rocks[shape - 1]!, color);

const { wood } = valley;
export const treeStump = artAt(
  -50,
  -50,
  100,
  62,
  groundShadow(42, 10) +
    path('M-26 -32 Q-24 -10 -40 2 Q-20 -1 -12 6 Q4 0 18 6 Q24 -1 40 0 Q24 -12 26 -32z', wood, outlined) +
    oval(0, -32, 26, 11, lighter(wood, 0.45), outlined) +
    oval(0, -32, 14, 5.5, 'none', ` stroke="${darker(wood, 0.1)}" stroke-width="3"`) +
    line('M-12 -14 V-4 M10 -16 V-6', darker(wood, 0.25), 3.5),
);

/** A fallen tree trunk with mushrooms on it. */
export const fallenTrunk = artAt(
  -92,
  -66,
  184,
  80,
  groundShadow(84, 11) +
    slab(-80, -34, 160, 36, 16, wood) +
    oval(-66, -16, 12, 15, lighter(wood, 0.5), fineline) +
    oval(-66, -16, 5, 7, wood) +
    line('M-36 -18 H-4 M14 -10 H56 M30 -22 H44', darker(wood, 0.24), 3.5) +
    times(3, (i) =>
      moved([-14, 18, 54][i]!, [-30, -32, -28][i]!, mushroom().svg, [-6, 0, 8][i], [0.5, 0.66, 0.42][i]),
    ),
);

export const iceCrystals = crystals('#9fe4ff');
