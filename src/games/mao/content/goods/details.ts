/*
 * Builds the block of item details as a list of parts for a window to spread into its own. The
 * parts start empty and are filled by name. The colour of `about` and the arrow depend on the
 * controller `than`, so the window has to declare `comparisonController`. The block is 144 + 84 =
 * 228 high.
 */
import type { PartSource } from '#kit';
import { cover, darkText, icon, innerPanel, picture, text } from '#kit';
import { camp } from '../palette.ts';
import { comparisonArrow, comparisonColors } from './comparison.ts';
import { pawCoin } from './itemPictures.ts';
import { qualityBackground } from './quality.ts';

/** The details of an item, with the parts "icon", "name", "price", "weight" and "info". "about" is its main stat. */
export function goodsDetails(x: number, y: number, width: number): PartSource[] {
  // The quality background is 230 wide, and 20 stay free beside it.
  const textX = x + 250;
  const textWidth = width - 250;
  // The 44 leave room for the symbol before the value. With x 0 and width 600, `weight` covers 294
  // to 378, `about` 380 to 570 and the arrow 574 to 600. A width of 410 or less leaves nothing for
  // `about`.
  const valueStyle = { width: textWidth - 44, height: 36, ...darkText(camp, 26), align: 'left' } as const;
  return [
    qualityBackground(x, y, 230, 130),
    picture(null, { name: 'icon', x: x + 12, y: y + 12, width: 206, height: 104 }),
    text('', {
      name: 'name',
      x: textX,
      y,
      width: textWidth,
      height: 40,
      ...darkText(camp, 28),
      align: 'left',
    }),
    picture(pawCoin(34), { x: textX, y: y + 48 }),
    text('', { name: 'price', x: textX + 44, y: y + 47, ...valueStyle, color: '#b0691a' }),
    picture(icon('game-icons:weight', 32, camp.ink), { x: textX, y: y + 92 }),
    text('', { name: 'weight', x: textX + 44, y: y + 90, ...valueStyle, width: 84 }),
    text('', {
      name: 'about',
      x: textX + 130,
      y: y + 90,
      width: textWidth - 160,
      height: 36,
      ...darkText(camp, 24),
      align: 'right',
      pages: comparisonColors,
    }),
    comparisonArrow(x + width - 26, y + 92),
    cover(innerPanel(camp), x, y + 144, width, 84),
    text('', { name: 'info', x: x + 12, y: y + 146, width: width - 24, height: 80, ...darkText(camp, 24) }),
  ];
}
