const MIN_PAGE_SLEEP_MS = 1000;
const canBeOpenInSeveralPages = 'location' in globalThis;
/**
 * After waking up, a page waits for this time and for this number of frames. On a busy machine, messages of other pages
 * can take longer than the time alone.
 */
const MIN_WAKE_UP_DELAY_MS = canBeOpenInSeveralPages ? 300 : 0;
const MIN_WAKE_UP_DELAY_FRAMES = canBeOpenInSeveralPages ? 15 : 0;

/** Ends when both this time and this frame have been reached. */
interface Delay {
  readonly endTime: number;
  readonly endFrame: number;
}

/**
 * Delays the game for a moment when its page wakes up from sleep. If the game was opened in another page meanwhile,
 * that page sends a message, which arrives during the delay. Without the delay, this page would overwrite the newer
 * save.
 */
export class WakeUpDelay {
  /** Infinity until the first check, so that starting the page doesn't count as waking up. */
  private lastCheck = Number.POSITIVE_INFINITY;
  private frameCount = 0;
  private delay: Delay | null = null;
  private readonly delayedPresses: (() => void)[] = [];

  /** Whether the game must still wait. Call it once per frame, with the time of a clock that never jumps. */
  isActiveInFrame(now: number): boolean {
    this.updateDelay(now);
    this.frameCount++;
    return this.delay !== null;
  }

  /** Runs the handler of a press or key immediately, or after the delay. */
  runWhenPageIsAwake(handler: () => void): void {
    this.updateDelay(performance.now());
    // Handlers must run in their order, so new ones wait for those that are already delayed.
    const mustWait = this.delay !== null || this.delayedPresses.length > 0;
    if (mustWait) this.delayedPresses.push(handler);
    else handler();
  }

  runDelayedPresses(): void {
    // If a handler throws an error, the remaining ones run in the next frame.
    while (this.delayedPresses.length > 0) this.delayedPresses.shift()?.();
  }

  /** Starts a delay if the page has slept since the last check, and removes a delay that has ended. */
  private updateDelay(now: number): void {
    const hasSlept = now - this.lastCheck > MIN_PAGE_SLEEP_MS;
    this.lastCheck = now;
    // During a delay, slow frames don't count as sleep. Otherwise a slow page would wait forever.
    if (hasSlept && !this.delay) this.delay = this.createDelay(now);
    if (this.delay && this.hasDelayEnded(this.delay, now)) this.delay = null;
  }

  private createDelay(now: number): Delay {
    return { endTime: now + MIN_WAKE_UP_DELAY_MS, endFrame: this.frameCount + MIN_WAKE_UP_DELAY_FRAMES };
  }

  private hasDelayEnded({ endTime, endFrame }: Delay, now: number): boolean {
    return now >= endTime && this.frameCount >= endFrame;
  }
}
