import type { ZaRUDPet } from '#core/rows/zaRUD';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { UIHelper } from '#shell/UIHelper';
import type { PetItem } from './ui/GameZaRUD.gen.ts';

export const pictureUrlOf = (name: string): string => UIHelper.getItemURL('GameZaRUD', name);

export const petWithId = (id: number): ZaRUDPet | undefined => TableMgr.inst.sys_ZaRUDPet.getData(id);

/** The first egg is free. Each opened egg makes the next one more expensive. */
export const eggPrice = (): number => GameData.inst.zaRUDEggNum * 100;

/** Returns the pet in an egg. The random number must be between 0 and the sum of all weights. */
export function petFromEgg(randomNumber: number): ZaRUDPet {
  const pets = TableMgr.inst.sys_ZaRUDPet.getArr();
  const [firstPet] = pets;
  if (!firstPet) throw new Error('There are no pets');
  let remainingWeight = randomNumber;
  for (const pet of pets) {
    remainingWeight -= pet.Weight;
    if (remainingWeight <= 0) return pet;
  }
  return firstPet;
}

export function showPet(item: PetItem, pet: ZaRUDPet | undefined): void {
  item.m_Quality.selectedIndex = pet?.Quality ?? 0;
  item.icon = pet ? pictureUrlOf(pet.Icon) : '';
  item.text = pet ? `攻击:+${pet.AddAtk}%` : '';
  item.name = pet?.Icon ?? '';
  item.data = pet;
}

// ---- Best choice of pets

const petsStrongestFirst = (ids: readonly number[]): readonly ZaRUDPet[] =>
  ids.flatMap((id) => petWithId(id) ?? []).sort((a, b) => b.AddAtk - a.AddAtk);

/** Whether an egg could contain a pet that would make the player stronger. */
export function canHatchBetterPet(): boolean {
  const save = GameData.inst;
  const carriedPets = petsStrongestFirst(save.getZaRUDEqPetIds());
  const hasEmptySlot = carriedPets.length < save.zaRUDMaxPetNum;
  const maxAttackBonus = Math.max(...TableMgr.inst.sys_ZaRUDPet.getArr().map(({ AddAtk }) => AddAtk));
  return hasEmptySlot || carriedPets.some(({ AddAtk }) => AddAtk < maxAttackBonus);
}

interface PetSwap {
  readonly newPet: ZaRUDPet;
  /** The pet to put back into the bag, or null if there is an empty slot. */
  readonly replacedPet: ZaRUDPet | null;
}

/** Returns the best pet in the bag if carrying it would make the player stronger. */
export function findPetSwap(): PetSwap | null {
  const save = GameData.inst;
  const [newPet] = petsStrongestFirst(save.getZaRUDPetIds());
  if (!newPet) return null;
  const carriedPets = petsStrongestFirst(save.getZaRUDEqPetIds());
  const hasEmptySlot = carriedPets.length < save.zaRUDMaxPetNum;
  if (hasEmptySlot) return { newPet, replacedPet: null };
  const weakestPet = carriedPets.at(-1);
  const isNewPetStronger = weakestPet !== undefined && weakestPet.AddAtk < newPet.AddAtk;
  return isNewPetStronger ? { newPet, replacedPet: weakestPet } : null;
}
