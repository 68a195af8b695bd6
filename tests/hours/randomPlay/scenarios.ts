import { driver, input, interfaceClock } from '#engine';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import type { ServedContent } from '#tests/harness/servePackages';
import { playerStorage } from '#tests/harness/startGame';
import { actCarelessly } from './actCarelessly.ts';
import { DoubleTaps } from './DoubleTaps.ts';
import { GameSession } from './GameSession.ts';
import { ProgressDetector } from './ProgressDetector.ts';
import { RandomPlayer } from './RandomPlayer.ts';
import { isPopUpInFront, SteadyPlayer } from './SteadyPlayer.ts';
import { randomizeVideos } from './videos.ts';

const MINUTE_MS = 60_000;
/** Number of the latest actions that an error message contains. */
const REPORTED_ACTIONS = 12;
/** Number of actions between two checks of the hero. Each check takes game time, in which the player can't act. */
const ACTIONS_PER_HERO_CHECK = 20;
/** Time in which the steady player must make progress. */
const PROGRESS_TIMEOUT_MINUTES = 10;

/** A laboratory without progress: nothing can be collected, and there are no rounds. */
const GAME_WITHOUT_PROGRESS = 'Chemistry';

export interface Scenario {
  /** Launch name without "launch". May be followed by launch arguments, as in "HjmWorld 0". */
  readonly game: string;
  readonly seed: number;
  readonly minutes: number;
  readonly content: readonly ServedContent[];
}

/**
 * Repeats an action for some minutes, and checks the game after each time. If the player gets back to the launcher, the game
 * is opened again. `act` returns a description for error messages.
 */
function play(
  session: GameSession,
  { game, seed }: Scenario,
  maxMinutes: number,
  act: () => string,
  isDone = () => false,
): void {
  const actions: string[] = [];
  const startMs = interfaceClock.now;
  const minutesPlayed = () => (interfaceClock.now - startMs) / MINUTE_MS;
  try {
    while (minutesPlayed() < maxMinutes && !isDone()) {
      if (session.isInLauncher) {
        session.checkCleanUp();
        session.openGame();
      }
      actions.push(act());
      session.checkInvariants();
    }
  } catch (error) {
    const latestActions = actions.slice(-REPORTED_ACTIONS).join(' > ');
    throw new Error(`${game}, seed ${seed}, after ${minutesPlayed().toFixed(2)} min: ${latestActions}`, {
      cause: error,
    });
  }
}

/** A random player presses anything, and videos end in all possible ways. Then a steady player must make progress. */
export function playRandomly(scenario: Scenario): void {
  const session = new GameSession(scenario);
  randomizeVideos();
  const randomPlayer = new RandomPlayer(scenario.game);
  let actionCount = 0;
  play(session, scenario, scenario.minutes, () => {
    const description = randomPlayer.act();
    if (++actionCount % ACTIONS_PER_HERO_CHECK === 0) session.checkHeroCanMove();
    return description;
  });
  endVideosAtOnce(1);
  playUntilProgress(session, scenario);
  session.goHome();
}

/** A random player taps everything twice by accident. The second taps must press nothing in windows that have just opened. */
export function playWithDoubleTaps(scenario: Scenario): void {
  const session = new GameSession(scenario);
  endVideosAtOnce(1);
  const { accidentalPresses } = new DoubleTaps(() => !session.isInLauncher);
  const randomPlayer = new RandomPlayer(scenario.game);
  play(session, scenario, scenario.minutes, () => randomPlayer.act());
  if (accidentalPresses.size)
    throw new Error(
      `Double taps have pressed ${[...accidentalPresses].join(', ')} in windows that had just opened`,
    );
}

/** A careless player plays, then a steady player must make progress. Returns what the careless player had stored. */
export function playCarelessThenSteady(scenario: Scenario): ReadonlyMap<string, string> {
  const session = new GameSession(scenario);
  endVideosAtOnce(1);
  play(session, scenario, scenario.minutes, actCarelessly);
  const stored = new Map(playerStorage.texts);
  playUntilProgress(session, scenario);
  return stored;
}

/** A steady player starts with this storage and must make progress. */
export function playSteadyFrom(scenario: Scenario, stored: ReadonlyMap<string, string>): void {
  const session = new GameSession(scenario, stored);
  endVideosAtOnce(1);
  playUntilProgress(session, scenario);
}

/**
 * Lets the steady player play until there is progress. The first minute doesn't count, because the player may only collect
 * what others have left.
 */
function playUntilProgress(session: GameSession, scenario: Scenario): void {
  input.releaseAll();
  if (scenario.game === GAME_WITHOUT_PROGRESS) return;
  const steadyPlayer = new SteadyPlayer(scenario.game);
  const progressDetector = new ProgressDetector();
  const startMs = interfaceClock.now;
  const minutesPlayed = () => (interfaceClock.now - startMs) / MINUTE_MS;
  let [hasOldPopUp, hasProgress] = [true, false];
  play(
    session,
    scenario,
    PROGRESS_TIMEOUT_MINUTES,
    () => {
      hasOldPopUp &&= isPopUpInFront();
      steadyPlayer.act(hasOldPopUp);
      hasProgress = progressDetector.findProgress() !== null && minutesPlayed() > 1;
      return `${driver.windows().at(-1)}`;
    },
    () => hasProgress,
  );
  if (hasProgress) return;
  throw new Error(
    `${scenario.game}, seed ${scenario.seed}: the steady player makes no progress, and ends in ${driver.windows()}`,
  );
}
