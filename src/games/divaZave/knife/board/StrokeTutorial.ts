import type { DisplayObject } from '#engine';
import { Script } from '#engine';

const STROKE_DURATION_MS = 1300;
const REPEAT_DELAY_MS = 500;
/** The hint is hidden for this time after every input. */
const HINT_DELAY_MS = 2500;
/** Distance from the fish's middle down to the hint's finger, because the blade is above the finger. */
const FINGER_OFFSET_Y = 110;

/** A pointing hand that shows a beginner the first stroke. */
export class StrokeTutorial extends Script {
  private elapsedMs = 0;
  private idleMs = HINT_DELAY_MS;

  /** `getFish` returns null when no help is needed. `moveKnife` moves the knife with the hand. */
  constructor(
    private readonly getFish: () => DisplayObject | null,
    private readonly moveKnife: (x: number, y: number) => void,
  ) {
    super();
  }

  /** Turns the hand so that it points up. */
  override awake(): void {
    this.owner.angle = 180;
  }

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
