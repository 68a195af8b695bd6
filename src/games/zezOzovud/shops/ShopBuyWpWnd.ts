import type { GodPet } from '#core/rows/zezOzovud';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import { WindowMgr } from '#shell/window/WindowMgr';
import { petsOwned } from '../petsOutside.ts';
import { ShopBuyWpWnd as PetView } from '../ui/ZezOzovud.gen.ts';
import { PurchaseWindow } from './PurchaseWindow.ts';
import { MOST_PETS, ShopBuyNumWnd } from './ShopBuyNumWnd.ts';

/** Shows one pet, then asks how many. */
export class ShopBuyWpWnd extends PurchaseWindow<GodPet> {
  constructor() {
    super(PetView);
  }

  protected override refusal({ ID }: GodPet): string | null {
    return petsOwned(ID) < MOST_PETS ? null : `最多拥有${MOST_PETS}个同等级宠物！`;
  }

  protected override buy(data: GodPet): void {
    WindowMgr.Instance.openWindow(ShopBuyNumWnd, { type: GodGoodsType.Pet, data });
  }
}
