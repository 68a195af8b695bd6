import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import { savePart } from '../SavePart.ts';

class ZaRUDFields {
  zaRUDLevel = 1;
  zaRUDExp = 0;
  zaRUDGold = 0;
  /** The pets in the bag; there can be several of a kind. */
  zaRUDPetIds: number[] = [];
  /** How many may come along. */
  zaRUDMaxPetNum = 3;
  zaRUDEqPetIds: number[] = [];
  /** Eggs opened so far. */
  zaRUDEggNum = 0;
}

export class ZaRUD extends savePart(ZaRUDFields, {
  zaRUDLevel: { field: 'zaRUDLevel' },
  zaRUDExp: { field: 'zaRUDExp' },
  zaRUDGold: { field: 'zaRUDGold', sends: EventNames.MVC_ZARUD_COIN_CHANGE },
  zaRUDMaxPetNum: { field: 'zaRUDMaxPetNum' },
  zaRUDEggNum: { field: 'zaRUDEggNum' },
}) {
  /** Seconds left of doubled attack and of doubled life. */
  zaRUDBoostTimes = { Atk: 0, Hp: 0 };

  /** By id, lowest first. */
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
