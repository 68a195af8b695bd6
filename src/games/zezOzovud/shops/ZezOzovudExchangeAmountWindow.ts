/*
 * Exchanges coins in multiples of one offer. The limit, the summary and the payment all derive
 * from the offer in uiOpenData and the chosen count.
 */
import type { Exchange } from '#core/rows/zezOzovud';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { AmountWindow } from '../AmountWindow.ts';
import { affordableCount, COIN_NAMES } from '../goods.ts';
import { MAX_PIECES_PER_PURCHASE } from './ShopBuyNumWnd.ts';

/** The player chooses how many times to exchange coins. */
export class ZezOzovudExchangeAmountWindow extends AmountWindow<Exchange> {
  protected override get maxCount(): number {
    // Coins for 250 exchanges still give 99, and coins for 4 give 4. Without an offer the limit is
    // 1.
    return this.uiOpenData ? Math.min(affordableCount(this.uiOpenData), MAX_PIECES_PER_PURCHASE) : 1;
  }

  protected override summaryFor(count: number): string {
    if (!this.uiOpenData) return '';
    const { CoinNum, CoinType, GetCoinNum, GetCoinType } = this.uiOpenData;
    // For an offer of 100 coins against 10 of another type, a count of 3 gives 300 on the left and
    // 30 on the right, each followed by its coin name.
    const formatTotal = (amount: number, type: number) => `${amount * count}${COIN_NAMES[type]}`;
    return `${formatTotal(CoinNum, CoinType)} 换 ${formatTotal(GetCoinNum, GetCoinType)}`;
  }

  protected override confirm(count: number): void {
    if (!this.uiOpenData) return;
    const { CoinNum, CoinType, GetCoinNum, GetCoinType } = this.uiOpenData;
    GameData.inst.useCash(CoinType, CoinNum * count);
    GameData.inst.addCash(GetCoinType, GetCoinNum * count);
    SoundMgr.instance.playSound('godWp/coin');
    Tips.showTips('换好了');
  }
}
