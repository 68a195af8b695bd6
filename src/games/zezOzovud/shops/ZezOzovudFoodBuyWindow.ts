import type { Food } from '#core/rows/zezOzovud';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ShopBuyFoodWnd } from '../ui/ZezOzovud.gen.ts';
import { PurchaseWindow } from './PurchaseWindow.ts';
import { ShopBuyNumWnd } from './ShopBuyNumWnd.ts';

/** Shows a food. The buy button opens the window for the number of pieces. */
export class ZezOzovudFoodBuyWindow extends PurchaseWindow<Food> {
  constructor() {
    super(ShopBuyFoodWnd);
  }

  protected override buy(data: Food): void {
    WindowMgr.Instance.openWindow(ShopBuyNumWnd, { type: GodGoodsType.Food, data });
  }
}
