import { Utils } from '#core/Utils';
import type { Controller, TextField } from '#toolkit';
import { showAffordability } from './showAffordability.ts';

/** The kit's `goodsCard`, as a game's package has it. */
interface PricedCard {
  readonly m_price: TextField;
  readonly m_purse: Controller;
}

/** Shows what goods cost, in red for whoever has less. */
export function showPrice({ m_price, m_purse }: PricedCard, price: number, ownedCoins: number): void {
  m_price.text = Utils.FormatCoin(price);
  showAffordability(m_purse, price, ownedCoins);
}
