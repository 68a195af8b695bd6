import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { MaoEquipSlot } from '#savedata/parts/DavGoods';
import type { WalkerPicture } from '#shell/map/WalkAnimation';
import { WalkAnimation } from '#shell/map/WalkAnimation';
import { UiPackage } from '#toolkit';
import { Dav } from '../ui/DovaVev.gen.ts';
import { GoodsType } from './GoodsType.ts';
import { pictureUrl } from './goods.ts';
import { wornItemOf, wornItemRows } from './worn.ts';

/** Position of the short legs in the cat's picture, so that they can be animated. */
const catLegMeasures: WalkerPicture = {
  width: 128,
  height: 146,
  legsTopY: 125,
  legsSplitX: 68,
  stride: 60,
  footReach: 9,
  footLift: 9,
};

/** The cat with its current equipment and skin. It replaces every component named "Dav". */
export class MaoRoleView extends Dav {
  static override createInstance(): MaoRoleView {
    return UiPackage.create('DovaVev', 'Dav', MaoRoleView);
  }

  protected override onConstruct(): void {
    super.onConstruct();
    EventBus.On(EventNames.MVC_Wear_EQ, this, this.onEqChange);
    this.onEqChange();
  }

  /** Creates an animation that moves the legs while the cat, or an object that contains it, moves. */
  get walkAnimation(): WalkAnimation {
    return new WalkAnimation([this.m_skin], catLegMeasures);
  }

  private onEqChange(): void {
    const { m_skin: skin, m_helmet: helmet, m_hj: armour, m_bb: backpack, m_gun: gun } = this;
    const rows = wornItemRows();
    skin.icon = skinPictureUrl(GameData.inst.wearSkinMao);
    helmet.icon = pictureUrl(rows[MaoEquipSlot.Helmet]?.Img);
    armour.icon = pictureUrl(rows[MaoEquipSlot.Clothing]?.Img);
    backpack.icon = pictureUrl(rows[MaoEquipSlot.Package]?.Img);
    gun.icon = pictureUrl(wornItemOf(GoodsType.Weapon)?.Icon);
  }
}

/** Picture of the cat in a skin; 0 is the cat without one. */
export const skinPictureUrl = (skin: number): string => pictureUrl(`skin-${skin}`);
