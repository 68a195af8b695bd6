import { EventNames } from '#core/EventNames';
import { spend } from '#savedata/spend';
import { storedFlag, storedNumber } from '#savedata/stored';
import { growthStore, storedStrength } from '../shared/GrowthStore.ts';

export const FIRST_ATTACK = 10;
const FIRST_HP = 200;

/** The progress of the one who eats pellets, in the local storage. */
export class ZovaraZuzData extends growthStore('ZovaraZuz_equipment', {
  /** From 1 on. */
  currentMap: storedNumber('ZovaraZuz_currentMap', 1),
  attack: storedStrength('ZovaraZuz_attack', FIRST_ATTACK),
  /** The most life, before the video doubles it. */
  hp: storedStrength('ZovaraZuz_hp', FIRST_HP),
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
  useCoin(n: number): boolean {
    return spend(this, 'coin', n);
  }

  /** Takes a whole entry out of the bag, and tells nobody. */
  useAllProp(index: number): void {
    this.equipment = this.equipment.filter((_, i) => i !== index);
  }
}
