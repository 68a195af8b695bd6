import { interfaceClock, runFor } from '#engine';

const MINUTE_MS = 60_000;

/** What somebody has met for the first time, and in which minute. Tests play for hours by it. */
export class Diary {
  private readonly news = new Map<string, number>();
  /** Taps take their time, too. */
  private readonly begunAt = interfaceClock.now;
  /** Whoever plays afterwards adds nothing to this diary. */
  private endedAt = this.begunAt;

  get minutes(): number {
    return (this.endedAt - this.begunAt) / MINUTE_MS;
  }

  /** How long it took to get all this; Infinity if something is missing. */
  minutesTo(...things: readonly string[]): number {
    return Math.max(...things.map((thing) => this.news.get(thing) ?? Number.POSITIVE_INFINITY));
  }

  /** The longest time without anything new. */
  get longestWait(): number {
    const times = [...this.news.values(), this.minutes];
    return Math.max(...times.map((minute, i) => minute - (times[i - 1] ?? 0)));
  }

  /** Lets the game go on, then looks at what the player has by now. */
  live(ms: number, things: readonly (string | number)[]): void {
    runFor(ms);
    this.endedAt = interfaceClock.now;
    for (const thing of things.map(String)) if (!this.news.has(thing)) this.news.set(thing, this.minutes);
  }

  toString(): string {
    return [...this.news]
      .map(([thing, minute]) => `${minute.toFixed(1).padStart(6)} min  ${thing}`)
      .join('\n');
  }
}

/** Who plays: how often he looks at the screen, and how often he then does what he should. */
export interface Habits {
  readonly looksEveryMs: number;
  readonly zeal: number;
}

interface Player {
  /** How often he looks at the screen. */
  readonly looksEveryMs: number;
  readonly act: () => void;
  /** All that he has by now, by name: "level 3", "the second sword". */
  readonly has: () => readonly string[];
  /** Whether there is nothing left that he could still get. */
  readonly isDone?: () => boolean;
}

/** Lets somebody play, prints what came when, and returns his diary. */
export function playFor(minutes: number, { looksEveryMs, act, has, isDone }: Player): Diary {
  const diary = new Diary();
  while (diary.minutes < minutes && !isDone?.()) {
    act();
    diary.live(looksEveryMs, has());
  }
  process.stdout.write(`${diary}\nlongest wait: ${diary.longestWait.toFixed(1)} min\n\n`);
  return diary;
}
