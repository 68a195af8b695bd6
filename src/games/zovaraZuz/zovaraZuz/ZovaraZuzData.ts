import { EventNames } from '#core/EventNames';
import { spend } from '#savedata/spend';
import { storedFlag, storedNumber } from '#savedata/stored';
import { growthStore, storedPositiveNumber } from '../shared/GrowthStore.ts';

export const INITIAL_ATTACK = 10;
const INITIAL_HP = 200;

/** The progress of the one who eats pellets, in the local storage. */
export class ZovaraZuzData extends growthStore('ZovaraZuz_equipment', {
  /** From 1 on. */
  currentMap: storedNumber('ZovaraZuz_currentMap', 1),
  attack: storedPositiveNumber('ZovaraZuz_attack', INITIAL_ATTACK),
  /** The most life, before the video doubles it. */
  hp: storedPositiveNumber('ZovaraZuz_hp', INITIAL_HP),
  /** The first sword has been handed out. */
  isGetInitialEquipment: storedFlag('ZovaraZuz_isGetInitialEquipment'),
  coin: storedNumber('ZovaraZuz_coin', 0, EventNames.MVC_CASH_CHANGE),
  /** Videos that double damage and life for good. */
  isOpenAttackAD: storedFlag('ZovaraZuz_isOpenAttackAD'),
  isOpenHpAD: storedFlag('ZovaraZuz_isOpenHpAD'),
  damageMultiple: storedNumber('ZovaraZuz_damageMultiple', 1),
  /** Pellets and coins for each kill, in times of the usual. */
  dropMultiple: storedNumber('ZovaraZuz_dropMultiple', 1),
}) {
  static readonly inst = new ZovaraZuzData();

  /** Spends coins; false, and nothing spent, when there are too few. */
  useCoin(amount: number): boolean {
    return spend(this, 'coin', amount);
  }

  /** Takes a whole entry out of the bag, and tells nobody. */
  useAllProp(index: number): void {
    this.equipment = this.equipment.filter((_, i) => i !== index);
  }
}
