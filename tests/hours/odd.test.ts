import { expect, test, vi } from 'vitest';
import { launches } from '#shell/launch/launch';
import { allContent } from '#tests/harness/allContent';
import './odd/players.ts';

const content = await allContent();

// Odd players let loose on every game. One game, many seeds, for as long as you like:
// SEEDS=1-40 MINUTES=10 npm run hours -- odd -t 'Mao '
const [first = 1, last = first] = (process.env.SEEDS ?? '1').split('-').map(Number);
const minutes = Number(process.env.MINUTES ?? 3);

/** It has no way home, and no player ever gets there. */
const games = launches()
  .map((name) => name.slice('launch'.length))
  .filter((name) => name !== 'Gallery');
const rounds = games.flatMap((game) =>
  Array.from({ length: last - first + 1 }, (_, i) => [game, first + i] as const),
);

test.each(rounds)('%s stays whole, whatever is pressed, seed %i', async (game, seed) => {
  vi.resetModules();
  const { press } = await import('./odd/players.ts');
  expect(press(game, seed, minutes, content)).toBe('whole');
});
