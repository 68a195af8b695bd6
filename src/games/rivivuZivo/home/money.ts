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

export function canPayWithMoney({ cash, diamonds }: SavedPlayer, { PayType, Price }: Price): boolean {
  if (PayType === Currency.Cash) return cash >= Price;
  return PayType === Currency.Diamonds && diamonds >= Price;
}

/** For prices in goods, `PayType` is the id of the goods. */
export const canPayWithGoods = (player: SavedPlayer, { PayType, Price }: Price): boolean =>
  player.countInBag(PayType) >= Price;

/** Subtracts the price and returns true. If the player has too little money, offers a video instead. */
export function payOrOfferVideo(player: SavedPlayer, price: Price): boolean {
  if (!canPayWithMoney(player, price)) {
    offerMoneyForVideo(player, price.PayType);
    return false;
  }
  if (price.PayType === Currency.Cash) player.cash -= price.Price;
  else player.diamonds -= price.Price;
  return true;
}

/** The player whose money is shown in the current mode. */
export const moneyOwnerInCurrentMode = (): SavedPlayer =>
  GameData.inst.rivivuZivoModel === 1 ? singlePlayer : duoPlayer(0);

/** Opens the window that gives cash or diamonds for a video. */
export function offerMoneyForVideo({ playerCount }: SavedPlayer, currency: number): void {
  WindowMgr.Instance.openWindow(playerCount === 1 ? AddDiamondWnd : CashRewardWnd, { type: currency });
}
