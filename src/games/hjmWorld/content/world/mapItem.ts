import type { Art } from '#kit';
import { cracks, label, picture, scaled, shake } from '#kit';
import { CELL } from '../goods/blocks.ts';
import { overHead, showCut } from './bars.ts';

const cracked = ([1, 2, 3] as const).map((stage): Art => scaled(CELL / 80, cracks(stage)));

/** Whatever stands on one cell of the world. */
export const mapItem = label('MapItem', CELL, CELL, {
  id: 'lugbnq',
  clickThrough: true,
  controllers: { c1: ['whole', 'broken'], ph: ['0', '1', '2', '3'] },
  parts: [
    picture(null, {
      name: 'icon',
      index: 0,
      x: CELL / 2,
      y: CELL,
      width: CELL,
      height: CELL,
      anchor: [0.5, 1],
      pages: { c1: { broken: { alpha: 0 } } },
    }),
    picture(cracked[0]!, {
      name: 'p',
      index: 2,
      visibleOn: { ph: ['1', '2', '3'] },
      pages: { ph: { 2: { art: cracked[1]! }, 3: { art: cracked[2]! } } },
    }),
    ...overHead(CELL / 2, 0, 3),
  ],
  transitions: {
    // On the thing itself: over it may stand the name of another one.
    cutHpShow: showCut(44),
    hurt: shake('icon', CELL / 2, 6),
  },
});
