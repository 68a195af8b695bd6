import { Script } from '#engine';
import { TweenEmitter } from './TweenEmitter.ts';

/**
 * A running character leaves one puff every ten pixels. More puffs would take more time than everything else in a game
 * for two players.
 */
const PUFF_INTERVAL_MS = 40;
/** Each change is between the first two numbers, in steps of 0.01 because of the `true`. */
const FADE_AND_SHRINK = { alpha: [-1, -0.5, true], Scale: [-1, -1, true] } as const;

/** Leaves puffs of dust behind a running character. */
export class Trail extends Script {
  private emitter!: TweenEmitter;
  private isRunning = false;
  private readonly lastPosition = { x: 0, y: 0 };

  override awake(): void {
    const offset = [0, 0] as const;
    const intervalMs = [PUFF_INTERVAL_MS, PUFF_INTERVAL_MS] as const;
    const size = [40, 40] as const;
    const lifetimeMs = [1000, 1000] as const;
    this.emitter = TweenEmitter.create(
      this.owner,
      'tww',
      offset,
      intervalMs,
      size,
      lifetimeMs,
      [],
      FADE_AND_SHRINK,
    );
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
