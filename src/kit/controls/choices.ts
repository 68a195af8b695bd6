import type { Art } from '../art/Art.ts';
import { darkerShade } from '../art/color.ts';
import type { Palette } from '../art/Palette.ts';
import { tabFace } from '../art/widgets/buttonFace.ts';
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
    const face = picture(offArt, { pages: { button: { selected: { art: onArt } } } });
    const titleX = offArt.width + size * 0.25;
    const hasTitle = width > titleX;
    const title = text('', {
      name: 'title',
      x: titleX,
      width: width - titleX,
      height: size,
      ...darkText(palette, Math.max(MIN_FONT_SIZE, size * 0.55)),
      align: 'left',
    });
    return button(name, Math.max(width, offArt.width), size, {
      button: { mode },
      controllers: { button: ['up', 'selected'] },
      parts: hasTitle ? [face, title] : [face],
    });
  };
}

export const checkBox = choiceFactory('check', checkBoxFace);
export const switchButton = choiceFactory('check', switchFace);

/** One of several tabs. `place(tab, { selectsPage: ['page', 'hats'] })` makes it open a page of a controller. */
export function tab(name: string, palette: Palette, width: number, height = 58): ComponentSource {
  const fillsTab = { pin: ['stretch', 'stretch'] } as const;
  const background = picture(tabFace(palette, height, false), {
    width,
    ...fillsTab,
    pages: { button: { selected: { art: tabFace(palette, height, true) } } },
  });
  // A selected tab is taller, so its title is higher.
  const [titleY, selectedTitleY] = [5, 2];
  const fontSize = Math.max(MIN_FONT_SIZE, Math.round(height * 0.42));
  const title = text('', {
    name: 'title',
    y: titleY,
    width,
    height: height - 9,
    ...fillsTab,
    ...whiteTextOn(darkerShade(palette.frame), fontSize),
    pages: { button: { selected: { y: selectedTitleY } } },
  });
  return button(name, width, height, {
    button: { mode: 'radio' },
    controllers: { button: ['up', 'selected'] },
    parts: [background, title],
  });
}
