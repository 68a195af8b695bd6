/**
 * What a file of jointed figures holds. Lengths are design pixels, angles degrees, times milliseconds; y
 * points down. The origin of the figure is the ground between its feet.
 */
export interface SkeletonData {
  /** Parents stand before their children. */
  readonly bones: readonly BoneData[];
  /** What hangs on the bones, from back to front. */
  readonly slots: readonly SlotData[];
  /** By skin: which picture each slot shows. A slot that a skin leaves out shows the first skin's. */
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
  readonly rotation?: number;
}

export interface SlotData {
  readonly name: string;
  readonly bone: string;
}

export interface SkinData {
  readonly name: string;
  readonly slots: Readonly<Record<string, string>>;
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
  /** Slots that are hidden or show another picture for a while. */
  readonly slots?: Readonly<Record<string, readonly SlotKey[]>>;
  readonly events?: readonly ActionEvent[];
}

/** Changes against the bone's rest, each a list of moments. Between two of them the change is smooth. */
export interface BoneTrack {
  readonly rotation?: readonly Key[];
  readonly x?: readonly Key[];
  readonly y?: readonly Key[];
  readonly scaleX?: readonly Key[];
  readonly scaleY?: readonly Key[];
}

export type Key = readonly [ms: number, value: number];
export type SlotKey = readonly [ms: number, picture: string | null];
export type ActionEvent = readonly [ms: number, name: string];
