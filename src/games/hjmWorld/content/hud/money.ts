/*
 * Builds money counters from a shared pill, for one and for two players, that switch between a
 * coin and a diamond icon.
 */
import type { ComponentSource } from '#kit';
import { icon, topUpCounterPill } from '#kit';
import { wild } from '../palette.ts';

const coinIcon = icon('noto:coin', 56);
const diamondIcon = icon('noto:gem-stone', 56);

/** Shows coins or diamonds, with a "+" to get more. */
function moneyLabel(name: string): ComponentSource {
  const basicLabel = topUpCounterPill(name, wild, coinIcon, 190);
  // The pill's parts are copied, not changed in place. Apart from the icon, only addBtn stays
  // touchable.
  return {
    ...basicLabel,
    controllers: { c1: ['coin', 'diamond'] },
    parts: basicLabel.parts.map((part) =>
      part.name === 'icon'
        ? { ...part, pages: { c1: { diamond: { art: diamondIcon } } } }
        : { ...part, touchable: part.name !== 'addBtn' },
    ),
  };
}

export const soloMoneyLabel = moneyLabel('CoinLabel');
export const duoMoneyLabel = moneyLabel('DbCoinLabel');
