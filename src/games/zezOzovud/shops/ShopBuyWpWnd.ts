/*
 * Puts a limit on the number of pets in front of the purchase and leaves payment to ShopBuyNumWnd.
 * The generated view is imported as PetView because it has the same name as this class.
 */
import type { GodPet } from '#core/rows/zezOzovud';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ownedPetCount } from '../placedPets.ts';
import { ShopBuyWpWnd as PetView } from '../ui/ZezOzovud.gen.ts';
import { PurchaseWindow } from './PurchaseWindow.ts';
import { MAX_PETS_PER_KIND, ShopBuyNumWnd } from './ShopBuyNumWnd.ts';

/** Shows a pet. The buy button opens the window for the number of pieces. */
export class ShopBuyWpWnd extends PurchaseWindow<GodPet> {
  constructor() {
    super(PetView);
  }

  protected override refusalReason({ ID }: GodPet): string | null {
    // Owning 9 still lets the purchase go on, owning 10 returns the message. The base class asks
    // this before it looks at the coins, so a full stock is reported first.
    return ownedPetCount(ID) < MAX_PETS_PER_KIND ? null : `最多拥有${MAX_PETS_PER_KIND}个同等级宠物！`;
  }

  protected override buy(data: GodPet): void {
    WindowMgr.Instance.openWindow(ShopBuyNumWnd, { type: GodGoodsType.Pet, data });
  }
}
