import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { UiPackage } from '#toolkit';
import { Dav } from '../ui/DovaVev.gen.ts';
import { pictureOf } from './goods.ts';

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

  private onEqChange(): void {
    const { WearEq, wearSkinMao } = GameData.inst;
    const { PackageID = 0, ClothingID = 0, HelmetID = 0, Gun_1, Gun_2 } = WearEq;
    const { sys_Package, sys_Clothing, sys_Helmet } = TableMgr.inst;
    this.m_bb.icon = pictureOf(sys_Package.getData(PackageID)?.Img);
    this.m_skin.icon = skinPicture(wearSkinMao);
    this.m_hj.icon = pictureOf(sys_Clothing.getData(ClothingID)?.Img);
    this.m_helmet.icon = pictureOf(sys_Helmet.getData(HelmetID)?.Img);
    this.m_gun.icon = pictureOf((Gun_1 ?? Gun_2)?.GunData.Icon);
  }
}

/** The cat in a skin; 0 is its own fur. */
export const skinPicture = (skin: number): string => pictureOf(`skin-${skin}`);
