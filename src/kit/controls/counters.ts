import type { Art } from '../art/Art.ts';
import { icon } from '../art/icon.ts';
import type { Palette } from '../art/Palette.ts';
import { badge, counterBackground } from '../art/widgets/counters.ts';
import { uiIcon } from '../art/widgets/uiIcon.ts';
import type { ComponentSource } from '../describe.ts';
import { label, picture, place, text } from '../describe.ts';
import { roundButton } from './buttons.ts';
import { pinnedRight } from './pinned.ts';

const PILL_HEIGHT_PX = 44;
/** Distance by which the icon is taller than the pill, above and below. */
const ICON_OVERHANG_PX = 6;

/** An icon with a number beside it, shown over the scene: `place(coinPill, { title: '128,400' })`. */
export function counterPill(name: string, palette: Palette, iconArt: Art, width = 180): ComponentSource {
  const iconSize = PILL_HEIGHT_PX + ICON_OVERHANG_PX * 2;
  return label(name, width, iconSize, {
    parts: [
      picture(counterBackground(palette, PILL_HEIGHT_PX), {
        x: ICON_OVERHANG_PX,
        y: ICON_OVERHANG_PX,
        width: width - ICON_OVERHANG_PX,
        pin: ['stretch', 'start'],
      }),
      picture(iconArt, { name: 'icon', width: iconSize, height: iconSize }),
      text('0', {
        name: 'title',
        x: iconSize + 2,
        y: ICON_OVERHANG_PX,
        width: width - iconSize - 18,
        height: PILL_HEIGHT_PX,
        pin: ['stretch', 'start'],
        size: 26,
        color: '#ffffff',
        align: 'center',
        valign: 'middle',
        autoSize: 'shrink',
      }),
    ],
  });
}

export const coinPill = (name: string, palette: Palette, width?: number): ComponentSource =>
  counterPill(name, palette, icon('noto:coin', 56), width);

export const gemPill = (name: string, palette: Palette, width?: number): ComponentSource =>
  counterPill(name, palette, icon('noto:gem-stone', 56), width);

/** A counter with a plus button, "addBtn", to get more. */
export function topUpPill(name: string, palette: Palette, iconArt: Art, width = 210): ComponentSource {
  const counter = counterPill(name, palette, iconArt, width);
  const addButton = roundButton(`${name}Add`, '#55c04a', 40, uiIcon('plus', 24));
  return {
    ...counter,
    parts: [
      ...counter.parts.map((part) =>
        part.name === 'title' ? { ...part, width: (part.width ?? 0) - 26 } : part,
      ),
      place(addButton, { name: 'addBtn', x: width - 22, y: counter.height / 2, ...pinnedRight }),
    ],
  };
}

/** The red badge with the number of new items, placed at the corner of a button. */
export function badgeMark(name: string, size = 32): ComponentSource {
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
