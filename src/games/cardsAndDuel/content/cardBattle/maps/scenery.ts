import type { Art, Color, Palette, StyledPath, TreeKind } from '#kit';
import { scaled, strokedPath, tree } from '#kit';

const ROAD_WIDTH = 130;
const EDGE_WIDTH = 9;

/** Roads that meet: all edges lie below, so that none is seen between them. */
export const drawRoads = (color: Color, edgeColor: Color, ...svgPaths: readonly string[]): StyledPath[] => [
  ...svgPaths.map((d) => strokedPath(edgeColor, ROAD_WIDTH + EDGE_WIDTH * 2, d)),
  ...svgPaths.map((d) => strokedPath(color, ROAD_WIDTH, d)),
];

/** Low enough not to hide who walks before it. */
export const lowTree = (palette: Palette, kind: TreeKind, seed = 1): Art =>
  scaled(0.8, tree(palette, kind, seed));
