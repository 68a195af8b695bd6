import type { ComponentSource } from '#kit';
import { icon, topUpPill } from '#kit';
import { wild } from '../palette.ts';

const coin = icon('noto:coin', 56);
const gem = icon('noto:gem-stone', 56);

/** Coins or diamonds, and a way to more of them. */
function money(name: string): ComponentSource {
  const pill = topUpPill(name, wild, coin, 190);
  return {
    ...pill,
    controllers: { c1: ['coin', 'diamond'] },
    parts: pill.parts.map((part) =>
      part.name === 'icon'
        ? { ...part, pages: { c1: { diamond: { art: gem } } } }
        : { ...part, touchable: part.name !== 'addBtn' },
    ),
  };
}

export const coinLabel = money('CoinLabel');
export const dbCoinLabel = money('DbCoinLabel');
