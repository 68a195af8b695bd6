import { afterEach, test, vi } from 'vitest';
import { launchNames } from '#shell/launch/launch';
import { allContent } from '#tests/harness/allContent';
import type * as Scenarios from './randomPlay/scenarios.ts';
import './randomPlay/GameSession.ts';

// In every game somebody presses whatever can be pressed, and then a fool plays, each for three minutes of the
// game. After both a steady player has to get on. Once through all games takes five to ten minutes.
// For one game with many seeds, each for so long, and for one failure again:
// SEEDS=1-40 MINUTES=10 npm run hours -- randomPlay -t 'Mao '        SEEDS=7 npm run hours -- randomPlay -t 'Mao stays whole'
const [first = 1, last = first] = (process.env.SEEDS ?? '1').split('-').map(Number);
const minutes = Number(process.env.MINUTES ?? 3);

const content = await allContent();

/** No player ever gets there, and nobody gets home from there. */
const UNSEEN = 'launchGallery';
/** One game is another one for two. The number is what it is launched with. */
const FOR_TWO = 'HjmWorld 0';
const scenarios = launchNames()
  .filter((name) => name !== UNSEEN)
  .map((name) => name.slice('launch'.length))
  .concat(FOR_TWO)
  .flatMap((game) => Array.from({ length: last - first + 1 }, (_, i) => [game, first + i] as const));

/** What others have left behind would change how a seed plays: each begins as a page that was just opened. */
async function newPage(): Promise<typeof Scenarios> {
  vi.resetModules();
  return await import('./randomPlay/scenarios.ts');
}

afterEach(() => {
  // All spies are kept for ever, and with them whatever page they belonged to.
  vi.resetAllMocks();
  vi.restoreAllMocks();
});

test.each(scenarios)('%s stays whole, whatever is pressed, seed %i', async (game, seed) => {
  const { playRandomly } = await newPage();
  playRandomly({ game, seed, minutes, content });
});

test.each(scenarios)('%s lets a steady player get on after a fool, seed %i', async (game, seed) => {
  const scenario = { game, seed, minutes, content };
  const { playCarelessThenSteady } = await newPage();
  const stored = playCarelessThenSteady(scenario);
  const { playSteadyFrom } = await newPage();
  playSteadyFrom(scenario, stored);
});
