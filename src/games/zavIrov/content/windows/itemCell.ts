import type { Art, Color, PartSource } from '#kit';
import {
  art,
  coloredSlot,
  colorPanel,
  colorsByQuality,
  cover,
  darkText,
  disc,
  label,
  moved,
  picture,
  slot,
  stroke,
  text,
  uiIcon,
} from '#kit';
import { peak } from '../palette.ts';

export const windowTextStyle = (size = 26) => darkText(peak, size);
export const PRICE_COLOR: Color = '#b0691a';

/** From common to rarest. */
export const qualityColors = Object.values(colorsByQuality).slice(0, 5);
const qualityPages = qualityColors.map((_, i) => `q${i}`);
/** Add this controller to components that show the quality of an item. */
export const qualityController = { quality: qualityPages } as const;
export const qualityPictures = (draw: (color: Color) => Art) => ({
  quality: Object.fromEntries(qualityPages.map((name, i) => [name, { art: draw(qualityColors[i]!) }])),
});
export const qualityPanel = (color: Color) => colorPanel(color, peak.roundness);

/** Marks items that are better than the equipped ones. */
const betterMark = art(
  36,
  36,
  disc(18, 18, 15, '#3fb85a', stroke('#ffffff', 3)) + moved(7, 6, uiIcon('up', 22).svg),
);

const CELL_SIZE = 112;
/** A slot in the bag, in a box or for equipment. It is empty or shows an item on the colour of its quality. */
export const itemCell = label('ItemCellXX', CELL_SIZE, CELL_SIZE, {
  id: 'c06z5i',
  controllers: { quality: ['empty', ...qualityPages], better: ['no', 'yes'] },
  parts: [
    cover(slot(peak), 0, 0, CELL_SIZE, CELL_SIZE, {
      pages: qualityPictures((color) => coloredSlot(color, undefined, peak.roundness)),
    }),
    text('', {
      name: 'title',
      y: 34,
      width: CELL_SIZE,
      height: 44,
      ...windowTextStyle(26),
      alpha: 0.45,
      visibleOn: { quality: ['empty'] },
    }),
    picture(null, { name: 'icon', x: 14, y: 12, width: 84, height: 84, fit: 'contain' }),
    picture(betterMark, { x: 74, y: 4, visibleOn: { better: ['yes'] } }),
  ],
});

/** Two text fields for the attributes of an item. */
export const statFields = (index: number, x: number, y: number, width: number): PartSource[] =>
  [0, 1].map((i) =>
    text('', {
      name: `SXnameTF${i}`,
      index: index + i,
      x,
      y: y + i * 40,
      width,
      height: 40,
      ...windowTextStyle(28),
      align: 'left',
    }),
  );
