import { beforeEach, expect, test } from 'vitest';
import { seedRandom } from '#engine';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/mao/content/dovaVev.ts';
import figures from '../../src/games/mao/content/figures.ts';
import '../../src/games/mao/launch.ts';
import { clumsy, sly, steady } from '../node/games/maoHero.ts';
import { coinsAMinute, LAST_BOSS, playMinutes } from './players/mao.ts';

const begin = () => startGame('Mao', content, ...figures);

beforeEach(begin);

test('whoever heeds the warnings has something new every ten minutes for an hour, and beats all bosses in it', () => {
  const diaries = [1, 2, 3].map((seed) => {
    begin();
    seedRandom(seed);
    return playMinutes(steady, 60);
  });
  // What is found is luck.
  const [, middle] = diaries.map(({ longestWaitMinutes }) => longestWaitMinutes).toSorted((a, b) => a - b);
  expect(middle).toBeLessThan(10);
  for (const diary of diaries) {
    // By luck it is between 4 and 14 minutes.
    expect(diary.minutesTo('boss 1')).toBeGreaterThan(4);
    expect(diary.minutesTo(`boss ${LAST_BOSS}`)).toBeLessThan(60);
  }
});

test('a clumsy player gets on, too', () => {
  expect(playMinutes(clumsy, 60).longestWaitMinutes).toBeLessThan(15);
});

test('looting without a gun brings clearly less than fighting', () => {
  const [loot, fight] = [coinsAMinute('loot'), coinsAMinute('fight')];
  process.stdout.write(`coins a minute: ${Math.round(loot)} by looting, ${Math.round(fight)} by fighting\n`);
  expect(loot / fight).toBeLessThan(0.7);
});

test('of those who go at bosses at once, from afar, few beat one by luck', () => {
  const lucky = [1, 2, 3, 4, 5, 6].filter((seed) => {
    begin();
    seedRandom(seed);
    return playMinutes(sly, 10).minutesTo('boss 1') < 10;
  });
  expect(lucky.length).toBeLessThan(3);
});
