import type { DisplayObject } from '#engine';
import { Script } from '#engine';

const STROKE_DURATION_MS = 1300;
const STROKE_REPEAT_DELAY_MS = 500;
const STROKE_REPEAT_INTERVAL_MS = STROKE_DURATION_MS + STROKE_REPEAT_DELAY_MS;
/** The hint is hidden for this time after every input. */
const HINT_DELAY_AFTER_INPUT_MS = 2500;
/** Distance from the fish's middle down to the hint's finger, because the blade is above the finger. */
const FINGER_OFFSET_Y = 110;

/** A pointing hand that shows a beginner the first stroke. */
export class StrokeTutorial extends Script {
  /** Time since the start of the current stroke. */
  private strokeTimeMs = 0;
  private idleMs = HINT_DELAY_AFTER_INPUT_MS;

  /** `getTutorialFish` returns null when no help is needed. `moveKnife` moves the knife with the hand. */
  constructor(
    private readonly getTutorialFish: () => DisplayObject | null,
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
    this.idleMs += ms;
    const fish = this.idleMs > HINT_DELAY_AFTER_INPUT_MS ? this.getTutorialFish() : null;
    this.owner.visible = fish !== null;
    this.strokeTimeMs = fish ? (this.strokeTimeMs + ms) % STROKE_REPEAT_INTERVAL_MS : 0;
    if (fish) this.showStroke(fish);
  }

  /** Moves the hand and the knife across the fish. The hand fades in at the start and out at the end. */
  private showStroke(fish: DisplayObject): void {
    const { owner, strokeTimeMs } = this;
    const progress = Math.min(1, strokeTimeMs / STROKE_DURATION_MS);
    owner.moveTo(fish.x + fish.width * (progress * 0.8 - 0.05), fish.y + fish.height / 2 + FINGER_OFFSET_Y);
    owner.alpha = Math.min(1, progress * 6, (STROKE_REPEAT_INTERVAL_MS - strokeTimeMs) / 200);
    this.moveKnife(owner.x, owner.y);
  }
}
