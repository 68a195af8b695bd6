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
export function toColoredPaths([path, fill, stroke = 0, strokeWidth = 0]: StyledPathData): ColoredPath[] {
  const { shapePrimitives } = new GraphicsPath(path).shapePath;
  // SVG paths only result in polygons, but the compiler doesn't know that.
  const outlines = shapePrimitives.map(({ shape }) => shape).filter((shape) => shape instanceof Polygon);
  const areas = fill === null ? [] : outlines.map((outline) => createPath(outline, fill, 0));
  const lines = strokeWidth ? outlines.map((outline) => createPath(outline, stroke, strokeWidth)) : [];
  return [...areas, ...lines];
}

function createPath(outline: Polygon, color: number, lineWidth: number): ColoredPath {
  const bounds = outline.getBounds(new Rectangle()).pad(lineWidth / 2);
  return { outline, color, lineWidth, bounds };
}

/** Draws an area, or a line with round corners and ends. */
export function drawColoredPath(pen: GraphicsContext, { outline, color, lineWidth }: ColoredPath): void {
  const { points, closePath: isClosed } = outline;
  pen.poly(points, isClosed);
  const isArea = lineWidth === 0;
  if (isArea) {
    pen.fill(color);
    return;
  }
  // With `join: 'round'`, the drawing library would add many triangles at every point of a curve. So the line is drawn
  // with plain corners, and round shapes are added only to its sharp corners and its ends.
  pen.stroke({ width: lineWidth, color, join: 'miter', miterLimit: MITER_LIMIT });
  const roundShapes = roundJoinsAndCaps(points, isClosed, lineWidth / 2);
  for (const shape of roundShapes) pen.poly(shape);
  if (roundShapes.length) pen.fill(color);
}
