import { DisplayObject } from './DisplayObject.ts';
import type { Face } from './Face.ts';

/**
 * A display object with a face of its own: a picture, a text, a jointed figure.
 *
 * Its faces are made when it is about to be drawn, so an object off the screen, or in a test without one,
 * has none. Call `redraw()` when the face changes; moving, scaling and tinting need nothing.
 */
export abstract class Drawn extends DisplayObject {
  override renderPipeId = 'face';

  private stale = true;
  private drawn: readonly Face[] = [];
  /** How many corners the faces have: the renderer keeps just that much room for them. */
  corners = 0;

  /** The faces from back to front. The same objects may be given again with new contents. */
  protected abstract draw(): readonly Face[];

  protected redraw(): void {
    this.stale = true;
    this.onViewUpdate();
  }

  /** Makes the faces of an object and of all below it anew, as when the screen has become finer. */
  static redrawAll(object: DisplayObject): void {
    if (object instanceof Drawn) object.redraw();
    for (const child of object.children) Drawn.redrawAll(child);
  }

  /** The faces as they are now. Only for the renderer. */
  get faces(): readonly Face[] {
    if (this.stale) {
      this.stale = false;
      this.drawn = this.draw();
      this.corners = this.drawn.reduce((sum, face) => sum + face.attributeSize, 0);
    }
    return this.drawn;
  }

  get isStale(): boolean {
    return this.stale;
  }

  protected override onResize(_byWidth: number, _byHeight: number): void {
    this.redraw();
  }
}
