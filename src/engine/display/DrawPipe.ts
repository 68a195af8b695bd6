import type { InstructionSet, Renderer, RenderPipe } from 'pixi.js';
import { ExtensionType, extensions } from 'pixi.js';
import type { Drawable } from './Drawable.ts';
import type { DrawElement } from './DrawElement.ts';

/** Value of `globalDisplayStatus` if neither the object nor an ancestor is hidden. */
const FULLY_VISIBLE_STATUS = 7;

/** Passes the draw elements of display objects to the renderer's batches. */
class DrawPipe implements RenderPipe<Drawable> {
  static readonly extension = {
    type: [ExtensionType.WebGLPipes, ExtensionType.WebGPUPipes],
    name: 'face',
  };

  constructor(private readonly renderer: Renderer) {}

  addRenderable(object: Drawable, instructions: InstructionSet): void {
    for (const element of object.elements) this.renderer.renderPipes.batch.addToBatch(element, instructions);
  }

  updateRenderable(object: Drawable): void {
    for (const element of object.elements) element._batcher.updateElement(element);
  }

  /**
   * Returns whether the batches must be rebuilt: the number of elements or corners has changed, or a texture is not in
   * its batch.
   */
  validateRenderable(object: Drawable): boolean {
    // Hidden objects are updated when they appear again.
    if (!object.needsNewElements || object.globalDisplayStatus < FULLY_VISIBLE_STATUS) return false;
    const previousCornerCount = object.cornerCount;
    const elements = object.rebuildElements();
    return object.cornerCount !== previousCornerCount || !elements.every(isBatched);
  }

  destroy(): void {}
}

function isBatched(element: DrawElement): boolean {
  return element._batcher?.checkAndUpdateTexture(element, element.texture);
}

extensions.add(DrawPipe);
