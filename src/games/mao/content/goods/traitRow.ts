import { component, darkText, hpBar, place, text } from '#kit';
import { camp } from '../palette.ts';
import { than, thanColors, thanSign } from './than.ts';

/** A number of some goods, beside the same of what is worn. */
export const traitRow = component('TraitRow', 262, 60, {
  controllers: than,
  parts: [
    text('', { name: 'name', y: 0, width: 110, height: 32, ...darkText(camp, 22), align: 'left' }),
    text('', {
      name: 'value',
      x: 100,
      y: 0,
      width: 134,
      height: 32,
      ...darkText(camp, 24),
      align: 'right',
      pages: thanColors,
    }),
    thanSign(236, 0),
    place(hpBar('TraitBar', camp, 262, 16, 'xp'), { name: 'bar', y: 34 }),
  ],
});
