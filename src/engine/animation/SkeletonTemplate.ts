import type { PointData, Texture } from 'pixi.js';
import type { Box } from '#engine';
import { Action } from './Action.ts';
import type { BoneChain } from './BendingStrip.ts';
import { BendingStrip } from './BendingStrip.ts';
import type { Bone } from './Pose.ts';
import type { SkeletonData, SkeletonPicture, SkinData, SlotData } from './SkeletonData.ts';

export interface Slot {
  readonly name: string;
  readonly boneChain: BoneChain;
  /** The pictures that this slot has already shown, prepared as strips that bend with the slot's bones. */
  readonly stripsByPicture: Map<SkeletonPicture, BendingStrip>;
}

/** Templates are reused if a file is loaded again, so that animations and pictures are prepared only once. */
const templatesByData = new WeakMap<SkeletonData, SkeletonTemplate>();

/** The contents of a file with figures, prepared for drawing. All figures of the file share it. */
export class SkeletonTemplate {
  readonly bodyBox: SkeletonData['box'];
  readonly bones: readonly Bone[];
  readonly slots: readonly Slot[];
  readonly actions: readonly Action[];
  readonly skins: readonly string[];
  /** Keys are "slot" for the usual look of a slot, and "slot/look" for a special one. */
  private readonly pictureNamesBySkin: readonly SkinData['slots'][];
  private sheetTexture: Texture | null = null;

  private constructor(
    private readonly data: SkeletonData,
    private readonly loadSheetTexture: () => Texture,
  ) {
    this.bodyBox = data.box;
    this.bones = data.bones.map(({ name, parent, x, y }) => ({
      name,
      x,
      y,
      parentIndex: data.bones.findIndex((bone) => bone.name === parent),
    }));
    this.slots = data.slots.map((slot) => ({
      name: slot.name,
      boneChain: this.boneChainOf(slot),
      stripsByPicture: new Map(),
    }));
    this.actions = data.actions.map((action) => new Action(action, this.bones));
    this.skins = data.skins.map(({ name }) => name);
    this.pictureNamesBySkin = data.skins.map((skin) => pictureNamesOf(skin, data.skins[0]!));
  }

  /**
   * Returns the template that all figures with this data share. `loadSheetTexture` returns the texture of the sprite
   * sheet. It is called once, when the first figure is drawn.
   */
  static forData(data: SkeletonData, loadSheetTexture: () => Texture): SkeletonTemplate {
    const template = templatesByData.get(data) ?? new SkeletonTemplate(data, loadSheetTexture);
    templatesByData.set(data, template);
    return template;
  }

  get texture(): Texture {
    this.sheetTexture ??= this.loadSheetTexture();
    return this.sheetTexture;
  }

  findAction(nameOrIndex: string | number): Action | undefined {
    if (typeof nameOrIndex === 'number') return this.actions[nameOrIndex];
    return this.actions.find(({ name }) => name === nameOrIndex);
  }

  /** Returns the index of a bone, or -1 if the file doesn't contain it. */
  indexOfBone(name: string): number {
    return this.bones.findIndex((bone) => bone.name === name);
  }

  /** Returns the index of a skin, or -1 if the file doesn't contain it. */
  indexOfSkin(nameOrIndex: string | number): number {
    if (typeof nameOrIndex === 'string') return this.skins.indexOf(nameOrIndex);
    return nameOrIndex in this.skins ? nameOrIndex : -1;
  }

  get pictures(): SkeletonData['pictures'] {
    return this.data.pictures;
  }

  /** Returns the strip that bends a picture with the bones of a slot. It is created only once. */
  bendingStripFor({ boneChain, stripsByPicture }: Slot, picture: SkeletonPicture): BendingStrip {
    const existing = stripsByPicture.get(picture);
    if (existing) return existing;
    const strip = new BendingStrip(boneChain, this.pictureAreaOnBone(picture));
    stripsByPicture.set(picture, strip);
    return strip;
  }

  /** Returns the area of a picture on its bone. The sheet may have more pixels than the figure has units. */
  private pictureAreaOnBone({ x, y, frame }: SkeletonPicture): Box {
    const [_sheetX, _sheetY, pixelWidth, pixelHeight] = frame;
    const { resolution } = this.data;
    return { x, y, width: pixelWidth / resolution, height: pixelHeight / resolution };
  }

  /** Returns the name of the picture that a skin shows in a slot, or null if the slot is empty. */
  pictureNameFor(slot: string, skin: number, look: string): string | null {
    const pictureNames = this.pictureNamesBySkin[skin]!;
    const keyOfLook = look ? `${slot}/${look}` : slot;
    // A slot without a special picture for this look keeps its usual one.
    const key = keyOfLook in pictureNames ? keyOfLook : slot;
    return pictureNames[key] ?? null;
  }

  /** Returns the bones along which the pictures of a slot bend. */
  private boneChainOf({ bone, bends = [] }: SlotData): BoneChain {
    const boneIndices = [bone, ...bends].map((name) => this.indexOfBone(name));
    const joints = boneIndices.map((index) => this.bones[index]!);
    const isHorizontal = isHorizontalChain(joints);
    const jointOffsets = jointOffsetsOf(joints, isHorizontal);
    return { boneIndices, jointOffsets, isHorizontal };
  }
}

/** Returns the pictures of a skin. Those that it doesn't have are taken from the first skin. */
function pictureNamesOf(skin: SkinData, firstSkin: SkinData): SkinData['slots'] {
  return { ...firstSkin.slots, ...skin.slots };
}

/** Whether a chain runs to the left or right. A single bone counts as vertical. */
function isHorizontalChain([_firstJoint, secondJoint]: readonly PointData[]): boolean {
  if (!secondJoint) return false;
  // At rest, all bones of a chain run in about the same direction, so the first one is enough.
  return Math.abs(secondJoint.x) > Math.abs(secondJoint.y);
}

/** Returns how far each joint of a chain is from the first joint, which is at 0. */
function jointOffsetsOf(joints: readonly PointData[], isHorizontal: boolean): number[] {
  const offsets = [0];
  let offset = 0;
  for (const { x, y } of joints.slice(1)) {
    // The position of a joint is relative to the joint before it.
    offset += isHorizontal ? x : y;
    offsets.push(offset);
  }
  return offsets;
}
