import type { AttackerRow, GodPet, Weapon } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import { affordable } from './goods.ts';
import { petsOutside } from './petsOutside.ts';
import { coinsPerMinute } from './yields.ts';

/** The strongest of some weapons or pets. */
const strongest = <Row extends AttackerRow>(rows: readonly (Row | undefined)[]): Row | undefined =>
  rows.reduce((best, row) => (row && row.Atk > (best?.Atk ?? 0) ? row : best), undefined);

const idsInBag = (type: GodGoodsType): number[] =>
  GameData.inst
    .getBag()
    .filter((entry) => entry.type === type)
    .map(({ id }) => id);

export const bestWeapon = (): Weapon | undefined =>
  strongest(idsInBag(GodGoodsType.WP).map((id) => TableMgr.inst.sys_Weapon.getData(id)));

/** The best pet that is not at work. */
export const idlePet = (): GodPet | undefined =>
  strongest(idsInBag(GodGoodsType.Pet).map((id) => TableMgr.inst.sys_GodPet.getData(id)));

/** The best that can be paid, or the first to save for. */
function better<Row extends AttackerRow>(rows: readonly Row[], than: Row | undefined): Row | undefined {
  const stronger = rows.filter(({ Atk }) => Atk > (than?.Atk ?? 0));
  return stronger.findLast((row) => affordable(row) > 0) ?? stronger[0];
}

/** The best pet at work. */
export const busyPet = (): GodPet | undefined =>
  strongest(petsOutside().map((id) => TableMgr.inst.sys_GodPet.getData(id)));

/** A pet is worth so much work of the player's own at any time: it goes on earning by itself. */
const PET_MINUTES = 1.7;

/** What to buy next: better weapons, a first pet as soon as there is money for one, and better ones when they are cheap. */
export function nextWare(): AttackerRow | undefined {
  const { sys_Weapon, sys_GodPet } = TableMgr.inst;
  const weapon = better(sys_Weapon.getArr(), bestWeapon());
  const bestPet = strongest([idlePet(), busyPet()]);
  const pet = better(sys_GodPet.getArr(), bestPet);
  if (!weapon || !pet || affordable(weapon) > 0) return weapon ?? pet;
  const isFirst = !bestPet && affordable(pet) > 0;
  return isFirst || minutesFor(pet) < PET_MINUTES ? pet : weapon;
}

/** How long it takes to dig its price with the best weapon. */
const minutesFor = ({ CoinType, CoinNum }: GodPet): number =>
  CoinNum / coinsPerMinute(bestWeapon()?.Atk ?? 0, CoinType);
