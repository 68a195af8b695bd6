import type { GraphicsContext } from 'pixi.js';
import { GraphicsPath, Polygon } from 'pixi.js';
import { Rectangle } from '#engine';
import type { StyledPathData } from '../PackageData.ts';
import { cornersOf, SHARPEST_MITER } from './cornersOf.ts';

/** An area or a line of one colour. */
export interface Form {
  readonly outline: Polygon;
  readonly color: number;
  /** Of a line; without one the whole area is filled. */
  readonly lineWidth: number;
  readonly box: Rectangle;
}

/** What a way draws, from back to front: all its areas, then the lines along them. */
export function formsOf([path, fill, stroke = 0, strokeWidth = 0]: StyledPathData): Form[] {
  const outlines = new GraphicsPath(path).shapePath.shapePrimitives.flatMap(({ shape }) =>
    shape instanceof Polygon ? shape : [],
  );
  const formOf = (outline: Polygon, color: number, lineWidth: number): Form => ({
    outline,
    color,
    lineWidth,
    box: outline.getBounds(new Rectangle()).pad(lineWidth / 2),
  });
  return [
    ...(fill === null ? [] : outlines.map((outline) => formOf(outline, fill, 0))),
    ...(strokeWidth ? outlines.map((outline) => formOf(outline, stroke, strokeWidth)) : []),
  ];
}

/** Lines have round corners and ends. The library's own would cost a fan of triangles at each point of a curve. */
export function drawForm(pen: GraphicsContext, { outline, color, lineWidth }: Form): void {
  const { points, closePath } = outline;
  pen.poly(points, closePath);
  if (!lineWidth) {
    pen.fill(color);
    return;
  }
  pen.stroke({ width: lineWidth, color, join: 'miter', miterLimit: SHARPEST_MITER });
  const corners = cornersOf(points, closePath, lineWidth / 2);
  for (const corner of corners) pen.poly(corner);
  if (corners.length) pen.fill(color);
}
