import { DisplayObject } from './DisplayObject.ts';
import type { DrawElement } from './DrawElement.ts';
import { stage } from './Stage.ts';

/**
 * A display object that draws something itself, such as a picture, a text or a figure.
 *
 * Its elements are created just before drawing, so objects outside of the screen and objects in Node have none. Call
 * `redraw()` when the elements must change. Moving, scaling and tinting don't need it.
 */
export abstract class Drawable extends DisplayObject {
  override renderPipeId = 'face';

  /** The `stage.pixelRatio` for which the elements were created; 0 if they must be created again. */
  private drawnPixelRatio = 0;
  private drawnElements: readonly DrawElement[] = [];
  /** Number of corners of all elements. The renderer reserves exactly this much memory for them. */
  cornerCount = 0;

  /** Returns the elements from back to front. They may be the same objects as before, with new contents. */
  protected abstract updateDrawElements(): readonly DrawElement[];

  /** Makes sure that the elements are created again before the next drawing. */
  protected redraw(): void {
    this.drawnPixelRatio = 0;
    this.onViewUpdate();
  }

  /** Redraws an object and all its descendants, for example when the resolution of the screen has changed. */
  static redrawAll(object: DisplayObject): void {
    if (object instanceof Drawable) object.redraw();
    for (const child of object.children) Drawable.redrawAll(child);
  }

  /** The current elements. Only for the renderer. */
  get elements(): readonly DrawElement[] {
    return this.needsNewElements ? this.rebuildElements() : this.drawnElements;
  }

  /** Creates the elements again, which may change `cornerCount`. Only for the renderer. */
  rebuildElements(): readonly DrawElement[] {
    this.drawnPixelRatio = stage.pixelRatio;
    this.drawnElements = this.updateDrawElements();
    this.cornerCount = this.drawnElements.reduce((sum, element) => sum + element.attributeSize, 0);
    return this.drawnElements;
  }

  /** Whether the elements must be created again. */
  get needsNewElements(): boolean {
    return this.drawnPixelRatio !== stage.pixelRatio;
  }

  protected override onResize(_widthChange: number, _heightChange: number): void {
    this.redraw();
  }
}
