import type { AttackerRow, GodPet, Weapon } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import { affordableCount } from './goods.ts';
import { placedPetIds } from './placedPets.ts';
import { coinsPerMinute } from './yields.ts';

/** Returns the weapon or pet with the highest attack. */
const strongestOf = <Row extends AttackerRow>(rows: readonly (Row | undefined)[]): Row | undefined =>
  rows.reduce((best, row) => (row && row.Atk > (best?.Atk ?? 0) ? row : best), undefined);

const idsInBag = (type: GodGoodsType): number[] =>
  GameData.inst
    .getBag()
    .filter((entry) => entry.type === type)
    .map(({ id }) => id);

export const bestWeapon = (): Weapon | undefined =>
  strongestOf(idsInBag(GodGoodsType.WP).map((id) => TableMgr.inst.sys_Weapon.getData(id)));

export const bestPetInBag = (): GodPet | undefined =>
  strongestOf(idsInBag(GodGoodsType.Pet).map((id) => TableMgr.inst.sys_GodPet.getData(id)));

/**
 * Returns the best affordable row that is stronger than `ownedRow`. If there is none, returns the next one to save for.
 */
function nextBetterThan<Row extends AttackerRow>(
  rows: readonly Row[],
  ownedRow: Row | undefined,
): Row | undefined {
  const strongerRows = rows.filter(({ Atk }) => Atk > (ownedRow?.Atk ?? 0));
  return strongerRows.findLast((row) => affordableCount(row) > 0) ?? strongerRows[0];
}

export const bestPlacedPet = (): GodPet | undefined =>
  strongestOf(placedPetIds().map((id) => TableMgr.inst.sys_GodPet.getData(id)));

/**
 * A better pet is recommended if the player can earn its price within this time. Pets then earn coins by themselves.
 */
const MAX_MINUTES_TO_SAVE_FOR_PET = 1.7;

/**
 * Recommends a better weapon. While the player saves for it, a pet may come first: the first one as soon as they can pay
 * for it, or a better one if it is cheap.
 */
export function nextPurchase(): AttackerRow | undefined {
  const { sys_Weapon, sys_GodPet } = TableMgr.inst;
  const weapon = nextBetterThan(sys_Weapon.getArr(), bestWeapon());
  const bestOwnedPet = strongestOf([bestPetInBag(), bestPlacedPet()]);
  const pet = nextBetterThan(sys_GodPet.getArr(), bestOwnedPet);
  if (!weapon || !pet) return weapon ?? pet;
  if (affordableCount(weapon) > 0) return weapon;

  const canBuyFirstPet = !bestOwnedPet && affordableCount(pet) > 0;
  const isPetCheap = minutesToEarnPriceOf(pet) < MAX_MINUTES_TO_SAVE_FOR_PET;
  return canBuyFirstPet || isPetCheap ? pet : weapon;
}

/** Returns how long the player must mine with their best weapon to pay for the pet. */
const minutesToEarnPriceOf = ({ CoinType, CoinNum }: GodPet): number =>
  CoinNum / coinsPerMinute(bestWeapon()?.Atk ?? 0, CoinType);
