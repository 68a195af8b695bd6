import type { GodPet } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Pet } from '../ui/ZezOzovud.gen.ts';
import { PetListWnd } from '../ui/ZezOzovud.gen.ts';
import { ShopBuyWpWnd } from './ShopBuyWpWnd.ts';
import { WareListWindow } from './WareListWindow.ts';

interface Placed {
  /** The pets that stand in the scene, each with its id as data. */
  readonly petComps: readonly Pet[];
}

export class ZezOzovudPetWindow extends WareListWindow<GodPet, Placed> {
  constructor() {
    super(PetListWnd, TableMgr.inst.sys_GodPet.getArr());
  }

  protected override onItemClick(pet: GodPet): void {
    const placed = this.uiOpenData?.petComps ?? [];
    const num = placed.filter(({ data }) => data === pet.ID).length;
    WindowMgr.Instance.openWindow(ShopBuyWpWnd, { pet, num });
  }
}
