import { addOnce } from '#core/lists';
import { savePart } from '../SavePart.ts';

class LauncherFields {
  lockGames: string[] = [];
  /** Indices of the gifts that were taken. */
  hasGift: number[] = [];
}

export class Launcher extends savePart(LauncherFields, {}) {
  get LockGames(): readonly string[] {
    return this.gameData.lockGames;
  }

  addLockGame(name: string): void {
    this.gameData.lockGames.push(name);
    this.saveData();
  }

  hasGift(index: number): boolean {
    return this.gameData.hasGift.includes(index);
  }

  addGift(index: number): void {
    if (addOnce(this.gameData.hasGift, index)) this.saveData();
  }
}
