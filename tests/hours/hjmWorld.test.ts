import { expect, test } from 'vitest';
import { runFor } from '#engine';
import { closeGames, launch } from '#shell/launch/launch';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/hjmWorld/content/hjmWorld.ts';
import '../../src/games/hjmWorld/launch.ts';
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

test('a player who takes shortcuts needs more than ten minutes for the gold sword', () => {
  const diary = play(20, { ...steady, takesShortcuts: true });

  expect(diary.minutesTo('金剑')).toBeGreaterThan(10);
});

test('two players who follow their arrows both get a stone sword within 15 minutes', () => {
  startGame('HjmWorld', content);
  closeGames();
  launch('HjmWorld', 0);
  runFor(3100);
  const players = [new DuoPlayer(0), new DuoPlayer(1)];

  const diary = playFor(15, {
    decisionIntervalMs: 200,
    act: () => {
      for (const player of players) player.act();
    },
    milestones: () => players.flatMap(({ milestones }, i) => milestones.map((name) => `${name} ${i}`)),
  });

  expect(diary.minutesTo('石剑 0', '石剑 1')).toBeLessThan(15);
});
