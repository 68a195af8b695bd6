import type { PictureSource, TransitionSource } from '#kit';
import { art, Chance, disc, picture, times } from '#kit';

/** The animation moves the snow by the size of this tile, so that it can repeat without a jump. */
const FLAKES_TILE = { width: 400, height: 360 } as const;
const chance = new Chance(9);
const flakes = art(
  FLAKES_TILE.width,
  FLAKES_TILE.height,
  times(14, () => {
    const r = chance.between(2, 5);
    return disc(
      chance.between(r, FLAKES_TILE.width - r),
      chance.between(r, FLAKES_TILE.height - r),
      r,
      '#ffffff',
    );
  }),
);

export const snowfall: PictureSource = picture(flakes, {
  name: 'flakes',
  width: 1280 + FLAKES_TILE.width,
  height: 720 + FLAKES_TILE.height,
  tiled: true,
  alpha: 0.8,
  pin: ['stretch', 'start'],
});

export const snowfallTransition: TransitionSource = {
  autoplay: -1,
  steps: [
    {
      part: 'flakes',
      from: { x: 0, y: -FLAKES_TILE.height },
      to: { x: -FLAKES_TILE.width, y: 0 },
      ms: 7000,
      ease: 'linear',
    },
  ],
};
