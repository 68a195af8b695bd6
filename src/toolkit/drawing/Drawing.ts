import { addCullingLayer, DisplayObject } from '#engine';
import type { StyledPathData } from '../PackageData.ts';
import { Shape } from '../Shape.ts';
import { drawColoredPath, toColoredPaths } from './ColoredPath.ts';
import type { DrawingPiece } from './groupIntoPieces.ts';
import { groupIntoPieces } from './groupIntoPieces.ts';

/** Draws SVG paths. Large drawings, such as maps, are split into pieces, and only those on the screen are drawn. */
export class Drawing extends DisplayObject {
  constructor(styledPaths: readonly StyledPathData[]) {
    super();
    this.touchable = false;
    const paths = styledPaths.flatMap(toColoredPaths);
    const pieces = groupIntoPieces(paths);
    for (const piece of pieces) this.addChild(drawPiece(piece));
    // Leaves out the pieces that are not on the screen.
    if (pieces.length > 1) addCullingLayer(this);
  }
}

function drawPiece({ bounds, paths }: DrawingPiece): Shape {
  const shape = new Shape();
  shape.moveTo(bounds.x, bounds.y);
  shape.setSize(bounds.width, bounds.height);
  // The paths are in the coordinates of the whole drawing.
  shape.pen.translate(-bounds.x, -bounds.y);
  for (const path of paths) drawColoredPath(shape.pen, path);
  return shape;
}
