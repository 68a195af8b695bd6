import type { Art } from '../art/Art.ts';
import { darkerShade } from '../art/color.ts';
import type { Palette } from '../art/Palette.ts';
import { buttonColor, tabFace } from '../art/widgets/buttonFace.ts';
import { checkBoxFace, switchFace } from '../art/widgets/switches.ts';
import type { ComponentSource } from '../describe.ts';
import { button, picture, text } from '../describe.ts';
import { darkText, MIN_FONT_SIZE, whiteTextOn } from './textStyles.ts';

type DrawFace = (palette: Palette, size: number, isOn: boolean) => Art;

/**
 * Returns a function that creates buttons which are on or off. If `width` leaves space beside the picture, the button
 * has a title there.
 */
function choiceFactory(mode: 'check' | 'radio', drawFace: DrawFace) {
  return (name: string, palette: Palette, size = 44, width = 0): ComponentSource => {
    const [offArt, onArt] = [drawFace(palette, size, false), drawFace(palette, size, true)];
    const titleX = offArt.width + size * 0.25;
    return button(name, Math.max(width, offArt.width), size, {
      button: { mode },
      controllers: { button: ['up', 'selected'] },
      parts: [
        picture(offArt, { pages: { button: { selected: { art: onArt } } } }),
        ...(width > titleX
          ? [
              text('', {
                name: 'title',
                x: titleX,
                width: width - titleX,
                height: size,
                ...darkText(palette, Math.max(MIN_FONT_SIZE, size * 0.55)),
                align: 'left' as const,
              }),
            ]
          : []),
      ],
    });
  };
}

export const checkBox = choiceFactory('check', checkBoxFace);
export const switchButton = choiceFactory('check', switchFace);

/** One of several tabs. `place(tab, { selectsPage: ['page', 'hats'] })` makes it open a page of a controller. */
export function tab(name: string, palette: Palette, width: number, height = 58): ComponentSource {
  const fontSize = Math.max(MIN_FONT_SIZE, Math.round(height * 0.42));
  const titleArea = { y: 5, width, height: height - 9, pin: ['stretch', 'stretch'] as const };
  return button(name, width, height, {
    button: { mode: 'radio' },
    controllers: { button: ['up', 'selected'] },
    parts: [
      picture(tabFace(palette, height, false), {
        width,
        pin: ['stretch', 'stretch'],
        pages: { button: { selected: { art: tabFace(palette, height, true) } } },
      }),
      text('', {
        name: 'title',
        ...titleArea,
        ...whiteTextOn(buttonColor(palette, 'subtle'), fontSize),
        outlineColor: darkerShade(darkerShade(palette.frame)),
        pages: { button: { selected: { y: 2 } } },
      }),
    ],
  });
}
