import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { Picture, Quad } from '#toolkit';

/** The picture of somebody who stands. One leg is on each side of `between`, and both begin at `shins`. */
export interface WalkerPicture {
  readonly width: number;
  readonly height: number;
  readonly legsTopY: number;
  readonly legsSplitX: number;
  /** Pixels from one step of a foot to its next. */
  readonly stride: number;
  /** How far a foot goes forward, and how high. */
  readonly footReach: number;
  readonly footLift: number;
}

const SLICES = 4;
const POSES = 12;
const BOB = 3;

/** One leg in slices, so that it leans instead of breaking. */
function leg(
  { legsTopY, height, footReach, footLift }: WalkerPicture,
  fromX: number,
  width: number,
  phase: number,
): Quad[] {
  const slice = (height - legsTopY) / SLICES;
  const lift = Math.max(0, Math.sin(phase)) * footLift;
  return Array.from({ length: SLICES }, (_, i) => {
    const fromY = legsTopY + i * slice;
    const share = (i + 1) / SLICES;
    return {
      x: fromX - Math.cos(phase) * footReach * share,
      y: fromY - lift * share,
      width,
      height: slice + 0.5,
      fromX,
      fromY,
      fromWidth: width,
      fromHeight: slice,
    };
  });
}

const posesOf = (one: WalkerPicture): readonly (readonly Quad[])[] =>
  Array.from({ length: POSES }, (_, i) => {
    const { width, legsTopY, legsSplitX } = one;
    const phase = (i / POSES) * Math.PI * 2;
    const bob = Math.abs(Math.sin(phase)) * BOB;
    const body = { x: 0, y: -bob, width, height: legsTopY + bob + 1 };
    return [
      ...leg(one, legsSplitX, width - legsSplitX, phase + Math.PI),
      ...leg(one, 0, legsSplitX, phase),
      { ...body, fromX: 0, fromY: 0, fromWidth: width, fromHeight: legsTopY + 1 },
    ];
  });

/** Lets somebody who is drawn standing walk as far as he is moved. */
export class WalkAnimation extends Script {
  private way = 0;
  private readonly last = { x: 0, y: 0 };
  private readonly poses: readonly (readonly Quad[])[];

  constructor(
    private readonly pictures: readonly Picture[],
    private readonly one: WalkerPicture,
  ) {
    super();
    this.poses = posesOf(one);
  }

  override update(): void {
    const { x, y }: DisplayObject = this.owner;
    const moved = Math.hypot(x - this.last.x, y - this.last.y);
    this.last.x = x;
    this.last.y = y;
    this.way = moved === 0 ? 0 : this.way + moved;
    const pose = moved === 0 ? null : this.poses[Math.floor((this.way / this.one.stride) * POSES) % POSES]!;
    for (const picture of this.pictures) picture.pieces = pose;
  }
}
