import { Utils } from '#core/Utils';
import type { ZovaraZuzGame } from '../ui/ZovaraZuz.gen.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';

/** The numbers of the one who eats, each stored and shown as soon as it is set. */
export class EaterStats {
  private _hpCurrent = 0;

  constructor(
    private readonly view: ZovaraZuzGame,
    /** What the chosen sword adds to the damage multiple. */
    private readonly weaponBonus: () => number,
    /** Runs in place of a life that would end. */
    private readonly onRevive: () => void,
  ) {}

  /** Shows everything, with full life. */
  show(): void {
    const store = ZovaraZuzData.inst;
    this.attack = store.attack;
    this.hp = store.hp;
    this.damage = store.damageMultiple;
    this.hpCurrent = this.hpMax;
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
  set hp(hp: number) {
    ZovaraZuzData.inst.hp = hp;
    this.view.m_hp.max = this.hpMax;
    this.showHp();
  }

  /** The most life, with what the video adds. */
  get hpMax(): number {
    return this.hp * (ZovaraZuzData.inst.isOpenHpAD ? 2 : 1);
  }

  get hpCurrent(): number {
    return this._hpCurrent;
  }
  set hpCurrent(hp: number) {
    if (hp <= 0) {
      this.onRevive();
      return;
    }
    this._hpCurrent = Math.min(hp, this.hpMax);
    this.view.m_hp.value = this._hpCurrent;
    this.showHp();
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

  get dropMultiple(): number {
    return ZovaraZuzData.inst.dropMultiple;
  }
  set dropMultiple(multiple: number) {
    ZovaraZuzData.inst.dropMultiple = multiple;
    this.view.m_fall.text = `${multiple}`;
  }

  private showHp(): void {
    this.view.m_hp.m_text.text = `${Utils.FormatCoin(this.hpCurrent)}/${Utils.FormatCoin(this.hpMax)}`;
  }
}
