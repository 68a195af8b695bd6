import type { Art, Color, Palette, StyledPath, TreeKind } from '#kit';
import { scaled, strokedPath, tree } from '#kit';

const ROAD_WIDTH = 130;
const EDGE_WIDTH = 9;

/** Draws roads. All edges are below all roads, so that crossings have no edges. */
export const drawRoads = (color: Color, edgeColor: Color, ...svgPaths: readonly string[]): StyledPath[] => [
  ...svgPaths.map((d) => strokedPath(edgeColor, ROAD_WIDTH + EDGE_WIDTH * 2, d)),
  ...svgPaths.map((d) => strokedPath(color, ROAD_WIDTH, d)),
];

/** A tree that is low enough not to hide a fighter in front of it. */
export const lowTree = (palette: Palette, kind: TreeKind, seed = 1): Art =>
  scaled(0.8, tree(palette, kind, seed));
