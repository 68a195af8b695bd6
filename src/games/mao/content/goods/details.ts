import type { PartSource } from '#kit';
import { cover, darkText, icon, innerPanel, picture, text } from '#kit';
import { camp } from '../palette.ts';
import { qualityField } from './quality.ts';
import { thanColors, thanSign } from './than.ts';
import { pawCoin } from './wares.ts';

/** What a window tells of some goods: "icon", "name", "price", "weight", "info", and what it does as "about". */
export function goodsDetails(x: number, y: number, width: number): PartSource[] {
  const right = x + 250;
  const rest = width - 250;
  const value = { width: rest - 44, height: 36, ...darkText(camp, 26), align: 'left' } as const;
  return [
    qualityField(x, y, 230, 130),
    picture(null, { name: 'icon', x: x + 12, y: y + 12, width: 206, height: 104 }),
    text('', { name: 'name', x: right, y, width: rest, height: 40, ...darkText(camp, 28), align: 'left' }),
    picture(pawCoin(34), { x: right, y: y + 48 }),
    text('', { name: 'price', x: right + 44, y: y + 47, ...value, color: '#b0691a' }),
    picture(icon('game-icons:weight', 32, camp.ink), { x: right, y: y + 92 }),
    text('', { name: 'weight', x: right + 44, y: y + 90, ...value, width: 84 }),
    text('', {
      name: 'about',
      x: right + 130,
      y: y + 90,
      width: rest - 160,
      height: 36,
      ...darkText(camp, 24),
      align: 'right',
      pages: thanColors,
    }),
    thanSign(x + width - 26, y + 92),
    cover(innerPanel(camp), x, y + 144, width, 84),
    text('', { name: 'info', x: x + 12, y: y + 146, width: width - 24, height: 80, ...darkText(camp, 24) }),
  ];
}
