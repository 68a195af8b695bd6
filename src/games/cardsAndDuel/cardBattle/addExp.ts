import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { heroLevel, isAtLastLevel } from './heroLevel.ts';

/**
 * Adds experience and raises the hero's level if there is enough. Only one level is added per call. The remaining
 * experience counts in the next one.
 */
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
