import { getItemNumber, getItemObject, getItemString, storedNumber } from '#savedata/stored';

const LAST_LEVEL = 3;

/** Remembers the level that is to be played, apart from the save data of the other games. */
export class ZuriDevoData {
  static readonly inst = new ZuriDevoData();

  private readonly _currentLevel = storedNumber('zuriDevo.level', 1);

  readonly getItemString = getItemString;
  readonly getItemNumber = getItemNumber;
  readonly getItemObject = getItemObject;

  get currentLevel(): number {
    return this._currentLevel.value;
  }
  /** After the last level comes the first. */
  set currentLevel(level: number) {
    this._currentLevel.value = level > LAST_LEVEL ? 1 : level;
  }

  /** Whether all levels are done once this one is won. */
  get isLastLevel(): boolean {
    return this.currentLevel === LAST_LEVEL;
  }

  clearGameData(): void {
    this.currentLevel = 1;
  }
}
