/*
 * Turns joystick angles and attack touches into the player's walking and strikes, and turns
 * monster events into damage, healing, death and experience. Input arrives through the EventBus,
 * and hits, lost health and experience go out through it. The health bar itself stores the current
 * health, so being alive is read from its value, just as walking is read from the speed. The row
 * in `level` is a copy for the current level, so it has to be read again when the level in
 * GameData rises. Healing and reviving are timed with gameClock.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ZaRUDMonster, ZaRUDRole } from '#core/rows/zaRUD';
import { SoundMgr } from '#core/SoundMgr';
import type { Box } from '#engine';
import { clamp, gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { horizontalPartOf, RELEASED } from '#shell/controls/joystickAngle';
import { playEffectOnce } from '#shell/effects/playEffectOnce';
import { WindowMgr } from '#shell/window/WindowMgr';
import { PetTrail } from './PetTrail.ts';
import { RoleFigure } from './RoleFigure.ts';
import { attackOf, currentRoleRow } from './role.ts';
import type { Role } from './ui/GameZaRUD.gen.ts';
import { RisingLabel } from './ui/GameZaRUD.gen.ts';
import { DeathWnd } from './windows/DeathWnd.ts';
import { ZaRudEventTag } from './ZaRudEventTag.ts';

/**
 * This is the upper left corner, not the feet: a player of 80 by 116 stands with the feet at (940,
 * 1216).
 */
const START_POSITION = { x: 900, y: 1100 } as const;
/**
 * Added once per update, not scaled by elapsed time.
 */
const SPEED_PX_PER_STEP = 5;
const ATTACK_COOLDOWN_MS = 500;
const HEALING_DELAY_MS = 3000;
const REVIVE_DELAY_MS = 1000;
/** Distance above the player at which the level-up text starts, so that it doesn't cover damage numbers. */
const LEVEL_UP_TEXT_OFFSET_PX = 120;

/** Controls the player: walking, attacks, damage and levels. */
export class ZaRudPlayerScript extends Script<Role> {
  private level = currentRoleRow();
  private attackFactor = 1;
  /**
   * Read when health is restored, so a change reaches the bar with the next full restore and not
   * at once.
   */
  private hpFactor = 1;
  private readonly speed = { x: 0, y: 0 };
  /**
   * Negative infinity lets the first attack pass at any clock time.
   */
  private lastAttackAt = Number.NEGATIVE_INFINITY;
  private readonly petTrail = new PetTrail();
  private figure!: RoleFigure;

  constructor(private readonly map: Pick<Box, 'width' | 'height'>) {
    super();
  }

  /**
   * The order matters: applyLevel needs the figure, and the pets' path starts at the feet, whose
   * position depends on the size that applyLevel sets. Listening starts when all of this is ready.
   */
  override awake(): void {
    this.owner.zIndex = 1;
    this.figure = this.owner.m_sk.addScript(new RoleFigure(() => this.isWalking));
    this.returnToStart();
    this.applyLevel();
    this.petTrail.initPath(this.feetX, this.feetY);
    this.setPet();
    this.listenToEvents();
    this.sendLevelAndExp();
  }

  private listenToEvents(): void {
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_ZARUD_TOUCH_ATTACK, this, this.onTouchAttack);
    EventBus.On(EventNames.MVC_ZARUD_MONSTER_DEAD, this, this.onMonsterDead);
    EventBus.On(EventNames.MVC_ZARUD_MONSTER_ATTACK, this, this.onMonsterAttack);
    EventBus.On(EventNames.MVC_ZARUD_PET_CHANGE, this, this.setPet);
    EventBus.On(EventNames.MVC_ZARUD_EVENT_STATE_CHANGE, this, this.onEventStateChange);
  }

  /** The pets follow only while the player walks. */
  override update(): void {
    // The origin is the upper left corner, so the upper limit is reduced by the player's size: on
    // a map 3000 wide, a player 80 wide stops at x 2920. The axes are clamped separately, so the
    // player slides along an edge.
    const { owner, speed, map } = this;
    if (!this.isWalking) return;
    owner.moveTo(
      clamp(owner.x + speed.x, 0, map.width - owner.width),
      clamp(owner.y + speed.y, 0, map.height - owner.height),
    );
    this.petTrail.followPath(this.feetX, this.feetY);
  }

  private get feetX(): number {
    return this.owner.x + this.owner.width / 2;
  }

  private get feetY(): number {
    return this.owner.y + this.owner.height;
  }

  private get isAlive(): boolean {
    return this.owner.m_hpBar.value > 0;
  }

  private get isWalking(): boolean {
    return this.speed.x !== 0 || this.speed.y !== 0;
  }

  // ---- Values of the current level

  /** Shows the figure of the current level and plays its sound. */
  private applyLevel(): void {
    // Health is left alone here. Callers restore it themselves.
    const { Icon, Sound, Width, Height } = this.level;
    this.playSound(Sound);
    this.owner.setSize(Width, Height);
    this.figure.changeFigure(Icon);
    this.figure.playRunOrStand();
  }

  private heal(): void {
    this.restoreAllHp();
    this.owner.m_heal.play();
  }

  private restoreAllHp(): void {
    const { m_hpBar } = this.owner;
    // The maximum comes first, because the value is copied from it. Hp 100 with factor 2 fills the
    // bar to 200.
    m_hpBar.max = this.level.Hp * this.hpFactor;
    m_hpBar.value = m_hpBar.max;
  }

  private returnToStart(): void {
    this.owner.moveTo(START_POSITION.x, START_POSITION.y);
    this.restoreAllHp();
  }

  private setPet(): void {
    if (this.owner.parent) this.petTrail.showCarriedPets(this.owner.parent);
  }

  /** `state` is 1 while a boost is running, and 0 otherwise. A boost doubles the value. */
  private onEventStateChange(tag: ZaRudEventTag, state: number): void {
    console.log('onEventStateChange', tag, state);
    // State 1 gives factor 2, and state 0 gives factor 1 again.
    if (tag === ZaRudEventTag.Atk) this.attackFactor = state + 1;
    else if (tag === ZaRudEventTag.Hp) this.hpFactor = state + 1;
  }

  // ---- Walking and attacking

  private onJoystickMove(angle: number): void {
    if (!this.isAlive) return;
    // RELEASED is a marker and not a direction, so it is sorted out before any cosine is taken.
    if (angle === RELEASED) this.stopWalking();
    else this.walkTowards(angle);
    // The figure asks isWalking through its callback, so the speed must already be updated.
    this.figure.updateMovementAnimation();
  }

  private walkTowards(angle: number): void {
    this.speed.x = Math.cos(angle) * SPEED_PX_PER_STEP;
    this.speed.y = Math.sin(angle) * SPEED_PX_PER_STEP;
    // The sign of speed.x wouldn't do: Math.cos(Math.PI / 2) is about 6e-17, which counts as a
    // step to the right.
    const direction = Math.sign(horizontalPartOf(angle));
    // The player keeps facing the same side when walking straight up or down.
    if (direction) this.owner.m_sk.scaleX = direction;
  }

  private stopWalking(): void {
    this.speed.x = 0;
    this.speed.y = 0;
  }

  /** Called in every step while the button is held, so a cooldown limits the attacks. */
  private onTouchAttack(): void {
    const now = Math.round(gameClock.now);
    // After an attack at 1000, a call at 1500 is still refused and one at 1501 passes. Refused
    // calls don't prolong the cooldown, because the time is stored after this check.
    const isCoolingDown = now - this.lastAttackAt <= ATTACK_COOLDOWN_MS;
    if (isCoolingDown || !this.isAlive) return;
    this.lastAttackAt = now;
    this.playSound(this.level.AtkSound);
    this.figure.playAttack();
    const damage = attackOf(this.level) * this.attackFactor;
    EventBus.Send(EventNames.MVC_ZARUD_PLAYER_ATTACK, [this.owner.boundsInParent(), damage]);
  }

  // ---- Taking damage

  /** Without another hit, the player heals completely after a while. */
  private onMonsterAttack(damage: number): void {
    const { owner } = this;
    if (!this.isAlive) return;
    owner.m_hpBar.value = Math.max(0, owner.m_hpBar.value - damage);
    this.playSound('hurt');
    EventBus.Send(EventNames.MVC_ZARUD_SUB_HP, [this.feetX, owner.y, damage, owner]);
    // Restarts the wait with this hit. Without it, an earlier timer could refill the bar in the
    // middle of a fight, or bring a dead player back to life before revive.
    gameClock.clear(this, this.heal);
    if (this.isAlive) gameClock.once(HEALING_DELAY_MS, this, this.heal);
    else this.die();
  }

  /**
   * The speed must be zeroed, because update doesn't ask whether the player is alive and would let
   * the body slide on. Until revive refills the bar, moves, attacks and hits are ignored.
   */
  private die(): void {
    this.stopWalking();
    this.figure.playDeath();
    gameClock.once(REVIVE_DELAY_MS, this, this.revive);
  }

  private revive(): void {
    this.returnToStart();
    this.figure.playRunOrStand();
    WindowMgr.Instance.openWindow(DeathWnd);
  }

  // ---- Levelling up

  /** At the last level, there is no more experience to gain. */
  private onMonsterDead({ Exp }: ZaRUDMonster): void {
    const { UpExp: expToLevelUp } = this.level;
    if (!expToLevelUp) return;
    const exp = GameData.inst.zaRUDExp + Exp;
    // With 90 points, a gain of 30 and 100 needed, the level rises and 20 points remain. One kill
    // raises the level once at most.
    if (exp >= expToLevelUp) this.levelUp(exp - expToLevelUp);
    else GameData.inst.zaRUDExp = exp;
    this.sendLevelAndExp();
  }

  /** The remaining experience already counts for the new level. */
  private levelUp(remainingExp: number): void {
    const oldLevel = this.level;
    GameData.inst.zaRUDLevel++;
    GameData.inst.zaRUDExp = remainingExp;
    // currentRoleRow takes no argument, so the saved level has to be raised before this call. The
    // steps below then use the new row.
    this.level = currentRoleRow();
    this.owner.m_up.play();
    this.applyLevel();
    this.restoreAllHp();
    this.showLevelUpGains(oldLevel);
  }

  /** Shows how much stronger the player is than at the old level. */
  private showLevelUpGains(oldLevel: ZaRUDRole): void {
    const { level, owner } = this;
    const label = RisingLabel.createInstance();
    // Compares the plain rows, so running boosts don't change the numbers: Atk 12 after 10 shows
    // +2.
    label.text = `攻击+${level.Atk - oldLevel.Atk} 生命+${level.Hp - oldLevel.Hp}`;
    label.zIndex = owner.zIndex;
    if (owner.parent)
      playEffectOnce(owner.parent, label, this.feetX, owner.y - LEVEL_UP_TEXT_OFFSET_PX, label.m_t0);
  }

  private sendLevelAndExp(): void {
    EventBus.Send(EventNames.MVC_ZARUD_EXP_CHANGE, [this.level, GameData.inst.zaRUDExp]);
  }

  private playSound(name: string): void {
    SoundMgr.instance.playSound(`ZaRUD/${name}`);
  }
}
