import { Utils } from '#core/Utils';
import type { Controller, TextField } from '#toolkit';
import { showAffordability } from './showAffordability.ts';

/** A card made with the kit's `goodsCard`. */
interface PricedCard {
  readonly m_price: TextField;
  readonly m_purse: Controller;
}

/** Shows the price of an item, in red if the player can't afford it. */
export function showPrice({ m_price, m_purse }: PricedCard, price: number, ownedCoins: number): void {
  m_price.text = Utils.FormatCoin(price);
  showAffordability(m_purse, price, ownedCoins);
}
