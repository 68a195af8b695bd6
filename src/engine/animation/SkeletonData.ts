/**
 * The contents of a file with figures. Lengths are in design pixels, angles in degrees, times in milliseconds, and y
 * points down. The origin of a figure is the point between its feet, or the centre of swimming and flying ones.
 */
export interface SkeletonData {
  /** The area of the body, without shadow and weapons. */
  readonly box: readonly [x: number, y: number, width: number, height: number];
  /** Parents come before their children. */
  readonly bones: readonly BoneData[];
  /** The places for pictures on the bones, from back to front. */
  readonly slots: readonly SlotData[];
  readonly skins: readonly SkinData[];
  readonly actions: readonly ActionData[];
  /** File name of the sprite sheet with the pictures. `resolution` is its number of pixels per design pixel. */
  readonly sheet: string;
  readonly resolution: number;
  readonly pictures: Readonly<Record<string, SkeletonPicture>>;
}

export interface BoneData {
  readonly name: string;
  readonly parent?: string;
  /** Position of the joint in the parent bone's coordinates. */
  readonly x: number;
  readonly y: number;
}

export interface SlotData {
  readonly name: string;
  readonly bone: string;
  /** Further bones that the picture covers. The picture is straight in the file, and bends at the joints in a figure. */
  readonly bends?: readonly string[];
}

export interface SkinData {
  readonly name: string;
  /**
   * Names of the pictures, or null for none. Keys are "slot", or "slot/look" for another look during an animation.
   * Missing keys are taken from the first skin.
   */
  readonly slots: Readonly<Record<string, string | null>>;
}

export interface SkeletonPicture {
  /** Area on the sprite sheet, in pixels of the sheet. */
  readonly frame: readonly [x: number, y: number, width: number, height: number];
  /** Top left corner in the coordinates of the bone, in design pixels. */
  readonly x: number;
  readonly y: number;
}

export interface ActionData {
  readonly name: string;
  readonly ms: number;
  readonly bones: Readonly<Record<string, BoneTrack>>;
  /** Changes the look of slots during the animation. '' is the usual look, null hides the slot. */
  readonly slots?: Readonly<Record<string, readonly SlotKey[]>>;
  readonly events?: readonly ActionEvent[];
}

/**
 * How a bone differs from its rest pose. The values are evenly spaced from the start of the animation to its end. A
 * single value applies all the time.
 */
export type BoneTrack = Readonly<Partial<Record<BoneProperty, readonly number[]>>>;
/** A property of a bone that an animation can change. */
export type BoneProperty = 'rotation' | 'x' | 'y' | 'scaleX' | 'scaleY';

/** A slot has this look from this time on. */
export type SlotKey = readonly [ms: number, look: string | null];
/** The figure sends an event with this name at this time of the animation. */
export type ActionEvent = readonly [ms: number, name: string];
