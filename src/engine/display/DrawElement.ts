import type { Batch, BatchableElement, Batcher, BLEND_MODES, Matrix, Texture } from 'pixi.js';
import { multiplyColors } from 'pixi.js';
import type { DisplayObject } from './DisplayObject.ts';

const WHITE = 0xffffff;
const ALPHA_MASK = 0xff000000;
const COLOR_MASK = 0x00ffffff;

/** Passes the transform, colour and blend mode of a display object to the renderer's batcher. */
abstract class BatchedElement implements BatchableElement {
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly roundPixels = 0;
  abstract readonly packAsQuad: boolean;
  /** Number of corners. The renderer requires this name. */
  abstract readonly attributeSize: number;
  /** Number of indices, three for each triangle. The renderer requires this name. */
  abstract readonly indexSize: number;

  // Written by the batcher.
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher!: Batcher;
  _batch!: Batch;

  /** The tint with red in the lowest byte, as the renderer stores colours. */
  private tintBgr = WHITE;

  constructor(
    private readonly object: DisplayObject,
    public texture: Texture,
  ) {}

  /** A colour that is multiplied with the texture and with the tint of the object. */
  set tint(rgb: number) {
    this.tintBgr = ((rgb & 0xff) << 16) | (rgb & 0xff00) | (rgb >> 16);
  }

  get transform(): Matrix {
    return this.object.groupTransform;
  }
  get color(): number {
    const { groupColorAlpha } = this.object;
    if (this.tintBgr === WHITE) return groupColorAlpha;
    return (groupColorAlpha & ALPHA_MASK) | multiplyColors(this.tintBgr, groupColorAlpha & COLOR_MASK);
  }
  get blendMode(): BLEND_MODES {
    return this.object.groupBlendMode;
  }
}

/** Draws a texture in a rectangle of the object. */
export class QuadElement extends BatchedElement {
  readonly packAsQuad = true;
  readonly attributeSize = 4;
  readonly indexSize = 6;
  readonly bounds = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  place(x: number, y: number, width: number, height: number): this {
    this.bounds.minX = x;
    this.bounds.minY = y;
    this.bounds.maxX = x + width;
    this.bounds.maxY = y + height;
    return this;
  }
}

/**
 * Draws triangles with one texture. `positions` are the corners in the object's coordinates, `uvs` the same corners on
 * the texture's source.
 */
export class MeshElement extends BatchedElement {
  readonly packAsQuad = false;
  readonly attributeOffset = 0;
  readonly indexOffset = 0;
  positions = new Float32Array(0);
  uvs = new Float32Array(0);
  indices = new Uint16Array(0);

  get attributeSize(): number {
    return this.positions.length / 2;
  }
  get indexSize(): number {
    return this.indices.length;
  }
}

export type DrawElement = QuadElement | MeshElement;
