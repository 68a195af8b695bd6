import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { heroLevel, isAtLastLevel } from './heroLevel.ts';

/** The hero learns. One level at a time: what is left over counts at the next kill or on the next map. */
export function addExp(exp: number): void {
  const { inst } = GameData;
  const { Exp: needed } = heroLevel();
  inst.cardRoleExp += exp;
  if (inst.cardRoleExp < needed) return;
  inst.cardRoleExp -= needed;
  if (isAtLastLevel()) return;
  inst.cardRoleLevel++;
  EventBus.Send(EventNames.MVC_UP_LEVEL);
}
