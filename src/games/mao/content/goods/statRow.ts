import { component, darkText, hpBar, place, text } from '#kit';
import { camp } from '../palette.ts';
import { comparisonArrow, comparisonColors, comparisonController } from './comparison.ts';

/** A stat of an item, compared with the equipped one. */
export const statRow = component('TraitRow', 262, 60, {
  controllers: comparisonController,
  parts: [
    text('', { name: 'name', y: 0, width: 110, height: 32, ...darkText(camp, 22), align: 'left' }),
    text('', {
      name: 'value',
      x: 110,
      y: 0,
      width: 152,
      height: 32,
      ...darkText(camp, 24),
      align: 'right',
      pages: comparisonColors,
    }),
    comparisonArrow(156, 0),
    place(hpBar('TraitBar', camp, 262, 16, 'xp'), { name: 'bar', y: 34 }),
  ],
});
