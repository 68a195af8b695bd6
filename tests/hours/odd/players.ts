import { driver, input, interfaceClock } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { OutOfReach } from '#tests/harness/fingers';
import { holdOnly } from '#tests/harness/keys';
import type { ServedContent } from '#tests/harness/servePackages';
import { memory } from '#tests/harness/startGame';
import { watchVideos } from '#tests/harness/watchVideos';
import { beFoolish } from './beFoolish.ts';
import { answer, doAsTold } from './doAsTold.ts';
import { Growth } from './Growth.ts';
import { heroInFront } from './hero.ts';
import { pressAnything } from './pressAnything.ts';
import { steadyPlayers } from './steadyPlayers.ts';
import { Visit } from './Visit.ts';
import { anyVideos } from './videos.ts';

const MINUTE_MS = 60_000;
/** So many of the latest acts a failure tells. */
const TRAIL = 12;
/** Nobody plays on while his hero is looked at. */
const HERO_EVERY = 20;
const LOOKS_MS = 200;
/** After so many looks at a window that stays he tries any button. */
const PATIENCE = 40;
/** The steady player has this time to get on, and has to do so in so many different minutes. */
const [GETS_ON_MINUTES, GROWS_IN_MINUTES] = [10, 3];

export interface Round {
  readonly game: string;
  readonly seed: number;
  readonly minutes: number;
  readonly content: readonly ServedContent[];
}

/** Lets somebody act for so long, and looks after each act whether all is whole. He begins again when he comes home. */
function play(
  visit: Visit,
  { game, seed }: Round,
  minutes: number,
  act: () => string,
  isDone = () => false,
): void {
  const trail: string[] = [];
  const begun = interfaceClock.now;
  const minute = () => (interfaceClock.now - begun) / MINUTE_MS;
  try {
    while (minute() < minutes && !isDone()) {
      if (visit.isAtHome) {
        visit.checkHome();
        visit.enter();
      }
      trail.push(act());
      visit.check();
    }
  } catch (error) {
    const latest = trail.slice(-TRAIL).join(' > ');
    throw new Error(`${game}, seed ${seed}, after ${minute().toFixed(2)} min: ${latest}`, { cause: error });
  }
}

/** Whatever can be pressed is pressed, while videos end in any way. */
export function pressAll(round: Round): void {
  const visit = new Visit(round);
  anyVideos();
  let acts = 0;
  play(visit, round, round.minutes, () => {
    if (++acts % HERO_EVERY === 0) visit.checkHero();
    return pressAnything();
  });
  visit.goHome();
}

/** A fool plays, then a steady player takes over. Returns what the fool had stored. */
export function followFool(round: Round): ReadonlyMap<string, string> {
  const visit = new Visit(round);
  watchVideos(1);
  play(visit, round, round.minutes, beFoolish);
  const stored = new Map(memory.texts);
  getOn(visit, round);
  return stored;
}

/** The steady player begins with what a fool had stored. */
export function comeAfterFool(round: Round, stored: ReadonlyMap<string, string>): void {
  const visit = new Visit(round, stored);
  watchVideos(1);
  getOn(visit, round);
}

/** False if he wanted to press what nobody can press now. */
function acts(look: () => void): boolean {
  try {
    look();
    return true;
  } catch (error) {
    if (!(error instanceof OutOfReach)) throw error;
    return false;
  }
}

const isPopUp = () => WindowMgr.Instance.stack.at(-1)?.isWindow;

/** Until he has more of something than ever before, in three different minutes. */
function getOn(visit: Visit, round: Round): void {
  input.releaseAll();
  const look = steadyPlayers[round.game]?.() ?? doAsTold;
  const growth = new Growth();
  const begun = interfaceClock.now;
  const grown = new Set<number>();
  const hasGotOn = () => grown.size === GROWS_IN_MINUTES;
  let [front, looks] = ['', 0];
  play(
    visit,
    round,
    GETS_ON_MINUTES,
    () => {
      // What the fool has left open this player may never open himself.
      looks = front === driver.windows().at(-1) && !heroInFront() ? looks + 1 : 0;
      front = driver.windows().at(-1) ?? '';
      const isLost = looks > PATIENCE || (grown.size === 0 && isPopUp());
      if (isLost || !acts(look)) {
        holdOnly();
        answer();
      }
      driver.advance(LOOKS_MS);
      if (growth.look()) grown.add(Math.floor((interfaceClock.now - begun) / MINUTE_MS));
      return `${driver.windows().at(-1)}`;
    },
    hasGotOn,
  );
  if (!hasGotOn()) {
    const when = grown.size ? `only in minute ${[...grown]}` : 'never';
    throw new Error(
      `${round.game}, seed ${round.seed}: the steady player gets on ${when}, and ends in ${driver.windows()}`,
    );
  }
}
