import type { ZaRUDPet } from '#core/rows/zaRUD';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { UIHelper } from '#shell/UIHelper';
import type { PetItem } from './ui/GameZaRUD.gen.ts';

export const pictureOf = (name: string): string => UIHelper.getItemURL('GameZaRUD', name);

export const petOf = (id: number): ZaRUDPet | undefined => TableMgr.inst.sys_ZaRUDPet.getData(id);

/** The next egg costs more with each one that was opened; the first is free. */
export const eggPrice = (): number => GameData.inst.zaRUDEggNum * 100;

/** The pet that a drawn number stands for, from 0 to the sum of all weights. */
export function petAt(drawn: number): ZaRUDPet {
  const pets = TableMgr.inst.sys_ZaRUDPet.getArr();
  let left = drawn;
  const pet = pets.find(({ Weight }) => {
    left -= Weight;
    return left <= 0;
  });
  const found = pet ?? pets[0];
  if (!found) throw new Error('There are no pets');
  return found;
}

export function showPet(item: PetItem, pet: ZaRUDPet | undefined): void {
  item.m_Quality.selectedIndex = pet?.Quality ?? 0;
  item.icon = pet ? pictureOf(pet.Icon) : '';
  item.text = pet ? `攻击:+${pet.AddAtk}%` : '';
  item.name = pet?.Icon ?? '';
  item.data = pet;
}

// ---- Who should come along

const byAttack = (ids: readonly number[]): readonly ZaRUDPet[] =>
  ids.flatMap((id) => petOf(id) ?? []).sort((a, b) => b.AddAtk - a.AddAtk);

/** Whether any egg could hold a pet that makes the carried ones stronger. */
export function canHatchBetter(): boolean {
  const save = GameData.inst;
  const carried = byAttack(save.getZaRUDEqPetIds());
  const best = Math.max(...TableMgr.inst.sys_ZaRUDPet.getArr().map(({ AddAtk }) => AddAtk));
  return carried.length < save.zaRUDMaxPetNum || carried.some(({ AddAtk }) => AddAtk < best);
}

interface Exchange {
  readonly comes: ZaRUDPet;
  /** Who makes room for it, where there is none. */
  readonly goes: ZaRUDPet | null;
}

/** The best pet of the bag, if it would make the carried ones stronger. */
export function betterPet(): Exchange | null {
  const save = GameData.inst;
  const [comes] = byAttack(save.getZaRUDPetIds());
  if (!comes) return null;
  const carried = byAttack(save.getZaRUDEqPetIds());
  if (carried.length < save.zaRUDMaxPetNum) return { comes, goes: null };
  const weakest = carried.at(-1);
  return weakest && weakest.AddAtk < comes.AddAtk ? { comes, goes: weakest } : null;
}
