import { vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoRole } from '#core/rows/razorora';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { spend } from '#savedata/spend';
import { WindowMgr } from '#shell/window/WindowMgr';
import { clickFirstAvailable } from '#tests/harness/fingers';
import { AnnoyingGameWnd } from '../../../src/games/razorora/AnnoyingGameWnd.ts';
import { Fight } from '../../../src/games/razorora/fight/Fight.ts';
import { fightOn, letGo, SKILLS } from '../../node/games/razororaHero.ts';
import type { Diary, PlayStyle } from '../Diary.ts';
import { playFor } from '../Diary.ts';

export const CHAMPION = 8;

const owned = () => GameData.inst.gameData.unLockRoles;

/** Fights with the best role that he has, and buys the next one as soon as he can. */
export function actOnce({ actShare }: PlayStyle): void {
  const ring = WindowMgr.Instance.getOpenWindow(AnnoyingGameWnd);
  const fight = ring?.view.m_game.children[0]?.getScript(Fight);
  // Those of the windows that tell how a fight has ended.
  if (clickFirstAvailable('fqBtn', 'returnBtn')) return;
  if (!fight) choose();
  else if (Math.random() < actShare) fightOn(fight, SKILLS);
  else letGo();
}

function choose(): void {
  const roles = TableMgr.inst.sys_AnnoRole.getArr();
  const next = roles.find(({ ID }) => !owned().includes(ID));
  if (next && spend(GameData.inst, 'cmCoin', next.Price)) GameData.inst.unLockCmRole(next.ID);
  const best = roles.findLast(({ ID }) => owned().includes(ID));
  WindowMgr.Instance.openWindow(AnnoyingGameWnd, best);
}

export const play = (style: PlayStyle): Diary =>
  playFor(60, { ...style, act: () => actOnce(style), milestones: () => owned().map((id) => `role ${id}`) });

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

export const againstAll = (role: AnnoRole, act: (fight: Fight) => void): number[] =>
  TableMgr.inst.sys_AnnoRole.getArr().map((_, boss) => outcome(role, boss, act));
