import type { Art, Color, ComponentSource, Palette } from '#kit';
import {
  barFill,
  barTrack,
  button,
  buttonColor,
  component,
  darker,
  darkerShade,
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
  videoBadge,
  whiteTextOn,
} from '#kit';
import { woods } from './palettes.ts';

// ---- Steering

const JOYSTICK_SIZE = 230;
const joystickCenter = { x: JOYSTICK_SIZE / 2, y: JOYSTICK_SIZE / 2, anchor: [0.5, 0.5] as const };

/** In ZovaraZuz, the player walks in all directions, in VadidUzira only sideways. */
const joystickControllers = { directions: ['all', 'sideways'] };

/** The code expects the knob as child 1. */
export const joystick = component('Joystick', JOYSTICK_SIZE, JOYSTICK_SIZE, {
  controllers: joystickControllers,
  parts: [
    picture(joystickBase(woods, JOYSTICK_SIZE), {
      index: 0,
      ...joystickCenter,
      pages: { directions: { sideways: { art: joystickBase(woods, JOYSTICK_SIZE, 'sideways') } } },
    }),
    picture(joystickKnob(96), { name: 'wheel', index: 1, ...joystickCenter }),
  ],
});

/** Area in which a finger can start to steer. */
export const joystickArea = component('JoystickArea', JOYSTICK_SIZE, JOYSTICK_SIZE, {
  clickThrough: true,
  controllers: joystickControllers,
  parts: [place(joystick, { name: 'ctrl', index: 0, followsParent: ['directions'] })],
});

// ---- Values in the corner

/** A full bar that shows a value next to a symbol. `textIndex` is the child index of the text. */
export function statBar(
  name: string,
  palette: Palette,
  symbol: Art,
  barColor: Color,
  textIndex: 2 | 3,
): ComponentSource {
  const [width, height, symbolSize] = [236, 30, 38];
  const trackArea = { x: symbolSize / 2, width: width - symbolSize / 2 };
  const valueText = text('', {
    name: 'text',
    index: textIndex,
    x: symbolSize,
    y: -3,
    width: width - symbolSize - 8,
    height: height + 4,
    ...whiteTextOn(palette.hud, 23),
    outlineColor: palette.hud,
  });
  const symbolPicture = picture(symbol, {
    x: 0,
    y: (height - symbolSize) / 2,
    width: symbolSize,
    height: symbolSize,
  });
  return progressBar(name, width, height, {
    parts: [
      picture(barTrack(palette.hud, height), trackArea),
      picture(barFill(barColor, height - 6), {
        name: 'bar',
        x: trackArea.x + 3,
        y: 3,
        width: trackArea.width - 6,
      }),
      ...(textIndex === 2 ? [valueText, symbolPicture] : [symbolPicture, valueText]),
    ],
  });
}

// ---- Buttons

/** Starts a video that unlocks a permanent bonus. The button pulses to attract attention. */
export const videoBonusButton = button('EffectBtn', 92, 104, {
  id: 'i4s11h',
  parts: [
    picture(roundButtonFace('#ffb02c', 88), { name: 'face', index: 0, x: 46, y: 46, anchor: [0.5, 0.5] }),
    picture(null, { name: 'icon', x: 22, y: 16, width: 48, height: 48 }),
    picture(videoBadge(34), { x: 60, y: -4 }),
    // Keeps the text readable in front of the moving scene.
    shape('rect', { x: -6, y: 68, width: 104, height: 32, radius: 14, color: '#b3541c' }),
    text('', { name: 'title', x: -10, y: 66, width: 112, height: 34, ...whiteTextOn('#b3541c', 22) }),
  ],
  transitions: { beckon: pulse('face', 1.09, 620) },
});

const UNUSABLE_COLOR = buttonColor(woods, 'grey');

/** A round button for a thumb. It shows the item that it uses. The button is grey if it can't be used. */
export function thumbButton(
  name: string,
  color: Color,
  size: number,
  symbol: Art,
  title = '',
  drawFace = roundButtonFace,
): ComponentSource {
  // A title needs the lower part of the button.
  const { symbolShare, symbolRise } = title
    ? { symbolShare: 0.5, symbolRise: 16 }
    : { symbolShare: 0.62, symbolRise: 3 };
  const symbolSize = size * symbolShare;
  return button(name, size, size, {
    anchor: [0.5, 0.5],
    button: { sound: '' },
    controllers: { use: ['ready', 'away'] },
    parts: [
      picture(drawFace(color, size), { pages: { use: { away: { art: drawFace(UNUSABLE_COLOR, size) } } } }),
      picture(symbol, {
        name: 'icon',
        x: (size - symbolSize) / 2,
        y: (size - symbolSize) / 2 - symbolRise,
        width: symbolSize,
        height: symbolSize,
        anchor: [0, 0],
      }),
      text(title, {
        name: 'title',
        // On devices with a keyboard, the key label is on the lower edge.
        y: size * 0.56,
        width: size,
        height: 30,
        ...whiteTextOn(darker(color, 0.2), 22),
        pages: { use: { away: { outlineColor: darkerShade(UNUSABLE_COLOR) } } },
      }),
    ],
  });
}

export const guideHand = pointingHand('PointingHand');

export const coinIcon = icon('noto:coin', 56);
export const heartIcon = icon('noto:red-heart', 56);
export const attackIcon = icon('noto:crossed-swords', 56);
export const boostIcon = icon('noto:high-voltage', 56);
