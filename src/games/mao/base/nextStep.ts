import type { MaoGun } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import { GunType } from '../goods/guns.ts';
import {
  carriedBullets,
  HARM_OF_RAID,
  heldArms,
  isArm,
  lackingBullets,
  storedBullets,
} from '../goods/supplies.ts';
import { thanWorn } from '../goods/traits.ts';

const ARMOUR: readonly MaoGoodsType[] = [MaoGoodsType.Goods_tk, MaoGoodsType.Goods_yf, MaoGoodsType.Goods_bb];

/**
 * What the cat still has to do before it can fight, in this order; null when it is ready. Whoever cannot pay that needs
 * coins first.
 */
type Need = 'gun' | 'wear' | 'bullets' | 'pack' | 'coins' | null;

export function nextNeed(): Need {
  const arms = heldArms();
  const [gun] = arms;
  if (GameData.inst.wearJJ || arms.some(({ GunType: type }) => type === GunType.Melee)) return null;
  const { carried, stored } = unsoldLoot();
  const hasLoot = carried + stored > 0;
  if (needsGun()) {
    const first = firstGun();
    return first && (!hasLoot || harmFor(first) === HARM_OF_RAID) ? 'gun' : 'coins';
  }
  if (!gun) return 'wear';
  const within = storedBullets(gun) + affordableBullets(gun);
  if (lackingBullets() > within && hasLoot) return 'coins';
  // Without loot to sell he goes with what he has.
  const lacking = Math.min(lackingBullets(), within);
  if (lacking > 0) return storedBullets(gun) >= lacking ? 'pack' : 'bullets';
  return carriedBullets(gun) < gun.Magazine ? 'coins' : null;
}

/** Whether there is none in hand nor in the warehouse, and none was packed. */
export const needsGun = (): boolean =>
  !GameData.inst.wearJJ &&
  !heldArms().length &&
  ![...GameData.inst.Warehouse, ...GameData.inst.Package.goods].some(isArm);

/** What to buy with few coins: bullets cost more than a plain gun. Of those that do for a raid it is the first in the shop. */
export function firstGun(): MaoGun | undefined {
  const [first] = TableMgr.inst.sys_MaoGun
    .getArr()
    .filter(({ Quality, Price }) => Quality === 0 && Price <= GameData.inst.CoinMao)
    .toSorted((a, b) => harmFor(b) - harmFor(a));
  return first;
}

/** What a new gun could do in a raid with all bullets that there are, and those for which coins are left. */
export function harmFor(gun: MaoGun): number {
  if (gun.GunType === GunType.Melee) return HARM_OF_RAID;
  const bullets = carriedBullets(gun) + storedBullets(gun) + affordableBullets(gun, gun.Price);
  return Math.min(HARM_OF_RAID, bullets * gun.Atk);
}

function affordableBullets({ Bullet }: MaoGun, spent = 0): number {
  const price = TableMgr.inst.sys_MaoBullet.getData(Bullet)?.Price ?? Number.POSITIVE_INFINITY;
  return Math.floor((GameData.inst.CoinMao - spent) / price);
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
 * What a hand shows next. To newcomers, and to whoever is out of coins, that is their loot, too: it leaves the package
 * before that is filled for the next raid, and what protects them is put on before the rest is sold.
 */
export function nextStep(): Exclude<Need, 'coins'> | 'unload' | 'dress' | 'sell' | 'raid' {
  const need = nextNeed();
  if (need === 'wear' && !GameData.inst.Warehouse.some(isArm)) return 'unload';
  if (need === 'gun' || need === 'wear' || (need !== 'coins' && !isNewcomer())) return need;
  const { carried, stored } = unsoldLoot();
  if (carried) return 'unload';
  if (need && need !== 'coins') return need;
  if (hasBetterArmour()) return 'dress';
  return stored ? 'sell' : 'raid';
}
