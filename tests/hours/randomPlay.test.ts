import { afterEach, test, vi } from 'vitest';
import { launchNames } from '#shell/launch/launch';
import { allContent } from '#tests/harness/allContent';
import type * as Scenarios from './randomPlay/scenarios.ts';
import './randomPlay/GameSession.ts';

// Players who press anything or waste everything play each game for three minutes of game time. Afterwards, a player who
// plays sensibly must still make progress. Another player taps everything twice, which must press nothing in windows that
// have just opened. All games together take five to ten minutes.
//
// Many seeds for one game, ten minutes each:  SEEDS=1-40 MINUTES=10 npm run hours -- randomPlay -t 'Mao '
// A failed test again:                        SEEDS=7 npm run hours -- randomPlay -t 'Mao works'
const [firstSeed = 1, lastSeed = firstSeed] = (process.env.SEEDS ?? '1').split('-').map(Number);
const minutes = Number(process.env.MINUTES ?? 3);

const content = await allContent();

/** The gallery is left out, because players can't open it and can't get back to the launcher from there. */
const EXCLUDED_LAUNCH = 'launchGallery';
/**
 * The two-player mode of HjmWorld is almost a game of its own, so it is tested separately. The 0 is its launch
 * argument.
 */
const TWO_PLAYER_GAME = 'HjmWorld 0';
const scenarios = launchNames()
  .filter((name) => name !== EXCLUDED_LAUNCH)
  .map((name) => name.slice('launch'.length))
  .concat(TWO_PLAYER_GAME)
  .flatMap((game) =>
    Array.from({ length: lastSeed - firstSeed + 1 }, (_, i) => [game, firstSeed + i] as const),
  );

/**
 * Loads all modules again. Otherwise, data that earlier tests left in them would change how a game with the same seed
 * is played.
 */
async function loadFreshScenarios(): Promise<typeof Scenarios> {
  vi.resetModules();
  return await import('./randomPlay/scenarios.ts');
}

afterEach(() => {
  // Otherwise, Vitest would keep all spies and the modules that they belong to. That would fill the memory.
  vi.resetAllMocks();
  vi.restoreAllMocks();
});

// The scenarios throw an error if a game fails, if the steady player at the end makes no progress, or if a double tap presses
// something by accident.

test.each(scenarios)(
  '%s works without errors, whatever a random player presses, seed %i',
  async (game, seed) => {
    const { playRandomly } = await loadFreshScenarios();
    playRandomly({ game, seed, minutes, content });
  },
);

test.each(scenarios)(
  '%s ignores the second half of a double tap in a window that has just opened, seed %i',
  async (game, seed) => {
    const { playWithDoubleTaps } = await loadFreshScenarios();
    playWithDoubleTaps({ game, seed, minutes, content });
  },
);

test.each(scenarios)(
  '%s lets a steady player make progress in the saved game of a careless player, seed %i',
  async (game, seed) => {
    const scenario = { game, seed, minutes, content };

    const beforeRestart = await loadFreshScenarios();
    const carelessSave = beforeRestart.playCarelessThenSteady(scenario);

    const afterRestart = await loadFreshScenarios();
    afterRestart.playSteadyFrom(scenario, carelessSave);
  },
);
