import type { Texture } from 'pixi.js';
import type { Box, Drawable } from '#engine';
import { MeshElement } from '#engine';
import type { BendingStrip } from './BendingStrip.ts';

/** What a slot shows: a strip, and the texture that is drawn on it. */
export interface SlotContent {
  readonly strip: BendingStrip;
  readonly texture: Texture;
  /** The part of the texture's source that is drawn, as fractions of its width and height. */
  readonly textureArea: Box;
}

/** A slot with its part of a mesh. */
interface GroupedSlot {
  /** Null for an empty slot. */
  readonly content: SlotContent | null;
  readonly firstCornerIndex: number;
  readonly cornerCount: number;
}

/** A strip with the part of a mesh's positions that it writes in each frame. */
export interface StripInMesh {
  readonly strip: BendingStrip;
  readonly positions: Float32Array;
}

/** Each corner of a mesh has an x and a y in its positions, and a u and a v in its texture coordinates. */
const VALUES_PER_CORNER = 2;

/** Consecutive slots that are drawn as one mesh, because their pictures are from the same texture. */
export class SlotGroup {
  private readonly slots: GroupedSlot[] = [];
  private cornerCount = 0;

  constructor(private readonly texture: Texture) {}

  /** Whether a slot can be drawn with the texture of this group. Always true for an empty slot. */
  canAddSlot(content: SlotContent | null): boolean {
    return content === null || content.texture.source === this.texture.source;
  }

  addSlot(content: SlotContent | null, cornerCount: number): void {
    this.slots.push({ content, firstCornerIndex: this.cornerCount, cornerCount });
    this.cornerCount += cornerCount;
  }

  /** Whether a mesh has the texture and the number of corners that this group needs. */
  canReuseMesh(mesh: MeshElement): boolean {
    const hasSameTexture = mesh.texture.source === this.texture.source;
    return hasSameTexture && mesh.positions.length === this.cornerCount * VALUES_PER_CORNER;
  }

  createMesh(figure: Drawable): MeshElement {
    const mesh = new MeshElement(figure, this.texture);
    mesh.positions = new Float32Array(this.cornerCount * VALUES_PER_CORNER);
    mesh.uvs = new Float32Array(this.cornerCount * VALUES_PER_CORNER);
    mesh.indices = Uint16Array.from(this.slots.flatMap(triangleCornersOf));
    return mesh;
  }

  /** Puts the pictures of all slots on a mesh. Returns their strips, which then move the corners. */
  placePicturesOn(mesh: MeshElement): StripInMesh[] {
    const placedStrips: StripInMesh[] = [];
    for (const slot of this.slots) {
      const positions = slotValuesIn(mesh.positions, slot);
      if (slot.content) {
        writeTextureCoordinates(slotValuesIn(mesh.uvs, slot), slot.content);
        placedStrips.push({ strip: slot.content.strip, positions });
      } else {
        // Triangles whose corners are all at the same point are invisible.
        positions.fill(0);
      }
    }
    return placedStrips;
  }
}

/** Returns the triangles of a slot, as indices of their corners. */
function triangleCornersOf({ firstCornerIndex, cornerCount }: GroupedSlot): number[] {
  const triangles: number[] = [];
  // Pictures consist of pieces, so that they can bend. Each piece shares two of its four corners with the next one.
  const lastPiece = firstCornerIndex + cornerCount - 4;
  for (let a = firstCornerIndex; a <= lastPiece; a += 2) {
    const [b, c, d] = [a + 1, a + 2, a + 3];
    triangles.push(a, b, d, a, d, c);
  }
  return triangles;
}

/** Returns the values of a slot, from the positions or texture coordinates of its mesh. */
function slotValuesIn(
  meshValues: Float32Array,
  { firstCornerIndex, cornerCount }: GroupedSlot,
): Float32Array {
  const start = firstCornerIndex * VALUES_PER_CORNER;
  return meshValues.subarray(start, start + cornerCount * VALUES_PER_CORNER);
}

/** Writes the texture coordinates of a picture's corners. */
function writeTextureCoordinates(uvs: Float32Array, { strip, textureArea }: SlotContent): void {
  for (let i = 0; i < strip.cornerUvs.length; i += 2) {
    uvs[i] = textureArea.x + strip.cornerUvs[i]! * textureArea.width;
    uvs[i + 1] = textureArea.y + strip.cornerUvs[i + 1]! * textureArea.height;
  }
}
