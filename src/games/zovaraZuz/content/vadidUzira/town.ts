import type { ComponentSource } from '#kit';
import { BACKDROP_WIDTH, backdrop, component, houseFronts, picture, sky as skyOf, stars, sun } from '#kit';
import { neon } from '../palettes.ts';

/** The moon stands where no numbers and buttons are. */
const skyPicture = backdrop(
  (palette, chance) => skyOf(palette, 520) + stars(chance, 90, 260) + sun(630, 112, 46, '#fff6d8'),
)(neon, 4);
const housesPicture = houseFronts(neon, 4);

/** House stands by house under one sky, which stays where the player's eye is. */
export const town = (width: number): ComponentSource =>
  component('Town', width, 720, {
    clickThrough: true,
    parts: [
      picture(skyPicture, { name: 'sky' }),
      ...Array.from({ length: Math.ceil(width / BACKDROP_WIDTH) }, (_, i) =>
        // Who fights before them stands out.
        picture(housesPicture, { x: i * BACKDROP_WIDTH, tint: '#a09cd4' }),
      ),
    ],
  });

/** As much of it as fits on a screen, behind a window. */
export const townView = component('TownView', BACKDROP_WIDTH, 720, {
  clickThrough: true,
  parts: [picture(skyPicture), picture(housesPicture)],
});
