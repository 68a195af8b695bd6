import { Utils } from '#core/Utils';
import type { VadidUziraGameWnd } from '../ui/ZovaraZuz.gen.ts';
import { VadidUziraData } from './VadidUziraData.ts';

/** The numbers of the one who clicks, each stored and shown as soon as it is set. */
export class ClickerStats {
  private _hpCurrent = 0;

  constructor(
    private readonly view: VadidUziraGameWnd,
    /** Runs in place of a life that would end. */
    private readonly onRevive: () => void,
  ) {}

  /** Shows everything, with full life. */
  show(): void {
    const store = VadidUziraData.inst;
    this.clickNum = store.clickNum;
    this.addSpeed = store.addSpeed;
    this.attack = store.attack;
    this.hp = store.hp;
    this.hpCurrent = store.hp;
    this.view.m_damageText.text = '1';
  }

  get clickNum(): number {
    return VadidUziraData.inst.clickNum;
  }
  set clickNum(clicks: number) {
    VadidUziraData.inst.clickNum = clicks;
    this.view.m_Scene.m_player.m_clickCount.text = `点击数${Utils.FormatCoin(clicks)}`;
  }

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

  get hp(): number {
    return VadidUziraData.inst.hp;
  }
  set hp(hp: number) {
    VadidUziraData.inst.hp = hp;
    this.view.m_banner.m_hp.max = hp;
    this.showHp();
  }

  get hpCurrent(): number {
    return this._hpCurrent;
  }
  set hpCurrent(hp: number) {
    if (hp <= 0) {
      this.onRevive();
      return;
    }
    this._hpCurrent = Math.min(hp, this.hp);
    this.view.m_banner.m_hp.value = this._hpCurrent;
    this.showHp();
  }

  private showHp(): void {
    const { m_text } = this.view.m_banner.m_hp;
    m_text.text = `${Utils.FormatCoin(this.hpCurrent)}/${Utils.FormatCoin(this.hp)}`;
  }
}
