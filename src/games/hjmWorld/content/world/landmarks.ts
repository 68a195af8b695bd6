/*
 * Lists which picture stands where, as plain tuples of art and position. Two helpers turn one
 * point into a whole set of things, so a mine or a garden moves as a unit. bareGround.ts reads
 * both lists and keeps the ground free around every entry, so moving a landmark moves its clearing
 * as well.
 */
import type { Art } from '#kit';
import { barrel, bush, crate, fencePiece, lamp, mineCart, well } from '#kit';
import { wild } from '../palette.ts';
import { bench, choppingBlock, garden, gate, rails, sideFence, signpostTo, woodpile } from './homestead.ts';
import { minePositions } from './worldLayout.ts';

// Landmarks between the hut and the mines. Positions are relative to the hut. None of them is an obstacle.

export type Landmark = readonly [art: Art, x: number, y: number];

/**
 * All offsets are measured from the mine's own position, so these things follow when the mine is
 * moved in the layout.
 */
const landmarksAtMine = ({ x, y }: { x: number; y: number }): Landmark[] => [
  [rails, x + 75, y + 118],
  [mineCart(wild, '#8a90a0'), x + 214, y + 132],
  [lamp(), x - 30, y + 128],
];
/**
 * `x` and `y` are the middle of the garden bed. The entries go from the back fence to the front
 * one. In front, the middle piece is left out for the gate: with the garden at 384, -146 the
 * pieces are at 264 and 424, and the gate is at 384, all at y = -20.
 */
const fencedGarden = (x: number, y: number): Landmark[] => [
  ...[-120, -40, 40].map((offsetX): Landmark => [fencePiece(), x + offsetX, y - 72]),
  [sideFence, x - 124, y + 110],
  [sideFence, x + 124, y + 110],
  [garden, x, y],
  [fencePiece(), x - 120, y + 126],
  [gate, x, y + 126],
  [fencePiece(), x + 40, y + 126],
];

/** Only in the single-player world. With two players the hut is wider, and there are no mines. */
export const soloLandmarks: readonly Landmark[] = [
  [signpostTo('right', '#ffc531'), 250, 400],
  [signpostTo('left', '#9df0ff'), -290, 176],
  ...landmarksAtMine(minePositions.kd_2),
  ...landmarksAtMine(minePositions.kd_3),
  [crate(wild), 1090, -700],
  [crate(wild), -2590, 2090],
  [signpostTo('right', '#ffc531'), 1030, -380],
  [signpostTo('left', '#9df0ff'), -1190, 820],
  [signpostTo('left', '#9df0ff'), -1680, 1010],
  ...fencedGarden(384, -146),
  [bush(wild, 1, true), 640, -150],
  [bush(wild, 2), 706, -116],
  [bush(wild, 3), 610, 96],
  [well(wild), -330, -70],
  [woodpile, -470, -90],
  [choppingBlock, -575, -70],
];

/**
 * The clearing of an entry is 90 by 60 and lies 20 higher than its position, so the bench at -760,
 * 470 has it around -760, 450.
 */
export const landmarks: readonly Landmark[] = [
  [bench, -760, 470],
  [barrel(wild), -670, 462],
  [well(wild), 2560, 560],
  [bench, 2330, 330],
  [woodpile, 1200, 2000],
  [choppingBlock, 1080, 2010],
  [well(wild), -1020, -1740],
  [bench, -840, -1830],
];
