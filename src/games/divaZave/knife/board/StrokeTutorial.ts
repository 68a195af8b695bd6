import type { DisplayObject } from '#engine';
import { Script } from '#engine';

const STROKE_DURATION_MS = 1300;
const REPEAT_DELAY_MS = 500;
/** Whoever tries by himself is left in peace for so long. */
const HINT_DELAY_MS = 2500;
/** How far below the fish's middle the finger goes: the blade stands above it. */
const FINGER_OFFSET_Y = 110;

/** A hand that draws the first stroke over the fish, until the player does. */
export class StrokeTutorial extends Script {
  private elapsedMs = 0;
  private idleMs = HINT_DELAY_MS;

  /** `fish` is there while help is wanted; `hold` moves the knife along. */
  constructor(
    private readonly getFish: () => DisplayObject | null,
    private readonly moveKnife: (x: number, y: number) => void,
  ) {
    super();
  }

  /** The finger comes from below. */
  override awake(): void {
    this.owner.angle = 180;
  }

  /** The player does something. */
  hideAfterInput(): void {
    this.idleMs = 0;
  }

  override update(ms: number): void {
    const { owner } = this;
    this.idleMs += ms;
    const fish = this.idleMs > HINT_DELAY_MS ? this.getFish() : null;
    owner.visible = fish !== null;
    if (!fish) {
      this.elapsedMs = 0;
      return;
    }
    this.elapsedMs = (this.elapsedMs + ms) % (STROKE_DURATION_MS + REPEAT_DELAY_MS);
    const progress = Math.min(1, this.elapsedMs / STROKE_DURATION_MS);
    owner.moveTo(fish.x + fish.width * (progress * 0.8 - 0.05), fish.y + fish.height / 2 + FINGER_OFFSET_Y);
    owner.alpha = Math.min(1, progress * 6, (STROKE_DURATION_MS + REPEAT_DELAY_MS - this.elapsedMs) / 200);
    this.moveKnife(owner.x, owner.y);
  }
}
