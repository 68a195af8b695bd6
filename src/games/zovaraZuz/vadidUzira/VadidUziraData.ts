import { growthStore } from '../shared/GrowthStore.ts';
import { storedFlag, storedNumber } from '../shared/stored.ts';

/** What a new player begins with. */
const FIRST = { attack: 1, hp: 100, addSpeed: 1, clickNum: 0 } as const;

/** The progress of the one who clicks, in the local storage. */
export class VadidUziraData extends growthStore('VadidUzira_equipment', {
  /** The damage of a blow, before the mouse's factor. */
  attack: storedNumber('VadidUzira_attack', FIRST.attack),
  /** The most life. */
  hp: storedNumber('VadidUzira_hp', FIRST.hp),
  /** What a click is worth, in times of the first one. */
  addSpeed: storedNumber('VadidUzira_addSpeed', FIRST.addSpeed),
  /** Clicks on both growth buttons together: they unlock mice. */
  clickNum: storedNumber('VadidUzira_clickNum', FIRST.clickNum),
  /** The first mouse has been handed out. */
  isGetInitialEquipment: storedFlag('VadidUzira_isGetInitialEquipment'),
  /** Videos that double the damage, and what each click is worth. */
  isOpenAttackAD: storedFlag('VadidUzira_isOpenAttackAD'),
  isOpenClickAD: storedFlag('VadidUzira_isOpenClickAD'),
  /** Every kill leaves a pellet; otherwise every second one does. */
  isOpenFallAD: storedFlag('VadidUzira_isOpenFallAD'),
}) {
  static readonly inst = new VadidUziraData();

  constructor() {
    super();
    this.isOpenFallAD = true;
  }

  clearGameData(): void {
    Object.assign(this, FIRST);
    this.equipment = [];
    this.isGetInitialEquipment = false;
    this.isOpenAttackAD = false;
    this.isOpenClickAD = false;
    this.isOpenFallAD = true;
  }
}
