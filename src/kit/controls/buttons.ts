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
interface Requirement {
  readonly controller: string;
  /** What the button says, by the controller's pages: on the first one nothing is lacking. Without words its title stays. */
  readonly titles: Readonly<Record<string, string | undefined>>;
}

/**
 * A button with a title, and a picture before it if it has one. It sinks when pressed and is grey when disabled. While
 * something is lacking it is as grey, but can be pressed, and its words are to be read.
 */
function titledButton(kind: ButtonKind, requirement?: Requirement) {
  const [metPage = '', ...unmetPages] = Object.keys(requirement?.titles ?? {});
  /** Whatever is said by that controller, for buttons that have it. */
  const onRequirement = <Value>(value: Value) => requirement && { [requirement.controller]: value };
  return (name: string, palette: Palette, width: number, height: number, icon?: Art): ComponentSource => {
    const color = buttonColor(palette, kind);
    const grey = buttonColor(palette, 'grey');
    const depth = buttonDepth(height);
    const faceArt = (faceColor: Color, pressed = false) =>
      buttonFace(faceColor, height, palette.round, pressed);
    const pressedOffset = depth - 2;
    const iconSize = height * 0.56;
    const iconSpace = icon ? iconSize + height * 0.1 : 0;
    const sideMargin = height * 0.22;
    const iconY = (height - depth - iconSize) / 2;
    const background = (faceColor: Color, pages: readonly string[] = []) =>
      picture(faceArt(faceColor), {
        width,
        pin: ['stretch', 'stretch'],
        visibleOn: onRequirement(pages),
        pages: { button: { down: { art: faceArt(faceColor, true) }, disabled: { art: faceArt(grey) } } },
      });
    return button(name, width, height, {
      controllers: {
        ...onRequirement([metPage, ...unmetPages]),
        button: ['up', 'down', 'disabled'],
      },
      parts: [
        background(color, [metPage]),
        ...(requirement ? [background(grey, unmetPages)] : []),
        ...(icon
          ? [
              picture(withTopLeftOrigin(icon), {
                name: 'icon',
                x: sideMargin,
                y: iconY,
                width: iconSize,
                height: iconSize,
                pages: { button: { down: { y: iconY + pressedOffset }, disabled: { alpha: 0.7 } } },
              }),
            ]
          : []),
        text(requirement?.titles[metPage] ?? '', {
          name: 'title',
          x: sideMargin + iconSpace,
          width: width - sideMargin * 2 - iconSpace,
          height: height - depth,
          pin: ['stretch', 'stretch'],
          pages: {
            button: { down: { y: pressedOffset }, disabled: { alpha: 0.8, outlineColor: darkerShade(grey) } },
            ...onRequirement(
              Object.fromEntries(
                unmetPages.map((page) => [
                  page,
                  { outlineColor: darkerShade(grey), text: requirement?.titles[page] },
                ]),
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
export const primaryButton = titledButton('primary');
export const normalButton = titledButton('normal');
/** For what is seldom wanted. */
export const subtleButton = titledButton('subtle');
/** `followsParent: ['purse']` greys it with the page "short" of what it stands in: for what is too dear. */
export const buyButton = titledButton('buy', {
  controller: 'purse',
  titles: { enough: undefined, short: undefined },
});
export const dangerButton = titledButton('danger');
/** For the main act, and for telling what is lacking for it: `requirementButton({ controller: 'state', titles: { ready: '合成', coins: '金币不足' } })`. */
export const requirementButton = (requirement: Requirement) => titledButton('primary', requirement);

/** A round button with a picture: big ones lie at the thumbs. */
export const roundButton = (name: string, color: Color, size: number, icon: Art): ComponentSource =>
  roundButtonWithIcon(name, color, size, icon, { widthShare: 0.6, topShare: 0.1825 });

/** The same with a word beneath its icon, over the key that may stand on its lower edge. */
export const captionedButton = (
  name: string,
  color: Color,
  size: number,
  icon: Art,
  title: string,
): ComponentSource =>
  roundButtonWithIcon(name, color, size, icon, { widthShare: 0.56, topShare: 0.06 }, [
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
interface IconPlacement {
  readonly widthShare: number;
  readonly topShare: number;
}

function roundButtonWithIcon(
  name: string,
  color: Color,
  size: number,
  icon: Art,
  { widthShare, topShare }: IconPlacement,
  extraParts: readonly PartSource[] = [],
): ComponentSource {
  const [width, x, y] = [size * widthShare, (size * (1 - widthShare)) / 2, size * topShare];
  return button(name, size, size, {
    anchor: [0.5, 0.5],
    parts: [
      picture(roundButtonFace(color, size)),
      picture(icon, { name: 'icon', x, y, width, height: width }),
      ...extraParts,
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
  const iconSize = Math.round(size * 0.61);
  const iconArea = { x: (size - iconSize) / 2, y: size * 0.16, width: iconSize, height: iconSize };
  return button(name, size, size, {
    anchor: [0.5, 0.5],
    button: { sound: '' },
    parts: [
      picture(roundButtonFace(color, size)),
      picture(icon, { name: 'icon', ...iconArea, fit: 'contain' }),
    ],
  });
}

/** Closes a window; its middle lies on the window's upper right corner. */
export const closeButton = (name: string, size = 60): ComponentSource =>
  roundButton(name, '#ee5a4f', size, uiIcon('close', size * 0.6));

/** A small see-through button at the edge of a scene: pause, settings, home, sound. */
export function hudButton(name: string, palette: Palette, iconName: UiIconName, size = 56): ComponentSource {
  const iconPosition = { x: size * 0.1, y: size * 0.1 };
  return button(name, size, size, {
    parts: [
      picture(hudFace(palette, size)),
      picture(uiIcon(iconName, size * 0.8), { name: 'icon', ...iconPosition }),
    ],
  });
}
