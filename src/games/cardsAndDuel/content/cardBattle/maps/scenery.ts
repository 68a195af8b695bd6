import type { Art, Color, Palette, TreeKind } from '#kit';
import { scaled, tree } from '#kit';
import type { Way } from './MapPlan.ts';

const ROAD = 130;
const EDGE = 9;

const number = (color: Color) => Number.parseInt(color.slice(1), 16);

/** Roads that meet: all edges lie below, so that none is seen between them. */
export const roads = (color: Color, edge: Color, ...ways: readonly string[]): Way[] => [
  ...ways.map((way): Way => [way, null, number(edge), ROAD + EDGE * 2]),
  ...ways.map((way): Way => [way, null, number(color), ROAD]),
];

/** Low enough not to hide who walks before it. */
export const low = (palette: Palette, kind: TreeKind, seed = 1): Art =>
  scaled(0.8, tree(palette, kind, seed));
