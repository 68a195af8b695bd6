import { closeButton, component, cover, darkText, list, panel, place, ribbonTitle, text } from '#kit';
import { sweets as p } from '../palette.ts';
import { PET_CELL, PetItem } from './pets.ts';

/** A pet with the probability of getting it from an egg. */
export const petWithProbability = component('GlItem', PET_CELL.width, PET_CELL.height + 40, {
  parts: [
    place(PetItem, { name: 'petItem', index: 0, touchable: false }),
    text('', {
      name: 'rateTF',
      index: 1,
      y: PET_CELL.height,
      width: PET_CELL.width,
      height: 38,
      ...darkText(p, 28),
    }),
  ],
});

const ODDS_WINDOW = { width: 1000, height: 540 } as const;
export const OddsWnd = component('OddsWnd', ODDS_WINDOW.width, ODDS_WINDOW.height, {
  parts: [
    list(petWithProbability, {
      name: 'list',
      index: 0,
      x: 46,
      y: 124,
      width: ODDS_WINDOW.width - 92,
      height: 400,
      layout: 'flow',
      gap: 16,
      lineGap: 14,
      select: 'none',
    }),
    place(closeButton('OddsClose'), { name: 'closeBtn', index: 1, x: ODDS_WINDOW.width - 18, y: 54 }),
    // The window moves this panel behind the list, which has to be the first child.
    cover(panel(p), 0, 36, ODDS_WINDOW.width, ODDS_WINDOW.height - 36, { name: 'panel' }),
    ...ribbonTitle(p, '孵化概率', { x: (ODDS_WINDOW.width - 400) / 2, y: 0, width: 400 }),
  ],
});
