import { driver } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { OutOfReachError } from '#tests/harness/fingers';
import { holdKeys, setHeldKeys } from '#tests/harness/keys';
import { chance, pickRandom } from './buttons.ts';
import { followHints, pressLikelyButton } from './followHints.ts';
import { findHero } from './hero.ts';
import { steadyPlayers } from './steadyPlayers.ts';
import { isVideoOn, touchVideo } from './videos.ts';

const LOOKS_MS = 200;
/** After so many looks at a window that stays he tries any button, and then goes on: his work there may take long. */
const PATIENCE = 150;
/** At times he goes his own way for a moment: the straight one may lead against a wall for ever. */
const [STRAYS, STRAYS_MS] = [0.01, 2000] as const;
const WAYS = [65, 68, 83, 87];

export const isPopUpInFront = () => WindowMgr.Instance.stack.at(-1)?.isWindow === true;

/** The steady player of a game. He goes on wherever others have left it. */
export class SteadyPlayer {
  private readonly play: () => void;
  private front = '';
  private looks = 0;

  constructor(game: string) {
    this.play = steadyPlayers[game]?.() ?? followHints;
  }

  /** What he has open he may never have opened himself: whoever is lost tries any button. */
  act(isLost = false): void {
    if (isVideoOn()) touchVideo();
    if (findHero() && chance(STRAYS)) {
      holdKeys(STRAYS_MS, pickRandom(WAYS)!);
      return;
    }
    const front = driver.windows().at(-1) ?? '';
    this.looks = front === this.front && !findHero() ? this.looks + 1 : 0;
    this.front = front;
    if (isLost || this.looks > PATIENCE || !this.canPlay()) {
      setHeldKeys();
      pressLikelyButton();
      this.looks = 0;
    }
    driver.advance(LOOKS_MS);
  }

  /** False if he wanted to press what nobody can press now. */
  private canPlay(): boolean {
    try {
      this.play();
      return true;
    } catch (error) {
      if (!(error instanceof OutOfReachError)) throw error;
      return false;
    }
  }
}
