const SLEPT_MS = 1000;
const canHaveOtherPages = 'location' in globalThis;
/** A page waits for both after it wakes: on a busy machine, messages of other pages can take longer than the time alone. */
const WAIT_MS = canHaveOtherPages ? 300 : 0;
const WAIT_FRAMES = canHaveOtherPages ? 15 : 0;

/** A page that was put to sleep first hears what has happened meanwhile: another one may have taken over the save. */
export class WakeUpDelay {
  /** Nothing comes before the first picture. */
  private last = Number.POSITIVE_INFINITY;
  private ends = 0;
  private framesLeft = 0;
  private lasts = false;
  private readonly held: (() => void)[] = [];

  /** Whether the game may not run yet. Call it once per frame, with the time of a steady clock. */
  isActiveInFrame(now: number): boolean {
    const lasts = this.isActiveAt(now);
    if (this.framesLeft > 0) this.framesLeft--;
    return lasts;
  }

  /** Presses and keys wait, too, for the first picture after it. */
  whenOver(press: () => void): void {
    if (this.isActiveAt(performance.now()) || this.held.length > 0) this.held.push(press);
    else press();
  }

  runDelayed(): void {
    // One that fails leaves the others to the next picture.
    while (this.held.length > 0) this.held.shift()?.();
  }

  private isActiveAt(now: number): boolean {
    // A screen that shows less than a picture a second doesn't sleep each time.
    if (now - this.last > SLEPT_MS && !this.lasts) {
      this.ends = now + WAIT_MS;
      this.framesLeft = WAIT_FRAMES;
    }
    this.last = now;
    this.lasts = now < this.ends || this.framesLeft > 0;
    return this.lasts;
  }
}
