import { art, component, disc, faded, joystick, picture, radialGradient, renamed } from '#kit';
import { park } from '../park.ts';

/** A joystick that any game can take from the package. */
export const ctrComp = renamed(joystick('ctrComp', park), { base: 'panel' });

const PUFF = 20;
const white = (share: number) => faded('#ffffff', share);

/** A soft puff of dust: the trail behind whoever runs. Ten lie over each other, so one alone is hardly there. */
export const tww = component('tww', PUFF, PUFF, {
  parts: [
    picture(art(PUFF, PUFF, disc(10, 10, 10, radialGradient(white(0.22), white(0.14), white(0)))), {
      pin: ['stretch', 'stretch'],
    }),
  ],
});
