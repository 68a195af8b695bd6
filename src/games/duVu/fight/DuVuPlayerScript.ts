import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Script } from '#engine';
import type { DamageKind } from '#shell/effects/damageNumber';
import { showDamage } from '#shell/effects/damageNumber';
import { Figure } from '#shell/Figure';
import type { Box } from '#shell/map/boxes';
import { overlap } from '#shell/map/boxes';
import { amountOf, DuVuAttrKind, learnt, levelOf } from '../attributes.ts';
import { DuVuEvents } from '../DuVuEvents.ts';
import type { DuVuPlayer, GameUI } from '../ui/GameDuVu.gen.ts';
import { DuVuPlayerAct, DuVuSkillType, reachOf, stances } from './acts.ts';
import { Charge } from './Charge.ts';
import { Experience } from './Experience.ts';
import { holdPose } from './holdPose.ts';
import { Steps } from './Steps.ts';
import { showBlow, showQuake, showRise } from './showBlow.ts';
import { Vitals } from './Vitals.ts';

const DASH_ENERGY = 20;
/** So long after a stroke the next one belongs to the same combo. */
const COMBO_MS = 1500;
const STROKE_PX = 100;
const AROUND_PX = 150;
const WHIRL = { hits: 4, everyMs: 100, part: 0.4 } as const;
/** How long a charged blow lies where it has hit, and how much longer with each level. */
const WEIGHT_MS = { least: 90, perLevel: 25 } as const;
const MOST_LEVELS = 4;
/** How much faster a blow is that has hit already. */
const HASTE = 2.2;

type Buttons = Pick<
  GameUI,
  'm_gunBtn' | 'm_gunAtkBtn' | 'm_SXComp' | 'm_barLv' | 'm_hlBtn' | 'm_langBtn' | 'm_dsBtn'
>;

/** The fighter with his staff: how he walks and strikes, and what becomes of him. */
export class DuVuPlayerScript extends Script<DuVuPlayer> {
  /** The walls of the map on which he is. */
  m_walls: readonly Box[] = [];

  private readonly figure = new Figure('DuVu/player');
  private steps!: Steps;
  private readonly charge: Charge;
  private readonly vitals: Vitals;
  private readonly experience: Experience;
  /** A stroke or a part of a charged blow that must be seen to its end. */
  private m_nowAct: string | null = null;
  private holdsCharge = false;

  private m_atkIndex = 0;
  private m_atkIndexMax = 2;
  private m_comboTime = 0;

  private m_atk = 0;
  /** How many foes the blow that is landing has hurt. */
  private struck = 0;

  constructor(private readonly hud: Buttons) {
    super();
    this.charge = new Charge(hud.m_gunBtn, () => showRise(this.owner));
    this.vitals = new Vitals(hud);
    this.experience = new Experience(hud.m_barLv);
  }

  override awake(): void {
    const { hud } = this;
    this.steps = new Steps(this.owner);
    this.owner.m_sk.addChild(this.figure);
    for (const button of [hud.m_gunBtn, hud.m_gunAtkBtn]) button.m_gun.selectedIndex = 0;
    this.initAttributes();
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onMove);
    EventBus.On(EventNames.MVC_ATK_NORMAL, this, this.onAtkNormal);
    EventBus.On(EventNames.MVC_ATK_SKILL, this, this.onAtkSkill);
    EventBus.On(EventNames.MVC_CHANGE_SKILL, this, this.onChangeSkill);
    EventBus.On(EventNames.MVC_MALOADD_EXP, this, this.onAddExp);
    EventBus.On(EventNames.MVC_CLOSE_SKILLWIN, this, this.initAttributes);
    EventBus.On(EventNames.MVC_ATK_TUIJIN, this, this.onTuJin);
    EventBus.On(EventNames.MVC_USE_HULU, this, this.onUseHulu);
    EventBus.On(EventNames.MVC_CREATE_BULLET, this, this.onBullet);
    EventBus.On(EventNames.MVC_MALORELIFE, this, this.onRelife);
    EventBus.On(EventNames.MVC_CHANGE_MAP, this, this.onRelife);
    EventBus.On(EventNames.MVC_USE_SKILL, this, this.onUseSkill);
    EventBus.On(DuVuEvents.MVC_DUVU_STRUCK, this, () => this.struck++);
  }

  override update(ms: number): void {
    this.steps.update(ms, this.m_walls);
    this.charge.update();
    this.vitals.update(ms);
    this.owner.m_gzsk.visible = this.vitals.isShielded;
    this.m_comboTime -= ms;
    if (this.m_comboTime <= 0) this.m_atkIndex = 0;
  }

  private get isFree(): boolean {
    return this.m_nowAct === null;
  }

  // ---- What is seen

  /** Shows an action that nothing cuts short. */
  private act(name: string, rate = 1): void {
    this.m_nowAct = name;
    this.figure.playbackRate = rate;
    this.figure.play(name, false, () => this.onActEnd());
  }

  private onActEnd(): void {
    this.m_nowAct = null;
    if (!this.charge.isIdle) {
      const next = this.charge.moveOn(this.steps.walks);
      if (next) this.act(next);
      else this.skillAttack();
    }
    if (!this.isFree) return;
    if (this.holdsCharge) this.beginCharge();
    else this.showGait();
  }

  private showGait(): void {
    if (!this.isFree) return;
    this.figure.playbackRate = 1;
    this.figure.play(this.steps.walks ? DuVuPlayerAct.Move : DuVuPlayerAct.Idle);
  }

  // ---- Ways

  private onMove(angle: number): void {
    this.steps.steer(angle, this.charge.isIdle || this.charge.stance === DuVuSkillType.SkillPG);
    this.showGait();
  }

  private onTuJin(): void {
    if (!this.isFree || this.steps.isDashing || !this.vitals.spendEnergy(DASH_ENERGY)) return;
    SoundMgr.instance.playSound('DuVu/tuijin');
    this.steps.dash();
  }

  // ---- Strokes

  private onAtkNormal(): void {
    if (!this.isFree) return;
    this.m_comboTime = COMBO_MS;
    this.m_atkIndex = this.m_atkIndex < this.m_atkIndexMax ? this.m_atkIndex + 1 : 0;
    SoundMgr.instance.playSound('DuVu/gongji');
    if (this.m_atkIndex === 3) {
      this.act(DuVuPlayerAct.GunHua);
      this.whirl(WHIRL.hits);
    } else if (this.m_atkIndex === 4) {
      this.quake();
    } else {
      this.act(DuVuPlayerAct.Atk);
      this.attackFront(this.m_atk, STROKE_PX, STROKE_PX);
    }
    this.charge.addStroke();
  }

  private whirl(left: number): void {
    this.attackAround(this.m_atk * WHIRL.part);
    if (left > 1) gameClock.once(WHIRL.everyMs, this, this.whirl, [left - 1]);
  }

  /** The staff comes down beside him at once: it hurts when the button is pressed. */
  private quake(): void {
    const { parent } = this.owner;
    this.act(DuVuPlayerAct.GunPi, HASTE);
    if (parent) showQuake(parent, this.owner, AROUND_PX);
    this.attackAround(this.m_atk);
    EventBus.Send(DuVuEvents.MVC_DUVU_TREMBLE, [1 / (MOST_LEVELS + 1)]);
  }

  private attackFront(damage: number, width: number, height: number): number {
    const { x, y } = this.owner;
    return this.attack(damage, { x: this.steps.facing > 0 ? x : x - width, y: y - height, width, height });
  }

  private attackAround(damage: number): number {
    const { x, y } = this.owner;
    const half = AROUND_PX / 2;
    return this.attack(damage, { x: x - half, y: y - half, width: AROUND_PX, height: AROUND_PX });
  }

  /** Tells how many it has hurt. */
  private attack(damage: number, area: Box): number {
    this.struck = 0;
    EventBus.Send(EventNames.MVC_CREATE_BULLET, [true, damage, area]);
    if (this.struck > 0) SoundMgr.instance.playSound('DuVu/mingzhong');
    return this.struck;
  }

  // ---- The charged blow

  /** What is pressed during a stroke begins when that ends. */
  private onAtkSkill(isPressed: boolean): void {
    this.holdsCharge = isPressed;
    if (!isPressed) this.charge.release();
    else if (this.isFree && !this.steps.isDashing) this.beginCharge();
  }

  private beginCharge(): void {
    this.act(this.charge.begin(this.steps.walks));
  }

  private onChangeSkill(stance: DuVuSkillType): void {
    this.charge.stance = stance;
  }

  private skillAttack(): void {
    const { stance, level } = this.charge;
    const { Atk = 1, AtkRate = 1 } = learnt(stances[stance].kind) ?? {};
    const { width, height } = reachOf(stance, level);
    const { parent } = this.owner;
    if (parent) showBlow(parent, this.owner, stance, width);
    const struck = this.attackFront(this.m_atk * Atk * AtkRate * (1 + level), width, height);
    this.charge.spend();
    SoundMgr.instance.playSound('DuVu/zhonggun');
    const weight = (level + 1) / (MOST_LEVELS + 1);
    EventBus.Send(DuVuEvents.MVC_DUVU_TREMBLE, [struck > 0 ? weight : weight / 2]);
    holdPose(this.figure, WEIGHT_MS.least + level * WEIGHT_MS.perLevel);
  }

  // ---- Growing

  private initAttributes(): void {
    this.vitals.learn();
    this.charge.learn();
    this.m_atk = amountOf(DuVuAttrKind.Atk);
    const combo = levelOf(DuVuAttrKind.GunQing);
    this.m_atkIndexMax = combo >= 3 ? 4 : combo >= 1 ? 3 : 2;
  }

  private onAddExp(exp: number): void {
    if (this.experience.gain(exp)) EventBus.Send(EventNames.MVC_UP_LEVEL);
  }

  // ---- Gourd and spells

  private onUseHulu(): void {
    const healed = this.vitals.drink();
    if (healed === null) return;
    SoundMgr.instance.playSound('DuVu/hulu');
    this.showLife(healed, 'healed');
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
    this.showLife(lost, 'lost');
    EventBus.Send(DuVuEvents.MVC_DUVU_TREMBLE, [lost / this.hud.m_SXComp.m_barH.max]);
    if (this.vitals.isDown) EventBus.Send(EventNames.MVC_RELIFE_WND);
  }

  private showLife(amount: number, kind: DamageKind): void {
    if (this.owner.parent) showDamage(this.owner.parent, this.owner, amount, kind);
  }

  /** Nothing hurts him for a while. */
  protect(ms: number): void {
    this.vitals.protect(ms);
  }

  private onRelife(): void {
    this.vitals.revive();
  }
}
