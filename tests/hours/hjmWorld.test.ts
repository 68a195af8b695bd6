/*
 * Checks how soon simulated players get their swords, alone and as a pair. The tests for one
 * player leave the whole run to `play`. The test for two starts the game itself, opens the shared
 * world, and joins both players into one `act` and one list of milestones for `playFor`.
 */
import { expect, test } from 'vitest';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/hjmWorld/content/hjmWorld.ts';
import '../../src/games/hjmWorld/launch.ts';
import { openWorldForTwo } from '../node/games/hjmWorldHero.ts';
import { playFor } from './Diary.ts';
import { DuoPlayer, play, steady } from './players/hjmWorld.ts';

test('a steady player makes progress at least every ten minutes', () => {
  const diary = play(40, steady);

  expect(diary.longestWaitMinutes).toBeLessThan(10);
});

test('a clumsy player gets the copper sword within 18 minutes', () => {
  const clumsy = { decisionIntervalMs: 600, actShare: 0.5 };
  const diary = play(20, clumsy);

  expect(diary.minutesTo('铜剑')).toBeLessThan(18);
});

test('the gold sword takes more than ten minutes, even with a video and ore from the deepest mine', () => {
  const GOLD_SWORD = '金剑';
  const diary = play(20, { ...steady, takesShortcuts: true });

  expect(diary.minutesTo(GOLD_SWORD)).toBeGreaterThan(10);
});

test('two players who follow the arrows to ore both get a stone sword within 15 minutes', () => {
  const STONE_SWORD = '石剑';
  startGame('HjmWorld', content);
  openWorldForTwo();
  // The players are created once the world for two is open, and they stay the same for the whole
  // run.
  const [first, second] = [new DuoPlayer(0), new DuoPlayer(1)];

  const diary = playFor(15, {
    decisionIntervalMs: 200,
    // Both act at every decision, so each of them decides every 200 ms, the same as a player
    // alone.
    act: () => {
      first.act();
      second.act();
    },
    // Both collect items with the same names. Without the prefix, the first stone sword would
    // count for both players.
    milestones: () => [
      ...first.milestones.map((name) => `first player: ${name}`),
      ...second.milestones.map((name) => `second player: ${name}`),
    ],
  });

  const minutesToBothSwords = diary.minutesTo(
    `first player: ${STONE_SWORD}`,
    `second player: ${STONE_SWORD}`,
  );
  expect(minutesToBothSwords).toBeLessThan(15);
});
