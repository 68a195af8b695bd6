import { Script } from '#engine';
import { TweenEmitter } from './TweenEmitter.ts';

/** Settings of the emitter. Its ranges have the same minimum and maximum, so that all puffs begin alike. */
const PUFFS = {
  /** Component with the picture of a puff, in the package "Home". */
  puff: 'tww',
  offset: [0, 0],
  /**
   * In milliseconds. A running character leaves one puff every ten pixels. More puffs would take more time than
   * everything else in a game for two players.
   */
  interval: [40, 40],
  size: [40, 40],
  lifetime: [1000, 1000],
  colors: [],
  /** Each puff fades and shrinks by a random amount between two numbers, in steps of 0.01 because of the `true`. */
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
