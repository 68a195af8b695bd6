import type { PartSource } from '#kit';
import {
  colorPanel,
  colorsByQuality,
  cover,
  darkText,
  picture,
  seaside,
  selectionFrame,
  text,
  windowBackground,
} from '#kit';
import { pondWalk } from '#shell/content/scenes/fishing';
import { framedScene, PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { jade as p } from '../palette.ts';

/** Background of a small window. The ribbon with the title is above its upper edge. */
export const smallWindowBackground = (
  name: string,
  title: string,
  width: number,
  height: number,
): PartSource => windowBackground(`${name}Ground`, p, { title, x: 0, y: 40, width, height: height - 40 });

/** Backdrop of windows that fill the screen. */
export const windowBackdrop = seaside({ ...p, haze: '#e6f7e4', sky: '#7fcfc4', water: '#3f9fa8' });

/** Shown in the pause menu, and in the bag while nothing is selected. */
export const restingAnglerScene = framedScene(pondWalk, {
  ...PAUSE_FRAME,
  groundHeight: 32,
  visibleWidth: 720,
});

/** Pages of the controller `Quality`, from plain to golden. */
export const qualityPages = ['0', '1', '2', '3', '4', '5', '6'] as const;
export const qualityColors = Object.values(colorsByQuality);

const qualityPanels = qualityColors.map((color) => colorPanel(color, p.roundness));
/** The picture for each page of the controller `Quality`: a panel in the colour of this quality. */
const panelByQuality = { Quality: Object.fromEntries(qualityPanels.map((art, i) => [`${i}`, { art }])) };

/** Returns the parts of a card: the item on a panel in the colour of its quality, and its name below. */
export function itemCardParts(width: number, height: number): PartSource[] {
  return [
    cover(colorPanel('#ffffff', p.roundness), 0, 0, width, height),
    cover(qualityPanels[0]!, 6, 6, width - 12, height - 46, { pages: panelByQuality }),
    picture(null, { name: 'icon', x: 14, y: 12, width: width - 28, height: height - 58 }),
    text('', { name: 'title', x: 4, y: height - 40, width: width - 8, height: 36, ...darkText(p, 22) }),
  ];
}

export const selectedCardFrame = (width: number, height: number): PartSource =>
  cover(selectionFrame(p), 0, 0, width, height, { visibleOn: { button: ['selected'] } });

/** Returns the caption of a value. */
export const captionText = (caption: string, x: number, y: number, width: number): PartSource =>
  text(caption, { x, y, width, height: 36, ...darkText(p, 24), align: 'left', alpha: 0.75 });

export const valueText = (name: string, index: number, x: number, y: number, width: number): PartSource =>
  text('', { name, index, x, y, width, height: 36, ...darkText(p, 26), align: 'left' });
