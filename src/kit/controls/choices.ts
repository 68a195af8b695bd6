import type { Art } from '../art/Art.ts';
import { darkerShade } from '../art/color.ts';
import type { Palette } from '../art/Palette.ts';
import { tabFace } from '../art/widgets/buttonFace.ts';
import { checkBoxFace, switchFace } from '../art/widgets/switches.ts';
import type { ComponentSource, LookSource, PartSource } from '../describe.ts';
import { button, picture, text } from '../describe.ts';
import { darkText, MIN_FONT_SIZE, whiteTextOn } from './textStyles.ts';

/** Changes a part of a button while the button is selected. */
const whenSelected = (look: LookSource): PartSource['pages'] => ({ button: { selected: look } });

/** A box with a tick. If `width` leaves space beside the box, the button has a title there. */
export const checkBox = (name: string, palette: Palette, size = 44, width = 0): ComponentSource =>
  onOffButton(name, palette, checkBoxFace, size, width);

/** A switch that slides to one side when it is on. It can have a title like a `checkBox`. */
export const switchButton = (name: string, palette: Palette, size = 44, width = 0): ComponentSource =>
  onOffButton(name, palette, switchFace, size, width);

/** A button that is on or off. If `width` leaves space beside the picture, the button has a title there. */
function onOffButton(
  name: string,
  palette: Palette,
  drawSwitchFace: (palette: Palette, size: number, isOn: boolean) => Art,
  size: number,
  width: number,
): ComponentSource {
  const offArt = drawSwitchFace(palette, size, false);
  const onArt = drawSwitchFace(palette, size, true);
  const parts: PartSource[] = [picture(offArt, { pages: whenSelected({ art: onArt }) })];

  const titleX = offArt.width + size * 0.25;
  if (width > titleX) {
    const title = text('', {
      name: 'title',
      x: titleX,
      width: width - titleX,
      height: size,
      ...darkText(palette, Math.max(MIN_FONT_SIZE, size * 0.55)),
      align: 'left',
    });
    parts.push(title);
  }
  return button(name, Math.max(width, offArt.width), size, {
    button: { mode: 'check' },
    controllers: { button: ['up', 'selected'] },
    parts,
  });
}

/** One of several tabs. The selected one is taller than the others. */
export function tab(name: string, palette: Palette, width: number, height = 58): ComponentSource {
  const normalFace = tabFace(palette, height, false);
  const selectedFace = tabFace(palette, height, true);
  const background = picture(normalFace, {
    width,
    pin: ['stretch', 'stretch'],
    pages: whenSelected({ art: selectedFace }),
  });
  const fontSize = Math.max(MIN_FONT_SIZE, Math.round(height * 0.42));
  const title = text('', {
    name: 'title',
    y: 5,
    width,
    height: height - 9,
    pin: ['stretch', 'stretch'],
    ...whiteTextOn(darkerShade(palette.frame), fontSize),
    // The selected tab is taller, so its title is higher.
    pages: whenSelected({ y: 2 }),
  });
  return button(name, width, height, {
    button: { mode: 'radio' },
    controllers: { button: ['up', 'selected'] },
    parts: [background, title],
  });
}
