import { driver, input, interfaceClock } from '#engine';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import type { ServedContent } from '#tests/harness/servePackages';
import { playerStorage } from '#tests/harness/startGame';
import { actCarelessly } from './actCarelessly.ts';
import { GameSession } from './GameSession.ts';
import { ProgressDetector } from './ProgressDetector.ts';
import { RandomPlayer } from './RandomPlayer.ts';
import { isPopUpInFront, SteadyPlayer } from './SteadyPlayer.ts';
import { randomizeVideos } from './videos.ts';

const MINUTE_MS = 60_000;
/** So many of the latest acts a failure tells. */
const TRAIL = 12;
/** Nobody plays on while his hero is looked at. */
const HERO_EVERY = 20;
/** The steady player has this time to get on. */
const GETS_ON_MINUTES = 10;

/** A laboratory for trying things out: there is nothing to gather, and no round to end. */
const AIMLESS = 'Chemistry';

export interface Scenario {
  readonly game: string;
  readonly seed: number;
  readonly minutes: number;
  readonly content: readonly ServedContent[];
}

/** Lets somebody act for so long, and looks after each act whether all is whole. He begins again when he comes home. */
function play(
  session: GameSession,
  { game, seed }: Scenario,
  minutes: number,
  act: () => string,
  isDone = () => false,
): void {
  const trail: string[] = [];
  const begun = interfaceClock.now;
  const minute = () => (interfaceClock.now - begun) / MINUTE_MS;
  try {
    while (minute() < minutes && !isDone()) {
      if (session.isInLauncher) {
        session.checkHome();
        session.openGame();
      }
      trail.push(act());
      session.checkInvariants();
    }
  } catch (error) {
    const latest = trail.slice(-TRAIL).join(' > ');
    throw new Error(`${game}, seed ${seed}, after ${minute().toFixed(2)} min: ${latest}`, { cause: error });
  }
}

/** Whatever can be pressed is pressed, while videos end in any way. Then a steady player takes over. */
export function playRandomly(scenario: Scenario): void {
  const session = new GameSession(scenario);
  randomizeVideos();
  const randomPlayer = new RandomPlayer(scenario.game);
  let acts = 0;
  play(session, scenario, scenario.minutes, () => {
    const told = randomPlayer.act();
    if (++acts % HERO_EVERY === 0) session.checkHeroCanMove();
    return told;
  });
  endVideosAtOnce(1);
  getOn(session, scenario);
  session.goHome();
}

/** A fool plays, then a steady player takes over. Returns what the fool had stored. */
export function playCarelessThenSteady(scenario: Scenario): ReadonlyMap<string, string> {
  const session = new GameSession(scenario);
  endVideosAtOnce(1);
  play(session, scenario, scenario.minutes, actCarelessly);
  const stored = new Map(playerStorage.texts);
  getOn(session, scenario);
  return stored;
}

/** The steady player begins with what a fool had stored. */
export function playSteadyFrom(scenario: Scenario, stored: ReadonlyMap<string, string>): void {
  const session = new GameSession(scenario, stored);
  endVideosAtOnce(1);
  getOn(session, scenario);
}

/** Until he has more of something than ever before. What he gathers in the first minute others have left for him. */
function getOn(session: GameSession, scenario: Scenario): void {
  input.releaseAll();
  if (scenario.game === AIMLESS) return;
  const steady = new SteadyPlayer(scenario.game);
  const progressDetector = new ProgressDetector();
  const begun = interfaceClock.now;
  const minute = () => (interfaceClock.now - begun) / MINUTE_MS;
  let [isLeftOpen, hasGotOn] = [true, false];
  play(
    session,
    scenario,
    GETS_ON_MINUTES,
    () => {
      isLeftOpen &&= isPopUpInFront();
      steady.act(isLeftOpen);
      hasGotOn = progressDetector.findProgress() !== null && minute() > 1;
      return `${driver.windows().at(-1)}`;
    },
    () => hasGotOn,
  );
  if (hasGotOn) return;
  throw new Error(
    `${scenario.game}, seed ${scenario.seed}: the steady player never gets on, and ends in ${driver.windows()}`,
  );
}
