/*
 * Lets simulated players fish for an hour, and compares the times at which they reach the last
 * rod.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import '../../src/games/rirUzav/launch.ts';
import { LAST_ROD, playForAnHour, startNewGame } from './players/rirUzav.ts';

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  startNewGame();
});

const STEADY_DECISION_INTERVAL_MS = 200;
const CLUMSY_DECISION_INTERVAL_MS = 600;

test('a player makes progress every ten minutes, and is hardly faster with the best fishing skill', () => {
  const steadyDiary = playForAnHour(STEADY_DECISION_INTERVAL_MS);

  // Without a new game, the second run would start with the rods of the first.
  startNewGame();
  // The last row of the table counts as the best skill.
  const bestSkill = TableMgr.inst.sys_RirUzavSkill.getArr().at(-1)!;
  GameData.inst.addRirUzavSkill(bestSkill.ID, bestSkill.type);
  const diaryWithBestSkill = playForAnHour(STEADY_DECISION_INTERVAL_MS);

  expect(steadyDiary.longestWaitMinutes).toBeLessThan(10);
  // If the steady player needs 50 minutes, the one with the best skill must need more than 40.
  const minMinutesWithBestSkill = 0.8 * steadyDiary.minutesTo(LAST_ROD);
  expect(diaryWithBestSkill.minutesTo(LAST_ROD)).toBeGreaterThan(minMinutesWithBestSkill);
});

test('a clumsy player gets all rods within an hour', () => {
  const clumsyDiary = playForAnHour(CLUMSY_DECISION_INTERVAL_MS);

  expect(clumsyDiary.minutesTo(LAST_ROD)).toBeLessThan(60);
});
