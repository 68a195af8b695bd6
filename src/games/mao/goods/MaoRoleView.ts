import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { MaoEquipSlot, MaoGoodsType } from '#savedata/parts/DavGoods';
import type { WalkerPicture } from '#shell/map/WalkAnimation';
import { WalkAnimation } from '#shell/map/WalkAnimation';
import { UiPackage } from '#toolkit';
import { Dav } from '../ui/DovaVev.gen.ts';
import { pictureOf } from './goods.ts';
import { worn, wornFor } from './worn.ts';

/** How the cat is drawn, on short legs. */
const standing: WalkerPicture = {
  width: 128,
  height: 146,
  legsTopY: 125,
  legsSplitX: 68,
  stride: 60,
  footReach: 9,
  footLift: 9,
};

/** The cat in what it wears, wherever a "Dav" stands. */
export class MaoRoleView extends Dav {
  static override createInstance(): MaoRoleView {
    return UiPackage.create('DovaVev', 'Dav', MaoRoleView);
  }

  protected override onConstruct(): void {
    super.onConstruct();
    EventBus.On(EventNames.MVC_Wear_EQ, this, this.onEqChange);
    this.onEqChange();
  }

  /** It walks as far as somebody is moved: itself, or who carries it. */
  get gait(): WalkAnimation {
    return new WalkAnimation([this.m_skin], standing);
  }

  private onEqChange(): void {
    const rows = worn();
    this.m_bb.icon = pictureOf(rows[MaoEquipSlot.Package]?.Img);
    this.m_skin.icon = skinPicture(GameData.inst.wearSkinMao);
    this.m_hj.icon = pictureOf(rows[MaoEquipSlot.Clothing]?.Img);
    this.m_helmet.icon = pictureOf(rows[MaoEquipSlot.Helmet]?.Img);
    this.m_gun.icon = pictureOf(wornFor(MaoGoodsType.Goods_qx)?.Icon);
  }
}

/** The cat in a skin; 0 is its own fur. */
export const skinPicture = (skin: number): string => pictureOf(`skin-${skin}`);
