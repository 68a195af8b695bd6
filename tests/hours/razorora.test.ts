import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { input } from '#engine';
import { GameData } from '#savedata/GameData';
import { startGame } from '#tests/harness/startGame';
import figures from '../../src/games/razorora/content/figures.ts';
import content from '../../src/games/razorora/content/razorora.ts';
import '../../src/games/razorora/launch.ts';
import { attackEnemy, J, SKILL_KEYS } from '../node/games/razororaHero.ts';
import { CHAMPION_ID, fightAllBosses, play } from './players/razorora.ts';

beforeEach(() => startGame('Annoying', content, ...figures));
afterEach(() => {
  vi.restoreAllMocks();
});

const steadyPlayer = { decisionIntervalMs: 200, actShare: 1 };
const clumsyPlayer = { decisionIntervalMs: 700, actShare: 0.5 };
const allRoles = () => TableMgr.inst.sys_AnnoRole.getArr();

test('a steady player gets a new role at least every ten minutes for an hour', () => {
  expect(play(steadyPlayer).longestWaitMinutes).toBeLessThan(10);
});

test('a clumsy player gets the fourth role within half an hour', () => {
  expect(play(clumsyPlayer).minutesTo('role 4')).toBeLessThan(30);
});

test('getting the champion at the start does not unlock the other roles within 30 minutes', () => {
  GameData.inst.unLockCmRole(CHAMPION_ID);
  expect(play(steadyPlayer).minutesTo('role 7')).toBeGreaterThan(30);
});

test('a player who stands still and only attacks defeats fewer than half of the bosses', () => {
  const attackOnly = () => input.keyDown(J);
  const cheapRoles = allRoles().slice(0, 3);
  const winCounts = cheapRoles.map(
    (role) => fightAllBosses(role, attackOnly).filter((hpShare) => hpShare > 0).length,
  );
  process.stdout.write(`stand still, beat ${winCounts}\n`);
  expect(Math.max(...winCounts)).toBeLessThan(4);
});

test('more expensive roles have more hit points left after their fights', () => {
  const totalHpShares = allRoles().map((role) => {
    const hpShares = fightAllBosses(role, (fight) => attackEnemy(fight, SKILL_KEYS));
    return hpShares.reduce((sum, hpShare) => sum + hpShare);
  });
  process.stdout.write(`life left after eight fights: ${totalHpShares.map((share) => share.toFixed(1))}\n`);
  expect(totalHpShares).toEqual(totalHpShares.toSorted((a, b) => a - b));
});
