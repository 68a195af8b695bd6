import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { expect } from 'vitest';
import { cacheFolder } from '#build/cache';
import { interfaceClock, runFor } from '#engine';
import { playerStorage } from '#tests/harness/startGame';

const MINUTE_MS = 60_000;
/** The player's storage is saved this often, for `npm run play -- <Game> --save`. */
const SAVE_INTERVAL_MINUTES = 10;

let diaryCount = 0;

/** Records in which minute a simulated player reaches each milestone. */
export class Diary {
  /** The minute of each milestone, by name. */
  private readonly milestoneMinutes = new Map<string, number>();
  /** Time on the interface clock, because taps take time, too. */
  private readonly startMs = interfaceClock.now;
  /** The clock runs on while other players play, so the end is stored. */
  private endMs = this.startMs;
  private saveCount = 0;
  private readonly saveFolder = path.join(
    cacheFolder,
    'hours',
    `${path.basename(expect.getState().testPath ?? '', '.test.ts')}-${++diaryCount}`,
  );

  constructor() {
    // The folder may contain saves of another player, from a run with other tests.
    rmSync(this.saveFolder, { recursive: true, force: true });
  }

  /** Minutes played. */
  get minutes(): number {
    return (this.endMs - this.startMs) / MINUTE_MS;
  }

  /** Returns the minute in which the player had reached all these milestones, or Infinity if one is missing. */
  minutesTo(...milestones: readonly string[]): number {
    return Math.max(
      ...milestones.map((milestone) => this.milestoneMinutes.get(milestone) ?? Number.POSITIVE_INFINITY),
    );
  }

  /** The longest time without a new milestone. */
  get longestWaitMinutes(): number {
    const times = [...this.milestoneMinutes.values(), this.minutes];
    return Math.max(...times.map((minute, i) => minute - (times[i - 1] ?? 0)));
  }

  /** Runs the game, then records which of these milestones are new. */
  runAndRecord(ms: number, milestones: readonly (string | number)[]): void {
    runFor(ms);
    this.endMs = interfaceClock.now;
    for (const milestone of milestones.map(String))
      if (!this.milestoneMinutes.has(milestone)) this.milestoneMinutes.set(milestone, this.minutes);
    if (this.minutes >= (this.saveCount + 1) * SAVE_INTERVAL_MINUTES) this.writeSave();
  }

  private writeSave(): void {
    const minute = ++this.saveCount * SAVE_INTERVAL_MINUTES;
    mkdirSync(this.saveFolder, { recursive: true });
    writeFileSync(
      path.join(this.saveFolder, `${minute}.json`),
      JSON.stringify(Object.fromEntries(playerStorage.texts), null, 2),
    );
  }

  toString(): string {
    const lines = [...this.milestoneMinutes].map(
      ([milestone, minute]) => `${minute.toFixed(1).padStart(6)} min  ${milestone}`,
    );
    return [...lines, `saves: ${path.relative('.', this.saveFolder)}`].join('\n');
  }
}

/** How attentive a simulated player is. */
export interface PlayStyle {
  /** Time between two decisions. */
  readonly decisionIntervalMs: number;
  /** Share of decisions in which the player really does something, from 0 to 1. */
  readonly actShare: number;
}

interface SimulatedPlayer {
  /** Time between two calls of `act`. */
  readonly decisionIntervalMs: number;
  readonly act: () => void;
  /** Names of all milestones that the player has reached, such as "level 3". */
  readonly milestones: () => readonly string[];
  /** Returns true when there is nothing left to achieve. */
  readonly isDone?: () => boolean;
}

/** Plays a game for this time, prints when each milestone was reached, and returns the diary. */
export function playFor(
  minutes: number,
  { decisionIntervalMs, act, milestones, isDone }: SimulatedPlayer,
): Diary {
  const diary = new Diary();
  while (diary.minutes < minutes && !isDone?.()) {
    act();
    diary.runAndRecord(decisionIntervalMs, milestones());
  }
  process.stdout.write(
    `${diary}\nlongest time without a new milestone: ${diary.longestWaitMinutes.toFixed(1)} min\n\n`,
  );
  return diary;
}
