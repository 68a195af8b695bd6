import { Script } from '#engine';
import { TweenEmitter } from './TweenEmitter.ts';

/** Settings of the emitter. Its ranges have the same minimum and maximum, so that all puffs begin alike. */
const PUFFS = {
  /** Component with the picture of a puff, in the package "Home". */
  puff: 'tww',
  offset: [0, 0],
  /**
   * Milliseconds between two puffs. A character runs about ten pixels in this time. More puffs would need more
   * computing time than the rest of a two-player game.
   */
  interval: [40, 40],
  size: [40, 40],
  lifetime: [1000, 1000],
  colors: [],
  /**
   * Each puff shrinks to nothing and fades by a random amount. The values are the minimum, the maximum, and `true` for
   * steps of 0.01 instead of 1.
   */
  changes: { alpha: [-1, -0.5, true], Scale: [-1, -1, true] },
} as const;

/** Leaves puffs of dust behind a running character. */
export class Trail extends Script {
  private emitter!: TweenEmitter;
  private isRunning = false;
  private readonly lastPosition = { x: 0, y: 0 };

  override awake(): void {
    const { puff, offset, interval, size, lifetime, colors, changes } = PUFFS;
    this.emitter = TweenEmitter.create(this.owner, puff, offset, interval, size, lifetime, colors, changes);
  }

  override update(): void {
    const { x, y } = this.owner;
    const isRunning = x !== this.lastPosition.x || y !== this.lastPosition.y;
    this.lastPosition.x = x;
    this.lastPosition.y = y;
    if (isRunning === this.isRunning) return;
    this.isRunning = isRunning;
    if (isRunning) this.emitter.play();
    else this.emitter.stop();
  }

  override destroy(): void {
    this.emitter.stop();
  }
}
