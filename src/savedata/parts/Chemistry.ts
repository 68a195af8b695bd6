import { addOnce } from '#core/lists';
import { createPartClass } from '../SavePart.ts';

class ChemistryFields {
  /** Ids of the unlocked equipment. */
  unLockEquipment: number[] = [];
  /** Ids of the unlocked experiments. */
  unLockTemplate: number[] = [];
  /** Ids of the unlocked chemicals. */
  unLockChemicals: number[] = [];
}

export class Chemistry extends createPartClass(ChemistryFields, {}) {
  /** Whether a piece of lab equipment is unlocked. */
  hasUnlockEquipment(id: number): boolean {
    return this.gameData.unLockEquipment.includes(id);
  }

  /** Whether an experiment is unlocked. */
  hasUnlockTemplate(id: number): boolean {
    return this.gameData.unLockTemplate.includes(id);
  }

  /** Whether a chemical is unlocked. */
  hasUnlockChemicals(id: number): boolean {
    return this.gameData.unLockChemicals.includes(id);
  }

  /** Unlocks a piece of lab equipment. */
  unLockEquipment(id: number): void {
    if (addOnce(this.gameData.unLockEquipment, id)) this.saveData();
  }

  /** Unlocks an experiment. */
  unLockTemplate(id: number): void {
    if (addOnce(this.gameData.unLockTemplate, id)) this.saveData();
  }

  /** Unlocks a chemical. */
  unLockChemicals(id: number): void {
    if (addOnce(this.gameData.unLockChemicals, id)) this.saveData();
  }
}
