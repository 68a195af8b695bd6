import { Utils } from '#core/Utils';
import type { PlayerStrength } from '../shared/fightOutcome.ts';
import { Health } from '../shared/Health.ts';
import type { ZovaraZuzGame } from '../ui/ZovaraZuz.gen.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';

/** The player's values in ZovaraZuz. They are stored and shown as soon as they are set. */
export class EaterStats {
  readonly health: Health;

  constructor(
    private readonly view: ZovaraZuzGame,
    /** Returns the bonus of the chosen sword. It is added to the damage factor. */
    private readonly chosenSwordBonus: () => number,
    onRevive: () => void,
  ) {
    this.health = new Health(view.m_hp, onRevive);
  }

  /** Shows the player's stored values on the screen: setting a value also shows it. */
  showStoredValues(): void {
    const { attack, hp, damageMultiple, dropMultiple } = ZovaraZuzData.inst;
    this.attack = attack;
    this.hp = hp;
    this.damageMultiple = damageMultiple;
    this.dropMultiple = dropMultiple;
  }

  get attack(): number {
    return ZovaraZuzData.inst.attack;
  }
  set attack(attack: number) {
    ZovaraZuzData.inst.attack = attack;
    this.view.m_attack.m_text.text = Utils.FormatCoin(attack);
  }

  /** Maximum hit points. The video bonus doubles them, but not the stored number. */
  get hp(): number {
    return ZovaraZuzData.inst.hp;
  }
  set hp(hp: number) {
    ZovaraZuzData.inst.hp = hp;
    this.updateMaxHp();
  }

  /** Call this when the video bonus for hit points has changed. */
  updateMaxHp(): void {
    const bonusFactor = ZovaraZuzData.inst.isOpenHpAD ? 2 : 1;
    this.health.maxHp = this.hp * bonusFactor;
  }

  /** Damage factor that the player has reached with pills, without sword and video bonus. */
  get damageMultiple(): number {
    return ZovaraZuzData.inst.damageMultiple;
  }
  set damageMultiple(factor: number) {
    ZovaraZuzData.inst.damageMultiple = factor;
    this.showDamageFactor();
  }

  /** Call this when the chosen sword or the video bonus for damage has changed. */
  showDamageFactor(): void {
    this.view.m_multiple.m_text.text = Utils.FormatCoin(this.damageFactor);
  }

  /** The damage of a hit is the player's attack multiplied by this factor. */
  get damageFactor(): number {
    const bonusFactor = ZovaraZuzData.inst.isOpenAttackAD ? 2 : 1;
    return (this.damageMultiple + this.chosenSwordBonus()) * bonusFactor;
  }

  get strength(): PlayerStrength {
    return { maxHp: this.health.maxHp, damagePerHit: this.attack * this.damageFactor };
  }

  get dropMultiple(): number {
    return ZovaraZuzData.inst.dropMultiple;
  }
  set dropMultiple(factor: number) {
    ZovaraZuzData.inst.dropMultiple = factor;
    this.view.m_fall.text = `${factor}`;
  }
}
