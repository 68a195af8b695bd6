import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { CardGameUI } from '../ui/Game.gen.ts';
import { TIERS } from './cards.ts';

/** What a newcomer, who still wears the first card, should press: his better card, or the shop as soon as he can pay. */
export function nextStep({ m_cardList, m_shopBtn }: CardGameUI): DisplayObject | null {
  const { cards, cardCoin, handCardId } = GameData.inst;
  if (handCardId !== 1) return null;
  if (cards.length > 1) return m_cardList.rowAt(cards.length - 1);
  return cardCoin >= TIERS[0]!.price ? m_shopBtn : null;
}
