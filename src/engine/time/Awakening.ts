const SLEPT_MS = 1000;
/** A mini-game runtime has one page only. */
const HEARS_MS = 'location' in globalThis ? 300 : 0;

/** A page that was put to sleep first hears what has happened meanwhile: another one may have taken over the save. */
export class Awakening {
  /** Nothing comes before the first picture. */
  private last = Number.POSITIVE_INFINITY;
  private ends = 0;
  private lasts = false;
  private readonly held: (() => void)[] = [];

  /** Whether nothing may run yet, at this moment of a steady clock. */
  lastsAt(now: number): boolean {
    // A screen that shows less than a picture a second doesn't sleep each time.
    if (now - this.last > SLEPT_MS && !this.lasts) this.ends = now + HEARS_MS;
    this.last = now;
    this.lasts = now < this.ends;
    return this.lasts;
  }

  /** Presses and keys wait, too, for the first picture after it. */
  whenOver(press: () => void): void {
    if (this.lastsAt(performance.now()) || this.held.length > 0) this.held.push(press);
    else press();
  }

  runHeld(): void {
    // One that fails leaves the others to the next picture.
    while (this.held.length > 0) this.held.shift()?.();
  }
}
