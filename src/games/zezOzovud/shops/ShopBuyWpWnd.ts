import type { GodPet } from '#core/rows/zezOzovud';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ShopBuyWpWnd as PetView } from '../ui/ZezOzovud.gen.ts';
import { PurchaseWindow } from './PurchaseWindow.ts';
import { MOST_PETS, ShopBuyNumWnd } from './ShopBuyNumWnd.ts';

interface Offer {
  readonly pet: GodPet;
  /** How many of these stand in the scene. */
  readonly num: number;
}

/** Shows one pet, then asks how many. */
export class ShopBuyWpWnd extends PurchaseWindow<GodPet, Offer> {
  constructor() {
    super(PetView, ({ pet }) => pet);
  }

  protected override refusal({ ID }: GodPet): string | null {
    const owned = GameData.inst.getBagGoodsNum(GodGoodsType.Pet, ID) + (this.uiOpenData?.num ?? 0);
    return owned < MOST_PETS ? null : '最多拥有10个同等级宠物！';
  }

  protected override buy(data: GodPet): void {
    WindowMgr.Instance.openWindow(ShopBuyNumWnd, { type: GodGoodsType.Pet, data });
  }
}
