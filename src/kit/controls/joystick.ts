import type { Palette } from '../art/Palette.ts';
import { joystickBase, joystickKnob } from '../art/widgets/joystickFaces.ts';
import type { ComponentSource } from '../describe.ts';
import { component, picture } from '../describe.ts';

/** The knob can move 100 px away from the centre. */
const BASE_SIZE_PX = 250;
const KNOB_SIZE_PX = 100;

/**
 * Returns a function that creates joysticks. Child 0 is the base and child 1 the knob, which the joystick scripts call
 * the wheel. Both have their anchor in the centre.
 */
function joystickFactory(width: number, height: number, centerX: number, centerY: number) {
  const centered = { x: centerX, y: centerY, anchor: [0.5, 0.5] } as const;
  return (name: string, palette: Palette): ComponentSource =>
    component(name, width, height, {
      parts: [
        picture(joystickBase(palette, BASE_SIZE_PX), { name: 'base', index: 0, ...centered }),
        picture(joystickKnob(KNOB_SIZE_PX), { name: 'wheel', index: 1, ...centered }),
      ],
    });
}

/** For the script `SteeringJoystick`, which expects the centre at (200, 200). */
export const joystick = joystickFactory(400, 400, 200, 200);

/** For the script `TouchJoystick`. It covers the whole screen, so place it behind all buttons. */
export const joystickArea = joystickFactory(1280, 720, 200, 530);
