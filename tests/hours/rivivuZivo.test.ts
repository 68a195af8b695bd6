import { beforeEach, expect, test } from 'vitest';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/rivivuZivo/content/rivivuZivo.ts';
import '../../src/games/rivivuZivo/launch.ts';
import { clumsy, evasive, steady } from '../node/games/rivivuZivoHero.ts';
import { minutesToWeapon, play } from './players/rivivuZivo.ts';

beforeEach(() => startGame('RivivuZivo', content));

test('a steady player can buy or unlock something at least every ten minutes', () => {
  const diary = play(45, steady);
  expect(diary.longestWaitMinutes).toBeLessThan(10);
  expect(minutesToWeapon(diary, '加特林机枪')).toBeLessThan(45);
});

test('a clumsy player makes progress, too', () => {
  expect(minutesToWeapon(play(45, clumsy), '武士刀')).toBeLessThan(45);
});

test('a player who watches videos and avoids fights makes hardly faster progress', () => {
  click('RivivuZivoModeSelectWnd/oneBtn');
  click('RivivuZivoHomeWnd/cash');
  for (let video = 0; video < 2; video++) click('AddDiamondWnd/videoBtn');
  click('AddDiamondWnd/noBtn');
  const diary = play(60, evasive);
  // The money from one video buys the sixth weapon, and the money from two videos the eighth.
  expect([minutesToWeapon(diary, '武士刀') < 1, minutesToWeapon(diary, '霰弹枪') > 3]).toEqual([true, true]);
  expect(minutesToWeapon(diary, '烈焰弯刀')).toBeGreaterThan(25);
});
