const MIN_SLEEP_MS = 1000;
const canHaveOtherPages = 'location' in globalThis;
/**
 * After waking up, a page waits for this time and for this number of frames. On a busy machine, messages of other pages
 * can take longer than the time alone.
 */
const MIN_DELAY_MS = canHaveOtherPages ? 300 : 0;
const MIN_DELAY_FRAMES = canHaveOtherPages ? 15 : 0;

/**
 * Delays the game for a moment when its page wakes up from sleep. If the game was opened in another page meanwhile,
 * that page sends a message, which arrives during the delay. Without the delay, this page would overwrite the newer
 * save.
 */
export class WakeUpDelay {
  /** Infinity until the first check, so that starting the page doesn't count as waking up. */
  private lastCheck = Number.POSITIVE_INFINITY;
  private endsAt = 0;
  private framesLeft = 0;
  /** Whether the game had to wait at the last check. */
  private isWaiting = false;
  private readonly delayedPresses: (() => void)[] = [];

  /** Whether the game must still wait. Call it once per frame, with the time of a clock that never jumps. */
  isActiveInFrame(now: number): boolean {
    const mustWait = this.check(now);
    if (this.framesLeft > 0) this.framesLeft--;
    return mustWait;
  }

  /** Runs the handler of a press or key immediately, or after the delay. */
  runAfterWakeUp(handler: () => void): void {
    const mustWait = this.check(performance.now());
    // Handlers must run in their order, so new ones wait for those that are already delayed.
    if (mustWait || this.delayedPresses.length > 0) this.delayedPresses.push(handler);
    else handler();
  }

  runDelayed(): void {
    // If a handler throws an error, the remaining ones run in the next frame.
    while (this.delayedPresses.length > 0) this.delayedPresses.shift()?.();
  }

  /** Starts the delay if the page has slept since the last check. Returns whether the game must wait. */
  private check(now: number): boolean {
    const hasSlept = now - this.lastCheck > MIN_SLEEP_MS;
    this.lastCheck = now;
    // While the game waits, slow frames don't count as sleep. Otherwise a slow page would wait forever.
    if (hasSlept && !this.isWaiting) this.startDelay(now);
    // `isActiveInFrame` counts the frames down.
    this.isWaiting = now < this.endsAt || this.framesLeft > 0;
    return this.isWaiting;
  }

  private startDelay(now: number): void {
    this.endsAt = now + MIN_DELAY_MS;
    this.framesLeft = MIN_DELAY_FRAMES;
  }
}
