import { DisplayObject } from './DisplayObject.ts';
import type { Face } from './Face.ts';
import { stage } from './Stage.ts';

/**
 * A display object with a face of its own: a picture, a text, a jointed figure.
 *
 * Its faces are made when it is about to be drawn, so an object off the screen, or in a test without one,
 * has none. Call `redraw()` when the face changes; moving, scaling and tinting need nothing.
 */
export abstract class Drawn extends DisplayObject {
  override renderPipeId = 'face';

  /** The screen's `pixelRatio` that the faces were made for; 0 when they must be made anew in any case. */
  private madeFor = 0;
  private drawn: readonly Face[] = [];
  /** How many corners the faces have: the renderer keeps just that much room for them. */
  corners = 0;

  /** The faces from back to front. The same objects may be given again with new contents. */
  protected abstract draw(): readonly Face[];

  protected redraw(): void {
    this.madeFor = 0;
    this.onViewUpdate();
  }

  /** Makes the faces of an object and of all below it anew, as when the screen has become finer. */
  static redrawAll(object: DisplayObject): void {
    if (object instanceof Drawn) object.redraw();
    for (const child of object.children) Drawn.redrawAll(child);
  }

  /** The faces as they are now. Only for the renderer. */
  get faces(): readonly Face[] {
    if (this.isStale) {
      this.madeFor = stage.pixelRatio;
      this.drawn = this.draw();
      this.corners = this.drawn.reduce((sum, face) => sum + face.attributeSize, 0);
    }
    return this.drawn;
  }

  get isStale(): boolean {
    return this.madeFor !== stage.pixelRatio;
  }

  protected override onResize(_byWidth: number, _byHeight: number): void {
    this.redraw();
  }
}
