import type { Palette } from '../art/Palette.ts';
import { joystickBase, joystickKnob } from '../art/widgets/joystickFaces.ts';
import type { ComponentSource } from '../describe.ts';
import { component, picture } from '../describe.ts';

/** The knob goes 100 px from its middle. */
const BASE = 250;
const KNOB = 100;

/** Child 0 is the base, child 1 the knob, each held by its middle. */
function stick(width: number, height: number, x: number, y: number) {
  return (name: string, palette: Palette): ComponentSource => {
    const middle = { x, y, anchor: [0.5, 0.5] as const };
    return component(name, width, height, {
      parts: [
        picture(joystickBase(palette, BASE), { name: 'base', index: 0, ...middle }),
        picture(joystickKnob(KNOB), { name: 'wheel', index: 1, ...middle }),
      ],
    });
  };
}

/** For the script `SteeringJoystick`, which has the middle of its wheel at (200, 200). */
export const joystick = stick(400, 400, 200, 200);

/** For the script `TouchJoystick`: as large as the screen, and beneath all that is pressed. */
export const joystickArea = stick(1280, 720, 200, 530);
