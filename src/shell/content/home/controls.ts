import { art, component, disc, faded, joystick, picture, radialGradient, withRenamedParts } from '#kit';
import { park } from '../park.ts';

/** A joystick that every game can use. */
export const ctrComp = withRenamedParts(joystick('ctrComp', park), { base: 'panel' });

const PUFF_SIZE_PX = 20;
const transparentWhite = (opacity: number) => faded('#ffffff', opacity);

/** A puff of dust in the trail behind a running figure. It is almost transparent, because about ten of them overlap. */
export const tww = component('tww', PUFF_SIZE_PX, PUFF_SIZE_PX, {
  parts: [
    picture(
      art(
        PUFF_SIZE_PX,
        PUFF_SIZE_PX,
        disc(10, 10, 10, radialGradient(transparentWhite(0.22), transparentWhite(0.14), transparentWhite(0))),
      ),
      {
        pin: ['stretch', 'stretch'],
      },
    ),
  ],
});
