import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoRole } from '#core/rows/razorora';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { input, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { spend } from '#savedata/spend';
import { WindowMgr } from '#shell/window/WindowMgr';
import { clickFirst } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { AnnoyingGameWnd } from '../../src/games/razorora/AnnoyingGameWnd.ts';
import figures from '../../src/games/razorora/content/figures.ts';
import content from '../../src/games/razorora/content/razorora.ts';
import { Fight } from '../../src/games/razorora/fight/Fight.ts';
import '../../src/games/razorora/launch.ts';
import { fightOn, J, letGo, SKILLS } from '../node/games/razororaHero.ts';
import type { Diary, Habits } from './Diary.ts';
import { playFor } from './Diary.ts';

const CHAMPION = 8;

const owned = () => GameData.inst.gameData.unLockRoles;

/** Fights with the best role that he has, and buys the next one as soon as he can. */
function goOn({ zeal }: Habits): void {
  const ring = WindowMgr.Instance.getOpenWindow(AnnoyingGameWnd);
  const fight = ring?.view.m_game.children[0]?.getScript(Fight);
  // Those of the windows that tell how a fight has ended.
  if (clickFirst('fqBtn', 'returnBtn')) return;
  if (!fight) choose();
  else if (Math.random() < zeal) fightOn(fight, SKILLS);
  else letGo();
}

function choose(): void {
  const roles = TableMgr.inst.sys_AnnoRole.getArr();
  const next = roles.find(({ ID }) => !owned().includes(ID));
  if (next && spend(GameData.inst, 'cmCoin', next.Price)) GameData.inst.unLockCmRole(next.ID);
  const best = roles.findLast(({ ID }) => owned().includes(ID));
  WindowMgr.Instance.openWindow(AnnoyingGameWnd, best);
}

const play = (habits: Habits): Diary =>
  playFor(60, { ...habits, act: () => goOn(habits), has: () => owned().map((id) => `role ${id}`) });

beforeEach(() => startGame('Annoying', content, ...figures));
afterEach(() => {
  vi.restoreAllMocks();
});

test('whoever fights on has a new role every ten minutes for an hour', () => {
  expect(play({ looksEveryMs: 200, zeal: 1 }).longestWait).toBeLessThan(10);
});

test('a clumsy player gets on, too', () => {
  expect(play({ looksEveryMs: 700, zeal: 0.5 }).minutesTo('role 4')).toBeLessThan(30);
});

test('whoever gets the champion for a video does not have all the others soon', () => {
  GameData.inst.unLockCmRole(CHAMPION);
  expect(play({ looksEveryMs: 200, zeal: 1 }).minutesTo('role 7')).toBeGreaterThan(30);
});

/** Fights until somebody falls. Returns the life that is left to the player, or else minus that of the boss, from 1 to 0. */
function outcome(role: AnnoRole, boss: number, act: (fight: Fight) => void): number {
  vi.spyOn(Utils, 'MakeRandomInt').mockReturnValue(boss);
  const { view } = WindowMgr.Instance.openWindow(AnnoyingGameWnd, role);
  const fight = view.m_game.children[0]!.getScript(Fight)!;
  while (!fight.isOver) {
    act(fight);
    runFor(200);
  }
  letGo();
  const [foe] = fight.m_enemys;
  const left = foe ? -foe.m_hpBar.share : fight.player.m_hpBar.share;
  EventBus.Send(EventNames.MVC_GO_HOME);
  runFor(500);
  return left;
}

const againstAll = (role: AnnoRole, act: (fight: Fight) => void): number[] =>
  TableMgr.inst.sys_AnnoRole.getArr().map((_, boss) => outcome(role, boss, act));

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
