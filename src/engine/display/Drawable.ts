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
  private drawnPixelRatio = 0;
  private drawnElements: readonly DrawElement[] = [];
  /** How many corners the elements have: the renderer keeps just that much room for them. */
  cornerCount = 0;

  /** The elements from back to front. The same objects may be given again with new contents. */
  protected abstract draw(): readonly DrawElement[];

  protected redraw(): void {
    this.drawnPixelRatio = 0;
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
      this.drawnPixelRatio = stage.pixelRatio;
      this.drawnElements = this.draw();
      this.cornerCount = this.drawnElements.reduce((sum, element) => sum + element.attributeSize, 0);
    }
    return this.drawnElements;
  }

  get isStale(): boolean {
    return this.drawnPixelRatio !== stage.pixelRatio;
  }

  protected override onResize(_widthChange: number, _heightChange: number): void {
    this.redraw();
  }
}
