import { around, art, component, disc, faded, joystickBase, joystickKnob, picture } from '#kit';
import { park } from '../park.ts';

/** The knob rests here, in the component's own pixels: the joystick scripts rely on it. */
const CENTER = 200;
const BASE = 250;
const KNOB = 96;

/** A joystick: child 1 is the knob. */
export const ctrComp = component('ctrComp', CENTER * 2, CENTER * 2, {
  hollow: true,
  parts: [
    picture(joystickBase(park, BASE), { name: 'panel', index: 0, x: CENTER, y: CENTER, anchor: [0.5, 0.5] }),
    picture(joystickKnob(KNOB), { name: 'wheel', index: 1, x: CENTER, y: CENTER, anchor: [0.5, 0.5] }),
  ],
});

const PUFF = 20;

/** A soft puff of dust: the trail behind whoever runs. */
export const tww = component('tww', PUFF, PUFF, {
  parts: [
    picture(art(PUFF, PUFF, disc(10, 10, 10, around('#ffffff', '#ffffff', faded('#ffffff', 0)))), {
      hold: ['stretch', 'stretch'],
    }),
  ],
});
