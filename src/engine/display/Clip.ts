import type { Effect, InstructionSet, Renderer, RenderPipe } from 'pixi.js';
import { ExtensionType, extensions, Texture } from 'pixi.js';
import type { DisplayObject } from './DisplayObject.ts';
import { QuadElement } from './DrawElement.ts';

/** Cuts off what the children of an object draw beyond its edges, however it is turned. */
export class Clip implements Effect {
  readonly pipe = 'stencilMask';
  readonly priority = 0;
  /** What the library's stencil asks of a mask: here it is no object of the stage, only an element. */
  readonly mask = {
    includeInBuild: false,
    collectRenderables: (instructions: InstructionSet, renderer: Renderer): void => {
      this.matchObjectSize();
      renderer.renderPipes.batch.addToBatch(this.element, instructions);
    },
  };
  private readonly element: QuadElement;

  constructor(private readonly object: DisplayObject) {
    this.element = new QuadElement(object, Texture.WHITE);
  }

  /** Follows the object's place and size. */
  update(): void {
    this.matchObjectSize();
    this.element._batcher?.updateElement(this.element);
  }

  destroy(): void {}

  private matchObjectSize(): void {
    this.element.place(0, 0, this.object.width, this.object.height);
  }
}

/** Draws nothing of an object itself, but keeps its clip in place. */
class ClipPipe implements RenderPipe<DisplayObject> {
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

extensions.add(ClipPipe);
