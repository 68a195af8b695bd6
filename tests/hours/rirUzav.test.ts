import { beforeEach, expect, test, vi } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import '../../src/games/rirUzav/launch.ts';
import { begin, LAST_ROD, playForAnHour } from './players/rirUzav.ts';

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  begin();
});

test('whoever does as he is told has something new every ten minutes; a video hardly takes him further', () => {
  const steady = playForAnHour(200);
  expect(steady.longestWaitMinutes).toBeLessThan(10);
  begin();
  const best = TableMgr.inst.sys_RirUzavSkill.getArr().at(-1)!;
  GameData.inst.addRirUzavSkill(best.ID, best.type);
  const sly = playForAnHour(200);
  expect(sly.minutesTo(LAST_ROD)).toBeGreaterThan(steady.minutesTo(LAST_ROD) * 0.8);
});

test('a clumsy player has all rods within the hour, too', () => {
  expect(playForAnHour(600).minutesTo(LAST_ROD)).toBeLessThan(60);
});
