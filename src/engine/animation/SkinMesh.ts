import type { Texture } from 'pixi.js';
import type { Box, Drawable, MeshElement } from '#engine';
import type { Action } from './Action.ts';
import { BendingStrip, stripCornerCountOf } from './BendingStrip.ts';
import type { Pose } from './Pose.ts';
import type { SkeletonTemplate, Slot } from './SkeletonTemplate.ts';
import type { SlotContent, StripInMesh } from './SlotGroup.ts';
import { SlotGroup } from './SlotGroup.ts';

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

/** Draws the pictures of all slots of a figure as one mesh, or as several meshes if their textures differ. */
export class SkinMesh {
  skinIndex = 0;
  elements: readonly MeshElement[] = [];

  /** By slot: the name of another picture in the file, a picture from elsewhere, or null for no picture. */
  private readonly replacementBySlot = new Map<string, string | SlotPicture | null>();
  private readonly slotLookNames: (string | null)[];
  private stripsInMeshes: readonly StripInMesh[] = [];
  private isOutdated = true;

  constructor(
    private readonly figure: Drawable,
    private readonly template: SkeletonTemplate,
  ) {
    this.slotLookNames = template.slots.map(() => '');
  }

  setSkin(skinIndex: number): void {
    this.skinIndex = skinIndex;
    this.isOutdated = true;
  }

  /** Replaces the picture of a slot: by another one, by none (null), or by the picture of the skin (undefined). */
  replacePicture(slot: string, picture?: string | SlotPicture | null): void {
    if (picture === undefined) this.replacementBySlot.delete(slot);
    else this.replacementBySlot.set(slot, picture);
    this.isOutdated = true;
  }

  /** Gives each slot the look that it has in an animation, `ms` after the start. */
  updateSlotLooks(action: Action, ms: number): void {
    this.template.slots.forEach(({ name }, i) => {
      const look = action.slotLookAt(name, ms);
      if (look === this.slotLookNames[i]) return;
      this.slotLookNames[i] = look;
      this.isOutdated = true;
    });
    if (this.isOutdated) this.rebuildElements();
  }

  /** Moves the corners of all pictures with the bones. */
  updateCornerPositions(pose: Pose): void {
    for (const { strip, positions } of this.stripsInMeshes) strip.writeCornerPositions(positions, pose);
  }

  private rebuildElements(): void {
    this.isOutdated = false;
    const groups = this.groupSlotsByTexture();
    this.elements = groups.map((group, i) => this.meshFor(group, this.elements[i]));
    this.stripsInMeshes = groups.flatMap((group, i) => group.placePicturesOn(this.elements[i]!));
  }

  /** Groups consecutive slots that can be drawn with the same texture. */
  private groupSlotsByTexture(): readonly SlotGroup[] {
    const groups: SlotGroup[] = [];
    let group: SlotGroup | null = null;
    for (const [i, slot] of this.template.slots.entries()) {
      const content = this.slotContentFor(slot, this.slotLookNames[i]!);
      if (!group?.canAddSlot(content)) {
        // The first slot may be empty.
        const texture = content?.texture ?? this.template.texture;
        group = new SlotGroup(texture);
        groups.push(group);
      }
      group.addSlot(content, stripCornerCountOf(slot.boneChain));
    }
    return groups;
  }

  /** Returns the mesh for a group. Keeps the old mesh if possible, because the renderer needs time for a new one. */
  private meshFor(group: SlotGroup, oldMesh: MeshElement | undefined): MeshElement {
    return oldMesh && group.canReuseMesh(oldMesh) ? oldMesh : group.createMesh(this.figure);
  }

  /** Returns what a slot shows with this look, or null if it shows nothing. */
  private slotContentFor(slot: Slot, look: string | null): SlotContent | null {
    const picture = this.pictureFor(slot.name, look);
    if (picture === null) return null;
    const isFromSheet = typeof picture === 'string';
    return isFromSheet ? sheetContentOf(this.template, slot, picture) : externalContentOf(slot, picture);
  }

  /** Returns the name of a picture in the figure's file, a picture from elsewhere, or null for an empty slot. */
  private pictureFor(slot: string, look: string | null): string | SlotPicture | null {
    if (look === null) return null;
    const replacement = this.replacementBySlot.get(slot);
    if (replacement !== undefined) return replacement;
    return this.template.pictureNameFor(slot, this.skinIndex, look);
  }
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
    strip: template.bendingStripFor(slot, picture),
    textureArea: {
      x: x / pixelWidth,
      y: y / pixelHeight,
      width: width / pixelWidth,
      height: height / pixelHeight,
    },
  };
}

/** Returns the content of a slot that shows a picture from outside of the figure's file. */
function externalContentOf(slot: Slot, picture: SlotPicture): SlotContent {
  // Textures that need a screen are created only now, when the figure is drawn.
  const texture = typeof picture.texture === 'function' ? picture.texture() : picture.texture;
  const strip = new BendingStrip(slot.boneChain, pictureAreaOnBone(picture, texture));
  return { texture, strip, textureArea: visibleTextureAreaOf(texture) };
}

/** Returns the part of its source that a texture shows, as fractions of the source's width and height. */
function visibleTextureAreaOf({ uvs }: Texture): Box {
  // Corner 0 of the texture is at the top left, corner 2 at the bottom right.
  return { x: uvs.x0, y: uvs.y0, width: uvs.x2 - uvs.x0, height: uvs.y2 - uvs.y0 };
}

/** Returns the area of a picture on its bone, without the transparent edges that its texture leaves out. */
function pictureAreaOnBone(picture: SlotPicture, texture: Texture): Box {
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
