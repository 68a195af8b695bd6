import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import type { DisplayObject, PointerEvent } from '#engine';
import { gameClock, input, Script, stage } from '#engine';
import { storedNumbers } from '#savedata/stored';
import { keyCodeOf } from '#shell/controls/keys';
import { UIHelper } from '#shell/UIHelper';
import type { VillagerSkillBtn } from '../ui/Game.gen.ts';
import type { VillagerPlayerScript } from './fighters/VillagerPlayerScript.ts';
import { SkillId } from './SkillId.ts';
import type { SkillEntry } from './skillEntry.ts';

/** Maximum distance of the knob from the centre of the button. */
const MAX_KNOB_DISTANCE_PX = 85;
/** The player aims only if the finger has moved at least this far. Shorter movements count as a tap. */
const MIN_AIM_DRAG_PX = 14;
const EGG_THROW_INTERVAL_MS = 200;

/** Ids of the skills that the player has used in any duel. */
const usedSkillIds = storedNumbers('villagerDuel.usedSkills');

export const SKILL_KEYS = ['K', 'L', 'I', 'U'] as const;

/** The button of a skill. The player taps it, or presses and drags it to aim. After that, it has to cool down. */
export class SkillButton extends Script<VillagerSkillBtn> {
  private fingerId = 0;
  private pressPosition: PointData = { x: 0, y: 0 };
  /** Null if the player hasn't aimed. The skill then goes in the direction that the villager faces. */
  private aimAngle: number | null = null;
  private remainingCooldownS = 0;
  hasNeverBeenUsed = false;

  constructor(
    readonly skill: SkillEntry,
    private readonly key: (typeof SKILL_KEYS)[number],
    private readonly player: VillagerPlayerScript,
    /** Receives the events of all fingers, also outside the button. */
    private readonly screen: DisplayObject,
  ) {
    super();
  }

  /** Shows the skill, which is ready at the start of a duel. */
  override awake(): void {
    const { owner, skill } = this;
    this.hasNeverBeenUsed = !usedSkillIds.value.includes(skill.skillId);
    if (skill.icon) owner.icon = UIHelper.getIconResource(skill.icon);
    owner.m_skillNumTF.text = skill.count > 0 ? `${skill.count}` : '';
    this.isAiming = false;
    this.isReady = true;
    gameClock.loop(1000, this, this.onSkillCdTick);
  }

  get isReady(): boolean {
    return this.owner.m_time.selectedPage === 'ready';
  }
  private set isReady(isReady: boolean) {
    this.owner.m_time.selectedPage = isReady ? 'ready' : 'cooling';
  }

  private get isAiming(): boolean {
    return this.owner.m_Cpoint.selectedPage === 'on';
  }
  private set isAiming(isAiming: boolean) {
    this.owner.m_Cpoint.selectedPage = isAiming ? 'on' : 'off';
  }

  // ---- Aiming with a finger

  /** Starts to aim. A skill without a direction waits for the click instead. */
  override pointerDown(event: PointerEvent): void {
    const { skill, screen } = this;
    if (!skill.isAimed || !this.isReady || gameClock.paused) return;
    this.fingerId = event.id;
    this.pressPosition = { x: event.x, y: event.y };
    screen.listen('pointerMove', this, this.onFxMove);
    screen.listen('pointerUp', this, this.onFxUp);
    if (this.isEggSkill) this.startThrowingEggs();
    else this.startAiming();
  }

  private get isEggSkill(): boolean {
    return this.skill.skillId === SkillId.Egg;
  }

  /** Throws eggs until the finger or key is released. In the meantime, the player can aim. */
  private startThrowingEggs(): void {
    this.startAiming();
    gameClock.loop(EGG_THROW_INTERVAL_MS, this, this.sendBullet);
  }

  /** Shows the knob and the arrow for aiming. */
  private startAiming(): void {
    const { owner } = this;
    this.aimAngle = null;
    this.isAiming = true;
    owner.m_aimPoint.position.copyFrom(owner.pivot);
    this.aimArrow.visible = true;
  }

  /**
   * Whether a finger controls the aim. Fingers in the left third of the screen move the joystick. Other fingers count
   * only if the first one is no longer down.
   */
  private isAimingFinger({ id, x }: PointerEvent): boolean {
    const isRightOfJoystick = x > stage.width / 3;
    const isFirstFinger = id === this.fingerId;
    return isRightOfJoystick && (isFirstFinger || !input.isPointerDown(this.fingerId));
  }

  /** A finger has moved. */
  private onFxMove(event: PointerEvent): void {
    const { aimAngle, pressPosition } = this;
    const movedPx = Utils.GetDistance(event.x, event.y, pressPosition.x, pressPosition.y);
    const couldBeTap = aimAngle === null && movedPx < MIN_AIM_DRAG_PX;
    if (!couldBeTap && this.isAimingFinger(event)) this.aimAtFinger(event);
  }

  /** Turns the arrow and moves the knob in the direction of a finger. */
  private aimAtFinger({ x, y }: PointerEvent): void {
    const { pivot: middle, m_aimPoint: knob } = this.owner;
    const finger = this.owner.toLocal({ x, y });
    const fingerDistance = Utils.GetDistance(finger.x, finger.y, middle.x, middle.y);
    const knobDistance = Math.min(MAX_KNOB_DISTANCE_PX, fingerDistance);
    const angle = Utils.GetAngle(finger.x, finger.y, middle.x, middle.y);
    knob.moveTo(middle.x + Math.cos(angle) * knobDistance, middle.y + Math.sin(angle) * knobDistance);
    this.aimAngle = angle;
  }

  /** The arrow at the player's villager that shows the direction of the skill. */
  private get aimArrow(): DisplayObject {
    return this.player.owner.m_jt;
  }

  override update(): void {
    if (this.isAiming) this.aimArrow.rotation = (this.aimAngle ?? this.player.defaultAimAngle) + Math.PI / 2;
  }

  /** The finger is lifted: uses the skill in this direction. */
  private onFxUp(event: PointerEvent): void {
    if (this.isAimingFinger(event)) this.finishAiming();
  }

  private finishAiming(): void {
    this.stopAiming();
    this.useSkill();
  }

  /** If the skill can't be used now, it stays ready. */
  private useSkill(): void {
    if (!this.player.canUseSkill(this.skill.skillId)) return;
    this.sendBullet();
    this.startCooldown();
  }

  private stopAiming(): void {
    const { screen } = this;
    this.isAiming = false;
    screen.unlisten('pointerMove', this, this.onFxMove);
    screen.unlisten('pointerUp', this, this.onFxUp);
    this.aimArrow.visible = false;
    gameClock.clear(this, this.sendBullet);
  }

  /** Tells the player's villager to use the skill, whether or not it is a projectile. */
  private sendBullet(): void {
    const { skillId } = this.skill;
    EventBus.Send(EventNames.MVC_ATK_DOWN, this.aimAngle === null ? [skillId] : [skillId, this.aimAngle]);
  }

  // ---- Tapping, or using the key

  /** Uses the skill in the direction that the villager faces. If the key of the egg skill is held, eggs start to fly. */
  override click(): void {
    if (this.isAiming) return;
    // A click also follows after aiming. Then the skill is already cooling down.
    if (!this.isReady) return;
    this.aimAngle = null;
    const isKeyHeld = input.isDown(keyCodeOf(this.key));
    if (this.isEggSkill && isKeyHeld) this.startThrowingEggs();
    else this.useSkill();
  }

  /** The player has released the key of the egg skill. */
  override keyUp(code: number): void {
    if (code === keyCodeOf(this.key) && this.isAiming) this.finishAiming();
  }

  // ---- Cooldown

  private startCooldown(): void {
    this.remainingCooldownS = this.skill.cooldownS;
    this.isReady = false;
    this.owner.text = `${this.remainingCooldownS}`;
    if (this.hasNeverBeenUsed) usedSkillIds.value = [...usedSkillIds.value, this.skill.skillId];
    this.hasNeverBeenUsed = false;
  }

  /** Shortens the cooldown by one second. */
  private onSkillCdTick(): void {
    if (this.isReady) return;
    this.remainingCooldownS--;
    this.owner.text = `${this.remainingCooldownS}`;
    if (this.remainingCooldownS <= 0) this.isReady = true;
  }

  override destroy(): void {
    if (!this.owner.disposed) this.stopAiming();
  }
}
