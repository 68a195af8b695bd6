import type { Art } from '#kit';
import { cracks, label, picture, scaled, shake } from '#kit';
import { CELL_SIZE } from '../goods/blocks.ts';
import { damageTransition, labelsAbove } from './labelsAbove.ts';

const crackPictures = ([1, 2, 3] as const).map((stage): Art => scaled(CELL_SIZE / 80, cracks(stage)));

/** A block in a cell of the world. */
export const worldBlock = label('MapItem', CELL_SIZE, CELL_SIZE, {
  id: 'lugbnq',
  clickThrough: true,
  controllers: { c1: ['whole', 'broken'], ph: ['0', '1', '2', '3'] },
  parts: [
    picture(null, {
      name: 'icon',
      index: 0,
      x: CELL_SIZE / 2,
      y: CELL_SIZE,
      width: CELL_SIZE,
      height: CELL_SIZE,
      anchor: [0.5, 1],
      pages: { c1: { broken: { alpha: 0 } } },
    }),
    picture(crackPictures[0]!, {
      name: 'p',
      index: 2,
      visibleOn: { ph: ['1', '2', '3'] },
      pages: { ph: { 2: { art: crackPictures[1]! }, 3: { art: crackPictures[2]! } } },
    }),
    ...labelsAbove(CELL_SIZE / 2, 0, 3),
  ],
  transitions: {
    // The damage is shown on the block, because another block's name may be above it.
    cutHpShow: damageTransition(44),
    hurt: shake('icon', CELL_SIZE / 2, 6),
  },
});
