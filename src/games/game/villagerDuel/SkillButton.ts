import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import type { DisplayObject, PointerEvent } from '#engine';
import { gameClock, input, Script, stage } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import type { VillagerSkillBtn } from '../ui/Game.gen.ts';
import type { SkillEntry } from './skillEntry.ts';

/** How far the knob goes from the middle of the button. */
const RADIUS = 85;
const EGG_SKILL = 6;
const EGG_EVERY_MS = 200;

/** Where the last skill was aimed at: the next one goes there, too, if it is not aimed anew. */
export interface Aim {
  angle: number;
}

/** The button of one skill: tapped, or pressed and dragged to aim; then it cools down. A key strikes straight ahead. */
export class SkillButton extends Script<VillagerSkillBtn> {
  private finger = 0;
  private coolDownS = 0;

  constructor(
    private readonly entry: SkillEntry,
    private readonly aim: Aim,
    /** Hears every finger. */
    private readonly screen: DisplayObject,
    /** Stands at the player and shows where the skill will go. */
    private readonly arrow: DisplayObject,
  ) {
    super();
  }

  override awake(): void {
    const { owner, entry } = this;
    if (entry.icon) owner.icon = UIHelper.getIconResource(entry.icon);
    owner.m_skillNumTF.text = entry.count > 0 ? `${entry.count}` : '';
    owner.m_Cpoint.selectedPage = 'off';
    owner.m_time.selectedPage = 'ready';
    gameClock.loop(1000, this, this.onSkillCdTick);
  }

  private get isReady(): boolean {
    return this.owner.m_time.selectedPage === 'ready';
  }

  // ---- Aimed with a finger

  override pointerDown(event: PointerEvent): void {
    const { owner, entry, screen } = this;
    if (!entry.isAimed || !this.isReady || gameClock.paused) return;
    this.finger = event.id;
    owner.m_Cpoint.selectedPage = 'on';
    screen.listen('pointerMove', this, this.onFxMove);
    screen.listen('pointerUp', this, this.onFxUp);
    this.arrow.visible = true;
    this.point(0);
    if (entry.skillId === EGG_SKILL) gameClock.loop(EGG_EVERY_MS, this, this.sendBullet);
  }

  /** The left third is for steering. While the finger that aims is down, no other one does. */
  private counts({ id, x }: PointerEvent): boolean {
    return x > stage.width / 3 && (id === this.finger || !input.isHeld(this.finger));
  }

  private onFxMove(event: PointerEvent): void {
    if (!this.counts(event)) return;
    const { pivot } = this.owner;
    const { x, y } = this.owner.toLocal({ x: event.x, y: event.y });
    this.aim.angle = Utils.GetAngle(x, y, pivot.x, pivot.y);
    this.point(Math.min(RADIUS, Utils.GetDistance(x, y, pivot.x, pivot.y)));
  }

  private point(distance: number): void {
    const { angle } = this.aim;
    const { m_aimPoint, pivot } = this.owner;
    m_aimPoint.moveTo(pivot.x + Math.cos(angle) * distance, pivot.y + Math.sin(angle) * distance);
    this.arrow.rotation = angle + Math.PI / 2;
  }

  private onFxUp(event: PointerEvent): void {
    if (!this.counts(event)) return;
    this.endAim();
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
    EventBus.Send(EventNames.MVC_ATK_DOWN, [this.entry.skillId, this.aim.angle]);
  }

  // ---- Tapped

  /** After an aim the button is cooling already. */
  override click(): void {
    if (!this.isReady || this.owner.m_Cpoint.selectedPage === 'on') return;
    EventBus.Send(EventNames.MVC_ATK_DOWN, [this.entry.skillId]);
    this.coolDown();
  }

  // ---- Cooling down

  private coolDown(): void {
    this.coolDownS = this.entry.coolDownS;
    this.owner.m_time.selectedPage = 'cooling';
    this.owner.text = `${this.coolDownS}`;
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
