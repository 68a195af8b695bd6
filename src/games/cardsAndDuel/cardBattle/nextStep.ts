import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { CardGameUI } from '../ui/Game.gen.ts';
import { TIERS } from './cards.ts';

/**
 * What a newcomer, who still wears the first card, should press: his better card, the shop as soon as he can pay, and
 * before that the way to his first enemy and the button that strikes it.
 */
export function nextStep(hud: CardGameUI, isNearEnemy: boolean): DisplayObject | null {
  const { cards, cardCoin, handCardId, cardRoleExp, cardRoleLevel } = GameData.inst;
  if (handCardId !== 1) return null;
  if (cards.length > 1) return hud.m_cardList.rowAt(cards.length - 1);
  if (cardCoin >= TIERS[0]!.price) return hud.m_shopBtn;
  if (cardRoleExp > 0 || cardRoleLevel > 1) return null;
  return isNearEnemy ? hud.m_atkBtn : hud.m_ctrl.m_wheel;
}
