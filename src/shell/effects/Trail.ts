import { Script } from '#engine';
import { TweenEmitter } from './TweenEmitter.ts';

/** Component with the picture of a puff, in the package "Home". */
const PUFF_COMPONENT = 'tww';
/**
 * A running character leaves one puff every ten pixels. More puffs would take more time than everything else in a game
 * for two players.
 */
const PUFF_INTERVAL_MS = 40;
const PUFF_SIZE_PX = 40;
const PUFF_LIFETIME_MS = 1000;
/** Each change is between the first two numbers, in steps of 0.01 because of the `true`. */
const FADE_AND_SHRINK = { alpha: [-1, -0.5, true], Scale: [-1, -1, true] } as const;

/** Returns a range with a single value. The emitter draws random values from its ranges. */
const always = (value: number) => [value, value] as const;

/** Leaves puffs of dust behind a running character. */
export class Trail extends Script {
  private emitter!: TweenEmitter;
  private isRunning = false;
  private readonly lastPosition = { x: 0, y: 0 };

  override awake(): void {
    const noOffset = [0, 0] as const;
    const noColors: readonly string[] = [];
    this.emitter = TweenEmitter.create(
      this.owner,
      PUFF_COMPONENT,
      noOffset,
      always(PUFF_INTERVAL_MS),
      always(PUFF_SIZE_PX),
      always(PUFF_LIFETIME_MS),
      noColors,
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
