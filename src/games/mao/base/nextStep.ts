import type { MaoGun } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import {
  carriedBulletsFor,
  countMissingBullets,
  DAMAGE_NEEDED_PER_RAID,
  equippedWeapons,
  isWeapon,
  storedBulletsFor,
} from '../goods/ammunition.ts';
import { GoodsType } from '../goods/GoodsType.ts';
import { isMelee } from '../goods/guns.ts';
import { compareWithWornItem } from '../goods/stats.ts';
import { isMechaBuilt, isMechaWorn } from '../goods/worn.ts';

const ARMOUR_TYPES: readonly MaoGoodsType[] = [GoodsType.Helmet, GoodsType.Armour, GoodsType.Backpack];

/**
 * What the cat still needs before it can fight, in this order; null when it is ready. `wear`: the player owns a gun,
 * but hasn't equipped it. `pack`: the bullets are still in the warehouse. `coins`: the player can't afford what is
 * missing.
 */
type FightRequirement = 'gun' | 'wear' | 'bullets' | 'pack' | 'coins' | null;

export function nextFightRequirement(): FightRequirement {
  const weapons = equippedWeapons();
  if (isMechaWorn() || weapons.some(isMelee)) return null;
  if (needsFirstWeapon()) return shouldBuyGunNow() ? 'gun' : 'coins';
  const [gun] = weapons;
  return gun ? nextBulletRequirement(gun) : 'wear';
}

/** Whether the player can afford a gun. With loot to sell, they wait until they can afford one for a whole raid. */
function shouldBuyGunNow(): boolean {
  const gun = recommendedFirstGun();
  if (!gun) return false;
  return !hasUnsoldLoot() || maxRaidDamageOf(gun) === DAMAGE_NEEDED_PER_RAID;
}

/**
 * The player buys the missing bullets, then packs them. If there are not enough coins for all of them, the player first
 * sells loot. Without loot, fewer bullets have to be enough, but at least a full magazine.
 */
function nextBulletRequirement(gun: MaoGun): FightRequirement {
  const missingBullets = countMissingBullets();
  const storedBullets = storedBulletsFor(gun);
  const obtainableBullets = storedBullets + affordableBulletCount(gun);
  if (missingBullets > obtainableBullets && hasUnsoldLoot()) return 'coins';

  const bulletsToPack = Math.min(missingBullets, obtainableBullets);
  if (bulletsToPack > storedBullets) return 'bullets';
  if (bulletsToPack > 0) return 'pack';
  // There is nothing to buy or to pack. With less than a full magazine, the player has to earn coins first.
  return carriedBulletsFor(gun) < gun.Magazine ? 'coins' : null;
}

/** Whether the player owns no weapon at all. */
export const needsFirstWeapon = (): boolean =>
  !isMechaWorn() &&
  !equippedWeapons().length &&
  ![...GameData.inst.Warehouse, ...GameData.inst.Package.goods].some(isWeapon);

/**
 * The gun that does the most damage in a raid if the player spends all coins on it and its bullets. Of equal ones, the
 * first in the shop.
 */
export function recommendedFirstGun(): MaoGun | undefined {
  const [bestGun] = TableMgr.inst.sys_MaoGun
    .getArr()
    .filter(({ Quality, Price }) => Quality === 0 && Price <= GameData.inst.CoinMao)
    .toSorted((a, b) => maxRaidDamageOf(b) - maxRaidDamageOf(a));
  return bestGun;
}

/**
 * Damage that a newly bought gun could do in a raid with all bullets that the player has or can still afford; at most
 * what a raid needs.
 */
export function maxRaidDamageOf(gun: MaoGun): number {
  if (isMelee(gun)) return DAMAGE_NEEDED_PER_RAID;
  const bullets = carriedBulletsFor(gun) + storedBulletsFor(gun) + affordableBulletCount(gun, gun.Price);
  return Math.min(DAMAGE_NEEDED_PER_RAID, bullets * gun.Atk);
}

/** Number of bullets that the player can afford after spending some coins on something else. */
function affordableBulletCount({ Bullet }: MaoGun, spentCoins = 0): number {
  const bulletPrice = TableMgr.inst.sys_MaoBullet.getData(Bullet)?.Price ?? Number.POSITIVE_INFINITY;
  return Math.floor((GameData.inst.CoinMao - spentCoins) / bulletPrice);
}

const isTradeGood = ({ type }: { readonly type: MaoGoodsType }) => type === GoodsType.TradeGood;

/** Number of trade goods in the package and in the warehouse. They can be sold only from the warehouse. */
export const countUnsoldLoot = () => ({
  carried: GameData.inst.Package.goods.filter(isTradeGood).length,
  stored: GameData.inst.getWarehouse(GoodsType.TradeGood).length,
});

function hasUnsoldLoot(): boolean {
  const { carried, stored } = countUnsoldLoot();
  return carried + stored > 0;
}

/** Whether a helmet, armour or backpack is better than the one that the cat wears. */
export const isBetterArmour = (type: MaoGoodsType, id: number): boolean =>
  ARMOUR_TYPES.includes(type) && compareWithWornItem(type, id) === 'better';

/** Whether the warehouse contains better armour than the cat wears. */
export const hasBetterArmour = (): boolean =>
  GameData.inst.Warehouse.some(({ type, id }) => isBetterArmour(type, id));

/** Every victory brings at least one piece of the mecha, so the number of pieces shows how often the player has won. */
const NEWCOMER_MAX_MECHA_PIECES = 2;

/** Whether the player has won at most two raids. Until then, a hand shows every step. */
const isNewcomer = (): boolean => GameData.inst.pieceNum <= NEWCOMER_MAX_MECHA_PIECES && !isMechaBuilt();

/** The next step that the hand points to. Newcomers, and players without coins, are also shown how to sell their loot. */
export function nextStep(): Exclude<FightRequirement, 'coins'> | 'unload' | 'dress' | 'sell' | 'raid' {
  const requirement = nextFightRequirement();
  if (requirement === 'coins') return nextStepToSellLoot();
  if (requirement === null) return isNewcomer() ? nextStepToSellLoot() : null;
  return shouldUnloadBefore(requirement) ? 'unload' : requirement;
}

/** A gun has to be in the warehouse before the cat can equip it. Newcomers also unload their loot before they pack. */
function shouldUnloadBefore(requirement: 'gun' | 'wear' | 'bullets' | 'pack'): boolean {
  if (requirement === 'gun') return false;
  if (requirement === 'wear') return !GameData.inst.Warehouse.some(isWeapon);
  return isNewcomer() && countUnsoldLoot().carried > 0;
}

/** First empty the package, then equip better armour, and sell the rest. Without any loot, start a raid. */
function nextStepToSellLoot(): 'unload' | 'dress' | 'sell' | 'raid' {
  const { carried, stored } = countUnsoldLoot();
  if (carried) return 'unload';
  if (hasBetterArmour()) return 'dress';
  return stored ? 'sell' : 'raid';
}
