import type { Stored } from '#savedata/stored';
import { getItemNumber, getItemObject, stored, storedFlag, storedNumber } from '#savedata/stored';
import { growthStore, storedPositiveNumber } from '../shared/GrowthStore.ts';

/** A flag that is on for any stored number except 0. */
const storedNonZeroFlag = (key: string, initialValue = false): Stored<boolean> =>
  stored(
    key,
    () => getItemNumber(key, Number(initialValue)) !== 0,
    (isOn) => (isOn ? '1' : '0'),
  );

/** The player's progress in VadidUzira. It is kept in local storage. */
export class VadidUziraData extends growthStore('VadidUzira_equipment', {
  /** Damage of a hit before it is multiplied by the factor of the mouse. */
  attack: storedPositiveNumber('VadidUzira_attack', 1),
  /** Maximum hit points. */
  hp: storedPositiveNumber('VadidUzira_hp', 100),
  /** Factor for the gain of each click. */
  addSpeed: storedNumber('VadidUzira_addSpeed', 1),
  /** Total clicks on both growth buttons. Enough clicks unlock better weapons, which are computer mice. */
  clickNum: storedNumber('VadidUzira_clickNum', 0),
  /** Whether the player has received the first weapon. */
  isGetInitialEquipment: storedNonZeroFlag('VadidUzira_isGetInitialEquipment'),
  /** Bonuses that are unlocked by videos: double damage, and double gain per click. */
  isOpenAttackAD: storedNonZeroFlag('VadidUzira_isOpenAttackAD'),
  isOpenClickAD: storedNonZeroFlag('VadidUzira_isOpenClickAD'),
  /** With this bonus, every kill leaves a pellet; without it, only half of them do. */
  isOpenFallAD: storedNonZeroFlag('VadidUzira_isOpenFallAD', true),
  /** Whether the player has beaten the last enemy. */
  hasBeatenAll: storedFlag('VadidUzira_hasBeatenAll'),
}) {
  static readonly inst = new VadidUziraData();

  readonly getItemJson = getItemObject;

  constructor() {
    super();
    this.isOpenFallAD = true;
  }
}
