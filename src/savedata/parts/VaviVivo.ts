import { addOnce } from '#core/lists';
import type { Levels } from '../levels.ts';
import { incrementLevel, levelOf } from '../levels.ts';
import { savePart } from '../SavePart.ts';

class VaviVivoFields {
  atk = 2;
  fishCoin = 0;
  rods = [1];
  /** Level by fishing method id. 0 means not learnt. */
  methodsLevel: Levels = [1, 1];
  nowRod = 1;
  /** Weight of the heaviest catch. */
  maxWeight = 0;
  roles = [1];
  nowRole = 1;
  /** Whether each map was announced, by map id. */
  hasPushMap: (boolean | null)[] = [true, true];
}

export class VaviVivo extends savePart(VaviVivoFields, {
  ATK: { field: 'atk' },
  fishCoin: { field: 'fishCoin' },
  nowRod: { field: 'nowRod' },
  maxWeight: { field: 'maxWeight' },
  nowRole: { field: 'nowRole' },
}) {
  hasRod(id: number): boolean {
    return this.gameData.rods.includes(id);
  }

  addRod(id: number): void {
    if (addOnce(this.gameData.rods, id)) this.saveData();
  }

  hasRole(id: number): boolean {
    return this.gameData.roles.includes(id);
  }

  addRole(id: number): void {
    if (addOnce(this.gameData.roles, id)) this.saveData();
  }

  getMethodsLevel(id: number): number {
    return levelOf(this.gameData.methodsLevel, id);
  }

  upMethodsLevel(id: number): void {
    incrementLevel(this.gameData.methodsLevel, id);
    this.saveData();
  }

  /** Returns the ids of the learnt methods. Id 0 doesn't exist. */
  getMethods(): number[] {
    return [...this.gameData.methodsLevel.keys()].filter((id) => id > 0 && this.getMethodsLevel(id) > 0);
  }

  /** Records that a map was announced. Returns false if it already was. */
  pushMap(id: number): boolean {
    if (this.gameData.hasPushMap[id]) return false;
    this.gameData.hasPushMap[id] = true;
    this.saveData();
    return true;
  }
}
