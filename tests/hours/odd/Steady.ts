import { driver } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { OutOfReach } from '#tests/harness/fingers';
import { hold, holdOnly } from '#tests/harness/keys';
import { chance, oneOf } from './buttons.ts';
import { answer, doAsTold } from './doAsTold.ts';
import { heroInFront } from './hero.ts';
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
export class Steady {
  private readonly play: () => void;
  private front = '';
  private looks = 0;

  constructor(game: string) {
    this.play = steadyPlayers[game]?.() ?? doAsTold;
  }

  /** What he has open he may never have opened himself: whoever is lost tries any button. */
  look(isLost = false): void {
    if (isVideoOn()) touchVideo();
    if (heroInFront() && chance(STRAYS)) {
      hold(STRAYS_MS, oneOf(WAYS)!);
      return;
    }
    const front = driver.windows().at(-1) ?? '';
    this.looks = front === this.front && !heroInFront() ? this.looks + 1 : 0;
    this.front = front;
    if (isLost || this.looks > PATIENCE || !this.canPlay()) {
      holdOnly();
      answer();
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
      if (!(error instanceof OutOfReach)) throw error;
      return false;
    }
  }
}
