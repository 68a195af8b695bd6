import { addCullingLayer, DisplayObject } from '#engine';
import type { StyledPathData } from '../PackageData.ts';
import { Shape } from '../Shape.ts';
import { drawForm, formsOf } from './Form.ts';
import { piecesOf } from './piecesOf.ts';

/** Ways that the game draws itself. Of a whole map only those pieces are drawn that lie on the screen. */
export class Drawing extends DisplayObject {
  constructor(paths: readonly StyledPathData[]) {
    super();
    this.touchable = false;
    for (const { box, forms } of piecesOf(paths.flatMap(formsOf))) {
      const piece = this.addChild(new Shape()).moveTo(box.x, box.y);
      piece.setSize(box.width, box.height);
      piece.pen.translate(-box.x, -box.y);
      for (const form of forms) drawForm(piece.pen, form);
    }
    if (this.children.length > 1) addCullingLayer(this);
  }
}
