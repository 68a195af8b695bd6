import type { MaoGun } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import { GunType } from '../goods/guns.ts';
import { carriedBullets, heldArms, lackingBullets, storedBullets } from '../goods/supplies.ts';
import { thanWorn } from '../goods/traits.ts';

const ARMOUR: readonly MaoGoodsType[] = [MaoGoodsType.Goods_tk, MaoGoodsType.Goods_yf, MaoGoodsType.Goods_bb];

/** What the cat still has to do before it can fight, in this order; null when it is ready. */
type Need = 'gun' | 'wear' | 'bullets' | 'pack' | null;

export function nextNeed(): Need {
  const arms = heldArms();
  const [gun] = arms;
  if (GameData.inst.wearJJ || arms.some(({ GunType: type }) => type === GunType.Melee)) return null;
  if (!gun) return GameData.inst.getWarehouse(MaoGoodsType.Goods_qx).length ? 'wear' : 'gun';
  // Whoever has no coins left goes with what he has, but not with less than a full magazine.
  const within = storedBullets(gun) + affordableBullets(gun);
  const lacking = Math.max(Math.min(lackingBullets(), within), gun.Magazine - carriedBullets(gun));
  if (lacking <= 0) return null;
  return storedBullets(gun) >= lacking ? 'pack' : 'bullets';
}

function affordableBullets({ Bullet }: MaoGun): number {
  const price = TableMgr.inst.sys_MaoBullet.getData(Bullet)?.Price ?? Number.POSITIVE_INFINITY;
  return Math.floor(GameData.inst.CoinMao / price);
}

const isLoot = ({ type }: { readonly type: MaoGoodsType }) => type === MaoGoodsType.Goods_bm;

/** Everything that was found to be sold: what is still in the package has to go into the warehouse first. */
export const unsoldLoot = () => ({
  carried: GameData.inst.Package.goods.filter(isLoot).length,
  stored: GameData.inst.getWarehouse(MaoGoodsType.Goods_bm).length,
});

/** Whether something is better than what is worn in its place. */
export const isBetterArmour = (type: MaoGoodsType, id: number): boolean =>
  ARMOUR.includes(type) && thanWorn(type, id) === 'better';

/** Whether the warehouse has some. */
export const hasBetterArmour = (): boolean =>
  GameData.inst.Warehouse.some(({ type, id }) => isBetterArmour(type, id));

/** Pieces of the mecha come home with every raid that is won. */
const FIRST_PIECES = 2;

/** Whoever has won but a raid or two is still shown around. */
const isNewcomer = (): boolean => GameData.inst.pieceNum <= FIRST_PIECES && !GameData.inst.hasJJ;

/**
 * What a hand shows next. To newcomers that is their loot, too: it leaves the package before that is filled for the next
 * raid, and what protects them is put on before the rest is sold.
 */
export function nextStep(): Need | 'unload' | 'dress' | 'sell' | 'raid' {
  const need = nextNeed();
  if (need === 'gun' || need === 'wear' || !isNewcomer()) return need;
  const { carried, stored } = unsoldLoot();
  if (carried) return 'unload';
  if (need) return need;
  if (hasBetterArmour()) return 'dress';
  return stored ? 'sell' : 'raid';
}
