import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { expect } from 'vitest';
import { cacheFolder } from '#build/cache';
import { interfaceClock, runFor } from '#engine';
import { playerStorage } from '#tests/harness/startGame';

const MINUTE_MS = 60_000;
/** So often what a player has by then is left for `npm run play -- <Game> --save`. */
const SAVE_EVERY_MINUTES = 10;

let players = 0;

/** What somebody has met for the first time, and in which minute. Tests play for hours by it. */
export class Diary {
  private readonly news = new Map<string, number>();
  /** Taps take their time, too. */
  private readonly begunAt = interfaceClock.now;
  /** Whoever plays afterwards adds nothing to this diary. */
  private endedAt = this.begunAt;
  private saves = 0;
  private readonly folder = path.join(
    cacheFolder,
    'hours',
    `${path.basename(expect.getState().testPath ?? '', '.test.ts')}-${++players}`,
  );

  get minutes(): number {
    return (this.endedAt - this.begunAt) / MINUTE_MS;
  }

  /** How long it took to get all this; Infinity if something is missing. */
  minutesTo(...things: readonly string[]): number {
    return Math.max(...things.map((thing) => this.news.get(thing) ?? Number.POSITIVE_INFINITY));
  }

  /** The longest time without anything new. */
  get longestWaitMinutes(): number {
    const times = [...this.news.values(), this.minutes];
    return Math.max(...times.map((minute, i) => minute - (times[i - 1] ?? 0)));
  }

  /** Lets the game go on, then looks at what the player has by now. */
  runAndRecord(ms: number, things: readonly (string | number)[]): void {
    runFor(ms);
    this.endedAt = interfaceClock.now;
    for (const thing of things.map(String)) if (!this.news.has(thing)) this.news.set(thing, this.minutes);
    if (this.minutes >= (this.saves + 1) * SAVE_EVERY_MINUTES) this.leaveSave();
  }

  private leaveSave(): void {
    const minute = ++this.saves * SAVE_EVERY_MINUTES;
    mkdirSync(this.folder, { recursive: true });
    writeFileSync(
      path.join(this.folder, `${minute}.json`),
      JSON.stringify(Object.fromEntries(playerStorage.texts), null, 2),
    );
  }

  toString(): string {
    const news = [...this.news].map(([thing, minute]) => `${minute.toFixed(1).padStart(6)} min  ${thing}`);
    return [...news, `saves: ${path.relative('.', this.folder)}`].join('\n');
  }
}

/** Who plays: how often he looks at the screen, and how often he then does what he should. */
export interface PlayStyle {
  readonly decisionIntervalMs: number;
  readonly actShare: number;
}

interface Player {
  /** How often he looks at the screen. */
  readonly decisionIntervalMs: number;
  readonly act: () => void;
  /** All that he has by now, by name: "level 3", "the second sword". */
  readonly milestones: () => readonly string[];
  /** Whether there is nothing left that he could still get. */
  readonly isDone?: () => boolean;
}

/** Lets somebody play, prints what came when, and returns his diary. */
export function playFor(minutes: number, { decisionIntervalMs, act, milestones, isDone }: Player): Diary {
  const diary = new Diary();
  while (diary.minutes < minutes && !isDone?.()) {
    act();
    diary.runAndRecord(decisionIntervalMs, milestones());
  }
  process.stdout.write(`${diary}\nlongest wait: ${diary.longestWaitMinutes.toFixed(1)} min\n\n`);
  return diary;
}
