import type { Art, Color, ComponentSource, Palette } from '#kit';
import {
  barFill,
  barTrack,
  button,
  component,
  darker,
  icon,
  joystickBase,
  joystickKnob,
  picture,
  place,
  pointingHand,
  progressBar,
  pulse,
  roundButtonFace,
  shape,
  text,
  uiIcon,
  whiteTextOn,
} from '#kit';
import { woods } from './palettes.ts';

// ---- Steering

const BASE = 230;
const middle = { x: BASE / 2, y: BASE / 2, anchor: [0.5, 0.5] as const };

/** The base of the wheel; child 1 is the knob. */
export const joystick = component('Joystick', BASE, BASE, {
  parts: [
    picture(joystickBase(woods, BASE), { index: 0, ...middle }),
    picture(joystickKnob(96), { name: 'wheel', index: 1, ...middle }),
  ],
});

/** Where a finger may start to steer: on the base. */
export const joystickArea = component('JoystickArea', BASE, BASE, {
  clickThrough: true,
  parts: [place(joystick, { name: 'ctrl', index: 0 })],
});

// ---- Numbers in the corner

/** A full bar that tells one number beside its sign. `textAt` is the place of the text among the children. */
export function statBar(
  name: string,
  palette: Palette,
  what: Art,
  color: Color,
  textAt: 2 | 3,
): ComponentSource {
  const [width, height, signSize] = [236, 30, 38];
  const track = { x: signSize / 2, width: width - signSize / 2 };
  const letters = text('', {
    name: 'text',
    index: textAt,
    x: signSize,
    y: -3,
    width: width - signSize - 8,
    height: height + 4,
    ...whiteTextOn(palette.hud, 23),
    outlineColor: palette.hud,
  });
  const face = picture(what, { x: 0, y: (height - signSize) / 2, width: signSize, height: signSize });
  return progressBar(name, width, height, {
    parts: [
      picture(barTrack(palette.hud, height), track),
      picture(barFill(color, height - 6), { name: 'bar', x: track.x + 3, y: 3, width: track.width - 6 }),
      ...(textAt === 2 ? [letters, face] : [face, letters]),
    ],
  });
}

// ---- Buttons

/** Doubles something for good after a video; it beckons while it is there. */
export const effectBtn = button('EffectBtn', 92, 104, {
  id: 'i4s11h',
  parts: [
    picture(roundButtonFace('#ffb02c', 88), { name: 'face', index: 0, x: 46, y: 46, anchor: [0.5, 0.5] }),
    picture(null, { name: 'icon', x: 22, y: 16, width: 48, height: 48 }),
    picture(uiIcon('video', 34), { x: 60, y: -4 }),
    // Whatever passes behind it, its words are read.
    shape('rect', { x: -6, y: 68, width: 104, height: 32, radius: 14, color: '#b3541c' }),
    text('', { name: 'title', x: -10, y: 66, width: 112, height: 34, ...whiteTextOn('#b3541c', 22) }),
  ],
  transitions: { beckon: pulse('face', 1.09, 620) },
});

/** Big ones lie at the thumbs; what they use is shown on them, pale while it is not at hand. */
export function thumbButton(
  name: string,
  color: Color,
  size: number,
  what: Art,
  title = '',
  face = roundButtonFace(color, size),
): ComponentSource {
  const inside = size * 0.62;
  return button(name, size, size, {
    anchor: [0.5, 0.5],
    button: { sound: '' },
    controllers: { use: ['ready', 'away'] },
    parts: [
      picture(face),
      picture(what, {
        name: 'icon',
        x: (size - inside) / 2,
        y: (size - inside) / 2 - 3,
        width: inside,
        height: inside,
        anchor: [0, 0],
        pages: { use: { away: { alpha: 0.45 } } },
      }),
      text(title, {
        name: 'title',
        // Where there are keys, they stand on the lower edge.
        y: size - 44,
        width: size,
        height: 30,
        ...whiteTextOn(darker(color, 0.2), 22),
      }),
    ],
  });
}

export const hand = pointingHand('PointingHand');

export const coin = icon('noto:coin', 56);
export const heart = icon('noto:red-heart', 56);
export const fist = icon('noto:crossed-swords', 56);
export const boost = icon('noto:high-voltage', 56);
