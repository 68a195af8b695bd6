/*
 * Simulates players of a fighting game and checks how quickly they collect roles and how strong
 * those roles are. The first three tests let a simulated player play and read the times at which
 * roles were gained. The last two put roles into fights against all bosses, in the order of their
 * price, and evaluate the hit point shares left after the fights. The game is started before each
 * test, so no test builds on the roles gained in another.
 */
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

/**
 * The clumsy player decides every 700 ms instead of every 200 ms, and has half the share of
 * actions.
 */
const steadyPlayer = { decisionIntervalMs: 200, actShare: 1 };
const clumsyPlayer = { decisionIntervalMs: 700, actShare: 0.5 };
/** Prints results that help to balance the game. */
const report = (text: string) => process.stdout.write(`${text}\n`);

/** The playable characters. Each of them is also the boss of one fight. */
const rolesByPrice = () => TableMgr.inst.sys_AnnoRole.getArr().toSorted((a, b) => a.Price - b.Price);

test('a steady player gets a new role at least every ten minutes for an hour', () => {
  expect(play(steadyPlayer).longestWaitMinutes).toBeLessThan(10);
});

test('a clumsy player gets the fourth role within half an hour', () => {
  expect(play(clumsyPlayer).minutesTo('role 4')).toBeLessThan(30);
});

test('a player who starts with the best character needs more than 30 minutes to get all others', () => {
  // This must happen before play starts, so that the best character is there from the first
  // minute.
  GameData.inst.unLockCmRole(CHAMPION_ID);
  // Roles are bought in the order of their ids, so this is the last one.
  const lastRole = `role ${CHAMPION_ID - 1}`;

  expect(play(steadyPlayer).minutesTo(lastRole)).toBeGreaterThan(30);
});

test('a player with a cheap role who only stands and attacks defeats fewer than half of the bosses', () => {
  const attackOnly = () => input.keyDown(J);
  const cheapRoles = rolesByPrice().slice(0, 3);

  const winCounts = cheapRoles.map((role) => {
    // After a defeat, the share is that of the boss, as a negative number.
    const hpShares = fightAllBosses(role, attackOnly);
    // With the shares 0.4, -0.2 and 0.1, this counts 2 wins.
    return hpShares.filter((hpShare) => hpShare > 0).length;
  });

  report(`stand still, beat ${winCounts}`);
  const bossCount = rolesByPrice().length;
  // The most successful of the three roles decides. With eight bosses, three wins pass, but four
  // don't.
  expect(Math.max(...winCounts)).toBeLessThan(bossCount / 2);
});

test('the more expensive a playable character is, the more hit points it has left after its fights', () => {
  const totalHpShares = rolesByPrice().map((role) => {
    const hpShares = fightAllBosses(role, (fight) => attackEnemy(fight, SKILL_KEYS));
    // Defeats lower the total: 0.5 and -0.2 add up to 0.3.
    return hpShares.reduce((sum, hpShare) => sum + hpShare);
  });

  report(`life left after eight fights: ${totalHpShares.map((share) => share.toFixed(1))}`);
  // The totals are in the order of price, so they must equal their own sorted copy.
  expect(totalHpShares).toEqual(totalHpShares.toSorted((a, b) => a - b));
});
