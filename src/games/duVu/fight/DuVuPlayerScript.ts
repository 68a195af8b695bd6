import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { Box } from '#engine';
import { Script } from '#engine';
import { Figure } from '#shell/Figure';
import { overlap } from '#shell/map/boxes';
import { DuVuEvents } from '../DuVuEvents.ts';
import type { DuVuPlayer, GameUI } from '../ui/GameDuVu.gen.ts';
import { Charge } from './Charge.ts';
import type { ComboMove } from './Combo.ts';
import { Combo } from './Combo.ts';
import { Experience } from './Experience.ts';
import { holdPose } from './holdPose.ts';
import { PlayerMovement } from './PlayerMovement.ts';
import { StaffAttacks } from './StaffAttacks.ts';
import { showHpChange } from './showHpChange.ts';
import { showChargeEffect } from './staffEffects.ts';
import { DuVuPlayerAct, DuVuSkillType } from './stances.ts';
import { Spell, Vitals } from './Vitals.ts';

const DASH_ENERGY_COST = 20;
/** How long the player holds the pose after a charged attack: at charge level 0, and in addition for each level. */
const SMASH_POSE_MS = { base: 90, perLevel: 25 } as const;
const COMBO_ANIMATIONS = {
  blow: { animation: DuVuPlayerAct.Atk, playbackRate: 1 },
  whirl: { animation: DuVuPlayerAct.GunHua, playbackRate: 1 },
  // The damage of this move is done at once, so its animation is played faster.
  quake: { animation: DuVuPlayerAct.GunPi, playbackRate: 2.2 },
} as const satisfies Record<ComboMove, object>;

type PlayerHud = Pick<
  GameUI,
  'm_gunBtn' | 'm_gunAtkBtn' | 'm_SXComp' | 'm_barLv' | 'm_hlBtn' | 'm_langBtn' | 'm_dsBtn'
>;

/** The player with the staff. Handles the joystick, the buttons and hits, and plays one animation after the other. */
export class DuVuPlayerScript extends Script<DuVuPlayer> {
  /** The walls of the current map. */
  walls: readonly Box[] = [];

  private readonly figure = new Figure('DuVu/player');
  private movement!: PlayerMovement;
  private attacks!: StaffAttacks;
  private readonly combo = new Combo();
  private readonly charge: Charge;
  private readonly vitals: Vitals;
  private readonly experience: Experience;
  /** Whether an attack, or a part of a charged one, is playing. It has to end before the next one can start. */
  private isActing = false;
  private isChargeHeld = false;

  constructor(private readonly hud: PlayerHud) {
    super();
    this.charge = new Charge(hud.m_gunBtn, () => showChargeEffect(this.owner));
    this.vitals = new Vitals(hud);
    this.experience = new Experience(hud.m_barLv);
  }

  override awake(): void {
    this.movement = new PlayerMovement(this.owner);
    this.attacks = this.owner.addScript(new StaffAttacks());
    this.owner.m_sk.addChild(this.figure);
    this.showStance();
    this.applyUpgrades();
    this.listenToEvents();
  }

  private showStance(): void {
    const { m_gunBtn, m_gunAtkBtn } = this.hud;
    for (const button of [m_gunBtn, m_gunAtkBtn]) button.m_gun.selectedIndex = this.charge.stance;
  }

  private listenToEvents(): void {
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onMove);
    EventBus.On(EventNames.MVC_ATK_NORMAL, this, this.onAtkNormal);
    EventBus.On(EventNames.MVC_ATK_SKILL, this, this.onAtkSkill);
    EventBus.On(EventNames.MVC_CHANGE_SKILL, this, this.onChangeSkill);
    EventBus.On(EventNames.MVC_MALOADD_EXP, this, this.onAddExp);
    EventBus.On(EventNames.MVC_CLOSE_SKILLWIN, this, this.applyUpgrades);
    EventBus.On(EventNames.MVC_ATK_TUIJIN, this, this.onTuJin);
    EventBus.On(EventNames.MVC_USE_HULU, this, this.onUseHulu);
    EventBus.On(EventNames.MVC_CREATE_BULLET, this, this.onBullet);
    EventBus.On(EventNames.MVC_MALORELIFE, this, this.onRelife);
    // On each new map, the player is healthy again.
    EventBus.On(EventNames.MVC_CHANGE_MAP, this, this.onRelife);
    EventBus.On(EventNames.MVC_USE_SKILL, this, this.onUseSkill);
  }

  override update(ms: number): void {
    this.movement.update(ms, this.walls);
    this.charge.update();
    this.combo.update(ms);
    this.vitals.update(ms);
    this.owner.m_gzsk.visible = this.vitals.isShielded;
  }

  // ---- Animation

  /** Plays an animation that can't be interrupted. */
  private playAction(action: string, playbackRate = 1): void {
    this.isActing = true;
    this.figure.playbackRate = playbackRate;
    this.figure.play(action, false, () => this.onActionEnd());
  }

  /** Continues a charged attack. After it, a new one begins if the button is held. */
  private onActionEnd(): void {
    this.isActing = false;
    if (!this.charge.isIdle && this.continueCharge()) return;
    if (this.isChargeHeld) this.beginCharge();
    else this.playWalkOrIdle();
  }

  /** Plays the next animation of a charged attack and returns true. If there is none left, the attack hits. */
  private continueCharge(): boolean {
    const nextAnimation = this.charge.beginNextPhase(this.movement.isWalking);
    if (nextAnimation === null) {
      this.smash();
      return false;
    }
    this.playAction(nextAnimation);
    return true;
  }

  private playWalkOrIdle(): void {
    if (this.isActing) return;
    this.figure.playbackRate = 1;
    this.figure.play(this.movement.isWalking ? DuVuPlayerAct.Move : DuVuPlayerAct.Idle);
  }

  // ---- Movement

  private onMove(angle: number): void {
    const canWalkWhileCharging = this.charge.stance === DuVuSkillType.SkillPG;
    this.movement.steer(angle, this.charge.isIdle || canWalkWhileCharging);
    this.playWalkOrIdle();
  }

  private onTuJin(): void {
    if (this.isActing || this.movement.isDashing) return;
    const hadEnoughEnergy = this.vitals.spendEnergy(DASH_ENERGY_COST);
    if (!hadEnoughEnergy) return;
    SoundMgr.instance.playSound('DuVu/tuijin');
    this.movement.dash();
  }

  // ---- Attacks

  /** Plays the next move of the combo. Its name is also the name of its method in `StaffAttacks`. */
  private onAtkNormal(): void {
    if (this.isActing) return;
    SoundMgr.instance.playSound('DuVu/gongji');
    const move = this.combo.nextMove();
    const { animation, playbackRate } = COMBO_ANIMATIONS[move];
    this.playAction(animation, playbackRate);
    this.attacks[move]();
    this.charge.addChargeForAttack();
  }

  /** If the button is pressed during an attack, charging starts when that attack ends. */
  private onAtkSkill(isPressed: boolean): void {
    this.isChargeHeld = isPressed;
    if (!isPressed) this.charge.release();
    else if (!this.isActing) this.beginCharge();
  }

  private beginCharge(): void {
    this.playAction(this.charge.startCharging(this.movement.isWalking));
  }

  private onChangeSkill(stance: DuVuSkillType): void {
    this.charge.stance = stance;
  }

  private smash(): void {
    const { stance, level } = this.charge;
    this.attacks.smash(stance, level);
    this.charge.reset();
    holdPose(this.figure, SMASH_POSE_MS.base + level * SMASH_POSE_MS.perLevel);
  }

  // ---- Levels and upgrades

  private applyUpgrades(): void {
    for (const component of [this.vitals, this.charge, this.attacks, this.combo]) component.applyUpgrades();
  }

  private onAddExp(exp: number): void {
    if (this.experience.addExperience(exp)) EventBus.Send(EventNames.MVC_UP_LEVEL);
  }

  // ---- Gourd and spells

  private onUseHulu(): void {
    const healedHp = this.vitals.drinkFromGourd();
    if (healedHp === null) return;
    SoundMgr.instance.playSound('DuVu/hulu');
    showHpChange(this.owner, healedHp, 'healed', this.owner);
  }

  /** Casts a spell if it is ready. For the stun, the enemies get an event. */
  private onUseSkill(spell: Spell): void {
    const hasCastArmour = spell === Spell.Armour && this.vitals.castArmour();
    const stunMs = spell === Spell.Stun ? this.vitals.castStun() : 0;
    if (hasCastArmour || stunMs > 0) SoundMgr.instance.playSound('DuVu/dingshen');
    if (stunMs > 0) EventBus.Send(EventNames.MVC_USE_SKILL_SUCCESS, [stunMs]);
  }

  // ---- Hits and revival

  /** An attack has hit an area. The player takes damage if they are in it. */
  private onBullet(isFromPlayer: boolean, damage: number, area: Box): void {
    if (isFromPlayer || !overlap(area, this.owner.boundsInParent())) return;
    const damageTaken = this.vitals.takeDamage(damage);
    if (!damageTaken) return;
    SoundMgr.instance.playSound('DuVu/shouji');
    showHpChange(this.owner, damageTaken, 'lost', this.owner);
    const lostHpShare = damageTaken / this.hud.m_SXComp.m_barH.max;
    EventBus.Send(DuVuEvents.MVC_DUVU_TREMBLE, [lostHpShare]);
    if (this.vitals.isDead) EventBus.Send(EventNames.MVC_RELIFE_WND);
  }

  makeInvulnerable(ms: number): void {
    this.vitals.makeInvulnerable(ms);
  }

  private onRelife(): void {
    this.vitals.revive();
  }
}
