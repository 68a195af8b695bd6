import type { Clock, DisplayObject, Updatable } from '#engine';
import { updateLoop } from '#engine';
import type { PackagePicture } from './PackagePicture.ts';

export interface ClipOptions {
  readonly from?: number;
  /** The last frame; the clip's own last one when left out. */
  readonly to?: number;
  /** -1 plays without end. */
  readonly times?: number;
  readonly done?: () => void;
}

/** Shows the frames of a clip one after the other, for as long as its owner is on the stage. */
export class ClipPlayer implements Updatable {
  private at = 0;
  private from = 0;
  private to = 0;
  /** How often it still plays; -1 without end. */
  private times = 0;
  private done: (() => void) | undefined;
  private elapsed = 0;

  constructor(
    private readonly owner: DisplayObject,
    private readonly frames: readonly PackagePicture[],
    private readonly frameMs: number,
    private readonly show: (frame: PackagePicture | null) => void,
  ) {}

  get clock(): Clock | null {
    return this.owner.clock;
  }

  get frame(): number {
    return this.at;
  }

  get playing(): boolean {
    return this.times !== 0;
  }

  /** Plays from one frame to another, so many times. */
  play({ from = 0, to = Number.POSITIVE_INFINITY, times = -1, done }: ClipOptions = {}): void {
    this.from = from;
    this.to = Math.min(to, this.frames.length - 1);
    this.times = times;
    this.done = done;
    this.elapsed = 0;
    this.turnTo(from);
    updateLoop.add(this);
  }

  stop(): void {
    this.times = 0;
    updateLoop.remove(this);
  }

  advance(ms: number): void {
    this.elapsed += ms;
    while (this.elapsed >= this.frameMs && this.playing) {
      this.elapsed -= this.frameMs;
      if (this.at < this.to) this.turnTo(this.at + 1);
      else this.endRound();
    }
  }

  private endRound(): void {
    if (this.times === 1) {
      this.stop();
      this.done?.();
      return;
    }
    if (this.times > 0) this.times--;
    this.turnTo(this.from);
  }

  private turnTo(frame: number): void {
    this.at = frame;
    this.show(this.frames[frame] ?? null);
  }
}
