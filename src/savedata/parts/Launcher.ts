import { addOnce } from '#core/lists';
import { savePart } from '../SavePart.ts';

class LauncherFields {
  /** Names of locked games. Nothing reads them at present. */
  lockGames: string[] = [];
  /** Indices of the gifts that the player has taken in the home base of Mao. */
  hasGift: number[] = [];
}

/** Access to the saved data of the launcher. */
export class Launcher extends savePart(LauncherFields, {}) {
  get LockGames(): readonly string[] {
    return this.gameData.lockGames;
  }

  /** Adds a game to the locked ones. */
  addLockGame(name: string): void {
    this.gameData.lockGames.push(name);
    this.saveData();
  }

  /** Whether the player has taken this gift. */
  hasGift(index: number): boolean {
    return this.gameData.hasGift.includes(index);
  }

  /** Records that the player has taken a gift. */
  addGift(index: number): void {
    if (addOnce(this.gameData.hasGift, index)) this.saveData();
  }
}
