import { addCullingLayer, DisplayObject } from '#engine';
import type { StyledPathData } from '../PackageData.ts';
import { Shape } from '../Shape.ts';
import { drawColoredPath, toColoredPaths } from './ColoredPath.ts';
import { groupIntoPieces } from './groupIntoPieces.ts';

/** Draws SVG paths. Large drawings, such as maps, are split into pieces, and only those on the screen are drawn. */
export class Drawing extends DisplayObject {
  constructor(styledPaths: readonly StyledPathData[]) {
    super();
    this.touchable = false;
    for (const { bounds, paths } of groupIntoPieces(styledPaths.flatMap(toColoredPaths))) {
      // Each piece is a child at its own position, but the paths are in the coordinates of the whole drawing.
      const piece = this.addChild(new Shape()).moveTo(bounds.x, bounds.y);
      piece.setSize(bounds.width, bounds.height);
      piece.pen.translate(-bounds.x, -bounds.y);
      for (const path of paths) drawColoredPath(piece.pen, path);
    }
    if (this.children.length > 1) addCullingLayer(this);
  }
}
