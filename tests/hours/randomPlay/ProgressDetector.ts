import { stage } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { isRoundEndWindow } from './GameSession.ts';
import { findHero } from './hero.ts';
import { allStoredData, numbersIn } from './storedData.ts';

/** They change by themselves. */
const ALIEN = /aliveTime|topData|mapItem/i;

/** A runner's level is so many times longer than the screen. */
const LONG = 20;

/** How many screens somebody has run who has nothing but his way. */
function wayOfRunner(): number {
  const hero = findHero();
  const isLevel = hero?.parent && hero.parent.width > LONG * stage.width;
  return isLevel ? Math.floor(hero.x / stage.width) : 0;
}

/** Notices when a player has more of anything than ever before. */
export class ProgressDetector {
  private readonly most = new Map<string, number>();
  private hasEnded = false;
  /** Where a game keeps nothing, the end of a round counts. */
  private rounds = 0;

  constructor() {
    this.findProgress();
  }

  /** What has grown since the last look. */
  findProgress(): string | null {
    const endsNow = WindowMgr.Instance.stack.some(isRoundEndWindow);
    if (endsNow && !this.hasEnded) this.rounds++;
    this.hasEnded = endsNow;
    let grown = null;
    const way = wayOfRunner();
    for (const [path, number] of numbersIn({ ...allStoredData(), rounds: this.rounds, way })) {
      if (ALIEN.test(path) || number <= (this.most.get(path) ?? 0)) continue;
      this.most.set(path, number);
      grown = `${path} ${number}`;
    }
    return grown;
  }
}
