import { around, art, component, disc, faded, joystick, picture, renamed } from '#kit';
import { park } from '../park.ts';

/** A joystick that any game can take from the package. */
export const ctrComp = renamed(joystick('ctrComp', park), { base: 'panel' });

const PUFF = 20;

/** A soft puff of dust: the trail behind whoever runs. */
export const tww = component('tww', PUFF, PUFF, {
  parts: [
    picture(art(PUFF, PUFF, disc(10, 10, 10, around('#ffffff', '#ffffff', faded('#ffffff', 0)))), {
      hold: ['stretch', 'stretch'],
    }),
  ],
});
