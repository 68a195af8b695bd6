import { stage } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { isRoundEndWindow } from './GameSession.ts';
import { findHero } from './hero.ts';
import { allStoredData, numbersIn } from './storedData.ts';

/** Stored numbers that grow without the player doing anything. */
const IGNORED_NUMBERS = /aliveTime|topData|mapItem/i;

/** Minimum length of a running level, in screen widths. */
const MIN_LEVEL_SCREENS = 20;

/** Returns how many screen widths the hero of a running game has covered. In other games, returns 0. */
function screensCovered(): number {
  const hero = findHero();
  const isRunningLevel = hero?.parent && hero.parent.width > MIN_LEVEL_SCREENS * stage.width;
  return isRunningLevel ? Math.floor(hero.x / stage.width) : 0;
}

/** Detects when any stored number of the player is higher than ever before. */
export class ProgressDetector {
  private readonly highestNumbers = new Map<string, number>();
  private hasRoundEnded = false;
  /** Finished rounds also count as progress, because some games store nothing. */
  private roundCount = 0;

  constructor() {
    this.findProgress();
  }

  /** Returns a number that has reached a new high since the last call, with its path, or null. */
  findProgress(): string | null {
    const isRoundEnd = WindowMgr.Instance.stack.some(isRoundEndWindow);
    if (isRoundEnd && !this.hasRoundEnded) this.roundCount++;
    this.hasRoundEnded = isRoundEnd;
    let progress = null;
    const screens = screensCovered();
    for (const [path, number] of numbersIn({ ...allStoredData(), rounds: this.roundCount, screens })) {
      if (IGNORED_NUMBERS.test(path) || number <= (this.highestNumbers.get(path) ?? 0)) continue;
      this.highestNumbers.set(path, number);
      progress = `${path} ${number}`;
    }
    return progress;
  }
}
