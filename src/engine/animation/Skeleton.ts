import type { PointData } from 'pixi.js';
import type { DrawElement, Updatable } from '#engine';
import { Drawable, ROUNDING_MS, stage, updateLoop } from '#engine';
import type { Action } from './Action.ts';
import { Pose } from './Pose.ts';
import { SkeletonTemplate } from './SkeletonTemplate.ts';
import type { SlotPicture } from './SkinMesh.ts';
import { SkinMesh } from './SkinMesh.ts';

/** From one action to the next a figure moves smoothly for so long. */
const BLEND_MS = 90;
/** No pose and no weapon reaches further from a figure's origin than this, in parts of its width and height together. */
const MAX_REACH_SHARE = 1.5;

/**
 * A jointed figure. It stands by the middle of its feet and begins with its first action.
 *
 *     const guard = new Skeleton(template);
 *     guard.play('walk');
 *     guard.play('blade', false, () => guard.play('stand'));
 *
 * It sends 'event' with the name of each event of an action, and 'stopped' with the action's name when a
 * once-played action has reached its own end.
 */
export class Skeleton extends Drawable implements Updatable {
  playbackRate = 1;
  /** Holds the figure still until it is set back; `play` does not end it. */
  paused = false;

  private action: Action | null = null;
  private isLooping = true;
  private onEnd: (() => void) | null = null;
  /** Milliseconds of the action that have been played. */
  private playedMs = 0;
  /** Up to where its events have been told. */
  private eventsSentUntil = -1;
  private isPlaying = false;

  private readonly pose: Pose;
  /** Whether the pose still has to follow the time. */
  private isPoseOutdated = true;
  private previousChanges: Float32Array | null = null;
  private blendedMs = BLEND_MS;

  private readonly skinMesh: SkinMesh;
  /** A figure that comes into view while time stands still shows its latest pose, so it needs one. */
  private hasBeenDrawn = false;

  constructor(private readonly template: SkeletonTemplate) {
    super();
    this.pose = new Pose(template.bones);
    this.skinMesh = new SkinMesh(this, template);
    const [x, y, width, height] = template.box;
    this.setSize(width, height);
    this.setAnchor(-x / width, -y / height);
    this.play(0);
  }

  // ---- Actions

  /** The names of all actions, in the file's order. */
  get actions(): readonly string[] {
    return this.template.actions.map(({ name }) => name);
  }

  /** The name of the latest action, also when it has ended. */
  get actionName(): string {
    return this.action?.name ?? '';
  }

  get playing(): boolean {
    return this.isPlaying;
  }

  /**
   * Plays an action from its beginning; one that is going round already just goes on. An unknown action
   * changes nothing. `onEnd` runs when a once-played action reaches its own end, never when it is replaced.
   */
  play(nameOrIndex: string | number, loop = true, onEnd: (() => void) | null = null): void {
    const action = this.template.actions[SkeletonTemplate.findIndex(this.actions, nameOrIndex)];
    if (!action || this.disposed) return;
    if (loop && this.isPlaying && this.isLooping && action === this.action) return;
    if (this.action) {
      this.previousChanges = Float32Array.from(this.currentPose().changes);
      this.blendedMs = 0;
    }
    this.action = action;
    this.isLooping = loop;
    this.onEnd = onEnd;
    this.playedMs = 0;
    this.eventsSentUntil = -1;
    this.isPlaying = true;
    updateLoop.add(this);
    this.markPoseOutdated();
  }

  /** Ends the action where it is, without a notice. */
  stop(): void {
    this.isPlaying = false;
    this.onEnd = null;
    updateLoop.remove(this);
  }

  advance(ms: number): void {
    const { action } = this;
    if (!action || this.paused) return;
    this.playedMs += ms * this.playbackRate;
    this.blendedMs += ms;
    this.markPoseOutdated();
    const hasEnded = !this.isLooping && this.playedMs + ROUNDING_MS >= action.ms;
    if (hasEnded) this.playedMs = action.ms;
    this.sendEvents(action);
    // A listener may have begun something else.
    if (this.action !== action || !this.isPlaying) return;
    if (hasEnded) this.finishAction(action);
    else if (this.playedMs >= action.ms) this.startNextLoop(action);
  }

  private startNextLoop({ ms }: Action): void {
    const finishedLoopsMs = ms * Math.floor(this.playedMs / ms);
    this.playedMs -= finishedLoopsMs;
    this.eventsSentUntil -= finishedLoopsMs;
  }

  private finishAction(action: Action): void {
    const { onEnd } = this;
    this.stop();
    onEnd?.();
    this.send('stopped', action.name);
  }

  private sendEvents(action: Action): void {
    const sentUntil = this.eventsSentUntil;
    const sendUntil = this.playedMs + ROUNDING_MS;
    this.eventsSentUntil = sendUntil;
    if (action.events.length === 0) return;
    for (let loopStart = 0; loopStart <= sendUntil; loopStart += action.ms) {
      for (const [ms, name] of action.events) {
        if (loopStart + ms > sentUntil && loopStart + ms <= sendUntil && this.action === action)
          this.send('event', name);
      }
    }
  }

  // ---- Looks

  get skins(): readonly string[] {
    return this.template.skins;
  }

  /** The skin by name; it can be set by its number too. An unknown one changes nothing. */
  get skin(): string {
    return this.skins[this.skinMesh.skin]!;
  }
  set skin(nameOrIndex: string | number) {
    const skin = SkeletonTemplate.findIndex(this.skins, nameOrIndex);
    if (skin < 0) return;
    this.skinMesh.setSkin(skin);
    this.redraw();
  }

  /**
   * Shows another picture in one slot, whatever the skin: one of the file's own by name, one from elsewhere,
   * or null for none. Without a picture the skin's is back.
   */
  setSlotPicture(slot: string, picture?: string | SlotPicture | null): void {
    this.skinMesh.replacePicture(slot, picture);
    this.redraw();
  }

  protected override draw(): readonly DrawElement[] {
    const { skinMesh, action, playedMs } = this;
    skinMesh.updateLooks((slot) => action?.lookOf(slot, playedMs) ?? null);
    if (this.isOnScreen() || !this.hasBeenDrawn) {
      skinMesh.updatePositions(this.currentPose());
      this.hasBeenDrawn = true;
    }
    // Still to be drawn: the renderer asks again as soon as anything moves it.
    else this.redraw();
    return skinMesh.elements;
  }

  private isOnScreen(): boolean {
    // A hidden layer with a group of its own does not tell what is in it.
    if (this.parentRenderGroup?.isRenderable === false) return false;
    const { a, b, c, d, tx, ty } = this.worldTransform;
    const { x, y } = this.pivot;
    const [originX, originY] = [a * x + c * y + tx, b * x + d * y + ty];
    const maxReach =
      MAX_REACH_SHARE * (this.width + this.height) * Math.max(Math.hypot(a, b), Math.hypot(c, d));
    return (
      originX > -maxReach &&
      originY > -maxReach &&
      originX < stage.width + maxReach &&
      originY < stage.height + maxReach
    );
  }

  // ---- Bones

  /**
   * Where a bone is now, in the figure's own coordinates, and its angle; unknown ones lie at the origin. Without x and
   * y it is the bone's joint, else a point that goes with the bone: the tip of what a hand holds.
   */
  bonePosition(name: string, x = 0, y = 0): PointData & { readonly angle: number } {
    const bone = this.template.bones.findIndex((other) => other.name === name);
    if (bone < 0) return { x: this.pivot.x, y: this.pivot.y, angle: 0 };
    const pose = this.currentPose();
    return { ...pose.at(bone), ...pose.pointOn(bone, x, y) };
  }

  private markPoseOutdated(): void {
    this.isPoseOutdated = true;
    this.redraw();
  }

  /** The pose at this moment. Bones are reckoned only when somebody looks. */
  private currentPose(): Pose {
    const { pose, action, previousChanges } = this;
    if (!this.isPoseOutdated || !action) return pose;
    this.isPoseOutdated = false;
    action.write(pose.changes, this.playedMs);
    if (previousChanges && this.blendedMs < BLEND_MS)
      pose.blendFrom(previousChanges, this.blendedMs / BLEND_MS);
    pose.placeBones(this.pivot.x, this.pivot.y);
    return pose;
  }

  protected override onResize(widthChange: number, heightChange: number): void {
    this.isPoseOutdated = true;
    super.onResize(widthChange, heightChange);
  }

  protected override onDispose(): void {
    this.stop();
  }
}
