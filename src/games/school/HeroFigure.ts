/*
 * Dresses the figure from the equipped goods when it is built, and again on each call of
 * showEquipment.
 */
import { Figure } from '#shell/Figure';
import { equippedOfType } from './goods.ts';
import { SchoolGoodsType } from './kinds.ts';

/** The player's figure with the equipped gun and clothes. */
export class HeroFigure extends Figure {
  constructor() {
    super('School/player');
    this.showEquipment();
  }

  showEquipment(): void {
    const gun = equippedOfType(SchoolGoodsType.Goods_Gun);
    if (gun) this.setSlotPicture('held', gun.Res);
    // Without clothes, the figure wears 'uniform'.
    this.skin = equippedOfType(SchoolGoodsType.Goods_Dress)?.skSkinString ?? 'uniform';
  }
}
