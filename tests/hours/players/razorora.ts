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
import { attackEnemy, releaseKeys, SKILL_KEYS } from '../../node/games/razororaHero.ts';
import type { Diary, PlayStyle } from '../Diary.ts';
import { playFor } from '../Diary.ts';

export const CHAMPION_ID = 8;

const ownedRoles = () => GameData.inst.gameData.unLockRoles;

/** Fights with the best owned role, and buys the next one as soon as there are enough coins. */
export function actOnce({ actShare }: PlayStyle): void {
  const gameWindow = WindowMgr.Instance.getOpenWindow(AnnoyingGameWnd);
  const fight = gameWindow?.view.m_game.children[0]?.getScript(Fight);
  // Close the windows at the end of a fight.
  if (clickFirstAvailable('fqBtn', 'returnBtn')) return;
  if (!fight) buyRoleAndFight();
  else if (Math.random() < actShare) attackEnemy(fight, SKILL_KEYS);
  else releaseKeys();
}

function buyRoleAndFight(): void {
  const roles = TableMgr.inst.sys_AnnoRole.getArr();
  const nextRole = roles.find(({ ID }) => !ownedRoles().includes(ID));
  if (nextRole && spend(GameData.inst, 'cmCoin', nextRole.Price)) GameData.inst.unLockCmRole(nextRole.ID);
  const bestRole = roles.findLast(({ ID }) => ownedRoles().includes(ID));
  WindowMgr.Instance.openWindow(AnnoyingGameWnd, bestRole);
}

export const play = (style: PlayStyle): Diary =>
  playFor(60, {
    ...style,
    act: () => actOnce(style),
    milestones: () => ownedRoles().map((id) => `role ${id}`),
  });

/**
 * Fights until one side is defeated. After a win, returns the player's remaining share of full hit points. After a
 * defeat, returns the boss's remaining share as a negative number.
 */
function remainingHpShare(role: AnnoRole, bossIndex: number, steer: (fight: Fight) => void): number {
  vi.spyOn(Utils, 'MakeRandomInt').mockReturnValue(bossIndex);
  const { view } = WindowMgr.Instance.openWindow(AnnoyingGameWnd, role);
  const fight = view.m_game.children[0]!.getScript(Fight)!;
  while (!fight.isOver) {
    steer(fight);
    runFor(200);
  }
  releaseKeys();
  const [boss] = fight.m_enemys;
  const hpShare = boss ? -boss.m_hpBar.filledShare : fight.player.m_hpBar.filledShare;
  EventBus.Send(EventNames.MVC_GO_HOME);
  runFor(500);
  return hpShare;
}

export const fightAllBosses = (role: AnnoRole, steer: (fight: Fight) => void): number[] =>
  TableMgr.inst.sys_AnnoRole.getArr().map((_, bossIndex) => remainingHpShare(role, bossIndex, steer));
