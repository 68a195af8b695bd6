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
import type { SkillEntry } from './skillEntry.ts';
import { EGG_SKILL_ID } from './skillEntry.ts';

/** How far the knob goes from the middle of the button. */
const KNOB_RADIUS_PX = 85;
/** No thumb that taps is quite still: only who drags further aims. */
const MIN_DRAG_PX = 14;
const EGG_INTERVAL_MS = 200;

/** Skills that this player has used, in any duel and with any villager. */
const usedSkills = storedNumbers('villagerDuel.usedSkills');

/** By the slots of the skills. */
export const SKILL_KEYS = ['K', 'L', 'I', 'U'] as const;

/** The button of one skill: tapped, or pressed and dragged to aim; then it cools down. */
export class SkillButton extends Script<VillagerSkillBtn> {
  private fingerId = 0;
  private pressPosition: PointData = { x: 0, y: 0 };
  /** Who does not drag, and who uses the key, sends the skill where the villager looks. */
  private aimAngle: number | null = null;
  private remainingCooldownS = 0;
  /** Whether this player has never used it. */
  isNew = false;

  constructor(
    readonly entry: SkillEntry,
    private readonly key: (typeof SKILL_KEYS)[number],
    private readonly player: VillagerPlayerScript,
    /** Hears every finger. */
    private readonly screen: DisplayObject,
  ) {
    super();
  }

  override awake(): void {
    const { owner, entry } = this;
    this.isNew = !usedSkills.value.includes(entry.skillId);
    if (entry.icon) owner.icon = UIHelper.getIconResource(entry.icon);
    owner.m_skillNumTF.text = entry.count > 0 ? `${entry.count}` : '';
    owner.m_Cpoint.selectedPage = 'off';
    owner.m_time.selectedPage = 'ready';
    gameClock.loop(1000, this, this.onSkillCdTick);
  }

  get isReady(): boolean {
    return this.owner.m_time.selectedPage === 'ready';
  }

  private get isAiming(): boolean {
    return this.owner.m_Cpoint.selectedPage === 'on';
  }

  // ---- Aimed with a finger

  override pointerDown(event: PointerEvent): void {
    const { entry, screen } = this;
    if (!entry.isAimed || !this.isReady || gameClock.paused) return;
    this.fingerId = event.id;
    this.pressPosition = { x: event.x, y: event.y };
    screen.listen('pointerMove', this, this.onFxMove);
    screen.listen('pointerUp', this, this.onFxUp);
    this.startAiming();
  }

  /** Eggs fly from now on, until the aim ends. */
  private startAiming(): void {
    const { owner, entry } = this;
    this.aimAngle = null;
    owner.m_Cpoint.selectedPage = 'on';
    owner.m_aimPoint.position.copyFrom(owner.pivot);
    this.aimArrow.visible = true;
    if (entry.skillId === EGG_SKILL_ID) gameClock.loop(EGG_INTERVAL_MS, this, this.sendBullet);
  }

  /** The left third is for steering. While the finger that aims is down, no other one does. */
  private isAimingFinger({ id, x }: PointerEvent): boolean {
    return x > stage.width / 3 && (id === this.fingerId || !input.isPointerDown(this.fingerId));
  }

  private onFxMove(event: PointerEvent): void {
    const { x: fromX, y: fromY } = this.pressPosition;
    const isTap = this.aimAngle === null && Utils.GetDistance(event.x, event.y, fromX, fromY) < MIN_DRAG_PX;
    if (isTap || !this.isAimingFinger(event)) return;
    const { pivot } = this.owner;
    const { x, y } = this.owner.toLocal({ x: event.x, y: event.y });
    const distance = Math.min(KNOB_RADIUS_PX, Utils.GetDistance(x, y, pivot.x, pivot.y));
    this.aimAngle = Utils.GetAngle(x, y, pivot.x, pivot.y);
    this.owner.m_aimPoint.moveTo(
      pivot.x + Math.cos(this.aimAngle) * distance,
      pivot.y + Math.sin(this.aimAngle) * distance,
    );
  }

  /** Stands at the player and shows where the skill will go. */
  private get aimArrow(): DisplayObject {
    return this.player.owner.m_jt;
  }

  override update(): void {
    if (this.isAiming) this.aimArrow.rotation = (this.aimAngle ?? this.player.defaultAngle) + Math.PI / 2;
  }

  private onFxUp(event: PointerEvent): void {
    if (this.isAimingFinger(event)) this.finishAiming();
  }

  private finishAiming(): void {
    this.stopAiming();
    this.useSkill();
  }

  /** What would do nothing now stays ready. */
  private useSkill(): void {
    if (!this.player.canUse(this.entry.skillId)) return;
    this.sendBullet();
    this.startCooldown();
  }

  private stopAiming(): void {
    const { owner, screen } = this;
    owner.m_Cpoint.selectedPage = 'off';
    screen.unlisten('pointerMove', this, this.onFxMove);
    screen.unlisten('pointerUp', this, this.onFxUp);
    this.aimArrow.visible = false;
    gameClock.clear(this, this.sendBullet);
  }

  private sendBullet(): void {
    const { skillId } = this.entry;
    EventBus.Send(EventNames.MVC_ATK_DOWN, this.aimAngle === null ? [skillId] : [skillId, this.aimAngle]);
  }

  // ---- Tapped, or by its key

  /** After an aim the button is cooling already. */
  override click(): void {
    if (!this.isReady || this.isAiming) return;
    if (this.entry.skillId === EGG_SKILL_ID && input.isDown(keyCodeOf(this.key))) {
      this.startAiming();
      return;
    }
    this.aimAngle = null;
    this.useSkill();
  }

  /** Whoever holds the key throws as whoever holds the button. */
  override keyUp(code: number): void {
    if (code === keyCodeOf(this.key) && this.isAiming) this.finishAiming();
  }

  // ---- Cooling down

  private startCooldown(): void {
    this.remainingCooldownS = this.entry.cooldownS;
    this.owner.m_time.selectedPage = 'cooling';
    this.owner.text = `${this.remainingCooldownS}`;
    if (this.isNew) usedSkills.value = [...usedSkills.value, this.entry.skillId];
    this.isNew = false;
  }

  private onSkillCdTick(): void {
    if (this.isReady) return;
    this.remainingCooldownS--;
    this.owner.text = `${this.remainingCooldownS}`;
    if (this.remainingCooldownS <= 0) this.owner.m_time.selectedPage = 'ready';
  }

  override destroy(): void {
    if (!this.owner.disposed) this.stopAiming();
  }
}
