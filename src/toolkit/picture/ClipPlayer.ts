import type { Clock, DisplayObject, Updatable } from '#engine';
import { updateLoop } from '#engine';
import type { PackagePicture } from './PackagePicture.ts';

export interface ClipOptions {
  /** Index of the first frame. */
  readonly from?: number;
  /** Index of the last frame; by default, the last one of the clip. */
  readonly to?: number;
  /** Number of plays; endless by default. */
  readonly times?: number;
  /** Called after the last play. */
  readonly done?: () => void;
}

/** Shows the frames of a clip one after another while its owner is on the stage. */
export class ClipPlayer implements Updatable {
  private currentFrame = 0;
  private firstFrame = 0;
  private lastFrame = 0;
  /** Infinity for an endless clip. */
  private remainingPlays = 0;
  private onEnd: (() => void) | undefined;
  private elapsedMs = 0;

  constructor(
    private readonly owner: DisplayObject,
    private readonly frames: readonly PackagePicture[],
    private readonly frameMs: number,
    private readonly showPicture: (frame: PackagePicture | null) => void,
  ) {}

  get clock(): Clock | null {
    return this.owner.clock;
  }

  get frame(): number {
    return this.currentFrame;
  }

  get playing(): boolean {
    return this.remainingPlays > 0;
  }

  /** Plays all frames, or those from `from` to `to`. Replaces the current play. */
  play({
    from = 0,
    to = Number.POSITIVE_INFINITY,
    times = Number.POSITIVE_INFINITY,
    done,
  }: ClipOptions = {}): void {
    this.firstFrame = from;
    this.lastFrame = Math.min(to, this.frames.length - 1);
    this.remainingPlays = times;
    this.onEnd = done;
    this.elapsedMs = 0;
    this.showFrame(from);
    updateLoop.add(this);
  }

  stop(): void {
    this.remainingPlays = 0;
    updateLoop.remove(this);
  }

  advance(ms: number): void {
    this.elapsedMs += ms;
    while (this.elapsedMs >= this.frameMs && this.playing) {
      this.elapsedMs -= this.frameMs;
      if (this.currentFrame < this.lastFrame) this.showFrame(this.currentFrame + 1);
      else this.repeatOrEnd();
    }
  }

  /** Starts the next play, or ends the clip after the last one. */
  private repeatOrEnd(): void {
    const isLastPlay = this.remainingPlays <= 1;
    if (isLastPlay) {
      this.stop();
      this.onEnd?.();
      return;
    }
    this.remainingPlays--;
    this.showFrame(this.firstFrame);
  }

  private showFrame(frame: number): void {
    this.currentFrame = frame;
    this.showPicture(this.frames[frame] ?? null);
  }
}
