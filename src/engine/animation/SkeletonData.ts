/**
 * What a file of jointed figures holds. Lengths are design pixels, angles degrees, times milliseconds; y
 * points down. The origin of a figure is the ground between its feet, or the middle of what swims or flies.
 */
export interface SkeletonData {
  /** The body's own area, without shadow and weapons. */
  readonly box: readonly [x: number, y: number, width: number, height: number];
  /** Parents stand before their children. */
  readonly bones: readonly BoneData[];
  /** What hangs on the bones, from back to front. */
  readonly slots: readonly SlotData[];
  readonly skins: readonly SkinData[];
  readonly actions: readonly ActionData[];
  /** The sheet that the pictures lie on, beside the file, with its pixels for each design pixel. */
  readonly sheet: string;
  readonly resolution: number;
  readonly pictures: Readonly<Record<string, SkeletonPicture>>;
}

export interface BoneData {
  readonly name: string;
  readonly parent?: string;
  /** The joint, in the parent bone's coordinates. */
  readonly x: number;
  readonly y: number;
}

export interface SlotData {
  readonly name: string;
  readonly bone: string;
  /** Bones further down the same line: the picture is drawn straight along all of them and bends at their joints. */
  readonly bends?: readonly string[];
}

export interface SkinData {
  readonly name: string;
  /**
   * By slot, and by "slot/look" for the looks that actions ask for: the picture, or null for none. What a skin
   * leaves out is as in the first skin.
   */
  readonly slots: Readonly<Record<string, string | null>>;
}

export interface SkeletonPicture {
  /** The place on the sheet, in its pixels. */
  readonly frame: readonly [x: number, y: number, width: number, height: number];
  /** The picture's top left corner in the coordinates of its bone, in design pixels. */
  readonly x: number;
  readonly y: number;
}

export interface ActionData {
  readonly name: string;
  readonly ms: number;
  readonly bones: Readonly<Record<string, BoneTrack>>;
  /** Slots that are hidden or have another look for a while; an empty look is the usual one. */
  readonly slots?: Readonly<Record<string, readonly SlotKey[]>>;
  readonly events?: readonly ActionEvent[];
}

/**
 * Changes against the bone at rest: the values at equal moments from the beginning of the action to its end,
 * as many as the movement needs. A single value holds all the time.
 */
export type BoneTrack = Readonly<Partial<Record<BoneChange, readonly number[]>>>;
export type BoneChange = 'rotation' | 'x' | 'y' | 'scaleX' | 'scaleY';

export type SlotKey = readonly [ms: number, look: string | null];
export type ActionEvent = readonly [ms: number, name: string];
