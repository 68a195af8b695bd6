import type { Art, PartSource, WindowBackgroundOptions } from '#kit';
import { picture, shape, windowBackground } from '#kit';
import { camp } from '../palette.ts';
import * as campObjects from './camp/campObjects.ts';
import { grass } from './camp/ground.ts';
import { pine, shrub, smallTree, tallTree } from './camp/plants.ts';

/** Covers the widest screens. */
const SCREEN_AREA = { x: -160, width: 1600, height: 720 } as const;

/** Objects that stay visible around a window. */
const borderObjects: readonly (readonly [art: Art, x: number, y: number])[] = [
  [tallTree, 300, 150],
  [pine, 1010, 140],
  [tallTree, 1330, 190],
  [smallTree, -90, 210],
  [campObjects.bigTent(camp.main), 90, 300],
  [campObjects.bigTent('#c99a5c'), 1210, 330],
  [shrub, -40, 400],
  [campObjects.supplies, 120, 500],
  [campObjects.shootingTarget, 1230, 500],
  [pine, 1370, 540],
  [smallTree, -80, 640],
  [campObjects.sandbags, 190, 690],
  [shrub, 420, 705],
  [campObjects.log, 840, 700],
  [campObjects.ammunition, 1110, 680],
  [tallTree, 1320, 715],
];

/** The base, darkened. */
const backdrop = [
  picture(grass, { ...SCREEN_AREA, tiled: true }),
  ...borderObjects.map(([art, x, y]) => picture(art, { x, y })),
  shape('rect', { ...SCREEN_AREA, color: '#24331c', alpha: 0.45 }),
];

/** The background of a full-screen window: the base, the window frame and `extraParts`, as a single part. */
export const campBackground = (
  name: string,
  frame: WindowBackgroundOptions,
  extraParts?: readonly PartSource[],
): PartSource => windowBackground(name, camp, { ...frame, backdrop }, extraParts);
