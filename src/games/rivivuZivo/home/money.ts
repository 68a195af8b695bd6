import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Belongings } from '../Belongings.ts';
import { ofOne, ofTwo } from '../Belongings.ts';
import { CashRewardWnd } from './duo/CashRewardWnd.ts';
import { AddDiamondWnd } from './one/AddDiamondWnd.ts';
import { Money } from './RewardWnd.ts';

export interface Price {
  readonly PayType: number;
  readonly Price: number;
}

/** What is neither cash nor diamonds cannot be paid from a purse. */
export function canPay({ cash, diamonds }: Belongings, { PayType, Price }: Price): boolean {
  if (PayType === Money.Cash) return cash >= Price;
  return PayType === Money.Diamonds && diamonds >= Price;
}

/** Takes the price out of the purse. When there is too little, nothing is taken and a video offers more. */
export function pay(owner: Belongings, price: Price): boolean {
  if (!canPay(owner, price)) {
    offerMoney(owner, price.PayType);
    return false;
  }
  if (price.PayType === Money.Cash) owner.cash -= price.Price;
  else owner.diamonds -= price.Price;
  return true;
}

/** Of the mode that is played. */
export const purse = (): Belongings => (GameData.inst.rivivuZivoModel === 1 ? ofOne : ofTwo(0));

/** More cash or diamonds for somebody's purse. */
export function offerMoney({ mode }: Belongings, type: number): void {
  WindowMgr.Instance.openWindow(mode === 1 ? AddDiamondWnd : CashRewardWnd, { type });
}
