import type { Art, Color, Palette, StyledPath, TreeKind } from '#kit';
import { scaled, strokedPath, tree } from '#kit';

const ROAD = 130;
const EDGE = 9;

/** Roads that meet: all edges lie below, so that none is seen between them. */
export const roads = (color: Color, edge: Color, ...ways: readonly string[]): StyledPath[] => [
  ...ways.map((way) => strokedPath(edge, ROAD + EDGE * 2, way)),
  ...ways.map((way) => strokedPath(color, ROAD, way)),
];

/** Low enough not to hide who walks before it. */
export const low = (palette: Palette, kind: TreeKind, seed = 1): Art =>
  scaled(0.8, tree(palette, kind, seed));
