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
import { EGG_SKILL } from './skillEntry.ts';

/** How far the knob goes from the middle of the button. */
const RADIUS = 85;
/** No thumb that taps is quite still: only who drags further aims. */
const STEADY_PX = 14;
const EGG_EVERY_MS = 200;

/** Skills that this player has used, in any duel and with any villager. */
const usedSkills = storedNumbers('villagerDuel.usedSkills');

/** By the slots of the skills. */
export const SKILL_KEYS = ['K', 'L', 'I', 'U'] as const;

/** The button of one skill: tapped, or pressed and dragged to aim; then it cools down. */
export class SkillButton extends Script<VillagerSkillBtn> {
  private finger = 0;
  private pressedAt: PointData = { x: 0, y: 0 };
  /** Who does not drag, and who uses the key, sends the skill where the villager looks. */
  private angle: number | null = null;
  private coolDownS = 0;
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
    this.finger = event.id;
    this.pressedAt = { x: event.x, y: event.y };
    screen.listen('pointerMove', this, this.onFxMove);
    screen.listen('pointerUp', this, this.onFxUp);
    this.beginAim();
  }

  /** Eggs fly from now on, until the aim ends. */
  private beginAim(): void {
    const { owner, entry } = this;
    this.angle = null;
    owner.m_Cpoint.selectedPage = 'on';
    owner.m_aimPoint.position.copyFrom(owner.pivot);
    this.arrow.visible = true;
    if (entry.skillId === EGG_SKILL) gameClock.loop(EGG_EVERY_MS, this, this.sendBullet);
  }

  /** The left third is for steering. While the finger that aims is down, no other one does. */
  private counts({ id, x }: PointerEvent): boolean {
    return x > stage.width / 3 && (id === this.finger || !input.isPointerDown(this.finger));
  }

  private onFxMove(event: PointerEvent): void {
    const { x: fromX, y: fromY } = this.pressedAt;
    const isTap = this.angle === null && Utils.GetDistance(event.x, event.y, fromX, fromY) < STEADY_PX;
    if (isTap || !this.counts(event)) return;
    const { pivot } = this.owner;
    const { x, y } = this.owner.toLocal({ x: event.x, y: event.y });
    const distance = Math.min(RADIUS, Utils.GetDistance(x, y, pivot.x, pivot.y));
    this.angle = Utils.GetAngle(x, y, pivot.x, pivot.y);
    this.owner.m_aimPoint.moveTo(
      pivot.x + Math.cos(this.angle) * distance,
      pivot.y + Math.sin(this.angle) * distance,
    );
  }

  /** Stands at the player and shows where the skill will go. */
  private get arrow(): DisplayObject {
    return this.player.owner.m_jt;
  }

  override update(): void {
    if (this.isAiming) this.arrow.rotation = (this.angle ?? this.player.aheadAngle) + Math.PI / 2;
  }

  private onFxUp(event: PointerEvent): void {
    if (this.counts(event)) this.release();
  }

  private release(): void {
    this.endAim();
    this.use();
  }

  /** What would do nothing now stays ready. */
  private use(): void {
    if (!this.player.canUse(this.entry.skillId)) return;
    this.sendBullet();
    this.coolDown();
  }

  private endAim(): void {
    const { owner, screen } = this;
    owner.m_Cpoint.selectedPage = 'off';
    screen.unlisten('pointerMove', this, this.onFxMove);
    screen.unlisten('pointerUp', this, this.onFxUp);
    this.arrow.visible = false;
    gameClock.clear(this, this.sendBullet);
  }

  private sendBullet(): void {
    const { skillId } = this.entry;
    EventBus.Send(EventNames.MVC_ATK_DOWN, this.angle === null ? [skillId] : [skillId, this.angle]);
  }

  // ---- Tapped, or by its key

  /** After an aim the button is cooling already. */
  override click(): void {
    if (!this.isReady || this.isAiming) return;
    if (this.entry.skillId === EGG_SKILL && input.isDown(keyCodeOf(this.key))) {
      this.beginAim();
      return;
    }
    this.angle = null;
    this.use();
  }

  /** Whoever holds the key throws as whoever holds the button. */
  override keyUp(code: number): void {
    if (code === keyCodeOf(this.key) && this.isAiming) this.release();
  }

  // ---- Cooling down

  private coolDown(): void {
    this.coolDownS = this.entry.coolDownS;
    this.owner.m_time.selectedPage = 'cooling';
    this.owner.text = `${this.coolDownS}`;
    if (this.isNew) usedSkills.value = [...usedSkills.value, this.entry.skillId];
    this.isNew = false;
  }

  private onSkillCdTick(): void {
    if (this.isReady) return;
    this.coolDownS--;
    this.owner.text = `${this.coolDownS}`;
    if (this.coolDownS <= 0) this.owner.m_time.selectedPage = 'ready';
  }

  override destroy(): void {
    if (!this.owner.disposed) this.endAim();
  }
}
