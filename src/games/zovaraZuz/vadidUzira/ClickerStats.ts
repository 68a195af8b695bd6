import { Utils } from '#core/Utils';
import { Health } from '../shared/Health.ts';
import type { VadidUziraGameWnd } from '../ui/ZovaraZuz.gen.ts';
import { VadidUziraData } from './VadidUziraData.ts';

/** The player's values in VadidUzira. They are stored and shown as soon as they are set. */
export class ClickerStats {
  readonly health: Health;

  constructor(
    private readonly view: VadidUziraGameWnd,
    onRevive: () => void,
  ) {
    this.health = new Health(view.m_banner.m_hp, onRevive);
  }

  /** Shows the player's stored values on the screen: setting a value also shows it. */
  showStoredValues(): void {
    const { clickNum, addSpeed, attack, hp } = VadidUziraData.inst;
    this.clickNum = clickNum;
    this.addSpeed = addSpeed;
    this.attack = attack;
    this.hp = hp;
  }

  get clickNum(): number {
    return VadidUziraData.inst.clickNum;
  }
  set clickNum(clicks: number) {
    VadidUziraData.inst.clickNum = clicks;
    this.view.m_Scene.m_player.m_clickCount.text = `点击数${Utils.FormatCoin(clicks)}`;
  }

  /** Factor for the gain of each click. */
  get addSpeed(): number {
    return VadidUziraData.inst.addSpeed;
  }
  set addSpeed(factor: number) {
    VadidUziraData.inst.addSpeed = factor;
    this.view.m_textLabel.text = Utils.FormatCoin(factor);
  }

  get attack(): number {
    return VadidUziraData.inst.attack;
  }
  set attack(attack: number) {
    VadidUziraData.inst.attack = attack;
    this.view.m_Scene.m_player.m_attack.text = `伤害${Utils.FormatCoin(attack)}`;
  }

  /** Maximum hit points. */
  get hp(): number {
    return VadidUziraData.inst.hp;
  }
  set hp(hp: number) {
    VadidUziraData.inst.hp = hp;
    this.health.maxHp = hp;
  }
}
