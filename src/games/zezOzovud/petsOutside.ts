import { remove } from '#core/lists';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import { storedNumbers } from '#savedata/stored';

/**
 * Pets that stand in the scene are in no bag. Their ids are kept beside the save, so that they are not lost when the
 * page closes meanwhile.
 */
const outside = storedNumbers('zezOzovud.petsOutside');

export const petsOutside = (): number[] => outside.value.filter((id) => TableMgr.inst.sys_GodPet.getData(id));

/** How many of a kind he has, in the bag and outside. */
export const petsOwned = (id: number): number =>
  GameData.inst.getBagGoodsNum(GodGoodsType.Pet, id) + petsOutside().filter((each) => each === id).length;

export function putPetOut(id: number): void {
  outside.value = [...petsOutside(), id];
  GameData.inst.delBag(GodGoodsType.Pet, id, 1);
}

export function takePetBack(id: number): void {
  const ids = petsOutside();
  remove(ids, id);
  outside.value = ids;
  GameData.inst.addBag(GodGoodsType.Pet, id, 1);
}

export function takeAllPetsBack(): void {
  for (const id of petsOutside()) takePetBack(id);
}
