import type { Food, GodPet } from '#core/rows/zezOzovud';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import { AmountWindow } from '../AmountWindow.ts';
import { affordable, COIN_NAMES } from '../goods.ts';

/** Of one kind. */
export const MOST_PETS = 10;
/** In one purchase, of anything. */
export const MOST_AT_ONCE = 99;

interface Purchase {
  readonly type: GodGoodsType;
  readonly data: Food | GodPet;
}

/** Sells as many pieces of a food or a pet as its slider says. */
export class ShopBuyNumWnd extends AmountWindow<Purchase> {
  protected override get most(): number {
    if (!this.uiOpenData) return 1;
    const { type, data } = this.uiOpenData;
    const room =
      type === GodGoodsType.Pet ? MOST_PETS - GameData.inst.getBagGoodsNum(type, data.ID) : MOST_AT_ONCE;
    return Math.min(affordable(data), room);
  }

  protected override sumOf(count: number): string {
    if (!this.uiOpenData) return '';
    const { Name, CoinNum, CoinType } = this.uiOpenData.data;
    return `${Name}：共${CoinNum * count}${COIN_NAMES[CoinType]}`;
  }

  protected override confirm(count: number): void {
    if (!this.uiOpenData) return;
    const { type, data } = this.uiOpenData;
    GameData.inst.useCash(data.CoinType, data.CoinNum * count);
    GameData.inst.addBag(type, data.ID, count);
    SoundMgr.instance.playSound('godWp/buy');
    Tips.showTips('买到了，在背包里点一下就能用');
  }
}
