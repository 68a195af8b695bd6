import type { Stored } from '#savedata/stored';
import { getItemNumber, getItemObject, stored, storedFlag, storedNumber } from '#savedata/stored';
import { growthStore, storedPositiveNumber } from '../shared/GrowthStore.ts';

/** On for any number but 0. */
const storedNonZeroFlag = (key: string, initialValue = false): Stored<boolean> =>
  stored(
    key,
    () => getItemNumber(key, Number(initialValue)) !== 0,
    (isOn) => (isOn ? '1' : '0'),
  );

/** The progress of the one who clicks, in the local storage. */
export class VadidUziraData extends growthStore('VadidUzira_equipment', {
  /** The damage of a blow, before the mouse's factor. */
  attack: storedPositiveNumber('VadidUzira_attack', 1),
  /** The most life. */
  hp: storedPositiveNumber('VadidUzira_hp', 100),
  /** What a click is worth, in times of the first one. */
  addSpeed: storedNumber('VadidUzira_addSpeed', 1),
  /** Clicks on both growth buttons together: they unlock mice. */
  clickNum: storedNumber('VadidUzira_clickNum', 0),
  /** The first mouse has been handed out. */
  isGetInitialEquipment: storedNonZeroFlag('VadidUzira_isGetInitialEquipment'),
  /** Videos that double the damage, and what each click is worth. */
  isOpenAttackAD: storedNonZeroFlag('VadidUzira_isOpenAttackAD'),
  isOpenClickAD: storedNonZeroFlag('VadidUzira_isOpenClickAD'),
  /** Every kill leaves a pellet; otherwise every second one does. */
  isOpenFallAD: storedNonZeroFlag('VadidUzira_isOpenFallAD', true),
  /** Every beast has been beaten, the last one too. */
  hasBeatenAll: storedFlag('VadidUzira_hasBeatenAll'),
}) {
  static readonly inst = new VadidUziraData();

  readonly getItemJson = getItemObject;

  constructor() {
    super();
    this.isOpenFallAD = true;
  }
}
