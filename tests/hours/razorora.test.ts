import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { input } from '#engine';
import { GameData } from '#savedata/GameData';
import { startGame } from '#tests/harness/startGame';
import figures from '../../src/games/razorora/content/figures.ts';
import content from '../../src/games/razorora/content/razorora.ts';
import '../../src/games/razorora/launch.ts';
import { fightOn, J, SKILLS } from '../node/games/razororaHero.ts';
import { againstAll, CHAMPION, play } from './players/razorora.ts';

beforeEach(() => startGame('Annoying', content, ...figures));
afterEach(() => {
  vi.restoreAllMocks();
});

test('whoever fights on has a new role every ten minutes for an hour', () => {
  expect(play({ decisionIntervalMs: 200, actShare: 1 }).longestWaitMinutes).toBeLessThan(10);
});

test('a clumsy player gets on, too', () => {
  expect(play({ decisionIntervalMs: 700, actShare: 0.5 }).minutesTo('role 4')).toBeLessThan(30);
});

test('whoever gets the champion for a video does not have all the others soon', () => {
  GameData.inst.unLockCmRole(CHAMPION);
  expect(play({ decisionIntervalMs: 200, actShare: 1 }).minutesTo('role 7')).toBeGreaterThan(30);
});

test('whoever stands still and only holds the attack beats few of the eight, also with the first two bought roles', () => {
  const roles = TableMgr.inst.sys_AnnoRole.getArr().slice(0, 3);
  const beaten = roles.map(
    (role) => againstAll(role, () => input.keyDown(J)).filter((left) => left > 0).length,
  );
  process.stdout.write(`stand still, beat ${beaten}\n`);
  expect(Math.max(...beaten)).toBeLessThan(4);
});

test('the more a role costs, the more life it has left after its fights', () => {
  const left = TableMgr.inst.sys_AnnoRole
    .getArr()
    .map((role) => againstAll(role, (fight) => fightOn(fight, SKILLS)).reduce((sum, each) => sum + each));
  process.stdout.write(`life left after eight fights: ${left.map((life) => life.toFixed(1))}\n`);
  expect(left).toEqual(left.toSorted((a, b) => a - b));
});
