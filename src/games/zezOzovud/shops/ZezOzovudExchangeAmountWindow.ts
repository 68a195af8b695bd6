import type { Exchange } from '#core/rows/zezOzovud';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { AmountWindow } from '../AmountWindow.ts';
import { affordable, COIN_NAMES } from '../goods.ts';
import { MOST_AT_ONCE } from './ShopBuyNumWnd.ts';

/** Takes an offer as often as its slider says. */
export class ZezOzovudExchangeAmountWindow extends AmountWindow<Exchange> {
  protected override get most(): number {
    return this.uiOpenData ? Math.min(affordable(this.uiOpenData), MOST_AT_ONCE) : 1;
  }

  protected override sumOf(count: number): string {
    if (!this.uiOpenData) return '';
    const { CoinNum, CoinType, GetCoinNum, GetCoinType } = this.uiOpenData;
    const coins = (amount: number, type: number) => `${amount * count}${COIN_NAMES[type]}`;
    return `${coins(CoinNum, CoinType)} 换 ${coins(GetCoinNum, GetCoinType)}`;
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
