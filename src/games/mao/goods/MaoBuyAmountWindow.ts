/*
 * Turns the shared amount window into a purchase. The price and the coins limit the slider, the
 * kind of goods picks the hint below it, and confirming pays first and then stores the goods in
 * the warehouse.
 */
import { CenterTips } from '#core/CenterTips';
import { EventNames } from '#core/EventNames';
import type { MaoGoods } from '#core/rows/dav';
import { GameData } from '#savedata/GameData';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { AmountWindow } from './AmountWindow.ts';
import { countMissingBullets, storedBulletsFor } from './ammunition.ts';
import { GoodsType } from './GoodsType.ts';

const MAX_PER_PURCHASE = 999;

interface Purchase {
  readonly type: MaoGoodsType;
  readonly data: MaoGoods;
}

/** Asks how many pieces to buy. Open it only if the player can afford at least one. */
export class MaoBuyAmountWindow extends AmountWindow<Purchase> {
  constructor() {
    super('购买', '购买');
  }

  protected get goods(): MaoGoods {
    return this.uiOpenData!.data;
  }

  private get goodsType(): MaoGoodsType {
    return this.uiOpenData!.type;
  }

  protected get unitPrice(): number {
    return this.goods.Price;
  }

  protected get maxCount(): number {
    // With 1000 coins and a price of 30 the limit is 33; with 50000 coins and a price of 10 it is
    // 999 instead of 5000. With too few coins for one piece it would be 0.
    return Math.min(Math.floor(GameData.inst.CoinMao / this.unitPrice), MAX_PER_PURCHASE);
  }

  protected override onShow(): void {
    super.onShow();
    const isAccessory = this.goodsType === GoodsType.Accessory;
    // Only accessories can trigger the warning, which then takes the place of the usual hint.
    const fitsNoGun = isAccessory && !GameData.inst.canAttach(this.goods.ID);
    this.view.m_warns.selectedPage = fitsNoGun ? 'yes' : 'no';
    this.view.m_typeLabel.text = fitsNoGun ? '手上没有枪能装它！' : raidUsageHint(this.goodsType);
  }

  protected override get recommendedCount(): number {
    const isBullet = this.goodsType === GoodsType.Bullet;
    // With 60 bullets missing and 20 in store, the hand leads to 40. The result may be zero or
    // negative; the slider starts at 1, so the hand then has no target.
    return isBullet ? countMissingBullets() - storedBulletsFor({ Bullet: this.goods.ID }) : 1;
  }

  protected confirm(count: number): void {
    const game = GameData.inst;
    // When the payment is refused, nothing is stored and the window is not dismissed.
    if (!game.useCoinMao(this.unitPrice * count)) return;
    game.addWarehouse(this.goodsType, this.goods.ID, count);
    CenterTips.showTips('购买成功！');
    this.dismiss(EventNames.MVC_Buy_Goods);
  }
}

/** Reminds the player how to take these goods into a raid. */
function raidUsageHint(type: MaoGoodsType): string {
  if (type === GoodsType.TradeGood) return '';
  // Drugs and bullets have to be packed, while the remaining kinds have to be equipped.
  const isUsedUp = type === GoodsType.Drug || type === GoodsType.Bullet;
  return isUsedUp ? '买后先进仓库，放进背包才能带上战场' : '买后先进仓库，装备上才能带上战场';
}
