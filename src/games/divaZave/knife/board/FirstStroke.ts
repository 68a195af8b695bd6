import type { DisplayObject } from '#engine';
import { Script } from '#engine';

const STROKE_MS = 1300;
const REST_MS = 500;
/** Whoever tries by himself is left in peace for so long. */
const PEACE_MS = 2500;
/** How far below the fish's middle the finger goes: the blade stands above it. */
const BELOW = 110;

/** A hand that draws the first stroke over the fish, until the player does. */
export class FirstStroke extends Script {
  private elapsed = 0;
  private quiet = PEACE_MS;

  /** `fish` is there while help is wanted; `hold` moves the knife along. */
  constructor(
    private readonly fish: () => DisplayObject | null,
    private readonly hold: (x: number, y: number) => void,
  ) {
    super();
  }

  /** The finger comes from below. */
  override awake(): void {
    this.owner.angle = 180;
  }

  /** The player does something. */
  wait(): void {
    this.quiet = 0;
  }

  override update(ms: number): void {
    const { owner } = this;
    this.quiet += ms;
    const fish = this.quiet > PEACE_MS ? this.fish() : null;
    owner.visible = fish !== null;
    if (!fish) {
      this.elapsed = 0;
      return;
    }
    this.elapsed = (this.elapsed + ms) % (STROKE_MS + REST_MS);
    const part = Math.min(1, this.elapsed / STROKE_MS);
    owner.moveTo(fish.x + fish.width * (part * 0.8 - 0.05), fish.y + fish.height / 2 + BELOW);
    owner.alpha = Math.min(1, part * 6, (STROKE_MS + REST_MS - this.elapsed) / 200);
    this.hold(owner.x, owner.y);
  }
}
