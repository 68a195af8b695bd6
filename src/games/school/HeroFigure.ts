import { Figure } from '#shell/Figure';
import { wornOfType } from './goods.ts';
import { SchoolGoodsType } from './kinds.ts';

/** The player in what he has put on. */
export class HeroFigure extends Figure {
  constructor() {
    super('School/player');
    this.wear();
  }

  wear(): void {
    const gun = wornOfType(SchoolGoodsType.Goods_Gun);
    if (gun) this.setSlotPicture('held', gun.Res);
    this.skin = wornOfType(SchoolGoodsType.Goods_Dress)?.skSkinString ?? 'uniform';
  }
}
