import type { Palette } from '../art/Palette.ts';
import { joystickBase, joystickKnob } from '../art/widgets/joystickFaces.ts';
import type { ComponentSource } from '../describe.ts';
import { component, picture } from '../describe.ts';

/** The stick at the left thumb: child 0 is its base, child 1 the knob, each held by its middle. */
export function joystick(name: string, palette: Palette, size = 192): ComponentSource {
  const middle = { x: size / 2, y: size / 2, anchor: [0.5, 0.5] as const };
  return component(name, size, size, {
    parts: [
      picture(joystickBase(palette, size), { name: 'base', index: 0, ...middle }),
      picture(joystickKnob(size * 0.44), { name: 'knob', index: 1, ...middle }),
    ],
  });
}
