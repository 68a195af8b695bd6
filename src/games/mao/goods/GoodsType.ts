import { MaoGoodsType } from '#savedata/parts/DavGoods';

/** Readable names for the values of `MaoGoodsType`. */
export const GoodsType = {
  /** Guns and melee weapons. */
  Weapon: MaoGoodsType.Goods_qx,
  Bullet: MaoGoodsType.Goods_zd,
  Armour: MaoGoodsType.Goods_yf,
  Helmet: MaoGoodsType.Goods_tk,
  Backpack: MaoGoodsType.Goods_bb,
  /** Parts that improve a gun. */
  Accessory: MaoGoodsType.Goods_pj,
  Drug: MaoGoodsType.Goods_yp,
  /** Goods that the player can only sell. */
  TradeGood: MaoGoodsType.Goods_bm,
} as const;
