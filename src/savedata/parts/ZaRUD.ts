import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import { savePart } from '../SavePart.ts';

class ZaRUDFields {
  zaRUDLevel = 1;
  zaRUDExp = 0;
  zaRUDGold = 0;
  /** Ids of the pets in the bag. The same id can occur several times. */
  zaRUDPetIds: number[] = [];
  /** Number of pets that can accompany the player. */
  zaRUDMaxPetNum = 3;
  zaRUDEqPetIds: number[] = [];
  /** Number of eggs opened. */
  zaRUDEggNum = 0;
}

export class ZaRUD extends savePart(ZaRUDFields, {
  zaRUDLevel: { field: 'zaRUDLevel' },
  zaRUDExp: { field: 'zaRUDExp' },
  zaRUDGold: { field: 'zaRUDGold', eventAfterSave: EventNames.MVC_ZARUD_COIN_CHANGE },
  zaRUDMaxPetNum: { field: 'zaRUDMaxPetNum' },
  zaRUDEggNum: { field: 'zaRUDEggNum' },
}) {
  /** Remaining seconds of doubled attack and doubled health. */
  zaRUDBoostTimes = { Atk: 0, Hp: 0 };

  /** Sorted by id, lowest first. */
  getZaRUDPetIds(): readonly number[] {
    return this.gameData.zaRUDPetIds.sort((a, b) => a - b);
  }

  addZaRUDPetId(id: number): void {
    this.gameData.zaRUDPetIds.push(id);
    this.saveData();
  }

  delZaRUDPetId(id: number): void {
    remove(this.gameData.zaRUDPetIds, id);
    this.saveData();
  }

  getZaRUDEqPetIds(): readonly number[] {
    return this.gameData.zaRUDEqPetIds;
  }

  addZaRUDEqPetId(id: number): void {
    this.gameData.zaRUDEqPetIds.push(id);
    this.saveData();
  }

  delZaRUDEqPetId(id: number): void {
    remove(this.gameData.zaRUDEqPetIds, id);
    this.saveData();
  }
}
