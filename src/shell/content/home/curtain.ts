import { art, box, component, faded, horizontalGradient, picture, verticalGradient } from '#kit';

const [WIDTH, HEIGHT] = [320, 180];
/** Light and shade of eight folds. */
const foldColors = Array.from({ length: 8 }, () => ['#a8242c', '#e8503f', '#c8323a'] as const).flat();

const cloth = art(
  WIDTH,
  HEIGHT,
  box(0, 0, WIDTH, HEIGHT, 0, horizontalGradient(...foldColors, '#a8242c')) +
    box(
      0,
      0,
      WIDTH,
      HEIGHT,
      0,
      verticalGradient(faded('#3a0a1c', 0.55), faded('#3a0a1c', 0), faded('#3a0a1c', 0)),
    ) +
    box(0, HEIGHT - 12, WIDTH, 6, 0, '#ffc531'),
);

/** A curtain that hides the change from one scene to the next. Code opens it by reducing the picture's fill amount. */
export const switchWnd = component('switchWnd', 1280, 720, {
  parts: [
    picture(cloth, {
      name: 'mask',
      index: 0,
      width: 1280,
      height: 720,
      fit: 'stretch',
      fill: 'left',
      pin: ['stretch', 'stretch'],
    }),
  ],
  transitions: {
    mask_Close: { steps: [{ part: 'mask', from: { y: -720 }, to: { y: 0 }, ms: 400, ease: 'quadOut' }] },
    mask_Open: { steps: [{ part: 'mask', from: { y: 0 }, to: { y: -720 }, ms: 400, ease: 'quadIn' }] },
  },
});
