import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { SavedPlayer } from '../SavedPlayer.ts';
import { duoPlayer, singlePlayer } from '../SavedPlayer.ts';
import { CashRewardWnd } from './duo/CashRewardWnd.ts';
import { AddDiamondWnd } from './one/AddDiamondWnd.ts';
import { Currency } from './RewardWnd.ts';

export interface Price {
  readonly PayType: number;
  readonly Price: number;
}

/** What is neither cash nor diamonds cannot be paid from a purse. */
export function canPay({ cash, diamonds }: SavedPlayer, { PayType, Price }: Price): boolean {
  if (PayType === Currency.Cash) return cash >= Price;
  return PayType === Currency.Diamonds && diamonds >= Price;
}

/** Takes the price out of the purse. When there is too little, nothing is taken and a video offers more. */
export function pay(player: SavedPlayer, price: Price): boolean {
  if (!canPay(player, price)) {
    offerMoneyForVideo(player, price.PayType);
    return false;
  }
  if (price.PayType === Currency.Cash) player.cash -= price.Price;
  else player.diamonds -= price.Price;
  return true;
}

/** Of the mode that is played. */
export const moneyOwner = (): SavedPlayer =>
  GameData.inst.rivivuZivoModel === 1 ? singlePlayer : duoPlayer(0);

/** More cash or diamonds for somebody's purse. */
export function offerMoneyForVideo({ playerCount }: SavedPlayer, currency: number): void {
  WindowMgr.Instance.openWindow(playerCount === 1 ? AddDiamondWnd : CashRewardWnd, { type: currency });
}
