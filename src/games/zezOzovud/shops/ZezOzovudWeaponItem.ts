/*
 * Sells a single weapon directly, without a window for the amount. ShopBuyWpWnd is the generated
 * view here, not the pet window of the same name.
 */
import type { Weapon } from '#core/rows/zezOzovud';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import { ShopBuyWpWnd } from '../ui/ZezOzovud.gen.ts';
import { PurchaseWindow } from './PurchaseWindow.ts';

/** Shows a weapon, which the player can buy here. */
export class ZezOzovudWeaponItem extends PurchaseWindow<Weapon> {
  constructor() {
    super(ShopBuyWpWnd);
  }

  protected override buy({ ID, Name, CoinType, CoinNum }: Weapon): void {
    // The base class has already made sure that the coins suffice for one piece, so the price is
    // taken without another check.
    GameData.inst.useCash(CoinType, CoinNum);
    GameData.inst.addBag(GodGoodsType.WP, ID, 1);
    SoundMgr.instance.playSound('godWp/buy');
    Tips.showTips(`在背包里点一下就能用：${Name}`);
  }
}
