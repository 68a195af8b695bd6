import type { Box } from '#engine';
import type { Pose } from './Pose.ts';
import { MATRIX } from './Pose.ts';

/** The line of bones that a slot's pictures lie along, by their places in the template. */
export interface Line {
  readonly bones: readonly number[];
  /** How far each of the bones begins from the first one, along the line. */
  readonly joints: readonly number[];
  /** Whether the line runs from left to right, as a fish does; otherwise downwards, as a leg. */
  readonly lies: boolean;
}

/** One cut through a picture: two corners that go by one bone, or by two near the joint between them. */
interface Cut {
  readonly bone: number;
  readonly next: number;
  /** How much of the cut belongs to the next bone. */
  readonly share: number;
  /** The cut's middle and the way from there to its ends, seen from the bone; the next one begins further on. */
  readonly x: number;
  readonly y: number;
  readonly halfX: number;
  readonly halfY: number;
  readonly nextX: number;
  readonly nextY: number;
}

/** Around a joint the picture is cut here, in parts of the bending zone, and belongs so much to the next bone. */
const BEND = [
  [-1, 0],
  [-0.4, 0.216],
  [0.4, 0.784],
  [1, 1],
] as const;
/** The bending zone reaches so far into the shorter of the two bones. */
const BEND_REACH = 0.5;

/** How many corners any picture on a line has: two at each cut. */
export function cornersOf(line: Line): number {
  return 2 * (2 + BEND.length * (line.bones.length - 1));
}

/** A picture cut across its bones, so that it bends with them and keeps its width. */
export class Strip {
  /** For each corner its place on the picture, in parts of the picture's width and height. */
  readonly spread: Float32Array;
  private readonly cuts: readonly Cut[];

  constructor(line: Line, area: Box) {
    const { bones, joints, lies } = line;
    const [low, length] = lies ? [area.x, area.width] : [area.y, area.height];
    const inside = (at: number) => Math.min(Math.max(at, low), low + length);
    // A back goes up from the hips, a leg goes down.
    const way = (joints[1] ?? 0) < 0 ? -1 : 1;
    const [start, end] = way > 0 ? [low, low + length] : [low + length, low];
    const marks: (readonly [at: number, bone: number, share: number])[] = [[start, 0, 0]];
    for (let i = 1; i < bones.length; i++) {
      const joint = joints[i]!;
      const before = way * (joint - joints[i - 1]!);
      const after = way * ((joints[i + 1] ?? end) - joint);
      const reach = BEND_REACH * Math.min(before, Math.max(after, 1));
      for (const [part, share] of BEND) marks.push([inside(joint + way * part * reach), i - 1, share]);
    }
    marks.push([end, bones.length - 1, 0]);
    this.cuts = marks.map(([at, bone, share]) => cut(line, area, at, bone, share));
    this.spread = new Float32Array(
      marks.flatMap(([at]) => {
        const part = (at - low) / length;
        return lies ? [part, 0, part, 1] : [0, part, 1, part];
      }),
    );
  }

  /** Writes the corners as the bones hold them. Figures do so all the time: nothing is made on the way. */
  write(positions: Float32Array, at: number, { places }: Pose): void {
    for (const { bone, next, share, x, y, halfX, halfY, nextX, nextY } of this.cuts) {
      const p = bone * MATRIX;
      const a = places[p]!;
      const b = places[p + 1]!;
      const c = places[p + 2]!;
      const d = places[p + 3]!;
      let middleX = a * x + c * y + places[p + 4]!;
      let middleY = b * x + d * y + places[p + 5]!;
      let wayX = a * halfX + c * halfY;
      let wayY = b * halfX + d * halfY;
      if (share > 0) {
        const q = next * MATRIX;
        const na = places[q]!;
        const nb = places[q + 1]!;
        const nc = places[q + 2]!;
        const nd = places[q + 3]!;
        middleX += (na * nextX + nc * nextY + places[q + 4]! - middleX) * share;
        middleY += (nb * nextX + nd * nextY + places[q + 5]! - middleY) * share;
        const nextWayX = na * halfX + nc * halfY;
        const nextWayY = nb * halfX + nd * halfY;
        const width = Math.sqrt(wayX * wayX + wayY * wayY);
        const nextWidth = Math.sqrt(nextWayX * nextWayX + nextWayY * nextWayY);
        wayX += (nextWayX - wayX) * share;
        wayY += (nextWayY - wayY) * share;
        // Between two directions the way is shorter than either: a bent limb would grow thin.
        const keep = (width + (nextWidth - width) * share) / (Math.sqrt(wayX * wayX + wayY * wayY) || 1);
        wayX *= keep;
        wayY *= keep;
      }
      positions[at++] = middleX - wayX;
      positions[at++] = middleY - wayY;
      positions[at++] = middleX + wayX;
      positions[at++] = middleY + wayY;
    }
  }
}

function cut({ bones, joints, lies }: Line, area: Box, at: number, i: number, share: number): Cut {
  const along = at - joints[i]!;
  const nextAlong = at - (joints[i + 1] ?? 0);
  const across = lies ? area.y + area.height / 2 : area.x + area.width / 2;
  return {
    bone: bones[i]!,
    next: bones[i + 1] ?? bones[i]!,
    share,
    x: lies ? along : across,
    y: lies ? across : along,
    halfX: lies ? 0 : area.width / 2,
    halfY: lies ? area.height / 2 : 0,
    nextX: lies ? nextAlong : across,
    nextY: lies ? across : nextAlong,
  };
}
