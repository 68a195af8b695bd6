/*
 * Turns a chosen number of pieces into a payment and an entry in the bag. The upper limit comes
 * from the player's coins and a cap for the kind of goods, the summary shows the total price, and
 * confirming takes the coins and adds the pieces. These steps read the same uiOpenData, so the
 * opener must pass the goods type and its table row together.
 */
import type { Food, GodPet } from '#core/rows/zezOzovud';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import { AmountWindow } from '../AmountWindow.ts';
import { affordableCount, COIN_NAMES } from '../goods.ts';

export const MAX_PETS_PER_KIND = 10;
export const MAX_PIECES_PER_PURCHASE = 99;

interface Purchase {
  readonly type: GodGoodsType;
  readonly data: Food | GodPet;
}

/** The player chooses how many pieces of a food or pet to buy. */
export class ShopBuyNumWnd extends AmountWindow<Purchase> {
  /** Pets are limited by how many the player owns, food only by purchase. */
  protected override get maxCount(): number {
    if (!this.uiOpenData) return 1;
    const { type, data } = this.uiOpenData;
    const isPet = type === GodGoodsType.Pet;
    const ownedCount = GameData.inst.getBagGoodsNum(type, data.ID);
    // With coins for 5 pets and 7 of them in the bag, the result is min(5, 10 - 7) = 3. With coins
    // for 120 pieces of food it is 99.
    const maxAllowed = isPet ? MAX_PETS_PER_KIND - ownedCount : MAX_PIECES_PER_PURCHASE;
    return Math.min(affordableCount(data), maxAllowed);
  }

  protected override summaryFor(count: number): string {
    if (!this.uiOpenData) return '';
    const { Name, CoinNum, CoinType } = this.uiOpenData.data;
    return `${Name}：共${CoinNum * count}${COIN_NAMES[CoinType]}`;
  }

  protected override confirm(count: number): void {
    if (!this.uiOpenData) return;
    const { type, data } = this.uiOpenData;
    // Neither price nor limit is checked again here, so count has to lie within maxCount.
    GameData.inst.useCash(data.CoinType, data.CoinNum * count);
    GameData.inst.addBag(type, data.ID, count);
    SoundMgr.instance.playSound('godWp/buy');
    Tips.showTips('买到了，在背包里点一下就能用');
  }
}
