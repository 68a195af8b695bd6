import { remove } from '#core/lists';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import { storedNumbers } from '#savedata/stored';

/**
 * Pets in the scene are not in the bag. Their ids are stored separately from the save, so that the player gets them
 * back if the page is closed.
 */
const storedPlacedPetIds = storedNumbers('zezOzovud.petsOutside');

export const placedPetIds = (): number[] =>
  storedPlacedPetIds.value.filter((id) => TableMgr.inst.sys_GodPet.getData(id));

/** Number of pets of one kind, in the bag and in the scene. */
export const ownedPetCount = (id: number): number =>
  GameData.inst.getBagGoodsNum(GodGoodsType.Pet, id) +
  placedPetIds().filter((placedId) => placedId === id).length;

export function movePetToScene(id: number): void {
  storedPlacedPetIds.value = [...placedPetIds(), id];
  GameData.inst.delBag(GodGoodsType.Pet, id, 1);
}

export function movePetToBag(id: number): void {
  const ids = placedPetIds();
  remove(ids, id);
  storedPlacedPetIds.value = ids;
  GameData.inst.addBag(GodGoodsType.Pet, id, 1);
}

export function moveAllPetsToBag(): void {
  for (const id of placedPetIds()) movePetToBag(id);
}
