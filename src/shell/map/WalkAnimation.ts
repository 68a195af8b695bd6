import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { Picture, Quad } from '#toolkit';

/**
 * Measurements of a picture of a standing character. The legs begin at `legsTopY`, one on each side of `legsSplitX`.
 */
export interface WalkerPicture {
  readonly width: number;
  readonly height: number;
  readonly legsTopY: number;
  readonly legsSplitX: number;
  /** Distance between two steps of the same foot, px. */
  readonly stride: number;
  /** How far a foot moves forwards and up, px. */
  readonly footReach: number;
  readonly footLift: number;
}

const SLICES_PER_LEG = 4;
const POSE_COUNT = 12;
const BOB_HEIGHT_PX = 3;

/** Cuts a leg into slices, so that it leans instead of breaking apart. */
function legSlices(
  { legsTopY, height, footReach, footLift }: WalkerPicture,
  sourceX: number,
  width: number,
  phase: number,
): Quad[] {
  const sliceHeight = (height - legsTopY) / SLICES_PER_LEG;
  const lift = Math.max(0, Math.sin(phase)) * footLift;
  return Array.from({ length: SLICES_PER_LEG }, (_, i) => {
    const sourceY = legsTopY + i * sliceHeight;
    // The foot moves the whole distance, higher slices move less.
    const share = (i + 1) / SLICES_PER_LEG;
    return {
      x: sourceX - Math.cos(phase) * footReach * share,
      y: sourceY - lift * share,
      width,
      // Half a pixel more hides the gap to the next slice.
      height: sliceHeight + 0.5,
      sourceX,
      sourceY,
      sourceWidth: width,
      sourceHeight: sliceHeight,
    };
  });
}

const createPoses = (walker: WalkerPicture): readonly (readonly Quad[])[] =>
  Array.from({ length: POSE_COUNT }, (_, i) => {
    const { width, legsTopY, legsSplitX } = walker;
    const phase = (i / POSE_COUNT) * Math.PI * 2;
    const bobHeight = Math.abs(Math.sin(phase)) * BOB_HEIGHT_PX;
    // The body is stretched upwards, so that it still reaches the legs. One pixel more hides the gap between them.
    const body = { x: 0, y: -bobHeight, width, height: legsTopY + bobHeight + 1 };
    return [
      ...legSlices(walker, legsSplitX, width - legsSplitX, phase + Math.PI),
      ...legSlices(walker, 0, legsSplitX, phase),
      { ...body, sourceX: 0, sourceY: 0, sourceWidth: width, sourceHeight: legsTopY + 1 },
    ];
  });

/** Animates the legs of a character that was drawn standing, as fast as the character moves. */
export class WalkAnimation extends Script {
  private walkedPx = 0;
  private readonly lastPosition = { x: 0, y: 0 };
  private readonly poses: readonly (readonly Quad[])[];

  constructor(
    private readonly pictures: readonly Picture[],
    private readonly walker: WalkerPicture,
  ) {
    super();
    this.poses = createPoses(walker);
  }

  override update(): void {
    const { x, y }: DisplayObject = this.owner;
    const distance = Math.hypot(x - this.lastPosition.x, y - this.lastPosition.y);
    this.lastPosition.x = x;
    this.lastPosition.y = y;
    const isStanding = distance === 0;
    this.walkedPx = isStanding ? 0 : this.walkedPx + distance;
    // Without a pose, the picture is drawn as it is.
    const pose = isStanding ? null : this.poseAfter(this.walkedPx);
    for (const picture of this.pictures) picture.pieces = pose;
  }

  private poseAfter(walkedPx: number): readonly Quad[] {
    const index = Math.floor((walkedPx / this.walker.stride) * POSE_COUNT) % POSE_COUNT;
    return this.poses[index]!;
  }
}
