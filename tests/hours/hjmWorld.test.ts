import { expect, test } from 'vitest';
import { runFor } from '#engine';
import { closeGames, launch } from '#shell/launch/launch';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/hjmWorld/content/hjmWorld.ts';
import '../../src/games/hjmWorld/launch.ts';
import { playFor } from './Diary.ts';
import { Companion, play, steady } from './players/hjmWorld.ts';

test('who follows hints and arrow has something new every ten minutes', () => {
  expect(play(40, steady).longestWaitMinutes).toBeLessThan(10);
});

test('somebody clumsy gets on, too', () => {
  expect(play(20, { decisionIntervalMs: 600, actShare: 0.5 }).minutesTo('铜剑')).toBeLessThan(18);
});

test('a video and the deepest mine lead nobody past the weapons', () => {
  expect(play(20, { ...steady, isSly: true }).minutesTo('金剑')).toBeGreaterThan(10);
});

test('two who follow their arrows have a sword of their own soon', () => {
  startGame('HjmWorld', content);
  closeGames();
  launch('HjmWorld', 0);
  runFor(3100);
  const both = [new Companion(0), new Companion(1)];
  const diary = playFor(15, {
    decisionIntervalMs: 200,
    act: () => {
      for (const one of both) one.act();
    },
    milestones: () => both.flatMap(({ milestones }, i) => milestones.map((name) => `${name} ${i}`)),
  });
  expect(diary.minutesTo('石剑 0', '石剑 1')).toBeLessThan(15);
});
