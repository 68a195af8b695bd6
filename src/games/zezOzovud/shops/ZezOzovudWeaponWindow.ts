/*
 * Feeds the weapon table without its first row to the common shop list and opens the purchase
 * window for a clicked weapon.
 */
import type { Weapon } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { WeaponListWnd } from '../ui/ZezOzovud.gen.ts';
import { ShopListWindow } from './ShopListWindow.ts';
import { ZezOzovudWeaponItem } from './ZezOzovudWeaponItem.ts';

/** Lists all weapons except the first one, which every player owns. */
export class ZezOzovudWeaponWindow extends ShopListWindow<Weapon> {
  constructor() {
    // List index 0 is therefore table row 1. The slice holds the same row objects, so the
    // comparison with the recommended item still works.
    super(WeaponListWnd, TableMgr.inst.sys_Weapon.getArr().slice(1));
  }

  protected override onItemClick(weapon: Weapon): void {
    WindowMgr.Instance.openWindow(ZezOzovudWeaponItem, weapon);
  }
}
