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
  const outlines = new GraphicsPath(path).shapePath.shapePrimitives.flatMap(({ shape }) =>
    shape instanceof Polygon ? shape : [],
  );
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
  const { points, closePath } = outline;
  pen.poly(points, closePath);
  const isArea = lineWidth === 0;
  if (isArea) {
    pen.fill(color);
    return;
  }
  pen.stroke({ width: lineWidth, color, join: 'miter', miterLimit: MITER_LIMIT });
  // With `join: 'round'`, the drawing library would add many triangles at every point of a curve. So we only round the
  // sharp corners and the ends.
  const corners = roundJoinsAndCaps(points, closePath, lineWidth / 2);
  for (const corner of corners) pen.poly(corner);
  if (corners.length) pen.fill(color);
}
