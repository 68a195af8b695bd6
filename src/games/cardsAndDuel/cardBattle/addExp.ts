import { EventBus } from '#core/EventBus';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { CardEvents } from './CardEvents.ts';

/** The hero learns. One level at a time: what is left over counts at the next kill or on the next map. */
export function addExp(exp: number): void {
  const { inst } = GameData;
  const { sys_roleLevelCard } = TableMgr.inst;
  inst.cardRoleExp += exp;
  const needed = sys_roleLevelCard.getData(inst.cardRoleLevel)?.Exp ?? Number.POSITIVE_INFINITY;
  if (inst.cardRoleExp < needed) return;
  inst.cardRoleExp -= needed;
  if (!sys_roleLevelCard.getData(inst.cardRoleLevel + 1)) return;
  inst.cardRoleLevel++;
  EventBus.Send(CardEvents.MVC_UP_LEVEL);
}
