/*
 * Feeds the food table to the common shop list. A clicked food goes to its detail window, and from
 * there to the window for the number of pieces, which takes the coins.
 */
import type { Food } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { FoodListWnd } from '../ui/ZezOzovud.gen.ts';
import { ShopListWindow } from './ShopListWindow.ts';
import { ZezOzovudFoodBuyWindow } from './ZezOzovudFoodBuyWindow.ts';

export class ZezOzovudFoodWindow extends ShopListWindow<Food> {
  constructor() {
    super(FoodListWnd, TableMgr.inst.sys_Food.getArr());
  }

  protected override onItemClick(food: Food): void {
    WindowMgr.Instance.openWindow(ZezOzovudFoodBuyWindow, food);
  }
}
