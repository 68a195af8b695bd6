import type { Art, PartSource, WindowBackgroundSource } from '#kit';
import { picture, shape, windowBackground } from '#kit';
import { camp } from '../palette.ts';
import { grass } from './camp/ground.ts';
import { pine, shrub, smallTree, tallTree } from './camp/plants.ts';
import * as things from './camp/things.ts';

/** As wide as the widest screens. */
const SCREEN = { x: -160, width: 1600, height: 720 } as const;

/** What stands at the edges, where a window leaves room. */
const standing: readonly (readonly [what: Art, x: number, y: number])[] = [
  [tallTree, 300, 150],
  [pine, 1010, 140],
  [tallTree, 1330, 190],
  [smallTree, -90, 210],
  [things.bigTent(camp.main), 90, 300],
  [things.bigTent('#c99a5c'), 1210, 330],
  [shrub, -40, 400],
  [things.stores, 120, 500],
  [things.target, 1230, 500],
  [pine, 1370, 540],
  [smallTree, -80, 640],
  [things.sandbags, 190, 690],
  [shrub, 420, 705],
  [things.log, 840, 700],
  [things.ammunition, 1110, 680],
  [tallTree, 1320, 715],
];

/** The camp in the shade. */
const backdrop = [
  picture(grass, { ...SCREEN, tiled: true }),
  ...standing.map(([what, x, y]) => picture(what, { x, y })),
  shape('rect', { ...SCREEN, color: '#24331c', alpha: 0.45 }),
];

/** All that lies beneath a window's own parts, as one child. */
export const campGround = (
  name: string,
  frame: WindowBackgroundSource,
  more?: readonly PartSource[],
): PartSource => windowBackground(name, camp, { ...frame, backdrop }, more);
