/*
 * Feeds the pet table to the common shop list. A clicked pet goes to the window that checks the
 * limit per kind before the player can choose a number.
 */
import type { GodPet } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { PetListWnd } from '../ui/ZezOzovud.gen.ts';
import { ShopBuyWpWnd } from './ShopBuyWpWnd.ts';
import { ShopListWindow } from './ShopListWindow.ts';

export class ZezOzovudPetWindow extends ShopListWindow<GodPet> {
  constructor() {
    super(PetListWnd, TableMgr.inst.sys_GodPet.getArr());
  }

  protected override onItemClick(pet: GodPet): void {
    WindowMgr.Instance.openWindow(ShopBuyWpWnd, pet);
  }
}
