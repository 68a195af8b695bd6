/*
 * Draws one grey box and dyes it once for each colour in `colorsByQuality`. The position in
 * `boxPictures` is the level, and the same index, as a string, names the page of the controller
 * `level`. The order of the colours therefore decides which box a level shows, here and in the
 * table of chances, which reads the array by the same index.
 */
import type { Art } from '#kit';
import {
  artAt,
  colorsByQuality,
  component,
  disc,
  dyed,
  groundShadow,
  line,
  outlined,
  oval,
  path,
  picture,
  shadedPath,
} from '#kit';

/**
 * Shared by the two metal bands and the paw on the white disc, so that dyeing changes them alike.
 */
const METAL_COLOR = '#8f97a6';

/** The box that an exploration finds, drawn in grey. `dyed` adds the colour of its level. */
const boxArt = artAt(
  -112,
  -170,
  224,
  196,
  groundShadow(104, 18) +
    shadedPath('M-96 -112 H96 V-6 Q0 8 -96 -6 Z', '#e6e9ef', {
      depth: 6,
      inside: line('M-80 -86 H70', '#ffffff', 8, 0.8),
    }) +
    shadedPath('M-104 -150 Q0 -166 104 -150 V-108 Q0 -96 -104 -108 Z', '#f6f7fa', {
      depth: 6,
      inside: line('M-84 -138 Q0 -150 60 -142', '#ffffff', 7, 0.9),
    }) +
    shadedPath('M-78 -158 H-54 V-4 H-78 Z M54 -158 H78 V-4 H54 Z', METAL_COLOR, { depth: 3 }) +
    disc(0, -88, 33, '#ffffff', outlined) +
    oval(0, -79, 14, 11, METAL_COLOR) +
    oval(-18, -92, 5.5, 7.5, METAL_COLOR) +
    oval(-7, -103, 5.5, 7.5, METAL_COLOR) +
    oval(7, -103, 5.5, 7.5, METAL_COLOR) +
    oval(18, -92, 5.5, 7.5, METAL_COLOR) +
    path('M-14 -64 h28', 'none'),
);

/** One picture for each level. */
export const boxPictures: readonly Art[] = Object.values(colorsByQuality).map((color) => dyed(color, boxArt));

/** The found box. Its level selects the page. */
export const foundBoxView = component('MapLevelComp', 224, 196, {
  clickThrough: true,
  controllers: { level: boxPictures.map((_box, level) => `${level}`) },
  parts: [
    picture(boxPictures[0]!, {
      anchor: [0, 0],
      pages: { level: Object.fromEntries(boxPictures.map((art, level) => [`${level}`, { art }])) },
    }),
  ],
});
