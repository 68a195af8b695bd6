import type { Palette } from '../art/Palette.ts';
import type { JoystickDirections } from '../art/widgets/joystickFaces.ts';
import { joystickBase, joystickKnob } from '../art/widgets/joystickFaces.ts';
import type { ComponentSource } from '../describe.ts';
import { component, picture } from '../describe.ts';

/** The knob can move 100 px away from the centre. */
const JOYSTICK_BASE_SIZE_PX = 250;
const KNOB_SIZE_PX = 100;

/** For the script `SteeringJoystick`, which expects the centre at (200, 200). */
export function joystick(name: string, palette: Palette, directions?: JoystickDirections): ComponentSource {
  return component(name, 400, 400, { parts: joystickParts(palette, { x: 200, y: 200 }, directions) });
}

/** For the script `TouchJoystick`. It covers the whole screen, so place it behind all buttons. */
export function joystickArea(
  name: string,
  palette: Palette,
  directions?: JoystickDirections,
): ComponentSource {
  return component(name, 1280, 720, { parts: joystickParts(palette, { x: 200, y: 530 }, directions) });
}

/** The base of a joystick and its knob, which scripts call the wheel. */
function joystickParts(
  palette: Palette,
  center: { readonly x: number; readonly y: number },
  directions?: JoystickDirections,
) {
  const centered = { ...center, anchor: [0.5, 0.5] } as const;
  return [
    picture(joystickBase(palette, JOYSTICK_BASE_SIZE_PX, directions), {
      name: 'base',
      index: 0,
      ...centered,
    }),
    picture(joystickKnob(KNOB_SIZE_PX), { name: 'wheel', index: 1, ...centered }),
  ];
}
