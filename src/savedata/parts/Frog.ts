import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { addOnce, remove } from '#core/lists';
import { Utils } from '#core/Utils';
import { fixedSlots, records } from '../fillInDefaults.ts';
import { createPartClass } from '../SavePart.ts';
import { spend } from '../spend.ts';

export interface FrogRecord {
  UUID: string;
  price: number;
  position: number;
  /** The game that uses it defines its meaning. */
  data: number;
}

/** No game has frogs at present, but all saves contain these fields. */
class FrogFields {
  coinFrog = 100;
  /** The frogs that the player owns. */
  haveFrog = records<FrogRecord>();
  /** Whether each kind of frog is unlocked. */
  FrogLock = fixedSlots(true, false, false, false, false, false, false);
  /** Level of the player. */
  lvNum = 1;
  /** A set of numbers. The game that uses them defines their meaning. */
  arrIndex: number[] = [];
  /** True until `setableto` is called. The game that uses it defines its meaning. */
  ableto = true;
  unlockLevel = 0;
}

export class Frog extends createPartClass(FrogFields, {
  CoinFrog: { field: 'coinFrog', eventAfterSave: EventNames.MVC_CASH_CHANGE },
  lvNum: { field: 'lvNum' },
  unlockLevel: { field: 'unlockLevel', eventBeforeSave: EventNames.MVC_unLock_Level },
}) {
  /** The coins that all games share. Sold frogs are paid in them. */
  declare Coin: number;

  /** Pays with frog coins. Returns false if there are not enough. */
  useCoinFrog(amount: number): boolean {
    return spend(this, 'CoinFrog', amount);
  }

  /** Adds a number to `arrIndex`, unless it is already there. */
  addArrIndex(value: number): void {
    if (addOnce(this.gameData.arrIndex, value)) this.saveData();
  }

  /** Whether a number is missing in `arrIndex`. */
  lacksArrIndex(value: number): boolean {
    return !this.gameData.arrIndex.includes(value);
  }

  get ableto(): boolean {
    return this.gameData.ableto;
  }

  /** Sets `ableto` to false. */
  setableto(): void {
    this.gameData.ableto = false;
    this.saveData();
  }

  get haveFrog(): readonly FrogRecord[] {
    return this.gameData.haveFrog;
  }

  addFrog(frog: FrogRecord): void {
    this.gameData.haveFrog.push(frog);
    this.saveData();
  }

  /** Replaces a frog. */
  setFrog(uuid: string, frog: FrogRecord): void {
    this.changeFrog(uuid, (_, at) => this.gameData.haveFrog.splice(at, 1, frog));
  }

  setFrogData(uuid: string, data: number): void {
    this.changeFrog(uuid, (frog) => Object.assign(frog, { data }));
  }

  /** Moves a frog to another position. */
  setPositionhaveFrog(uuid: string, position: number): void {
    this.changeFrog(uuid, (frog) => Object.assign(frog, { position }));
  }

  /** Sells a frog for its price and removes it. */
  removeFrog(uuid: string): void {
    this.changeFrog(uuid, (frog) => {
      this.Coin += Utils.FomatFloat(frog.price, 0);
      EventBus.Send(EventNames.MVC_delete_frog, [uuid]);
      remove(this.gameData.haveFrog, frog);
      EventBus.Send(EventNames.MVC_numItems_frog);
    });
  }

  /** Whether each kind of frog is unlocked. */
  get FrogLock(): readonly boolean[] {
    return this.gameData.FrogLock;
  }

  unLockFrog(kind: number): void {
    this.gameData.FrogLock[kind] = true;
    this.saveData();
  }

  private changeFrog(uuid: string, change: (frog: FrogRecord, index: number) => void): void {
    const index = this.gameData.haveFrog.findIndex((frog) => frog.UUID === uuid);
    const frog = this.gameData.haveFrog[index];
    if (!frog) return;
    change(frog, index);
    this.saveData();
  }
}
