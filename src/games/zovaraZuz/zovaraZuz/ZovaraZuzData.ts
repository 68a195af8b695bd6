import { EventNames } from '#core/EventNames';
import { spend } from '#savedata/spend';
import { storedFlag, storedNumber } from '#savedata/stored';
import { growthStore, storedPositiveNumber } from '../shared/GrowthStore.ts';

export const INITIAL_ATTACK = 10;
const INITIAL_HP = 200;

/** The player's progress in ZovaraZuz. It is kept in local storage. */
export class ZovaraZuzData extends growthStore('ZovaraZuz_equipment', {
  /** The first map is 1. */
  currentMap: storedNumber('ZovaraZuz_currentMap', 1),
  attack: storedPositiveNumber('ZovaraZuz_attack', INITIAL_ATTACK),
  /** Maximum hit points, without the video bonus. */
  hp: storedPositiveNumber('ZovaraZuz_hp', INITIAL_HP),
  /** Whether the player has received the first sword. */
  isGetInitialEquipment: storedFlag('ZovaraZuz_isGetInitialEquipment'),
  coin: storedNumber('ZovaraZuz_coin', 0, EventNames.MVC_CASH_CHANGE),
  /** Bonuses that are unlocked by videos: double damage, and double hit points. */
  isOpenAttackAD: storedFlag('ZovaraZuz_isOpenAttackAD'),
  isOpenHpAD: storedFlag('ZovaraZuz_isOpenHpAD'),
  damageMultiple: storedNumber('ZovaraZuz_damageMultiple', 1),
  /** Number of pellets per kill. Also multiplies the coins. */
  dropMultiple: storedNumber('ZovaraZuz_dropMultiple', 1),
}) {
  static readonly inst = new ZovaraZuzData();

  /** Spends coins. Returns false and spends nothing if there are not enough. */
  useCoin(amount: number): boolean {
    return spend(this, 'coin', amount);
  }

  /** Removes a whole entry from the bag without notifying listeners. */
  useAllProp(index: number): void {
    this.equipment = this.equipment.filter((_, i) => i !== index);
  }
}
