import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { RELEASED } from '#shell/controls/stick';
import { showDamage } from '#shell/effects/damageNumber';
import { Figure } from '#shell/Figure';
import type { Box } from '#shell/map/boxes';
import { overlap } from '#shell/map/boxes';
import { walk } from '#shell/map/walk';
import { amountOf, DuVuAttrKind, draught, expFor, learnt, levelOf } from '../attributes.ts';
import { DuVuEvents } from '../DuVuEvents.ts';
import type { DuVuPlayer, GameUI } from '../ui/GameDuVu.gen.ts';
import { DuVuPlayerAct, DuVuSkillType, reachOf, stances } from './acts.ts';
import { Charge } from './Charge.ts';
import { holdPose } from './holdPose.ts';
import { showBlow, showQuake, showRise } from './showBlow.ts';

/** Pixels a step. */
const SPEED = 4;
const DASH = { speed: 24, ms: 180, energy: 20 } as const;
/** So long after a stroke the next one belongs to the same combo. */
const COMBO_MS = 1500;
const STROKE_PX = 100;
const AROUND_PX = 150;
const WHIRL = { hits: 4, everyMs: 100, part: 0.4 } as const;
const STUN = { mana: 20, cooldownMs: 10_000 } as const;
const ARMOUR = { cooldownMs: 180_000, lets: 0.5 } as const;
/** How long a charged blow lies where it has hit, and how much longer with each level. */
const WEIGHT_MS = { least: 90, perLevel: 25 } as const;
const MOST_LEVELS = 4;
/** How much faster a blow is that has hit already. */
const HASTE = 2.2;

type Buttons = Pick<
  GameUI,
  'm_gunBtn' | 'm_gunAtkBtn' | 'm_SXComp' | 'm_barLv' | 'm_hlBtn' | 'm_langBtn' | 'm_dsBtn'
>;

/** The fighter with his staff. His life, his charge and what cools down are kept where they are shown. */
export class DuVuPlayerScript extends Script<DuVuPlayer> {
  /** The walls of the map on which he is. */
  m_walls: readonly Box[] = [];

  private readonly figure = new Figure('DuVu/player');
  private readonly charge: Charge;
  /** A stroke or a part of a charged blow that must be seen to its end. */
  private m_nowAct: string | null = null;
  /** Where the stick leads. */
  private m_angle: number | null = null;
  private readonly m_speed = { x: 0, y: 0 };
  private m_isTuJin = false;
  private holdsCharge = false;

  private m_atkIndex = 0;
  private m_atkIndexMax = 2;
  private m_comboTime = 0;

  private m_atk = 0;
  private m_def = 0;
  /** By the millisecond. */
  private m_energyRecover = 0;
  private m_huluNum = 0;
  private draughts = 0;
  private m_addExp = 1;
  private m_armorTime = 0;
  private safeTime = 0;
  private m_isOver = false;
  /** How many foes the blow that is landing has hurt. */
  private struck = 0;

  constructor(private readonly hud: Buttons) {
    super();
    this.charge = new Charge(hud.m_gunBtn, () => showRise(this.owner));
  }

  override awake(): void {
    const { hud } = this;
    this.owner.m_sk.addChild(this.figure);
    for (const button of [hud.m_gunBtn, hud.m_gunAtkBtn]) button.m_gun.selectedIndex = 0;
    for (const button of [hud.m_langBtn, hud.m_dsBtn]) button.m_zz.fillAmount = 0;
    this.showLevel();
    hud.m_barLv.value = GameData.inst.duvuExp;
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
    const { x, y } = this.m_speed;
    if (x || y) walk(this.owner, x, y, this.m_walls);
    this.charge.update();
    this.recover(ms);
    this.m_comboTime -= ms;
    if (this.m_comboTime <= 0) this.m_atkIndex = 0;
  }

  private get isFree(): boolean {
    return this.m_nowAct === null;
  }

  private get walks(): boolean {
    return this.m_speed.x !== 0 || this.m_speed.y !== 0;
  }

  private get facing(): number {
    return Math.sign(this.owner.scaleX) || 1;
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
      const next = this.charge.moveOn(this.walks);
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
    this.figure.play(this.walks ? DuVuPlayerAct.Move : DuVuPlayerAct.Idle);
  }

  // ---- Ways

  private onMove(angle: number): void {
    if (this.m_isTuJin) return;
    this.m_angle = angle === RELEASED ? null : angle;
    const mayWalk = this.charge.isIdle || this.charge.stance === DuVuSkillType.SkillPG;
    this.go(mayWalk ? SPEED : 0);
    this.showGait();
  }

  private go(speed: number): void {
    const { m_angle, m_speed, owner } = this;
    m_speed.x = m_angle === null ? 0 : speed * Math.cos(m_angle);
    m_speed.y = m_angle === null ? 0 : speed * Math.sin(m_angle);
    // The cosine of straight up is not quite 0.
    if (Math.abs(m_speed.x) > 0.01) owner.scaleX = Math.sign(m_speed.x);
  }

  private onTuJin(): void {
    const { m_barQ } = this.hud.m_SXComp;
    if (!this.isFree || this.m_isTuJin || m_barQ.value < DASH.energy) return;
    m_barQ.value -= DASH.energy;
    SoundMgr.instance.playSound('DuVu/tuijin');
    this.m_isTuJin = true;
    this.m_angle ??= this.facing > 0 ? 0 : Math.PI;
    this.go(DASH.speed);
    this.showGait();
    gameClock.once(DASH.ms, this, this.endDash);
  }

  private endDash(): void {
    this.m_isTuJin = false;
    this.m_angle = null;
    this.go(0);
    this.showGait();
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
    return this.attack(damage, { x: this.facing > 0 ? x : x - width, y: y - height, width, height });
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
    else if (this.isFree && !this.m_isTuJin) this.beginCharge();
  }

  private beginCharge(): void {
    this.act(this.charge.begin(this.walks));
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

  // ---- What he has learnt

  private initAttributes(): void {
    const { m_SXComp, m_langBtn, m_dsBtn } = this.hud;
    const bars = [
      [m_SXComp.m_barH, DuVuAttrKind.HP],
      [m_SXComp.m_barM, DuVuAttrKind.MaNA],
      [m_SXComp.m_barQ, DuVuAttrKind.Energy],
    ] as const;
    for (const [bar, kind] of bars) {
      bar.max = amountOf(kind);
      bar.value = bar.max;
    }
    this.m_atk = amountOf(DuVuAttrKind.Atk);
    this.m_def = amountOf(DuVuAttrKind.Def);
    this.m_energyRecover = amountOf(DuVuAttrKind.EnergySpeed) / 1000;
    this.m_huluNum = amountOf(DuVuAttrKind.HuluNum);
    this.m_addExp = 1 + amountOf(DuVuAttrKind.ExpAdd);
    this.fillGourd(this.m_huluNum);
    const combo = levelOf(DuVuAttrKind.GunQing);
    this.m_atkIndexMax = combo >= 3 ? 4 : combo >= 1 ? 3 : 2;
    this.charge.learn();
    m_langBtn.visible = levelOf(DuVuAttrKind.Armor) > 0;
    m_dsBtn.visible = levelOf(DuVuAttrKind.Stun) > 0;
  }

  /** One gain is worth one level at most; what is over counts for the next. */
  private onAddExp(exp: number): void {
    const { m_barLv } = this.hud;
    const save = GameData.inst;
    m_barLv.value += exp * this.m_addExp;
    const isEnough = m_barLv.value >= m_barLv.max;
    if (isEnough) {
      m_barLv.value -= m_barLv.max;
      save.duvuLevel++;
      save.duvuSkillPoint++;
      this.showLevel();
    }
    save.duvuExp = m_barLv.value;
    if (isEnough) EventBus.Send(EventNames.MVC_UP_LEVEL);
  }

  private showLevel(): void {
    const { m_barLv } = this.hud;
    m_barLv.m_lv.text = `等级 ${GameData.inst.duvuLevel}`;
    m_barLv.max = expFor(GameData.inst.duvuLevel);
  }

  // ---- Gourd and spells

  private fillGourd(draughts: number): void {
    this.draughts = draughts;
    this.hud.m_hlBtn.m_zz.fillAmount = draughts / this.m_huluNum;
  }

  private onUseHulu(): void {
    if (this.draughts < 1 || this.m_isOver) return;
    this.fillGourd(this.draughts - 1);
    const { m_barH, m_barM } = this.hud.m_SXComp;
    const { hp, mana } = draught();
    const healed = Math.min(hp, m_barH.max - m_barH.value);
    m_barH.value += healed;
    m_barM.value = Math.min(m_barM.max, m_barM.value + mana);
    SoundMgr.instance.playSound('DuVu/hulu');
    if (this.owner.parent) showDamage(this.owner.parent, this.owner, healed, 'healed');
  }

  private onUseSkill(skill: number): void {
    const { m_langBtn, m_dsBtn, m_SXComp } = this.hud;
    if (skill === 1 && m_langBtn.m_zz.fillAmount <= 0) {
      m_langBtn.m_zz.fillAmount = 1;
      this.m_armorTime = (30 + 5 * levelOf(DuVuAttrKind.Armor)) * 1000;
      SoundMgr.instance.playSound('DuVu/dingshen');
    }
    if (skill === 2 && m_dsBtn.m_zz.fillAmount <= 0 && m_SXComp.m_barM.value >= STUN.mana) {
      m_SXComp.m_barM.value -= STUN.mana;
      m_dsBtn.m_zz.fillAmount = 1;
      SoundMgr.instance.playSound('DuVu/dingshen');
      const ms = (1 + 0.5 * levelOf(DuVuAttrKind.Stun)) * 1000;
      EventBus.Send(EventNames.MVC_USE_SKILL_SUCCESS, [ms]);
    }
  }

  private recover(ms: number): void {
    const { m_SXComp, m_langBtn, m_dsBtn } = this.hud;
    const { m_barQ } = m_SXComp;
    m_barQ.value = Math.min(m_barQ.max, m_barQ.value + this.m_energyRecover * ms);
    m_langBtn.m_zz.fillAmount = Math.max(0, m_langBtn.m_zz.fillAmount - ms / ARMOUR.cooldownMs);
    m_dsBtn.m_zz.fillAmount = Math.max(0, m_dsBtn.m_zz.fillAmount - ms / STUN.cooldownMs);
    this.m_armorTime -= ms;
    this.safeTime -= ms;
    this.owner.m_gzsk.visible = this.m_armorTime > 0 || this.safeTime > 0;
  }

  // ---- Being hit

  private onBullet(isFromPlayer: boolean, damage: number, area: Box): void {
    const { owner } = this;
    if (isFromPlayer || this.m_isOver || this.safeTime > 0 || !overlap(area, owner.boundsInParent())) return;
    const { m_barH } = this.hud.m_SXComp;
    const lost = damage * (1 - this.m_def) * (this.m_armorTime > 0 ? ARMOUR.lets : 1);
    m_barH.value -= lost;
    SoundMgr.instance.playSound('DuVu/shouji');
    if (owner.parent) showDamage(owner.parent, owner, lost, 'lost');
    EventBus.Send(DuVuEvents.MVC_DUVU_TREMBLE, [lost / m_barH.max]);
    if (m_barH.value > 0) return;
    m_barH.value = 0;
    this.m_isOver = true;
    EventBus.Send(EventNames.MVC_RELIFE_WND);
  }

  /** Nothing hurts him for a while. */
  protect(ms: number): void {
    this.safeTime = ms;
  }

  private onRelife(): void {
    const { m_barH } = this.hud.m_SXComp;
    this.m_isOver = false;
    m_barH.value = m_barH.max;
    this.fillGourd(this.m_huluNum);
  }
}
