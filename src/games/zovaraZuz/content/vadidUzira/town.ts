import type { ComponentSource } from '#kit';
import { BACKDROP_WIDTH, backdrop, component, houseFronts, picture, sky as skyOf, stars, sun } from '#kit';
import { neon } from '../palettes.ts';

/** The moon is in a spot without counters or buttons. */
const skyPicture = backdrop(
  (palette, random) => skyOf(palette, 520) + stars(random, 90, 260) + sun(630, 112, 46, '#fff6d8'),
)(neon, 4);
const housesPicture = houseFronts(neon, 4);

/** A row of houses below the night sky. The game moves the sky so that it stays in place on the screen. */
export const town = (width: number): ComponentSource =>
  component('Town', width, 720, {
    clickThrough: true,
    parts: [
      picture(skyPicture, { name: 'sky' }),
      ...Array.from({ length: Math.ceil(width / BACKDROP_WIDTH) }, (_, i) =>
        // The tint makes characters stand out against the houses.
        picture(housesPicture, { x: i * BACKDROP_WIDTH, tint: '#a09cd4' }),
      ),
    ],
  });

/** One screen of the town, as the background of a window. */
export const townView = component('TownView', BACKDROP_WIDTH, 720, {
  clickThrough: true,
  parts: [picture(skyPicture), picture(housesPicture)],
});
