import { addOnce } from '#core/lists';
import type { Levels } from '../levels.ts';
import { incrementLevel, levelOf } from '../levels.ts';
import { savePart } from '../SavePart.ts';

class VaviVivoFields {
  atk = 2;
  fishCoin = 0;
  rods = [1];
  /** By the id of the fishing method; 0 is not learnt. */
  methodsLevel: Levels = [1, 1];
  nowRod = 1;
  /** The heaviest catch. */
  maxWeight = 0;
  roles = [1];
  nowRole = 1;
  /** The maps that were announced, by id. */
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

  /** The ids of the methods learnt. There is none with id 0. */
  getMethods(): number[] {
    return [...this.gameData.methodsLevel.keys()].filter((id) => id > 0 && this.getMethodsLevel(id) > 0);
  }

  /** Notes that a map has been announced; false when it was before. */
  pushMap(id: number): boolean {
    if (this.gameData.hasPushMap[id]) return false;
    this.gameData.hasPushMap[id] = true;
    this.saveData();
    return true;
  }
}
