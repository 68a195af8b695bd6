import { closeButton, component, list, place, ribbonTitle, rimmed, text } from '#kit';
import { sweets as p } from '../palette.ts';
import { PET, PetItem } from './pets.ts';

export const GlItem = component('GlItem', PET.width, PET.height + 40, {
  parts: [
    place(PetItem, { name: 'petItem', index: 0, touchable: false }),
    text('', { name: 'rateTF', index: 1, y: PET.height, width: PET.width, height: 38, ...rimmed(p.hud, 28) }),
  ],
});

const ODDS = { width: 960, height: 660 } as const;
/** Cards over the game: what they lie on is the window's dark ground. */
export const OddsWnd = component('OddsWnd', ODDS.width, ODDS.height, {
  parts: [
    list(GlItem, {
      name: 'list',
      index: 0,
      x: 20,
      y: 150,
      width: ODDS.width - 40,
      height: 400,
      layout: 'flow',
      gap: 16,
      lineGap: 14,
      select: 'none',
    }),
    place(closeButton('OddsClose'), { name: 'closeBtn', index: 1, x: ODDS.width - 60, y: 46 }),
    ...ribbonTitle(p, '孵化概率', { x: (ODDS.width - 400) / 2, y: 0, width: 400 }),
  ],
});
