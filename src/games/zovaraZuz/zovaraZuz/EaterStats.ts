import { Utils } from '#core/Utils';
import { Life } from '../shared/Life.ts';
import type { Strength } from '../shared/prospect.ts';
import type { ZovaraZuzGame } from '../ui/ZovaraZuz.gen.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';

/** The numbers of the one who eats, each stored and shown as soon as it is set. */
export class EaterStats {
  readonly life: Life;

  constructor(
    private readonly view: ZovaraZuzGame,
    /** What the chosen sword adds to the damage multiple. */
    private readonly weaponBonus: () => number,
    onRevive: () => void,
  ) {
    this.life = new Life(view.m_hp, onRevive);
  }

  /** Shows everything, with full life. */
  show(): void {
    const store = ZovaraZuzData.inst;
    this.attack = store.attack;
    this.hp = store.hp;
    this.damage = store.damageMultiple;
    this.life.hpCurrent = this.life.max;
    this.dropMultiple = store.dropMultiple;
  }

  get attack(): number {
    return ZovaraZuzData.inst.attack;
  }
  set attack(attack: number) {
    ZovaraZuzData.inst.attack = attack;
    this.view.m_attack.m_text.text = Utils.FormatCoin(attack);
  }

  get hp(): number {
    return ZovaraZuzData.inst.hp;
  }
  /** The most life; the video doubles what the player has of it. */
  set hp(hp: number) {
    ZovaraZuzData.inst.hp = hp;
    this.life.max = hp * (ZovaraZuzData.inst.isOpenHpAD ? 2 : 1);
  }

  get damage(): number {
    return ZovaraZuzData.inst.damageMultiple;
  }
  set damage(multiple: number) {
    ZovaraZuzData.inst.damageMultiple = multiple;
    this.view.m_multiple.m_text.text = Utils.FormatCoin(this.multiple);
  }

  /** What a swing makes of the attack. */
  get multiple(): number {
    return (this.damage + this.weaponBonus()) * (ZovaraZuzData.inst.isOpenAttackAD ? 2 : 1);
  }

  get strength(): Strength {
    return { life: this.life.max, blow: this.attack * this.multiple };
  }

  get dropMultiple(): number {
    return ZovaraZuzData.inst.dropMultiple;
  }
  set dropMultiple(multiple: number) {
    ZovaraZuzData.inst.dropMultiple = multiple;
    this.view.m_fall.text = `${multiple}`;
  }
}
