/*
 * Checks how long simulated players with different fighting styles need for certain weapons. Each
 * test starts the game, plays for a fixed number of minutes and looks up the weapons in the
 * resulting diary.
 */
import { beforeEach, expect, test } from 'vitest';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/rivivuZivo/content/rivivuZivo.ts';
import '../../src/games/rivivuZivo/launch.ts';
import { clumsy, evasive, steady } from '../node/games/rivivuZivoHero.ts';
import { minutesToWeapon, play } from './players/rivivuZivo.ts';

/**
 * The diary is searched for these Chinese names, so they have to match the names in the game
 * exactly.
 */
const [KATANA, SHOTGUN, FLAMING_SWORD, GATLING_GUN] = ['武士刀', '霰弹枪', '烈焰弯刀', '加特林机枪'];

beforeEach(() => startGame('RivivuZivo', content));

test('a steady player makes progress every ten minutes and gets a Gatling gun within 45 minutes', () => {
  const diary = play(45, steady);

  expect(diary.longestWaitMinutes).toBeLessThan(10);
  expect(minutesToWeapon(diary, GATLING_GUN)).toBeLessThan(45);
});

test('a clumsy player gets a good sword within 45 minutes', () => {
  const diary = play(45, clumsy);

  expect(minutesToWeapon(diary, KATANA)).toBeLessThan(45);
});

test('a player who watches two videos and avoids fights still has to wait for the better weapons', () => {
  click('RivivuZivoModeSelectWnd/oneBtn');
  click('RivivuZivoHomeWnd/cash');
  // Both videos are started from the same window, which stays open until the click on its other
  // button.
  for (let video = 0; video < 2; video++) click('AddDiamondWnd/videoBtn');
  click('AddDiamondWnd/noBtn');

  const diary = play(60, evasive);

  // The money from the videos is enough for the katana, but not for the shotgun.
  expect(minutesToWeapon(diary, KATANA)).toBeLessThan(1);
  // From here on, the limits are lower ones: getting a weapon too early fails the test.
  expect(minutesToWeapon(diary, SHOTGUN)).toBeGreaterThan(3);
  expect(minutesToWeapon(diary, FLAMING_SWORD)).toBeGreaterThan(25);
});
