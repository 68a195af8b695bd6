import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import { GunType } from '../goods/guns.ts';
import { carriedBullets, heldArms, storedBullets } from './supplies.ts';

/** What the cat still has to do before it can fight, in this order; null when it is ready. */
export type Need = 'gun' | 'wear' | 'bullets' | 'pack' | null;

export function nextNeed(): Need {
  const arms = heldArms();
  const [gun] = arms;
  if (GameData.inst.wearJJ || arms.some(({ GunType: type }) => type === GunType.Melee)) return null;
  if (!gun) return GameData.inst.getWarehouse(MaoGoodsType.Goods_qx).length ? 'wear' : 'gun';
  // One full magazine is the least.
  const lacking = gun.Magazine - carriedBullets(gun);
  if (lacking <= 0) return null;
  return storedBullets(gun) >= lacking ? 'pack' : 'bullets';
}

const isLoot = ({ type }: { readonly type: MaoGoodsType }) => type === MaoGoodsType.Goods_bm;

/** Everything that was found to be sold: what is still in the package has to go into the warehouse first. */
export const unsoldLoot = () => ({
  carried: GameData.inst.Package.goods.filter(isLoot).length,
  stored: GameData.inst.getWarehouse(MaoGoodsType.Goods_bm).length,
});

/** Pieces of the mecha come home with every raid that is won. */
const FIRST_PIECES = 2;

/** Whoever has won but a raid or two is still shown around. */
export const isNewcomer = (): boolean => GameData.inst.pieceNum <= FIRST_PIECES && !GameData.inst.hasJJ;
