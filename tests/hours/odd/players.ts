import { driver, input, interfaceClock } from '#engine';
import type { ServedContent } from '#tests/harness/servePackages';
import { memory } from '#tests/harness/startGame';
import { watchVideos } from '#tests/harness/watchVideos';
import { beFoolish } from './beFoolish.ts';
import { Growth } from './Growth.ts';
import { Presser } from './Presser.ts';
import { isPopUpInFront, Steady } from './Steady.ts';
import { Visit } from './Visit.ts';
import { anyVideos } from './videos.ts';

const MINUTE_MS = 60_000;
/** So many of the latest acts a failure tells. */
const TRAIL = 12;
/** Nobody plays on while his hero is looked at. */
const HERO_EVERY = 20;
/** The steady player has this time to get on. */
const GETS_ON_MINUTES = 10;

/** A laboratory for trying things out: there is nothing to gather, and no round to end. */
const AIMLESS = 'Chemistry';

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

/** Whatever can be pressed is pressed, while videos end in any way. Then a steady player takes over. */
export function pressAll(round: Round): void {
  const visit = new Visit(round);
  anyVideos();
  const presser = new Presser(round.game);
  let acts = 0;
  play(visit, round, round.minutes, () => {
    const told = presser.act();
    if (++acts % HERO_EVERY === 0) visit.checkHero();
    return told;
  });
  watchVideos(1);
  getOn(visit, round);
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

/** Until he has more of something than ever before. What he gathers in the first minute others have left for him. */
function getOn(visit: Visit, round: Round): void {
  input.releaseAll();
  if (round.game === AIMLESS) return;
  const steady = new Steady(round.game);
  const growth = new Growth();
  const begun = interfaceClock.now;
  const minute = () => (interfaceClock.now - begun) / MINUTE_MS;
  let [isLeftOpen, hasGotOn] = [true, false];
  play(
    visit,
    round,
    GETS_ON_MINUTES,
    () => {
      isLeftOpen &&= isPopUpInFront();
      steady.look(isLeftOpen);
      hasGotOn = growth.look() !== null && minute() > 1;
      return `${driver.windows().at(-1)}`;
    },
    () => hasGotOn,
  );
  if (hasGotOn) return;
  throw new Error(
    `${round.game}, seed ${round.seed}: the steady player never gets on, and ends in ${driver.windows()}`,
  );
}
