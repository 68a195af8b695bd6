import { DisplayObject } from './DisplayObject.ts';
import type { DrawElement } from './DrawElement.ts';
import { stage } from './Stage.ts';

/**
 * A display object with an element of its own: a picture, a text, a jointed figure.
 *
 * Its elements are made when it is about to be drawn, so an object off the screen, or in a test without one,
 * has none. Call `redraw()` when the element changes; moving, scaling and tinting need nothing.
 */
export abstract class Drawable extends DisplayObject {
  override renderPipeId = 'face';

  /** The screen's `pixelRatio` that the elements were made for; 0 when they must be made anew in any case. */
  private madeFor = 0;
  private drawn: readonly DrawElement[] = [];
  /** How many corners the elements have: the renderer keeps just that much room for them. */
  corners = 0;

  /** The elements from back to front. The same objects may be given again with new contents. */
  protected abstract draw(): readonly DrawElement[];

  protected redraw(): void {
    this.madeFor = 0;
    this.onViewUpdate();
  }

  /** Makes the elements of an object and of all below it anew, as when the screen has become finer. */
  static redrawAll(object: DisplayObject): void {
    if (object instanceof Drawable) object.redraw();
    for (const child of object.children) Drawable.redrawAll(child);
  }

  /** The elements as they are now. Only for the renderer. */
  get elements(): readonly DrawElement[] {
    if (this.isStale) {
      this.madeFor = stage.pixelRatio;
      this.drawn = this.draw();
      this.corners = this.drawn.reduce((sum, element) => sum + element.attributeSize, 0);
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
