import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { SavedPlayer } from '../SavedPlayer.ts';
import { duoPlayer, singlePlayer } from '../SavedPlayer.ts';
import { CashRewardWnd } from './duo/CashRewardWnd.ts';
import { AddDiamondWnd } from './one/AddDiamondWnd.ts';
import { Currency } from './RewardWnd.ts';

/** A price with its currency, as in the tables. */
export interface Price {
  readonly PayType: number;
  readonly Price: number;
}

/** Returns false if the price is in goods instead of money. */
export function canPay({ cash, diamonds }: SavedPlayer, { PayType, Price }: Price): boolean {
  if (PayType === Currency.Cash) return cash >= Price;
  return PayType === Currency.Diamonds && diamonds >= Price;
}

/** Subtracts the price and returns true. If the player has too little money, offers a video instead. */
export function pay(player: SavedPlayer, price: Price): boolean {
  if (!canPay(player, price)) {
    offerMoneyForVideo(player, price.PayType);
    return false;
  }
  if (price.PayType === Currency.Cash) player.cash -= price.Price;
  else player.diamonds -= price.Price;
  return true;
}

/** The player whose money is shown in the current mode. */
export const moneyOwner = (): SavedPlayer =>
  GameData.inst.rivivuZivoModel === 1 ? singlePlayer : duoPlayer(0);

/** Opens the window that gives cash or diamonds for a video. */
export function offerMoneyForVideo({ playerCount }: SavedPlayer, currency: number): void {
  WindowMgr.Instance.openWindow(playerCount === 1 ? AddDiamondWnd : CashRewardWnd, { type: currency });
}
