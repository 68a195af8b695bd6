import type { Weapon } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { WeaponListWnd } from '../ui/ZezOzovud.gen.ts';
import { WareListWindow } from './WareListWindow.ts';
import { ZezOzovudWeaponItem } from './ZezOzovudWeaponItem.ts';

/** Everybody has the first weapon already. */
export class ZezOzovudWeaponWindow extends WareListWindow<Weapon> {
  constructor() {
    super(WeaponListWnd, TableMgr.inst.sys_Weapon.getArr().slice(1));
  }

  protected override onItemClick(weapon: Weapon): void {
    WindowMgr.Instance.openWindow(ZezOzovudWeaponItem, weapon);
  }
}
