import type { InstructionSet, Renderer, RenderPipe } from 'pixi.js';
import { ExtensionType, extensions } from 'pixi.js';
import type { Drawn } from './Drawn.ts';
import type { Face } from './Face.ts';

/** Hands the faces of display objects to the renderer's batches. */
class FacePipe implements RenderPipe<Drawn> {
  static readonly extension = {
    type: [ExtensionType.WebGLPipes, ExtensionType.WebGPUPipes],
    name: 'face',
  };

  constructor(private readonly renderer: Renderer) {}

  addRenderable(object: Drawn, instructions: InstructionSet): void {
    for (const face of object.faces) this.renderer.renderPipes.batch.addToBatch(face, instructions);
  }

  updateRenderable(object: Drawn): void {
    for (const face of object.faces) face._batcher.updateElement(face);
  }

  /** Whether the batches must be built anew: another number of faces or corners, or a texture they lack. */
  validateRenderable(object: Drawn): boolean {
    if (!object.isStale || object.globalDisplayStatus < 7) return false;
    const before = object.corners;
    const faces = object.faces;
    return object.corners !== before || !faces.every(isBatched);
  }

  destroy(): void {}
}

function isBatched(face: Face): boolean {
  return face._batcher?.checkAndUpdateTexture(face, face.texture);
}

extensions.add(FacePipe);
