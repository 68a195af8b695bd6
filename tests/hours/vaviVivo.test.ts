/*
 * Measures how soon simulated players reach the ponds and other milestones. Each test plays with a
 * steady or clumsy style, one of them after switching to another character.
 */
import { beforeEach, expect, test } from 'vitest';
import { GameData } from '#savedata/GameData';
import { startGame } from '#tests/harness/startGame';
import figures from '../../src/games/vaviVivo/content/figures.ts';
import content from '../../src/games/vaviVivo/content/vaviVivo.ts';
import '../../src/games/vaviVivo/launch.ts';
import { roles } from '../../src/games/vaviVivo/shopCategories.ts';
import { play } from './players/vaviVivo.ts';

beforeEach(() => {
  startGame('VaviVivo', content, ...figures);
  GameData.inst.init();
});

const steady = { decisionIntervalMs: 150, actShare: 1 };
const clumsy = { decisionIntervalMs: 400, actShare: 0.7 };

test('a steady player reaches a new milestone at least every ten minutes', () => {
  const diary = play(steady);

  expect(diary.longestWaitMinutes).toBeLessThan(10);
});

test('a clumsy player reaches the second pond within twenty minutes', () => {
  const diary = play(clumsy);

  // The diary records ponds under their Chinese names.
  expect(diary.minutesTo('荷花湾')).toBeLessThan(20);
});

test('a player who gets a character for a video needs more than twelve minutes to reach the last pond', () => {
  const LAST_POND = '月下龙潭';
  // Looks for a character that costs no coins and comes after the selected one. If 1 is selected
  // and the characters 2 and 3 cost 500 and 0 coins, it is 3.
  const isForVideo = ({ ID, Coin }: { ID: number; Coin: number }) => ID > roles.selectedId() && Coin === 0;
  const videoRole = roles.itemRows().find(isForVideo)!;
  // The character is selected directly, without playing a video.
  roles.selectItem(videoRole.ID);

  const diary = play(steady, 30);

  expect(diary.minutesTo(LAST_POND)).toBeGreaterThan(12);
});
