import type { Texture } from 'pixi.js';
import type { Box, Drawable } from '#engine';
import { MeshElement } from '#engine';
import type { Pose } from './Pose.ts';
import type { SkeletonPicture } from './SkeletonData.ts';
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

/** Slots that are drawn as one mesh. */
interface SlotGroup {
  readonly texture: Texture;
  /** Indices in the template's list of slots. */
  readonly slots: number[];
}

/** Draws the pictures of all slots of a figure as one mesh, or as several meshes if their textures differ. */
export class SkinMesh {
  skin = 0;
  elements: readonly MeshElement[] = [];

  /** By slot: the name of another picture in the file, a picture from elsewhere, or null for no picture. */
  private readonly replacements = new Map<string, string | SlotPicture | null>();
  private readonly slotLooks: (string | null)[];
  private slotContents: readonly (SlotContent | null)[] = [];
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

  /** Updates the looks that the current animation gives to the slots. */
  updateLooks(lookOf: (slot: string) => string | null): void {
    this.template.slots.forEach(({ name }, i) => {
      const look = lookOf(name);
      if (look === this.slotLooks[i]) return;
      this.slotLooks[i] = look;
      this.isOutdated = true;
    });
    if (this.isOutdated) this.rebuildElements();
  }

  /** Moves the corners of all pictures with the bones. The meshes contain the corners of all slots in order. */
  updatePositions(pose: Pose): void {
    let slot = 0;
    for (const { positions } of this.elements) {
      let offset = 0;
      while (offset < positions.length) {
        const cornerCount = cornerCountOf(this.template.slots[slot]!.boneChain);
        // Each corner has two values: x and y.
        const nextOffset = offset + cornerCount * 2;
        const content = this.slotContents[slot];
        if (content) content.strip.write(positions, offset, pose);
        // Triangles whose corners are all at the same point are invisible.
        else positions.fill(0, offset, nextOffset);
        offset = nextOffset;
        slot++;
      }
    }
  }

  private rebuildElements(): void {
    this.isOutdated = false;
    this.slotContents = this.template.slots.map((slot, i) => this.contentOf(slot, this.slotLooks[i]!));
    this.elements = this.groupByTexture().map(({ texture, slots }, i) =>
      this.updateElement(texture, slots, this.elements[i]),
    );
  }

  /** Groups consecutive slots with the same texture, because they can share a mesh. Empty slots fit into any group. */
  private groupByTexture(): readonly SlotGroup[] {
    const groups: SlotGroup[] = [];
    this.slotContents.forEach((content, slot) => {
      const group = groups.at(-1);
      const fitsIntoGroup = group && (!content || content.texture.source === group.texture.source);
      if (fitsIntoGroup) group.slots.push(slot);
      else groups.push({ texture: content?.texture ?? this.template.texture, slots: [slot] });
    });
    return groups;
  }

  /**
   * Returns the mesh for some slots. Reuses the old mesh if possible, so that the renderer doesn't need to rebuild its
   * batches.
   */
  private updateElement(
    texture: Texture,
    slots: readonly number[],
    oldElement: MeshElement | undefined,
  ): MeshElement {
    const cornerCounts = slots.map((slot) => cornerCountOf(this.template.slots[slot]!.boneChain));
    const cornerCount = cornerCounts.reduce((sum, count) => sum + count, 0);
    const canReuse =
      oldElement?.texture.source === texture.source && oldElement.attributeSize === cornerCount;
    const element = canReuse ? oldElement : this.createElement(texture, cornerCounts, cornerCount);
    let offset = 0;
    slots.forEach((slot, i) => {
      const content = this.slotContents[slot];
      if (content) writeUvs(content, element.uvs, offset);
      offset += cornerCounts[i]! * 2;
    });
    return element;
  }

  private createElement(texture: Texture, cornerCounts: readonly number[], cornerCount: number): MeshElement {
    const element = new MeshElement(this.figure, texture);
    element.positions = new Float32Array(cornerCount * 2);
    element.uvs = new Float32Array(cornerCount * 2);
    element.indices = trianglesOf(cornerCounts);
    return element;
  }

  /** Returns what a slot shows with this look, or null if it shows nothing. */
  private contentOf(slot: Slot, look: string | null): SlotContent | null {
    if (look === null) return null;
    const replacement = this.replacements.get(slot.name);
    // Null means that the game has emptied the slot.
    if (replacement === null) return null;
    if (typeof replacement === 'object') return externalContentOf(slot, replacement);
    // Now the replacement is the name of another picture in the file. Without one, the skin decides.
    const pictureName = replacement ?? this.template.pictureNameFor(slot.name, this.skin, look);
    const picture = pictureName === null ? undefined : this.template.pictures[pictureName];
    return picture ? sheetContentOf(this.template, slot, picture) : null;
  }
}

/** Returns the content of a slot that shows a picture from the figure's own sprite sheet. */
function sheetContentOf(template: SkeletonTemplate, slot: Slot, picture: SkeletonPicture): SlotContent {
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
  const texture = typeof picture.texture === 'function' ? picture.texture() : picture.texture;
  const { x, y, width = texture.width, height = texture.height } = picture;
  const area = { x, y, width, height };
  const { x0: left, y0: top, x2: right, y2: bottom } = texture.uvs;
  return {
    texture,
    strip: new Strip(slot.boneChain, trimmedArea(area, texture)),
    u: left,
    v: top,
    uWidth: right - left,
    vHeight: bottom - top,
  };
}

/** Returns the area that remains if the texture was stored without its transparent edges. */
function trimmedArea(area: Box, { trim, orig }: Texture): Box {
  if (!trim) return area;
  const [scaleX, scaleY] = [area.width / orig.width, area.height / orig.height];
  return {
    x: area.x + trim.x * scaleX,
    y: area.y + trim.y * scaleY,
    width: trim.width * scaleX,
    height: trim.height * scaleY,
  };
}

/** Writes the texture coordinates of a picture's corners. */
function writeUvs({ strip, u, v, uWidth, vHeight }: SlotContent, uvs: Float32Array, offset: number): void {
  for (let i = 0; i < strip.cornerUvs.length; i += 2) {
    uvs[offset + i] = u + strip.cornerUvs[i]! * uWidth;
    uvs[offset + i + 1] = v + strip.cornerUvs[i + 1]! * vHeight;
  }
}

/**
 * Returns the triangles of several pictures. Each picture is cut into pieces, so that it can bend. Each cut has two
 * corners, and each piece between two cuts consists of two triangles.
 */
function trianglesOf(cornerCounts: readonly number[]) {
  const indices: number[] = [];
  let firstCorner = 0;
  for (const cornerCount of cornerCounts) {
    const lastCut = firstCorner + cornerCount - 2;
    // The corners of a cut have the indices `cut` and `cut + 1`.
    for (let cut = firstCorner; cut < lastCut; cut += 2) {
      const nextCut = cut + 2;
      indices.push(cut, cut + 1, nextCut + 1, cut, nextCut + 1, nextCut);
    }
    firstCorner += cornerCount;
  }
  return Uint16Array.from(indices);
}
