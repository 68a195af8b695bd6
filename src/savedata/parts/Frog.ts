import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { addOnce, remove } from '#core/lists';
import { fixedSlots, records } from '../fillInDefaults.ts';
import { createPartClass } from '../SavePart.ts';
import { spend } from '../spend.ts';

export interface FrogRecord {
  /** Unique id of this frog. */
  UUID: string;
  /** Coins that the player receives for selling the frog. */
  price: number;
  /** Place of the frog. Not used at present. */
  position: number;
  /** A number for games with frogs. Not used at present. */
  data: number;
}

/** No game has frogs at present, but all saves contain these fields. */
class FrogFields {
  /** Coins of the player in a game with frogs. */
  coinFrog = 100;
  /** The frogs that the player owns. */
  haveFrog = records<FrogRecord>();
  /** Whether each kind of frog is unlocked. */
  FrogLock = fixedSlots(true, false, false, false, false, false, false);
  /** Level of the player. Not used at present. */
  lvNum = 1;
  /** A list of different numbers. Not used at present. */
  arrIndex: number[] = [];
  /** True until `setableto` is called. Not used at present. */
  ableto = true;
  /** Highest unlocked level. Not used at present. */
  unlockLevel = 0;
}

/** Saved data for games with frogs. No game has frogs at present. */
export class Frog extends createPartClass(FrogFields, {
  /** Coins of the player in a game with frogs. */
  CoinFrog: { field: 'coinFrog', eventAfterSave: EventNames.MVC_CASH_CHANGE },
  /** Level of the player. Not used at present. */
  lvNum: { field: 'lvNum' },
  /** Highest unlocked level. Not used at present. */
  unlockLevel: { field: 'unlockLevel', eventBeforeSave: EventNames.MVC_unLock_Level },
}) {
  /** The coins that all games share. Sold frogs are paid in them. */
  declare Coin: number;

  /** Pays with frog coins. Returns false if there are not enough. */
  useCoinFrog(amount: number): boolean {
    return spend(this, 'CoinFrog', amount);
  }

  /** Adds a number to the list `arrIndex`, unless the list contains it. Not used at present. */
  addArrIndex(value: number): void {
    if (addOnce(this.gameData.arrIndex, value)) this.saveData();
  }

  /** Whether the list `arrIndex` does not contain a number. Not used at present. */
  lacksArrIndex(value: number): boolean {
    return !this.gameData.arrIndex.includes(value);
  }

  /** True until `setableto` is called. Not used at present. */
  get ableto(): boolean {
    return this.gameData.ableto;
  }

  /** Sets `ableto` to false for good. Not used at present. */
  setableto(): void {
    this.gameData.ableto = false;
    this.saveData();
  }

  /** The frogs that the player owns. */
  get haveFrog(): readonly FrogRecord[] {
    return this.gameData.haveFrog;
  }

  /** Gives a frog to the player. */
  addFrog(frog: FrogRecord): void {
    this.gameData.haveFrog.push(frog);
    this.saveData();
  }

  /** Replaces the frog with this id. */
  setFrog(uuid: string, frog: FrogRecord): void {
    this.changeFrogAndSave(uuid, (_, at) => this.gameData.haveFrog.splice(at, 1, frog));
  }

  /** Changes the `data` of a frog. */
  setFrogData(uuid: string, data: number): void {
    this.changeFrogAndSave(uuid, (frog) => Object.assign(frog, { data }));
  }

  /** Moves a frog to another position. */
  setPositionhaveFrog(uuid: string, position: number): void {
    this.changeFrogAndSave(uuid, (frog) => Object.assign(frog, { position }));
  }

  /** Sells a frog: pays its price to the player, removes the frog, then stores the save. */
  removeFrog(uuid: string): void {
    this.changeFrogAndSave(uuid, (frog) => {
      this.Coin += Math.round(frog.price);
      // Sent first, so that listeners can still find the frog in the list.
      EventBus.Send(EventNames.MVC_delete_frog, [uuid]);
      remove(this.gameData.haveFrog, frog);
      EventBus.Send(EventNames.MVC_numItems_frog);
    });
  }

  /** Whether each kind of frog is unlocked. */
  get FrogLock(): readonly boolean[] {
    return this.gameData.FrogLock;
  }

  /** Unlocks a kind of frog. */
  unLockFrog(kind: number): void {
    this.gameData.FrogLock[kind] = true;
    this.saveData();
  }

  private changeFrogAndSave(uuid: string, change: (frog: FrogRecord, index: number) => void): void {
    const index = this.gameData.haveFrog.findIndex((frog) => frog.UUID === uuid);
    const frog = this.gameData.haveFrog[index];
    if (!frog) return;
    change(frog, index);
    this.saveData();
  }
}
