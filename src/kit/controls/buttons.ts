import type { Art } from '../art/Art.ts';
import type { Color } from '../art/color.ts';
import { darkerShade } from '../art/color.ts';
import { withTopLeftOrigin } from '../art/compose.ts';
import type { Palette } from '../art/Palette.ts';
import type { ButtonKind } from '../art/widgets/buttonFace.ts';
import { buttonColor, buttonDepth, buttonFace, hudFace, roundButtonFace } from '../art/widgets/buttonFace.ts';
import type { UiIconName } from '../art/widgets/uiIcon.ts';
import { uiIcon } from '../art/widgets/uiIcon.ts';
import type { ComponentSource, PartSource } from '../describe.ts';
import { button, picture, text } from '../describe.ts';
import { MIN_FONT_SIZE, whiteTextOn } from './textStyles.ts';

/** What a player can lack for an act. */
interface Lack {
  readonly controller: string;
  /** What the button says, by the controller's pages: on the first one nothing is lacking. Without words its title stays. */
  readonly titles: Readonly<Record<string, string | undefined>>;
}

/**
 * A button with a title, and a picture before it if it has one. It sinks when pressed and is grey when disabled. While
 * something is lacking it is as grey, but can be pressed, and its words are to be read.
 */
function faceButton(kind: ButtonKind, lack?: Lack) {
  const [fine = '', ...lacking] = Object.keys(lack?.titles ?? {});
  /** Whatever is said by that controller, for buttons that have it. */
  const byLack = <Value>(value: Value) => lack && { [lack.controller]: value };
  return (name: string, palette: Palette, width: number, height: number, icon?: Art): ComponentSource => {
    const color = buttonColor(palette, kind);
    const grey = buttonColor(palette, 'grey');
    const depth = buttonDepth(height);
    const face = (of: Color, pressed = false) => buttonFace(of, height, palette.round, pressed);
    const sunk = depth - 2;
    const iconSize = height * 0.56;
    const iconRoom = icon ? iconSize + height * 0.1 : 0;
    const side = height * 0.22;
    const top = (height - depth - iconSize) / 2;
    const ground = (of: Color, pages: readonly string[] = []) =>
      picture(face(of), {
        width,
        pin: ['stretch', 'stretch'],
        visibleOn: byLack(pages),
        pages: { button: { down: { art: face(of, true) }, disabled: { art: face(grey) } } },
      });
    return button(name, width, height, {
      controllers: {
        ...byLack([fine, ...lacking]),
        button: ['up', 'down', 'disabled'],
      },
      parts: [
        ground(color, [fine]),
        ...(lack ? [ground(grey, lacking)] : []),
        ...(icon
          ? [
              picture(withTopLeftOrigin(icon), {
                name: 'icon',
                x: side,
                y: top,
                width: iconSize,
                height: iconSize,
                pages: { button: { down: { y: top + sunk }, disabled: { alpha: 0.7 } } },
              }),
            ]
          : []),
        text(lack?.titles[fine] ?? '', {
          name: 'title',
          x: side + iconRoom,
          width: width - side * 2 - iconRoom,
          height: height - depth,
          pin: ['stretch', 'stretch'],
          pages: {
            button: { down: { y: sunk }, disabled: { alpha: 0.8, outlineColor: darkerShade(grey) } },
            ...byLack(
              Object.fromEntries(
                lacking.map((page) => [page, { outlineColor: darkerShade(grey), text: lack?.titles[page] }]),
              ),
            ),
          },
          ...whiteTextOn(color, Math.max(MIN_FONT_SIZE, Math.round(height * 0.43))),
        }),
      ],
    });
  };
}

/** For the main act of a screen. */
export const primaryButton = faceButton('primary');
export const normalButton = faceButton('normal');
/** For what is seldom wanted. */
export const subtleButton = faceButton('subtle');
/** `followsParent: ['purse']` greys it with the page "short" of what it stands in: for what is too dear. */
export const buyButton = faceButton('buy', {
  controller: 'purse',
  titles: { enough: undefined, short: undefined },
});
export const dangerButton = faceButton('danger');
/** For the main act, and for telling what is lacking for it: `requirementButton({ controller: 'state', titles: { ready: '合成', coins: '金币不足' } })`. */
export const requirementButton = (lack: Lack) => faceButton('primary', lack);

/** A round button with a picture: big ones lie at the thumbs. */
export const roundButton = (name: string, color: Color, size: number, icon: Art): ComponentSource =>
  withIcon(name, color, size, icon, { across: 0.6, top: 0.1825 });

/** The same with a word beneath its icon, over the key that may stand on its lower edge. */
export const captionedButton = (
  name: string,
  color: Color,
  size: number,
  icon: Art,
  title: string,
): ComponentSource =>
  withIcon(name, color, size, icon, { across: 0.56, top: 0.06 }, [
    text(title, {
      name: 'title',
      x: -20,
      y: size * 0.55,
      width: size + 40,
      height: 36,
      ...whiteTextOn(color, 26),
    }),
  ]);

/** How wide an icon is, and how far below the upper edge, as parts of its button's size. */
interface IconPlace {
  readonly across: number;
  readonly top: number;
}

function withIcon(
  name: string,
  color: Color,
  size: number,
  icon: Art,
  { across, top }: IconPlace,
  more: readonly PartSource[] = [],
): ComponentSource {
  const [width, x, y] = [size * across, (size * (1 - across)) / 2, size * top];
  return button(name, size, size, {
    anchor: [0.5, 0.5],
    parts: [
      picture(roundButtonFace(color, size)),
      picture(icon, { name: 'icon', x, y, width, height: width }),
      ...more,
    ],
  });
}

/** For the thumb that strikes: the blow is heard, not the button. Without a picture it shows what code says is in hand. */
export function weaponButton(
  name: string,
  color: Color,
  size: number,
  icon: Art | null = null,
): ComponentSource {
  const inside = Math.round(size * 0.61);
  const place = { x: (size - inside) / 2, y: size * 0.16, width: inside, height: inside };
  return button(name, size, size, {
    anchor: [0.5, 0.5],
    button: { sound: '' },
    parts: [picture(roundButtonFace(color, size)), picture(icon, { name: 'icon', ...place, fit: 'contain' })],
  });
}

/** Closes a window; its middle lies on the window's upper right corner. */
export const closeButton = (name: string, size = 60): ComponentSource =>
  roundButton(name, '#ee5a4f', size, uiIcon('close', size * 0.6));

/** A small see-through button at the edge of a scene: pause, settings, home, sound. */
export function hudButton(name: string, palette: Palette, what: UiIconName, size = 56): ComponentSource {
  const place = { x: size * 0.1, y: size * 0.1 };
  return button(name, size, size, {
    parts: [picture(hudFace(palette, size)), picture(uiIcon(what, size * 0.8), { name: 'icon', ...place })],
  });
}
