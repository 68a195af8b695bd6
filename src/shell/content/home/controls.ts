import { art, component, disc, faded, joystick, picture, radialGradient, renamed } from '#kit';
import { park } from '../park.ts';

/** A joystick that any game can take from the package. */
export const ctrComp = renamed(joystick('ctrComp', park), { base: 'panel' });

const PUFF_SIZE_PX = 20;
const transparentWhite = (opacity: number) => faded('#ffffff', opacity);

/** A soft puff of dust: the trail behind whoever runs. Ten lie over each other, so one alone is hardly there. */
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
