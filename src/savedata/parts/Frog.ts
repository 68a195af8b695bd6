import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { addOnce, remove } from '#core/lists';
import { Utils } from '#core/Utils';
import { fixedSlots, records } from '../fillInDefaults.ts';
import { savePart } from '../SavePart.ts';
import { spend } from '../spend.ts';

export interface FrogRecord {
  UUID: string;
  price: number;
  position: number;
  data: number;
}

/** No game has frogs at present, but all saves contain these fields. */
class FrogFields {
  coinFrog = 100;
  haveFrog = records<FrogRecord>();
  /** Whether each kind of frog is unlocked. */
  FrogLock = fixedSlots(true, false, false, false, false, false, false);
  lvNum = 1;
  arrIndex: number[] = [];
  ableto = true;
  unlockLevel = 0;
}

export class Frog extends savePart(FrogFields, {
  CoinFrog: { field: 'coinFrog', eventAfterSave: EventNames.MVC_CASH_CHANGE },
  lvNum: { field: 'lvNum' },
  unlockLevel: { field: 'unlockLevel', eventBeforeSave: EventNames.MVC_unLock_Level },
}) {
  /** The coins that all games share. Sold frogs are paid in them. */
  declare Coin: number;

  useCoinFrog(amount: number): boolean {
    return spend(this, 'CoinFrog', amount);
  }

  addArrIndex(value: number): void {
    if (addOnce(this.gameData.arrIndex, value)) this.saveData();
  }

  lacksArrIndex(value: number): boolean {
    return !this.gameData.arrIndex.includes(value);
  }

  get ableto(): boolean {
    return this.gameData.ableto;
  }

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

  setFrog(uuid: string, frog: FrogRecord): void {
    this.changeFrog(uuid, (_, at) => this.gameData.haveFrog.splice(at, 1, frog));
  }

  setFrogData(uuid: string, data: number): void {
    this.changeFrog(uuid, (frog) => Object.assign(frog, { data }));
  }

  setPositionhaveFrog(uuid: string, position: number): void {
    this.changeFrog(uuid, (frog) => Object.assign(frog, { position }));
  }

  /** Sells a frog. */
  removeFrog(uuid: string): void {
    this.changeFrog(uuid, (frog) => {
      this.Coin += Utils.FomatFloat(frog.price, 0);
      EventBus.Send(EventNames.MVC_delete_frog, [uuid]);
      remove(this.gameData.haveFrog, frog);
      EventBus.Send(EventNames.MVC_numItems_frog);
    });
  }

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
