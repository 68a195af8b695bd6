import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import { createPartClass } from '../SavePart.ts';

class ZaRUDFields {
  /** Level of the player in this game. */
  zaRUDLevel = 1;
  /** Experience of the player in this game. */
  zaRUDExp = 0;
  /** Coins of the player in this game. */
  zaRUDGold = 0;
  /** Ids of the pets in the bag. The same id can occur several times. */
  zaRUDPetIds: number[] = [];
  /** Maximum number of pets that can accompany the player. */
  zaRUDMaxPetNum = 3;
  /** Ids of the pets that accompany the player. */
  zaRUDEqPetIds: number[] = [];
  /** Number of eggs that the player has opened. */
  zaRUDEggNum = 0;
}

export class ZaRUD extends createPartClass(ZaRUDFields, {
  /** Level of the player in this game. */
  zaRUDLevel: { field: 'zaRUDLevel' },
  /** Experience of the player in this game. */
  zaRUDExp: { field: 'zaRUDExp' },
  /** Coins of the player in this game. */
  zaRUDGold: { field: 'zaRUDGold', eventAfterSave: EventNames.MVC_ZARUD_COIN_CHANGE },
  /** Maximum number of pets that can accompany the player. */
  zaRUDMaxPetNum: { field: 'zaRUDMaxPetNum' },
  /** Number of eggs that the player has opened. */
  zaRUDEggNum: { field: 'zaRUDEggNum' },
}) {
  /** Remaining seconds of doubled attack and doubled health. */
  zaRUDBoostTimes = { Atk: 0, Hp: 0 };

  /** Returns the ids of the pets in the bag, lowest first. */
  getZaRUDPetIds(): readonly number[] {
    return this.gameData.zaRUDPetIds.sort((a, b) => a - b);
  }

  /** Puts a pet into the bag. */
  addZaRUDPetId(id: number): void {
    this.gameData.zaRUDPetIds.push(id);
    this.saveData();
  }

  /** Removes one pet from the bag. */
  delZaRUDPetId(id: number): void {
    remove(this.gameData.zaRUDPetIds, id);
    this.saveData();
  }

  /** Returns the ids of the pets that accompany the player. */
  getZaRUDEqPetIds(): readonly number[] {
    return this.gameData.zaRUDEqPetIds;
  }

  /** Lets a pet accompany the player. The caller must check the maximum number. */
  addZaRUDEqPetId(id: number): void {
    this.gameData.zaRUDEqPetIds.push(id);
    this.saveData();
  }

  /** Removes one of the pets that accompany the player. */
  delZaRUDEqPetId(id: number): void {
    remove(this.gameData.zaRUDEqPetIds, id);
    this.saveData();
  }
}
