import type { PictureSource, TransitionSource } from '#kit';
import { art, Chance, disc, picture, times } from '#kit';

/** Falls by just its own size, and so without end. */
const FLAKES = { width: 400, height: 360 } as const;
const drift = new Chance(9);
const flakes = art(
  FLAKES.width,
  FLAKES.height,
  times(14, () => {
    const r = drift.between(2, 5);
    return disc(drift.between(r, FLAKES.width - r), drift.between(r, FLAKES.height - r), r, '#ffffff');
  }),
);

export const snowfall: PictureSource = picture(flakes, {
  name: 'flakes',
  width: 1280 + FLAKES.width,
  height: 720 + FLAKES.height,
  tiled: true,
  alpha: 0.8,
  pin: ['stretch', 'start'],
});

export const falling: TransitionSource = {
  autoplay: -1,
  steps: [
    {
      part: 'flakes',
      from: { x: 0, y: -FLAKES.height },
      to: { x: -FLAKES.width, y: 0 },
      ms: 7000,
      ease: 'linear',
    },
  ],
};
