import type { Texture } from 'pixi.js';
import type { Box, Drawable } from '#engine';
import { MeshElement } from '#engine';
import type { Action } from './Action.ts';
import type { Pose } from './Pose.ts';
import type { SkeletonTemplate, Slot } from './SkeletonTemplate.ts';
import { cornerCountOf, Strip } from './Strip.ts';

/** A picture for a slot that is not from the figure's file. Its position is in the coordinates of the slot's bone. */
export interface SlotPicture {
  /**
   * The texture, or a function that returns it when the figure is drawn. Use a function if the texture can't be created
   * without a screen.
   */
  readonly texture: Texture | (() => Texture);
  /** Top left corner. */
  readonly x: number;
  readonly y: number;
  /** Default: the size of the texture. */
  readonly width?: number;
  readonly height?: number;
}

/**
 * What a slot shows: a strip, and the area of the texture that is drawn on it. `u`, `v` and the sizes are fractions of
 * the texture.
 */
interface SlotContent {
  readonly texture: Texture;
  readonly strip: Strip;
  readonly u: number;
  readonly v: number;
  readonly uWidth: number;
  readonly vHeight: number;
}

/** Consecutive slots that are drawn as one mesh, because their pictures are from the same texture. */
interface SlotGroup {
  readonly texture: Texture;
  readonly slots: { readonly content: SlotContent | null; readonly cornerCount: number }[];
}

/** Each corner of a mesh has an x and a y in its positions, and a u and a v in its texture coordinates. */
const VALUES_PER_CORNER = 2;

/** A strip whose corners are part of a mesh. They begin at `offset` in the list of positions. */
interface PlacedStrip {
  readonly strip: Strip;
  readonly positions: Float32Array;
  readonly offset: number;
}

/** Draws the pictures of all slots of a figure as one mesh, or as several meshes if their textures differ. */
export class SkinMesh {
  skin = 0;
  elements: readonly MeshElement[] = [];

  /** By slot: the name of another picture in the file, a picture from elsewhere, or null for no picture. */
  private readonly replacements = new Map<string, string | SlotPicture | null>();
  private readonly slotLooks: (string | null)[];
  private placedStrips: readonly PlacedStrip[] = [];
  private isOutdated = true;

  constructor(
    private readonly figure: Drawable,
    private readonly template: SkeletonTemplate,
  ) {
    this.slotLooks = template.slots.map(() => '');
  }

  setSkin(skin: number): void {
    this.skin = skin;
    this.isOutdated = true;
  }

  /** Replaces the picture of a slot: by another one, by none (null), or by the picture of the skin (undefined). */
  replacePicture(slot: string, picture?: string | SlotPicture | null): void {
    if (picture === undefined) this.replacements.delete(slot);
    else this.replacements.set(slot, picture);
    this.isOutdated = true;
  }

  /** Gives each slot the look that it has in an animation, `ms` after the start. */
  updateLooks(action: Action, ms: number): void {
    this.template.slots.forEach(({ name }, i) => {
      const look = action.lookOf(name, ms);
      if (look === this.slotLooks[i]) return;
      this.slotLooks[i] = look;
      this.isOutdated = true;
    });
    if (this.isOutdated) this.rebuildElements();
  }

  /** Moves the corners of all pictures with the bones. */
  updatePositions(pose: Pose): void {
    for (const { strip, positions, offset } of this.placedStrips) strip.write(positions, offset, pose);
  }

  private rebuildElements(): void {
    this.isOutdated = false;
    const groups = this.groupSlots();
    this.elements = groups.map((group, i) => this.elementFor(group, this.elements[i]));
    this.placedStrips = groups.flatMap((group, i) => placeStrips(group, this.elements[i]!));
  }

  /** Groups consecutive slots that can be drawn with the same texture. */
  private groupSlots(): readonly SlotGroup[] {
    const groups: SlotGroup[] = [];
    for (const [i, slot] of this.template.slots.entries()) {
      const content = this.contentOf(slot, this.slotLooks[i]!);
      const previousTexture = groups.at(-1)?.texture;
      // An empty slot joins the previous group.
      const texture = content?.texture ?? previousTexture ?? this.template.texture;
      const needsNewGroup = texture.source !== previousTexture?.source;
      if (needsNewGroup) groups.push({ texture, slots: [] });
      groups.at(-1)!.slots.push({ content, cornerCount: cornerCountOf(slot.boneChain) });
    }
    return groups;
  }

  /**
   * Returns the mesh for some slots. Reuses an old mesh with the same texture and number of corners, because the
   * renderer must rebuild its batches for a new one.
   */
  private elementFor({ texture, slots }: SlotGroup, oldElement: MeshElement | undefined): MeshElement {
    const hasSameTexture = oldElement?.texture.source === texture.source;
    const cornerCounts = slots.map((slot) => slot.cornerCount);
    const valueCount = VALUES_PER_CORNER * cornerCounts.reduce((sum, count) => sum + count, 0);
    const hasSameSize = oldElement?.positions.length === valueCount;
    if (hasSameTexture && hasSameSize) return oldElement;
    const element = new MeshElement(this.figure, texture);
    element.positions = new Float32Array(valueCount);
    element.uvs = new Float32Array(valueCount);
    element.indices = trianglesOf(cornerCounts);
    return element;
  }

  /** Returns what a slot shows with this look, or null if it shows nothing. */
  private contentOf(slot: Slot, look: string | null): SlotContent | null {
    const picture = this.pictureFor(slot.name, look);
    if (picture === null) return null;
    const isFromSheet = typeof picture === 'string';
    return isFromSheet ? sheetContentOf(this.template, slot, picture) : externalContentOf(slot, picture);
  }

  /** Returns the name of a picture in the figure's file, a picture from elsewhere, or null for an empty slot. */
  private pictureFor(slot: string, look: string | null): string | SlotPicture | null {
    if (look === null) return null;
    const replacement = this.replacements.get(slot);
    if (replacement !== undefined) return replacement;
    return this.template.pictureNameFor(slot, this.skin, look);
  }
}

/**
 * Gives each slot its part of a mesh. Writes the texture coordinates at once, and returns the strips that write the
 * positions in each frame.
 */
function placeStrips({ slots }: SlotGroup, { positions, uvs }: MeshElement): PlacedStrip[] {
  const placedStrips: PlacedStrip[] = [];
  let offset = 0;
  for (const { content, cornerCount } of slots) {
    const nextOffset = offset + cornerCount * VALUES_PER_CORNER;
    if (content) {
      writeUvs(content, uvs, offset);
      placedStrips.push({ strip: content.strip, positions, offset });
    } else {
      // Hides the part of an empty slot: triangles whose corners are all at the same point are invisible.
      positions.fill(0, offset, nextOffset);
    }
    offset = nextOffset;
  }
  return placedStrips;
}

/** Returns the content of a slot that shows a picture from the figure's file, or null if the name is unknown. */
function sheetContentOf(template: SkeletonTemplate, slot: Slot, name: string): SlotContent | null {
  const picture = template.pictures[name];
  if (!picture) return null;
  const { texture } = template;
  const { pixelWidth, pixelHeight } = texture.source;
  const [x, y, width, height] = picture.frame;
  return {
    texture,
    strip: template.stripOf(slot, picture),
    u: x / pixelWidth,
    v: y / pixelHeight,
    uWidth: width / pixelWidth,
    vHeight: height / pixelHeight,
  };
}

/** Returns the content of a slot that shows a picture from outside of the figure's file. */
function externalContentOf(slot: Slot, picture: SlotPicture): SlotContent {
  // Textures that need a screen are created only now, when the figure is drawn.
  const texture = typeof picture.texture === 'function' ? picture.texture() : picture.texture;
  const strip = new Strip(slot.boneChain, areaOf(picture, texture));
  // Corner 0 of the texture is at the top left, corner 2 at the bottom right.
  const { x0: left, y0: top, x2: right, y2: bottom } = texture.uvs;
  return { texture, strip, u: left, v: top, uWidth: right - left, vHeight: bottom - top };
}

/** Returns the area of a picture on its bone, without the transparent edges that its texture leaves out. */
function areaOf(picture: SlotPicture, texture: Texture): Box {
  const { x, y, width = texture.width, height = texture.height } = picture;
  const { orig: fullArea, trim: visibleArea } = texture;
  if (!visibleArea) return { x, y, width, height };
  const scaleX = width / fullArea.width;
  const scaleY = height / fullArea.height;
  return {
    x: x + visibleArea.x * scaleX,
    y: y + visibleArea.y * scaleY,
    width: visibleArea.width * scaleX,
    height: visibleArea.height * scaleY,
  };
}

/** Writes the texture coordinates of a picture's corners. */
function writeUvs({ strip, u, v, uWidth, vHeight }: SlotContent, uvs: Float32Array, offset: number): void {
  for (let i = 0; i < strip.cornerUvs.length; i += 2) {
    uvs[offset + i] = u + strip.cornerUvs[i]! * uWidth;
    uvs[offset + i + 1] = v + strip.cornerUvs[i + 1]! * vHeight;
  }
}

/** Returns the triangles of several pictures, as indices of their corners. */
function trianglesOf(cornerCounts: readonly number[]): Uint16Array<ArrayBuffer> {
  const indices: number[] = [];
  let firstCorner = 0;
  for (const cornerCount of cornerCounts) {
    // Pictures consist of pieces, so that they can bend. Each piece shares two of its four corners with the next one.
    const lastPiece = firstCorner + cornerCount - 4;
    for (let corner = firstCorner; corner <= lastPiece; corner += 2)
      indices.push(...trianglesOfPiece(corner));
    firstCorner += cornerCount;
  }
  return Uint16Array.from(indices);
}

/** Returns the two triangles of a piece with the corners `a` to `a + 3`. The first two are on one side of the piece. */
function trianglesOfPiece(a: number): number[] {
  const [b, c, d] = [a + 1, a + 2, a + 3];
  return [a, b, d, a, d, c];
}
