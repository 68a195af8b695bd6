import type { Texture } from 'pixi.js';
import { Action } from './Action.ts';
import type { Bone } from './Pose.ts';
import type { SkeletonData, SkeletonPicture, SlotData } from './SkeletonData.ts';
import type { BoneChain } from './Strip.ts';
import { Strip } from './Strip.ts';

export interface Slot {
  readonly name: string;
  readonly boneChain: BoneChain;
  /** The pictures that this slot has already shown, prepared as strips that bend with the slot's bones. */
  readonly stripsByPicture: Map<SkeletonPicture, Strip>;
}

/** Templates are reused if a file is loaded again, so that animations and pictures are prepared only once. */
const templates = new WeakMap<SkeletonData, SkeletonTemplate>();

/** The contents of a file with figures, prepared for drawing. All figures of the file share it. */
export class SkeletonTemplate {
  readonly box: SkeletonData['box'];
  readonly bones: readonly Bone[];
  readonly slots: readonly Slot[];
  readonly actions: readonly Action[];
  readonly skins: readonly string[];
  private sheetTexture: Texture | null = null;

  private constructor(
    private readonly data: SkeletonData,
    private readonly loadSheetTexture: () => Texture,
  ) {
    this.box = data.box;
    this.bones = data.bones.map(({ name, parent, x, y }) => ({
      name,
      x,
      y,
      parent: data.bones.findIndex((bone) => bone.name === parent),
    }));
    this.slots = data.slots.map((slot) => ({
      name: slot.name,
      boneChain: this.boneChainOf(slot),
      stripsByPicture: new Map(),
    }));
    this.actions = data.actions.map((action) => new Action(action, this.bones));
    this.skins = data.skins.map(({ name }) => name);
  }

  /**
   * Returns the template that all figures with this data share. `loadSheetTexture` returns the texture of the sprite
   * sheet. It is called once, when the first figure is drawn.
   */
  static forData(data: SkeletonData, loadSheetTexture: () => Texture): SkeletonTemplate {
    const template = templates.get(data) ?? new SkeletonTemplate(data, loadSheetTexture);
    templates.set(data, template);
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

  /** Returns the index of a skin, or -1 if the file doesn't contain it. */
  findSkin(nameOrIndex: string | number): number {
    if (typeof nameOrIndex === 'string') return this.skins.indexOf(nameOrIndex);
    return nameOrIndex in this.skins ? nameOrIndex : -1;
  }

  get pictures(): SkeletonData['pictures'] {
    return this.data.pictures;
  }

  /** Returns a picture of the file as a strip that bends with the bones of a slot. */
  stripOf({ boneChain, stripsByPicture }: Slot, picture: SkeletonPicture): Strip {
    const existing = stripsByPicture.get(picture);
    if (existing) return existing;
    const { x, y, frame } = picture;
    const [_sheetX, _sheetY, sheetWidth, sheetHeight] = frame;
    // The sheet may have more pixels than the figure has units.
    const { resolution } = this.data;
    const area = { x, y, width: sheetWidth / resolution, height: sheetHeight / resolution };
    const strip = new Strip(boneChain, area);
    stripsByPicture.set(picture, strip);
    return strip;
  }

  /**
   * Returns the name of the picture that a skin shows in a slot, or null if the slot is empty. Pictures that are
   * missing in the skin are taken from the first skin. The usual look is shown only if neither skin has the special
   * one.
   */
  pictureNameFor(slot: string, skin: number, look: string): string | null {
    // The skins contain special looks as "slot/look", and the usual look as "slot".
    const keys = look ? [`${slot}/${look}`, slot] : [slot];
    const skinsToSearch = [this.data.skins[skin]!, this.data.skins[0]!];
    for (const key of keys) {
      for (const { slots } of skinsToSearch) {
        const name = slots[key];
        if (name !== undefined) return name;
      }
    }
    return null;
  }

  /** Returns the bones that bend a slot, and the positions of their joints along the chain. */
  private boneChainOf({ bone, bends = [] }: SlotData): BoneChain {
    const bones = [bone, ...bends].map((name) => this.bones.findIndex((other) => other.name === name));
    const bonesAfterFirst = bones.slice(1).map((index) => this.bones[index]!);
    const isHorizontal = isHorizontalChain(bonesAfterFirst);
    const jointOffsets = [0];
    let offset = 0;
    for (const { x, y } of bonesAfterFirst) {
      // The position of a bone is relative to the bone before it.
      offset += isHorizontal ? x : y;
      jointOffsets.push(offset);
    }
    return { bones, jointOffsets, isHorizontal };
  }
}

/** Whether the bones of a chain run to the left or right. A single bone counts as vertical. */
function isHorizontalChain([secondBone]: readonly Bone[]): boolean {
  if (!secondBone) return false;
  // Its position is relative to the first bone. At rest, all bones of a chain run in about this direction.
  return Math.abs(secondBone.x) > Math.abs(secondBone.y);
}
