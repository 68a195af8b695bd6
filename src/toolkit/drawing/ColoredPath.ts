import type { GraphicsContext } from 'pixi.js';
import { GraphicsPath, Polygon } from 'pixi.js';
import { Rectangle } from '#engine';
import type { StyledPathData } from '../PackageData.ts';
import { MITER_LIMIT, roundJoinsAndCaps } from './roundJoinsAndCaps.ts';

/** A filled area or a line in one colour. */
export interface ColoredPath {
  readonly outline: Polygon;
  readonly color: number;
  /** 0 for a filled area. */
  readonly lineWidth: number;
  readonly bounds: Rectangle;
}

/** Splits an SVG path into the areas and lines that it draws, from back to front: first all areas, then all lines. */
export function toColoredPaths(data: StyledPathData): ColoredPath[] {
  const [path, fill, stroke = 0, strokeWidth = 0] = data;
  const outlines = outlinesOf(path);
  const isFilled = fill !== null;
  const hasStroke = strokeWidth > 0;
  const areas = isFilled ? outlines.map((outline) => createPath(outline, fill)) : [];
  const lines = hasStroke ? outlines.map((outline) => createPath(outline, stroke, strokeWidth)) : [];
  return [...areas, ...lines];
}

function outlinesOf(path: string): Polygon[] {
  const { shapePrimitives } = new GraphicsPath(path).shapePath;
  // SVG paths only result in polygons, but the compiler doesn't know that.
  return shapePrimitives.map(({ shape }) => shape).filter((shape) => shape instanceof Polygon);
}

function createPath(outline: Polygon, color: number, lineWidth = 0): ColoredPath {
  const bounds = outline.getBounds(new Rectangle()).pad(lineWidth / 2);
  return { outline, color, lineWidth, bounds };
}

/** Draws an area or a line. */
export function drawColoredPath(pen: GraphicsContext, path: ColoredPath): void {
  const { outline, color, lineWidth } = path;
  pen.poly(outline.points, outline.closePath);
  const isLine = lineWidth > 0;
  if (isLine) drawRoundLine(pen, path);
  else pen.fill(color);
}

/** Draws a line along the current outline, then covers its ends and sharp corners with round shapes. */
function drawRoundLine(pen: GraphicsContext, { outline, color, lineWidth }: ColoredPath): void {
  // With `join: 'round'`, the drawing library would add many triangles to every point of a curve.
  pen.stroke({ width: lineWidth, color, join: 'miter', miterLimit: MITER_LIMIT });
  const roundShapes = roundJoinsAndCaps(outline.points, outline.closePath, lineWidth / 2);
  if (roundShapes.length === 0) return;
  for (const shape of roundShapes) pen.poly(shape);
  pen.fill(color);
}
