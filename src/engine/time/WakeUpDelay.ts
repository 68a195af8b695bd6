const MIN_SLEEP_MS = 1000;
const canHaveOtherPages = 'location' in globalThis;
/** A page waits for both after it wakes: on a busy machine, messages of other pages can take longer than the time alone. */
const MIN_DELAY_MS = canHaveOtherPages ? 300 : 0;
const MIN_DELAY_FRAMES = canHaveOtherPages ? 15 : 0;

/** A page that was put to sleep first hears what has happened meanwhile: another one may have taken over the save. */
export class WakeUpDelay {
  /** Nothing comes before the first picture. */
  private lastCheck = Number.POSITIVE_INFINITY;
  private endsAt = 0;
  private framesLeft = 0;
  private isActive = false;
  private readonly delayedPresses: (() => void)[] = [];

  /** Whether the game may not run yet. Call it once per frame, with the time of a steady clock. */
  isActiveInFrame(now: number): boolean {
    const isActive = this.isActiveAt(now);
    if (this.framesLeft > 0) this.framesLeft--;
    return isActive;
  }

  /** Presses and keys wait, too, for the first picture after it. */
  whenOver(press: () => void): void {
    if (this.isActiveAt(performance.now()) || this.delayedPresses.length > 0) this.delayedPresses.push(press);
    else press();
  }

  runDelayed(): void {
    // One that fails leaves the others to the next picture.
    while (this.delayedPresses.length > 0) this.delayedPresses.shift()?.();
  }

  private isActiveAt(now: number): boolean {
    // A screen that shows less than a picture a second doesn't sleep each time.
    if (now - this.lastCheck > MIN_SLEEP_MS && !this.isActive) {
      this.endsAt = now + MIN_DELAY_MS;
      this.framesLeft = MIN_DELAY_FRAMES;
    }
    this.lastCheck = now;
    this.isActive = now < this.endsAt || this.framesLeft > 0;
    return this.isActive;
  }
}
