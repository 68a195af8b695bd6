import { beforeEach, expect, test } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { seedRandom } from '#engine';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/chineseFishing/content/chineseFishing.ts';
import figures from '../../src/games/chineseFishing/content/figures.ts';
import '../../src/games/chineseFishing/launch.ts';
import { playFor } from './Diary.ts';
import {
  actOnce,
  clumsy,
  earningsWithTicket,
  milestones,
  passive,
  steady,
} from './players/chineseFishing.ts';

const begin = () => startGame('ChineseFishing', content, ...figures);

beforeEach(begin);

test.each([1, 2, 3, 4, 5])(
  'on lake %i who sails and uses tools earns clearly more than who only lets his line down',
  (level) => {
    const { Price } = TableMgr.inst.sys_ChineseLevel.getData(level)!;
    expect(earningsWithTicket(Price, steady)).toBeGreaterThan(1.5 * earningsWithTicket(Price, passive));
  },
);

test('on the way to the last lake most have something new every ten minutes', () => {
  const diaries = [1, 2, 3, 4, 5].map((seed) => {
    begin();
    seedRandom(seed);
    return playFor(35, { ...steady, act: () => actOnce(steady), milestones });
  });
  const middle = (numbers: number[]) => numbers.sort((a, b) => a - b)[2];
  expect(middle(diaries.map(({ longestWaitMinutes }) => longestWaitMinutes))).toBeLessThan(10);
  expect(middle(diaries.map((diary) => diary.minutesTo('lake 4')))).toBeGreaterThan(15);
  expect(middle(diaries.map((diary) => diary.minutesTo('lake 5')))).toBeGreaterThan(22);
});

test('a clumsy player gets there within the hour, too', () => {
  expect(playFor(60, { ...clumsy, act: () => actOnce(clumsy), milestones }).minutesTo('lake 4')).toBeLessThan(
    60,
  );
});
