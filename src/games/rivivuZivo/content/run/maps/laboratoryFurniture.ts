/*
 * Draws the laboratory's furniture, sized in cells by the helpers from the shared furniture
 * module. Only the experiment table is a scaled kit shape; the others are layered SVG strings,
 * painted from back to front.
 */
import {
  artAt,
  box,
  disc,
  fineline,
  groundShadow,
  labBench,
  line,
  outlined,
  oval,
  palettes,
  path,
  scaled,
  slab,
} from '#kit';
import { oneCellFurniture, twoCellFurniture } from './furniture.ts';

export const experimentTable = twoCellFurniture(scaled(0.76, labBench(palettes.laboratory)), 84);

/**
 * The base and lid are painted last, so that they cover the ends of the glass and the lower edge
 * of the liquid.
 */
export const liquidTank = oneCellFurniture(
  artAt(
    -42,
    -122,
    84,
    130,
    groundShadow(38, 8) +
      box(-31, -104, 62, 92, 20, '#9df0c8', outlined) +
      box(-26, -70, 52, 56, 14, '#4fd69a') +
      disc(-10, -50, 5, '#d4ffe9') +
      disc(9, -36, 7, '#d4ffe9') +
      disc(4, -62, 4, '#d4ffe9') +
      line('M-20 -92 V-60', '#ffffff', 6, 0.7) +
      slab(-36, -20, 72, 22, 6, '#7f97a6') +
      slab(-36, -116, 72, 18, 6, '#7f97a6'),
  ),
  96,
);

/**
 * The stand spans y -60 to -46, overlapping both the monitor and the desk by 2, so no gap shows.
 */
export const computer = oneCellFurniture(
  artAt(
    -42,
    -112,
    84,
    120,
    groundShadow(40, 8) +
      slab(-38, -48, 76, 50, 5, '#e4edf2') +
      line('M-24 -24 h20 M4 -24 h20', '#9db4c2', 5) +
      box(-7, -60, 14, 14, 2, '#56697c', fineline) +
      box(-32, -106, 64, 48, 6, '#3d4c5c', outlined) +
      box(-25, -99, 50, 34, 3, '#37c9b0') +
      line('M-19 -80 h9 l6 -12 l8 22 l6 -10 h9', '#eafff8', 4),
  ),
  84,
);

export const chemicalDrum = oneCellFurniture(
  artAt(
    -42,
    -84,
    84,
    92,
    groundShadow(34, 8) +
      slab(-29, -70, 58, 72, 9, '#ffc83d') +
      oval(0, -69, 28, 9, '#ffe07a', outlined) +
      line('M-27 -50 H27 M-27 -8 H27', '#b9832a', 5) +
      path('M0 -44 L15 -17 H-15z', '#3a3230') +
      line('M0 -35 V-27', '#ffe07a', 4) +
      disc(0, -21, 2.4, '#ffe07a'),
  ),
);
