import { addOnce } from '#core/lists';
import type { Levels } from '../levels.ts';
import { incrementLevel, levelOf } from '../levels.ts';
import { createPartClass } from '../SavePart.ts';

class VaviVivoFields {
  /** The player's power. It grows with every catch. */
  atk = 2;
  /** Coins of the player in this game. */
  fishCoin = 0;
  /** Ids of the rods that the player owns. */
  rods = [1];
  /** Level of each fishing method, by its id. 0: not learnt. */
  methodsLevel: Levels = [1, 1];
  /** Id of the rod in use. */
  nowRod = 1;
  /** Weight of the heaviest catch, in units of 500 g. */
  maxWeight = 0;
  /** Ids of the roles that the player owns. */
  roles = [1];
  /** Id of the role in use. */
  nowRole = 1;
  /** Whether the announcement of each map was shown, by map id. */
  hasPushMap: (boolean | null)[] = [true, true];
}

export class VaviVivo extends createPartClass(VaviVivoFields, {
  /** The player's power. It grows with every catch. */
  ATK: { field: 'atk' },
  /** Coins of the player in this game. */
  fishCoin: { field: 'fishCoin' },
  /** Id of the rod in use. */
  nowRod: { field: 'nowRod' },
  /** Weight of the heaviest catch, in units of 500 g. */
  maxWeight: { field: 'maxWeight' },
  /** Id of the role in use. */
  nowRole: { field: 'nowRole' },
}) {
  /** Whether the player owns a rod. */
  hasRod(id: number): boolean {
    return this.gameData.rods.includes(id);
  }

  /** Gives a rod to the player. */
  addRod(id: number): void {
    if (addOnce(this.gameData.rods, id)) this.saveData();
  }

  /** Whether the player owns a role. */
  hasRole(id: number): boolean {
    return this.gameData.roles.includes(id);
  }

  /** Gives a role to the player. */
  addRole(id: number): void {
    if (addOnce(this.gameData.roles, id)) this.saveData();
  }

  /** Returns the level of a fishing method. 0: not learnt. */
  getMethodsLevel(id: number): number {
    return levelOf(this.gameData.methodsLevel, id);
  }

  /** Raises the level of a fishing method by one. */
  upMethodsLevel(id: number): void {
    incrementLevel(this.gameData.methodsLevel, id);
    this.saveData();
  }

  /** Returns the ids of the learnt fishing methods. Id 0 doesn't exist. */
  getMethods(): number[] {
    return [...this.gameData.methodsLevel.keys()].filter((id) => id > 0 && this.getMethodsLevel(id) > 0);
  }

  /** Records that the announcement of a map was shown. Returns false if it was shown before. */
  pushMap(id: number): boolean {
    if (this.gameData.hasPushMap[id]) return false;
    this.gameData.hasPushMap[id] = true;
    this.saveData();
    return true;
  }
}
