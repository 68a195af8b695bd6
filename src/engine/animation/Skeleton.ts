import type { Matrix, PointData } from 'pixi.js';
import type { DrawElement, Updatable } from '#engine';
import { Drawable, Point, ROUNDING_TOLERANCE_MS, stage, updateLoop } from '#engine';
import type { Action } from './Action.ts';
import { Pose } from './Pose.ts';
import type { SkeletonTemplate } from './SkeletonTemplate.ts';
import type { SlotPicture } from './SkinMesh.ts';
import { SkinMesh } from './SkinMesh.ts';

/** Duration of the transition from one animation to the next. */
const ACTION_TRANSITION_MS = 90;
/**
 * Maximum distance between the feet of a figure and any point that it draws, as a fraction of its width plus height.
 * Weapons and stretched limbs reach further than the standing body.
 */
const MAX_DRAW_DISTANCE_PER_SIZE = 1.5;
/** Receives the position of each figure on the stage. The same object is used for all figures, to save memory. */
const reusedPoint = new Point();

/** An animation that a figure plays or has played. Each start of an animation creates a new object. */
interface ActionPlayback {
  readonly action: Action;
  readonly isLooping: boolean;
  readonly onEnd: (() => void) | null;
  /** Time since the start of the animation, or of its current loop. */
  playedMs: number;
  /** Events up to this time have been sent. Relative to the same start as `playedMs`. */
  eventsSentUntilMs: number;
}

/**
 * A figure with bones and animations. Its position is the point between its feet. The first animation starts by itself.
 *
 *     const guard = new Skeleton(template);
 *     guard.play('walk');
 *     guard.play('blade', false, () => guard.play('stand'));
 *
 * The figure sends 'event' with the name of each event of an animation. At the end of an animation that doesn't loop,
 * it sends 'stopped' with the name of the animation.
 */
export class Skeleton extends Drawable implements Updatable {
  playbackRate = 1;
  /** Whether the figure is frozen. Calling `play()` doesn't change this. */
  paused = false;

  private playback: ActionPlayback | null = null;
  private isPlaying = false;

  private readonly pose: Pose;
  /** Whether the pose must be calculated again. */
  private isPoseOutdated = true;
  /** The transition to the latest animation, from the pose before it. Null for the first animation. */
  private transition: { readonly startChanges: Float32Array; elapsedMs: number } | null = null;

  private readonly skinMesh: SkinMesh;
  /** Whether the pictures have not been placed on the bones yet. */
  private needsFirstPose = true;

  constructor(private readonly template: SkeletonTemplate) {
    super();
    this.pose = new Pose(template.bones);
    this.skinMesh = new SkinMesh(this, template);
    const [x, y, width, height] = template.bodyBox;
    this.setSize(width, height);
    // The anchor is the point between the feet, where the coordinates of the figure begin.
    this.setAnchor(-x / width, -y / height);
    this.play(0);
  }

  // ---- Animations

  /** The names of all animations, in the order of the file. */
  get actionNames(): readonly string[] {
    return this.template.actions.map(({ name }) => name);
  }

  hasAction(nameOrIndex: string | number): boolean {
    return this.template.findAction(nameOrIndex) !== undefined;
  }

  /** The name of the latest animation, even if it has ended. */
  get actionName(): string {
    return this.playback?.action.name ?? '';
  }

  get playing(): boolean {
    return this.isPlaying;
  }

  /**
   * Plays an animation from its beginning. If `loop` is true and the animation is already looping, it just continues.
   * Unknown names are ignored. `onEnd` is called at the end of an animation that doesn't loop, but not when the
   * animation is stopped or replaced.
   */
  play(nameOrIndex: string | number, loop = true, onEnd: (() => void) | null = null): void {
    const action = this.template.findAction(nameOrIndex);
    if (!action || this.disposed) return;
    const continuesLoop = loop && this.isLooping(action);
    if (continuesLoop) return;
    this.startTransition();
    // -1, because an event at 0 ms must still be sent.
    this.playback = { action, isLooping: loop, onEnd, playedMs: 0, eventsSentUntilMs: -1 };
    this.isPlaying = true;
    updateLoop.add(this);
    this.markPoseOutdated();
  }

  private isLooping(action: Action): boolean {
    const { playback } = this;
    return this.isPlaying && playback?.isLooping === true && playback.action === action;
  }

  /** Makes the figure move smoothly from its current pose into the next animation. */
  private startTransition(): void {
    const isFirstAnimation = this.playback === null;
    if (isFirstAnimation) return;
    const startChanges = Float32Array.from(this.currentPose().boneChanges);
    this.transition = { startChanges, elapsedMs: 0 };
  }

  /** Stops the animation at its current pose, without calling `onEnd` or sending 'stopped'. */
  stop(): void {
    this.isPlaying = false;
    updateLoop.remove(this);
  }

  advance(ms: number): void {
    const { playback } = this;
    if (!playback || this.paused) return;
    playback.playedMs += ms * this.playbackRate;
    if (this.transition) this.transition.elapsedMs += ms;
    this.markPoseOutdated();
    if (playback.isLooping) this.continueLoop(playback);
    else this.continueSinglePlay(playback);
  }

  /** Sends the events of a looping animation, and begins it again after its end. */
  private continueLoop(playback: ActionPlayback): void {
    this.sendNewEvents(playback);
    const hasReachedEnd = playback.playedMs >= playback.action.durationMs;
    // A listener of these events may have stopped the animation or started another one.
    if (hasReachedEnd && this.isStillPlaying(playback)) startNextLoop(playback);
  }

  /** Sends the events of an animation that doesn't loop, and finishes it at its end. */
  private continueSinglePlay(playback: ActionPlayback): void {
    const { durationMs } = playback.action;
    const isAtEnd = playback.playedMs + ROUNDING_TOLERANCE_MS >= durationMs;
    if (isAtEnd) playback.playedMs = durationMs;
    this.sendNewEvents(playback);
    // A listener of these events may have stopped the animation or started another one.
    if (isAtEnd && this.isStillPlaying(playback)) this.finishAction(playback);
  }

  /** Stops an animation that has reached its end, and reports this. */
  private finishAction({ action, onEnd }: ActionPlayback): void {
    this.stop();
    onEnd?.();
    this.send('stopped', action.name);
  }

  /** False if the animation was stopped or another one was started. */
  private isStillPlaying(playback: ActionPlayback): boolean {
    return this.isPlaying && this.playback === playback;
  }

  /** Sends the events that an animation has reached since the last step. */
  private sendNewEvents(playback: ActionPlayback): void {
    const { action, eventsSentUntilMs, isLooping } = playback;
    // A rounding error in the time must not delay an event to the next step.
    const now = playback.playedMs + ROUNDING_TOLERANCE_MS;
    const newEvents = action.eventsBetween(eventsSentUntilMs, now, isLooping);
    playback.eventsSentUntilMs = now;
    for (const name of newEvents) {
      // A listener of an earlier event may have started another animation.
      if (this.playback === playback) this.send('event', name);
    }
  }

  // ---- Looks

  get skins(): readonly string[] {
    return this.template.skins;
  }

  /** The name of the current skin. It can also be set by its index. Unknown skins are ignored. */
  get skin(): string {
    return this.skins[this.skinMesh.skinIndex]!;
  }
  set skin(nameOrIndex: string | number) {
    const skin = this.template.indexOfSkin(nameOrIndex);
    if (skin < 0) return;
    this.skinMesh.setSkin(skin);
    this.redraw();
  }

  /**
   * Replaces the picture of a slot in all skins. `picture` is the name of a picture in the file, or another picture.
   * Null empties the slot, and undefined restores the picture of the skin.
   */
  setSlotPicture(slot: string, picture?: string | SlotPicture | null): void {
    this.skinMesh.replacePicture(slot, picture);
    this.redraw();
  }

  /** Updates the pictures, and moves them with the bones if the figure is on the screen. */
  protected override updateDrawElements(): readonly DrawElement[] {
    const { skinMesh, playback } = this;
    if (playback) skinMesh.updateSlotLooks(playback.action, playback.playedMs);
    // The first pose is drawn even outside of the screen, because a figure may appear while time is paused.
    if (this.needsFirstPose || this.isOnScreen()) this.drawPose();
    else this.drawPoseLater();
    return skinMesh.elements;
  }

  private drawPose(): void {
    this.skinMesh.updateCornerPositions(this.currentPose());
    this.needsFirstPose = false;
  }

  /** Marks the drawn pose as outdated. It is drawn again when the figure or the view moves. */
  private drawPoseLater(): void {
    this.redraw();
  }

  /** Whether any part of the figure may be on the screen. */
  private isOnScreen(): boolean {
    // The transforms in a hidden render group are not up to date.
    if (this.parentRenderGroup?.isRenderable === false) return false;
    const { worldTransform } = this;
    // The pivot is the point between the feet.
    const feet = worldTransform.apply(this.pivot, reusedPoint);
    const scale = largerScaleOf(worldTransform);
    const maxReach = MAX_DRAW_DISTANCE_PER_SIZE * (this.width + this.height) * scale;
    return isNearStage(feet, maxReach);
  }

  // ---- Bones

  /**
   * Returns the position and angle of a bone in the figure's coordinates. `x` and `y` select a point that moves with
   * the bone, such as the tip of a weapon; without them, it is the joint. Unknown bones are at the origin.
   */
  bonePosition(name: string, x = 0, y = 0): PointData & { readonly angle: number } {
    const bone = this.template.indexOfBone(name);
    if (bone < 0) return { x: this.pivot.x, y: this.pivot.y, angle: 0 };
    const pose = this.currentPose();
    // The angle of the joint, with the position of the point.
    return { ...pose.jointOf(bone), ...pose.pointOnBone(bone, x, y) };
  }

  private markPoseOutdated(): void {
    this.isPoseOutdated = true;
    this.redraw();
  }

  /** Returns the current pose. The bones are calculated only when they are needed. */
  private currentPose(): Pose {
    if (this.isPoseOutdated && this.playback) this.updatePose(this.playback);
    return this.pose;
  }

  /** Calculates the bones for the current time of an animation. */
  private updatePose({ action, playedMs }: ActionPlayback): void {
    const { pose, transition } = this;
    this.isPoseOutdated = false;
    action.writeBoneChangesAt(pose.boneChanges, playedMs);
    const isInTransition = transition !== null && transition.elapsedMs < ACTION_TRANSITION_MS;
    if (isInTransition) {
      const remainingShare = 1 - transition.elapsedMs / ACTION_TRANSITION_MS;
      pose.blendWithPrevious(transition.startChanges, remainingShare);
    }
    pose.updateBoneMatrices(this.pivot.x, this.pivot.y);
  }

  protected override onResize(widthChange: number, heightChange: number): void {
    this.isPoseOutdated = true;
    super.onResize(widthChange, heightChange);
  }

  protected override onDispose(): void {
    this.stop();
  }
}

/** Returns the larger one of the two scales of a transform. */
function largerScaleOf({ a, b, c, d }: Matrix): number {
  return Math.max(Math.hypot(a, b), Math.hypot(c, d));
}

/** Whether a point is on the stage, or less than `distance` away from it. */
function isNearStage({ x, y }: PointData, distance: number): boolean {
  const isNearInX = x > -distance && x < stage.width + distance;
  const isNearInY = y > -distance && y < stage.height + distance;
  return isNearInX && isNearInY;
}

/** Makes the times of an animation relative to the loop that has just begun. */
function startNextLoop(playback: ActionPlayback): void {
  const loopMs = playback.action.durationMs;
  const finishedLoopsMs = loopMs * Math.floor(playback.playedMs / loopMs);
  playback.playedMs -= finishedLoopsMs;
  playback.eventsSentUntilMs -= finishedLoopsMs;
}
