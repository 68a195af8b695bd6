import { GameData } from '#savedata/GameData';
import { showAffordability } from '#shell/controls/showAffordability';
import type { Controller, TextField } from '#toolkit';

/** Shows what something costs, in red for whoever has less: to the coin, as the purse does. */
export function showCost(
  { m_coin, m_purse }: { readonly m_coin: TextField; readonly m_purse: Controller },
  price: number,
): void {
  m_coin.text = String(price);
  showAffordability(m_purse, price, GameData.inst.fishCoin);
}
