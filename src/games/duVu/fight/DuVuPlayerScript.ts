import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { Box } from '#engine';
import { Script } from '#engine';
import { Figure } from '#shell/Figure';
import { overlap } from '#shell/map/boxes';
import { DuVuEvents } from '../DuVuEvents.ts';
import type { DuVuPlayer, GameUI } from '../ui/GameDuVu.gen.ts';
import { DuVuPlayerAct, DuVuSkillType } from './acts.ts';
import { Blows } from './Blows.ts';
import { Charge } from './Charge.ts';
import { Combo } from './Combo.ts';
import { Experience } from './Experience.ts';
import { holdPose } from './holdPose.ts';
import { Steps } from './Steps.ts';
import { showRise } from './showBlow.ts';
import { showLife } from './showLife.ts';
import { Vitals } from './Vitals.ts';

const DASH_ENERGY = 20;
/** How long a charged blow lies where it has hit, and how much longer with each level. */
const WEIGHT_MS = { least: 90, perLevel: 25 } as const;
/** How much faster a blow is that has hit already. */
const HASTE = 2.2;

type Buttons = Pick<
  GameUI,
  'm_gunBtn' | 'm_gunAtkBtn' | 'm_SXComp' | 'm_barLv' | 'm_hlBtn' | 'm_langBtn' | 'm_dsBtn'
>;

/** The fighter with his staff: what he does when stick and buttons say so, one action of his figure after the other. */
export class DuVuPlayerScript extends Script<DuVuPlayer> {
  /** The walls of the map on which he is. */
  walls: readonly Box[] = [];

  private readonly figure = new Figure('DuVu/player');
  private steps!: Steps;
  private blows!: Blows;
  private readonly combo = new Combo();
  private readonly charge: Charge;
  private readonly vitals: Vitals;
  private readonly experience: Experience;
  /** Whether a stroke or a part of a charged blow must be seen to its end. */
  private isBusy = false;
  private holdsCharge = false;

  constructor(private readonly hud: Buttons) {
    super();
    this.charge = new Charge(hud.m_gunBtn, () => showRise(this.owner));
    this.vitals = new Vitals(hud);
    this.experience = new Experience(hud.m_barLv);
  }

  override awake(): void {
    const { hud } = this;
    this.steps = new Steps(this.owner);
    this.blows = this.owner.addScript(new Blows());
    this.owner.m_sk.addChild(this.figure);
    for (const button of [hud.m_gunBtn, hud.m_gunAtkBtn]) button.m_gun.selectedIndex = 0;
    this.learn();
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onMove);
    EventBus.On(EventNames.MVC_ATK_NORMAL, this, this.onAtkNormal);
    EventBus.On(EventNames.MVC_ATK_SKILL, this, this.onAtkSkill);
    EventBus.On(EventNames.MVC_CHANGE_SKILL, this, this.onChangeSkill);
    EventBus.On(EventNames.MVC_MALOADD_EXP, this, this.onAddExp);
    EventBus.On(EventNames.MVC_CLOSE_SKILLWIN, this, this.learn);
    EventBus.On(EventNames.MVC_ATK_TUIJIN, this, this.onTuJin);
    EventBus.On(EventNames.MVC_USE_HULU, this, this.onUseHulu);
    EventBus.On(EventNames.MVC_CREATE_BULLET, this, this.onBullet);
    EventBus.On(EventNames.MVC_MALORELIFE, this, this.onRelife);
    EventBus.On(EventNames.MVC_CHANGE_MAP, this, this.onRelife);
    EventBus.On(EventNames.MVC_USE_SKILL, this, this.onUseSkill);
  }

  override update(ms: number): void {
    this.steps.update(ms, this.walls);
    this.charge.update();
    this.combo.update(ms);
    this.vitals.update(ms);
    this.owner.m_gzsk.visible = this.vitals.isShielded;
  }

  // ---- What is seen

  /** Shows an action that nothing cuts short. */
  private act(name: string, rate = 1): void {
    this.isBusy = true;
    this.figure.playbackRate = rate;
    this.figure.play(name, false, () => this.onActEnd());
  }

  private onActEnd(): void {
    this.isBusy = false;
    if (!this.charge.isIdle) {
      const next = this.charge.moveOn(this.steps.walks);
      if (next) this.act(next);
      else this.smash();
    }
    if (this.isBusy) return;
    if (this.holdsCharge) this.beginCharge();
    else this.showGait();
  }

  private showGait(): void {
    if (this.isBusy) return;
    this.figure.playbackRate = 1;
    this.figure.play(this.steps.walks ? DuVuPlayerAct.Move : DuVuPlayerAct.Idle);
  }

  // ---- Ways

  private onMove(angle: number): void {
    this.steps.steer(angle, this.charge.isIdle || this.charge.stance === DuVuSkillType.SkillPG);
    this.showGait();
  }

  private onTuJin(): void {
    if (this.isBusy || this.steps.isDashing || !this.vitals.spendEnergy(DASH_ENERGY)) return;
    SoundMgr.instance.playSound('DuVu/tuijin');
    this.steps.dash();
  }

  // ---- The staff

  private onAtkNormal(): void {
    if (this.isBusy) return;
    SoundMgr.instance.playSound('DuVu/gongji');
    const stroke = this.combo.next();
    if (stroke === 'blow') this.act(DuVuPlayerAct.Atk);
    else if (stroke === 'whirl') this.act(DuVuPlayerAct.GunHua);
    else this.act(DuVuPlayerAct.GunPi, HASTE);
    this.blows[stroke]();
    this.charge.addStroke();
  }

  /** What is pressed during a stroke begins when that ends. */
  private onAtkSkill(isPressed: boolean): void {
    this.holdsCharge = isPressed;
    if (!isPressed) this.charge.release();
    else if (!this.isBusy) this.beginCharge();
  }

  private beginCharge(): void {
    this.act(this.charge.begin(this.steps.walks));
  }

  private onChangeSkill(stance: DuVuSkillType): void {
    this.charge.stance = stance;
  }

  private smash(): void {
    const { stance, level } = this.charge;
    this.blows.smash(stance, level);
    this.charge.spend();
    holdPose(this.figure, WEIGHT_MS.least + level * WEIGHT_MS.perLevel);
  }

  // ---- Growing

  private learn(): void {
    for (const part of [this.vitals, this.charge, this.blows, this.combo]) part.learn();
  }

  private onAddExp(exp: number): void {
    if (this.experience.gain(exp)) EventBus.Send(EventNames.MVC_UP_LEVEL);
  }

  // ---- Gourd and spells

  private onUseHulu(): void {
    const healed = this.vitals.drink();
    if (healed === null) return;
    SoundMgr.instance.playSound('DuVu/hulu');
    showLife(this.owner, healed, 'healed', this.owner);
  }

  private onUseSkill(skill: number): void {
    const hasArmour = skill === 1 && this.vitals.putOnArmour();
    const stunMs = skill === 2 ? this.vitals.castStun() : 0;
    if (hasArmour || stunMs) SoundMgr.instance.playSound('DuVu/dingshen');
    if (stunMs) EventBus.Send(EventNames.MVC_USE_SKILL_SUCCESS, [stunMs]);
  }

  // ---- Being hit

  private onBullet(isFromPlayer: boolean, damage: number, area: Box): void {
    if (isFromPlayer || !overlap(area, this.owner.boundsInParent())) return;
    const lost = this.vitals.hurt(damage);
    if (!lost) return;
    SoundMgr.instance.playSound('DuVu/shouji');
    showLife(this.owner, lost, 'lost', this.owner);
    EventBus.Send(DuVuEvents.MVC_DUVU_TREMBLE, [lost / this.hud.m_SXComp.m_barH.max]);
    if (this.vitals.isDown) EventBus.Send(EventNames.MVC_RELIFE_WND);
  }

  /** Nothing hurts him for a while. */
  protect(ms: number): void {
    this.vitals.protect(ms);
  }

  private onRelife(): void {
    this.vitals.revive();
  }
}
