import { art, component, picture } from '#kit';
import { park } from '../park.ts';

/** Covers the screen while the scene behind it changes; code then takes the cover away by its fill amount. */
export const switchWnd = component('switchWnd', 1280, 720, {
  parts: [
    picture(art(16, 9, `<rect width="16" height="9" fill="${park.hud}"/>`), {
      name: 'mask',
      index: 0,
      width: 1280,
      height: 720,
      fill: 'left',
      hold: ['stretch', 'stretch'],
    }),
  ],
  transitions: {
    mask_Close: { steps: [{ part: 'mask', from: { alpha: 0 }, to: { alpha: 1 }, ms: 400 }] },
    mask_Open: { steps: [{ part: 'mask', from: { alpha: 1 }, to: { alpha: 0 }, ms: 400 }] },
  },
});
