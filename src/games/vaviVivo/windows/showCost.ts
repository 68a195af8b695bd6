import { GameData } from '#savedata/GameData';
import { showAffordability } from '#shell/controls/showAffordability';
import type { Controller, TextField } from '#toolkit';

/**
 * Shows a price, in red if the player has too few coins. The number is not shortened, so players can compare it with
 * their coins.
 */
export function showCost(
  { m_coin, m_purse }: { readonly m_coin: TextField; readonly m_purse: Controller },
  price: number,
): void {
  m_coin.text = String(price);
  showAffordability(m_purse, price, GameData.inst.fishCoin);
}
