import type { Effect, InstructionSet, Renderer, RenderPipe } from 'pixi.js';
import { ExtensionType, extensions, Texture } from 'pixi.js';
import type { DisplayObject } from './DisplayObject.ts';
import { QuadElement } from './DrawElement.ts';

/** Hides everything that children draw outside of their parent, even if the parent is rotated. */
export class ClipMask implements Effect {
  readonly pipe = 'stencilMask';
  readonly priority = 0;
  /** Draws a white rectangle as the mask. The renderer needs no other members of a display object. */
  readonly mask = {
    includeInBuild: false,
    collectRenderables: (instructions: InstructionSet, renderer: Renderer): void => {
      this.resizeMaskToObject();
      renderer.renderPipes.batch.addToBatch(this.maskElement, instructions);
    },
  };
  private readonly maskElement: QuadElement;

  constructor(private readonly object: DisplayObject) {
    this.maskElement = new QuadElement(object, Texture.WHITE);
    // The renderer updates only objects with a pipe. Objects that draw something already have one.
    object.renderPipeId ||= ClipMaskPipe.extension.name;
  }

  /** Updates the mask after the object has moved or changed its size. */
  update(): void {
    this.resizeMaskToObject();
    this.maskElement._batcher?.updateElement(this.maskElement);
  }

  destroy(): void {}

  private resizeMaskToObject(): void {
    this.maskElement.place(0, 0, this.object.width, this.object.height);
  }
}

/** The renderer needs a pipe for each object that it updates. This pipe draws nothing, but updates the object's clip. */
class ClipMaskPipe implements RenderPipe<DisplayObject> {
  static readonly extension = {
    type: [ExtensionType.WebGLPipes, ExtensionType.WebGPUPipes],
    name: 'clip',
  };

  addRenderable(): void {}
  updateRenderable(object: DisplayObject): void {
    object.clipEffect?.update();
  }
  validateRenderable(): boolean {
    return false;
  }
  destroy(): void {}
}

extensions.add(ClipMaskPipe);
