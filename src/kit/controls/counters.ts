import type { Art } from '../art/Art.ts';
import { icon } from '../art/icon.ts';
import type { Palette } from '../art/Palette.ts';
import { badge, counterBackground } from '../art/widgets/counters.ts';
import { uiIcon } from '../art/widgets/uiIcon.ts';
import type { ComponentSource, PartSource } from '../describe.ts';
import { label, picture, place, text } from '../describe.ts';
import { roundButton } from './buttons.ts';
import { pinnedRight } from './pinned.ts';

/** Height of a counter. Its icon is just as high and wide. */
const COUNTER_HEIGHT_PX = 56;
/** Space around the pill, on which the number is. */
const PILL_MARGIN_PX = 6;
const PILL_HEIGHT_PX = COUNTER_HEIGHT_PX - 2 * PILL_MARGIN_PX;

/** An icon with a number beside it, shown over the scene: `place(coinCounterPill('Coins', p), { title: '128,400' })`. */
export function counterPill(name: string, palette: Palette, iconArt: Art, width = 180): ComponentSource {
  return label(name, width, COUNTER_HEIGHT_PX, {
    parts: counterParts(palette, iconArt, { width, rightMargin: 18 }),
  });
}

/** Returns the parts of a counter. `rightMargin` is the space between the number and the right end. */
function counterParts(
  palette: Palette,
  iconArt: Art,
  { width, rightMargin }: { readonly width: number; readonly rightMargin: number },
): PartSource[] {
  const pill = picture(counterBackground(palette, PILL_HEIGHT_PX), {
    x: PILL_MARGIN_PX,
    y: PILL_MARGIN_PX,
    width: width - PILL_MARGIN_PX,
    pin: ['stretch', 'start'],
  });
  const iconSize = COUNTER_HEIGHT_PX;
  const iconPart = picture(iconArt, { name: 'icon', width: iconSize, height: iconSize });
  const number = text('0', {
    name: 'title',
    x: iconSize + 2,
    y: PILL_MARGIN_PX,
    width: width - iconSize - rightMargin,
    height: PILL_HEIGHT_PX,
    pin: ['stretch', 'start'],
    size: 26,
    color: '#ffffff',
    align: 'center',
    valign: 'middle',
    autoSize: 'shrink',
  });
  return [pill, iconPart, number];
}

/** Shows how many coins the player has. */
export const coinCounterPill = (name: string, palette: Palette, width?: number): ComponentSource =>
  counterPill(name, palette, icon('noto:coin', 56), width);

/** Shows how many gems the player has. */
export const gemCounterPill = (name: string, palette: Palette, width?: number): ComponentSource =>
  counterPill(name, palette, icon('noto:gem-stone', 56), width);

/** A counter with a plus button, "addBtn", to get more. */
export function topUpCounterPill(name: string, palette: Palette, iconArt: Art, width = 210): ComponentSource {
  const buttonSize = 40;
  const buttonArea = buttonSize + 4;
  const counter = counterParts(palette, iconArt, { width, rightMargin: buttonArea });
  const addButton = place(roundButton(`${name}Add`, '#55c04a', buttonSize, uiIcon('plus', 24)), {
    name: 'addBtn',
    x: width - buttonArea / 2,
    y: COUNTER_HEIGHT_PX / 2,
    ...pinnedRight,
  });
  return label(name, width, COUNTER_HEIGHT_PX, { parts: [...counter, addButton] });
}

/** The red badge with the number of new items, placed at the corner of a button. */
export function numberBadge(name: string, size = 32): ComponentSource {
  const width = size + 8;
  return label(name, width, size, {
    anchor: [0.5, 0.5],
    parts: [
      picture(badge(size), { width, pin: ['stretch', 'start'] }),
      text('1', {
        name: 'title',
        width,
        height: size - 1,
        pin: ['stretch', 'start'],
        size: size * 0.66,
        color: '#ffffff',
        align: 'center',
        valign: 'middle',
      }),
    ],
  });
}
