import { beforeEach, expect, test, vi } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import '../../src/games/rirUzav/launch.ts';
import { LAST_ROD, playForAnHour, startNewGame } from './players/rirUzav.ts';

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  startNewGame();
});

test('a player who follows the guide reaches a new milestone at least every ten minutes', () => {
  const steadyPlayer = playForAnHour(200);
  expect(steadyPlayer.longestWaitMinutes).toBeLessThan(10);
  startNewGame();
  const bestSkill = TableMgr.inst.sys_RirUzavSkill.getArr().at(-1)!;
  GameData.inst.addRirUzavSkill(bestSkill.ID, bestSkill.type);
  const playerWithBestSkill = playForAnHour(200);
  expect(playerWithBestSkill.minutesTo(LAST_ROD)).toBeGreaterThan(steadyPlayer.minutesTo(LAST_ROD) * 0.8);
});

test('a clumsy player gets all rods within an hour', () => {
  expect(playForAnHour(600).minutesTo(LAST_ROD)).toBeLessThan(60);
});
