import { beforeEach, expect, test } from 'vitest';
import { WindowMgr } from '#shell/window/WindowMgr';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/mao/content/dovaVev.ts';
import figures from '../../src/games/mao/content/figures.ts';
import '../../src/games/mao/launch.ts';
import { clumsy, sly, steady } from '../node/games/maoHero.ts';
import { coinsAMinute, LAST_BOSS, playAnHour } from './players/mao.ts';

beforeEach(() => {
  // Whoever played before may still be in a raid.
  WindowMgr.Instance.clearAll();
  startGame('Mao', content, ...figures);
});

test('whoever heeds the warnings has something new every ten minutes for an hour, and beats all bosses in it', () => {
  const diary = playAnHour(steady);
  expect(diary.longestWait).toBeLessThan(10);
  expect(diary.minutesTo('boss 1')).toBeGreaterThan(10);
  expect(diary.minutesTo(`boss ${LAST_BOSS}`)).toBeLessThan(60);
});

test('a clumsy player gets on, too', () => {
  expect(playAnHour(clumsy).longestWait).toBeLessThan(15);
});

test('looting without a gun brings clearly less than fighting', () => {
  const [loot, fight] = [coinsAMinute('loot'), coinsAMinute('fight')];
  process.stdout.write(`coins a minute: ${Math.round(loot)} by looting, ${Math.round(fight)} by fighting\n`);
  expect(loot / fight).toBeLessThan(0.7);
});

test('whoever goes at bosses at once, from afar, beats none', () => {
  expect(playAnHour(sly).minutesTo('boss 1')).toBeGreaterThan(60);
});
