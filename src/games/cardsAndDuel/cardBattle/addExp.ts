import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { heroLevelRow, isAtLastLevel } from './heroLevelRow.ts';

/**
 * Adds experience and raises the hero's level if there is enough, but only by one level per call. The remaining
 * experience counts towards the following level.
 */
export function addExp(exp: number): void {
  const game = GameData.inst;
  const { Exp: neededExp } = heroLevelRow();
  game.cardRoleExp += exp;
  if (game.cardRoleExp < neededExp) return;
  // This also happens at the last level, where the experience has no effect.
  game.cardRoleExp -= neededExp;
  if (isAtLastLevel()) return;
  game.cardRoleLevel++;
  EventBus.Send(EventNames.MVC_UP_LEVEL);
}
