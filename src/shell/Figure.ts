import type { SkeletonTemplate, SlotPicture } from '#animation';
import { Skeleton } from '#animation';
import type { Point } from '#engine';
import { DisplayObject, Handler } from '#engine';
import { SkeletonLoader } from './SkeletonLoader.ts';

interface Playback {
  readonly action: string | number;
  readonly loop: boolean;
  readonly onEnd: (() => void) | null;
}

/**
 * A jointed figure by the name of its file. It can be placed, dressed and played at once, and shows itself when
 * its file is there:
 *
 *     const hero = new Figure('zuriDevo/1');
 *     hero.play('stand');
 *     hero.listen('event', this, (name: string) => { if (name === 'hit') this.strike(); });
 *
 * It sends 'appear' when it is there, then all that its skeleton sends.
 */
export class Figure extends DisplayObject {
  private loadedSkeleton: Skeleton | null = null;
  private playback: Playback = { action: 0, loop: true, onEnd: null };
  private currentSkin: string | number = 0;
  private currentPlaybackRate = 1;
  private readonly slotPictures = new Map<string, string | SlotPicture | null | undefined>();

  constructor(name: string) {
    super();
    this.touchable = false;
    SkeletonLoader.instance.loadTemplet(name, Handler.create(this, this.showSkeleton));
  }

  /** The figure itself, once its file is there. */
  get skeleton(): Skeleton | null {
    return this.loadedSkeleton;
  }

  /** Plays an action; `onEnd` runs when a once-played one has reached its own end. */
  play(action: string | number, loop = true, onEnd: (() => void) | null = null): void {
    this.playback = { action, loop, onEnd };
    this.loadedSkeleton?.play(action, loop, onEnd);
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

  /** Shows one of the file's extras in a slot, or one from elsewhere; null for none, nothing for the skin's own. */
  setSlotPicture(slot: string, picture?: string | SlotPicture | null): void {
    this.slotPictures.set(slot, picture);
    this.loadedSkeleton?.setSlotPicture(slot, picture);
  }

  /** Where a bone is now in another object, or a point that goes with it: a hand, the tip of a rod. */
  bonePositionIn(other: DisplayObject, bone: string, x = 0, y = 0): Point {
    const { loadedSkeleton } = this;
    return loadedSkeleton
      ? loadedSkeleton.convertPointTo(other, loadedSkeleton.bonePosition(bone, x, y))
      : this.convertPointTo(other, { x: 0, y: 0 });
  }

  private showSkeleton(template: SkeletonTemplate): void {
    const skeleton = new Skeleton(template);
    this.loadedSkeleton = skeleton;
    skeleton.skin = this.currentSkin;
    skeleton.playbackRate = this.currentPlaybackRate;
    for (const [slot, picture] of this.slotPictures) skeleton.setSlotPicture(slot, picture);
    for (const event of ['event', 'stopped'])
      skeleton.listen(event, this, (name: string) => this.send(event, name));
    this.addChild(skeleton);
    const { action, loop, onEnd } = this.playback;
    skeleton.play(action, loop, onEnd);
    this.send('appear');
  }
}
