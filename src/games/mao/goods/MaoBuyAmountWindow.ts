import { CenterTips } from '#core/CenterTips';
import { EventNames } from '#core/EventNames';
import type { MaoGoods } from '#core/rows/dav';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import { AmountWindow } from './AmountWindow.ts';
import { lackingBullets, storedBullets } from './supplies.ts';

const MOST_AT_ONCE = 999;

interface Ware {
  readonly type: MaoGoodsType;
  readonly data: MaoGoods;
}

/** Buys for Dav coins into the warehouse. Whoever opens it has seen that one piece can be paid. */
export class MaoBuyAmountWindow extends AmountWindow<Ware> {
  constructor() {
    super('购买', '购买');
  }

  protected get goods(): MaoGoods {
    return this.uiOpenData!.data;
  }

  protected get unitPrice(): number {
    return this.goods.Price;
  }

  protected get most(): number {
    return Math.min(Math.floor(GameData.inst.CoinMao / this.unitPrice), MOST_AT_ONCE);
  }

  protected override onShow(): void {
    super.onShow();
    const isUseless =
      this.uiOpenData!.type === MaoGoodsType.Goods_pj && !GameData.inst.canAttach(this.goods.ID);
    this.view.m_warns.selectedPage = isUseless ? 'yes' : 'no';
    this.view.m_typeLabel.text = isUseless ? '手上没有枪能装它！' : useOf(this.uiOpenData!.type);
  }

  protected override get wanted(): number {
    return this.uiOpenData!.type === MaoGoodsType.Goods_zd
      ? lackingBullets() - storedBullets({ Bullet: this.goods.ID })
      : 1;
  }

  protected confirm(count: number): void {
    const game = GameData.inst;
    if (!game.useCoinMao(this.unitPrice * count)) return;
    game.addWarehouse(this.uiOpenData!.type, this.goods.ID, count);
    CenterTips.showTips('购买成功！');
    this.dismiss(EventNames.MVC_Buy_Goods);
  }
}

/** What has to be done with goods before a raid. */
function useOf(type: MaoGoodsType): string {
  if (type === MaoGoodsType.Goods_bm) return '';
  const isUsedUp = type === MaoGoodsType.Goods_yp || type === MaoGoodsType.Goods_zd;
  return isUsedUp ? '买后先进仓库，放进背包才能带上战场' : '买后先进仓库，装备上才能带上战场';
}
