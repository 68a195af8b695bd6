import { driver } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { OutOfReachError } from '#tests/harness/fingers';
import { holdKeys, setHeldKeys } from '#tests/harness/keys';
import { chance, pickRandom } from './buttons.ts';
import { followHints, pressLikelyButton } from './followHints.ts';
import { findHero } from './hero.ts';
import { steadyPlayers } from './steadyPlayers.ts';
import { isVideoOn, touchVideo } from './videos.ts';

const DECISION_INTERVAL_MS = 200;
/** After this many decisions in the same window, the player presses any button once, as they may be stuck there. */
const MAX_DECISIONS_PER_WINDOW = 150;
/** Probability that the player walks in a random direction, because the direct path may end at a wall. */
const DETOUR_CHANCE = 0.01;
const DETOUR_DURATION_MS = 2000;
const DIRECTION_KEYS = [65, 68, 83, 87];

export const isPopUpInFront = () => WindowMgr.Instance.stack.at(-1)?.isWindow === true;

/** Plays a game sensibly, from any situation that another player has left. */
export class SteadyPlayer {
  private readonly playOnce: () => void;
  private frontWindow = '';
  /** Decisions since the front window has changed. */
  private decisionCount = 0;

  constructor(game: string) {
    this.playOnce = steadyPlayers[game]?.() ?? followHints;
  }

  /**
   * Makes one decision. Set `leavesFrontWindow` if another player has opened the window in front. The steady player then
   * presses a button that probably closes it.
   */
  act(leavesFrontWindow = false): void {
    if (isVideoOn()) touchVideo();
    if (findHero() && chance(DETOUR_CHANCE)) {
      holdKeys(DETOUR_DURATION_MS, pickRandom(DIRECTION_KEYS)!);
      return;
    }
    const frontWindow = driver.windows().at(-1) ?? '';
    this.decisionCount = frontWindow === this.frontWindow && !findHero() ? this.decisionCount + 1 : 0;
    this.frontWindow = frontWindow;
    if (leavesFrontWindow || this.decisionCount > MAX_DECISIONS_PER_WINDOW || !this.tryToPlay()) {
      setHeldKeys();
      pressLikelyButton();
      this.decisionCount = 0;
    }
    driver.advance(DECISION_INTERVAL_MS);
  }

  /** Returns false if the player wanted to press something that can't be pressed now. */
  private tryToPlay(): boolean {
    try {
      this.playOnce();
      return true;
    } catch (error) {
      if (!(error instanceof OutOfReachError)) throw error;
      return false;
    }
  }
}
