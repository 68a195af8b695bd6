import type { SkeletonTemplate, SlotPicture } from '#animation';
import { Skeleton } from '#animation';
import type { Point } from '#engine';
import { DisplayObject, Handler } from '#engine';
import { logErrorOnce } from './logErrorOnce.ts';
import { SkeletonLoader } from './SkeletonLoader.ts';

interface Playback {
  readonly action: string | number;
  readonly loop: boolean;
  readonly onEnd: (() => void) | null;
}

/**
 * An animated figure, created from the name of its file. You can move it, choose its skin and play actions at once; it
 * appears when its file has loaded:
 *
 *     const hero = new Figure('zuriDevo/1');
 *     hero.play('stand');
 *     hero.listen('event', this, (name: string) => { if (name === 'hit') this.strike(); });
 *
 * It sends 'appear' when it has loaded, and after that all events of its skeleton.
 */
export class Figure extends DisplayObject {
  private loadedSkeleton: Skeleton | null = null;
  private playback: Playback = { action: 0, loop: true, onEnd: null };
  private currentSkin: string | number = 0;
  private currentPlaybackRate = 1;
  private readonly slotPictures = new Map<string, string | SlotPicture | null | undefined>();

  constructor(private readonly fileName: string) {
    super();
    this.touchable = false;
    SkeletonLoader.instance.loadTemplet(fileName, Handler.create(this, this.showSkeleton));
  }

  /** The skeleton, or null until the file has loaded. */
  get skeleton(): Skeleton | null {
    return this.loadedSkeleton;
  }

  /** Plays an action. `onEnd` is called at the end of an action that plays once. */
  play(action: string | number, loop = true, onEnd: (() => void) | null = null): void {
    this.playback = { action, loop, onEnd };
    if (this.loadedSkeleton) this.startPlayback(this.loadedSkeleton);
  }

  private startPlayback(skeleton: Skeleton): void {
    const { action, loop, onEnd } = this.playback;
    if (!skeleton.hasAction(action)) this.logUnknownAction(skeleton);
    skeleton.play(action, loop, onEnd);
  }

  private logUnknownAction({ actionNames }: Skeleton): void {
    // A figure without actions always stands still.
    if (actionNames.length === 0) return;
    const { action } = this.playback;
    logErrorOnce(`figure "${this.fileName}" has no action "${action}"; available: ${actionNames.join(', ')}`);
  }

  get skin(): string | number {
    return this.currentSkin;
  }
  set skin(skin: string | number) {
    this.currentSkin = skin;
    if (this.loadedSkeleton) this.loadedSkeleton.skin = skin;
  }

  get playbackRate(): number {
    return this.currentPlaybackRate;
  }
  set playbackRate(rate: number) {
    this.currentPlaybackRate = rate;
    if (this.loadedSkeleton) this.loadedSkeleton.playbackRate = rate;
  }

  /**
   * Shows a picture in a slot: the name of an extra from the figure's file, or a picture from elsewhere. Null empties
   * the slot, undefined restores the skin's own picture.
   */
  setSlotPicture(slot: string, picture?: string | SlotPicture | null): void {
    this.slotPictures.set(slot, picture);
    this.loadedSkeleton?.setSlotPicture(slot, picture);
  }

  /**
   * Returns the position of a bone in the coordinates of another object. `x` and `y` are an offset that moves with the
   * bone, for example to the tip of a rod.
   */
  bonePositionIn(other: DisplayObject, bone: string, x = 0, y = 0): Point {
    const { loadedSkeleton } = this;
    return loadedSkeleton
      ? loadedSkeleton.convertPointTo(other, loadedSkeleton.bonePosition(bone, x, y))
      : this.convertPointTo(other, { x: 0, y: 0 });
  }

  private showSkeleton(template: SkeletonTemplate): void {
    const skeleton = new Skeleton(template);
    this.loadedSkeleton = skeleton;
    this.applySettings(skeleton);
    this.forwardEvents(skeleton);
    this.addChild(skeleton);
    this.send('appear');
  }

  /** Applies everything that was set while the file was loading. */
  private applySettings(skeleton: Skeleton): void {
    skeleton.skin = this.currentSkin;
    skeleton.playbackRate = this.currentPlaybackRate;
    for (const [slot, picture] of this.slotPictures) skeleton.setSlotPicture(slot, picture);
    this.startPlayback(skeleton);
  }

  /** Sends the events of the skeleton to the listeners of the figure. */
  private forwardEvents(skeleton: Skeleton): void {
    for (const type of ['event', 'stopped'])
      skeleton.listen(type, this, (name: string) => this.send(type, name));
  }
}
