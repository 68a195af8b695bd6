import type { Art } from '../art/Art.ts';
import type { Color } from '../art/color.ts';
import { darkerShade } from '../art/color.ts';
import { withTopLeftOrigin } from '../art/compose.ts';
import type { Palette } from '../art/Palette.ts';
import type { ButtonKind } from '../art/widgets/buttonFace.ts';
import {
  buttonColor,
  buttonDepth,
  buttonFace,
  hudButtonFace,
  roundButtonFace,
} from '../art/widgets/buttonFace.ts';
import type { UiIconName } from '../art/widgets/uiIcon.ts';
import { uiIcon } from '../art/widgets/uiIcon.ts';
import type { ComponentSource, PartSource } from '../describe.ts';
import { button, picture, text } from '../describe.ts';
import { MIN_FONT_SIZE, whiteTextOn } from './textStyles.ts';

/** Something that the player needs before the button does its work, such as enough coins. */
interface Requirement {
  readonly controller: string;
  /**
   * The button's title on each page of the controller. On the first page, the requirement is met. Undefined keeps the
   * title.
   */
  readonly titlesByPage: Readonly<Record<string, string | undefined>>;
}

/**
 * Returns a function that creates buttons with a title and an optional icon. A button moves down when pressed and is
 * grey when disabled. If the requirement is not met, the button is grey, too, but can still be pressed.
 */
function titledButtonFactory(kind: ButtonKind, requirement?: Requirement) {
  const [metPage = '', ...unmetPages] = Object.keys(requirement?.titlesByPage ?? {});
  /** Wraps a value as `{ [controller]: value }` if the button has a requirement. */
  const byRequirement = <Value>(value: Value) => requirement && { [requirement.controller]: value };
  return (name: string, palette: Palette, width: number, height: number, icon?: Art): ComponentSource => {
    const color = buttonColor(palette, kind);
    const grey = buttonColor(palette, 'grey');
    const depth = buttonDepth(height);
    /** Distance by which the icon and the title move down with the pressed button. */
    const pressedOffset = depth - 2;

    const faceArt = (faceColor: Color, pressed = false) =>
      buttonFace(faceColor, height, palette.roundness, pressed);
    const background = (faceColor: Color, pages: readonly string[]) =>
      picture(faceArt(faceColor), {
        width,
        pin: ['stretch', 'stretch'],
        visibleOn: byRequirement(pages),
        pages: { button: { down: { art: faceArt(faceColor, true) }, disabled: { art: faceArt(grey) } } },
      });

    const sideMargin = height * 0.22;
    const iconSize = height * 0.56;
    const iconY = (height - depth - iconSize) / 2;
    const iconParts = icon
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
      : [];

    const iconSpace = icon ? iconSize + height * 0.1 : 0;
    const greyOutline = { outlineColor: darkerShade(grey) };
    const unmetTitles = unmetPages.map(
      (page) => [page, { ...greyOutline, text: requirement?.titlesByPage[page] }] as const,
    );
    const title = text(requirement?.titlesByPage[metPage] ?? '', {
      name: 'title',
      x: sideMargin + iconSpace,
      width: width - sideMargin * 2 - iconSpace,
      height: height - depth,
      pin: ['stretch', 'stretch'],
      pages: {
        button: { down: { y: pressedOffset }, disabled: { alpha: 0.8, ...greyOutline } },
        ...byRequirement(Object.fromEntries(unmetTitles)),
      },
      ...whiteTextOn(color, Math.max(MIN_FONT_SIZE, Math.round(height * 0.43))),
    });

    return button(name, width, height, {
      controllers: {
        ...byRequirement([metPage, ...unmetPages]),
        button: ['up', 'down', 'disabled'],
      },
      parts: [
        background(color, [metPage]),
        ...(requirement ? [background(grey, unmetPages)] : []),
        ...iconParts,
        title,
      ],
    });
  };
}

/** For the main action of a screen. */
export const primaryButton = titledButtonFactory('primary');
export const normalButton = titledButtonFactory('normal');
/** For actions that are rarely needed. */
export const subtleButton = titledButtonFactory('subtle');
/**
 * With `followsParent: ['purse']`, the button turns grey when the parent's controller "purse" is on the page "short",
 * because the player can't afford the item.
 */
export const buyButton = titledButtonFactory('buy', {
  controller: 'purse',
  titlesByPage: { enough: undefined, short: undefined },
});
export const dangerButton = titledButtonFactory('danger');
/**
 * For a main action. The title names what is missing:
 *
 *     requirementButton({ controller: 'state', titlesByPage: { ready: '合成', coins: '金币不足' } })
 */
export const requirementButton = (requirement: Requirement) => titledButtonFactory('primary', requirement);

/** A round button with an icon. Large ones are placed near the player's thumbs. */
export const roundButton = (name: string, color: Color, size: number, icon: Art): ComponentSource =>
  roundButtonWithIcon(name, color, size, icon, { widthShare: 0.6, topMarginShare: 0.1825 });

/** A round button with a title below its icon. The lower edge stays free for a keyboard hint. */
export const captionedButton = (
  name: string,
  color: Color,
  size: number,
  icon: Art,
  title: string,
): ComponentSource =>
  roundButtonWithIcon(name, color, size, icon, { widthShare: 0.52, topMarginShare: 0.05 }, [
    text(title, {
      name: 'title',
      x: -20,
      y: size * 0.55,
      width: size + 40,
      height: 36,
      ...whiteTextOn(color, 26),
    }),
  ]);

/** Width of an icon and its distance from the upper edge, as fractions of the button's size. */
interface IconPlacement {
  readonly widthShare: number;
  readonly topMarginShare: number;
}

/** A round button with its icon and further parts, which are drawn over the icon. */
function roundButtonWithIcon(
  name: string,
  color: Color,
  size: number,
  icon: Art,
  { widthShare, topMarginShare }: IconPlacement,
  extraParts: readonly PartSource[] = [],
): ComponentSource {
  const iconSize = size * widthShare;
  const iconPosition = { x: (size * (1 - widthShare)) / 2, y: size * topMarginShare };
  return button(name, size, size, {
    anchor: [0.5, 0.5],
    parts: [
      picture(roundButtonFace(color, size)),
      picture(icon, { name: 'icon', ...iconPosition, width: iconSize, height: iconSize }),
      ...extraParts,
    ],
  });
}

/**
 * An attack button without a click sound, because the attack has its own sound. If `icon` is null, code sets the
 * picture of the equipped weapon.
 */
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

/**
 * Closes a window. Its centre is on the upper right corner of the window. The button also reacts to presses just outside
 * its face.
 */
export function closeButton(name: string, faceSize = 60): ComponentSource {
  const face = roundButton(name, '#ee5a4f', faceSize, uiIcon('close', faceSize * 0.6));
  const margin = Math.round(faceSize * 0.13);
  const size = faceSize + margin * 2;
  const parts = face.parts.map((part) => ({ ...part, x: (part.x ?? 0) + margin, y: (part.y ?? 0) + margin }));
  return { ...face, width: size, height: size, parts };
}

/** A small translucent button at the edge of a scene: pause, settings, home, sound. */
export function hudButton(name: string, palette: Palette, iconName: UiIconName, size = 56): ComponentSource {
  const iconPosition = { x: size * 0.1, y: size * 0.1 };
  return button(name, size, size, {
    parts: [
      picture(hudButtonFace(palette, size)),
      picture(uiIcon(iconName, size * 0.8), { name: 'icon', ...iconPosition }),
    ],
  });
}

/** A button like `hudButton` that shows the privacy notice. */
export function privacyButton(name: string, palette: Palette, size = 56): ComponentSource {
  return button(name, size, size, {
    parts: [
      picture(hudButtonFace(palette, size)),
      text('隐私', {
        width: size,
        height: size,
        ...whiteTextOn(palette.hud, Math.max(MIN_FONT_SIZE, size * 0.4)),
      }),
    ],
  });
}
