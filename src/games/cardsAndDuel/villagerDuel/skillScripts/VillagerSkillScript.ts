import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RoleVillagerSkill } from '#core/rows/cardBattle';
import { gameClock, Script } from '#engine';
import type { Component } from '#toolkit';
import { isInHitArea } from '../../shared/HitArea.ts';
import type { Villager } from '../fighters/Villager.ts';

/** Damage is multiplied by this if the attacker is a giant. */
const GIANT_DAMAGE_FACTOR = 1.5;
/** Opacity of objects that no longer cause damage. */
const HARMLESS_ALPHA = 0.45;

/**
 * Controls the visible object of a skill, such as an arrow or an explosion, and damages the opponent. This base class
 * hits once and ends with its transition. Subclasses override what is different.
 */
export class VillagerSkillScript extends Script<Component> {
  protected readonly speed = { x: 0, y: 0 };
  protected isOver = false;
  private travelledPx = 0;
  private damage: number;

  constructor(
    protected readonly skill: RoleVillagerSkill,
    /**
     * The angle of the attack, in radians. Only the bull has no angle: it gets the horizontal scale of its villager,
     * because it has the same size and runs in the same direction.
     */
    protected readonly direction: number,
    protected readonly target: Villager,
    isAttackerGiant: boolean,
  ) {
    super();
    this.damage = isAttackerGiant ? Math.floor(skill.Atk * GIANT_DAMAGE_FACTOR) : skill.Atk;
    const isMoving = skill.Speed > 0;
    if (!isMoving) return;
    this.speed.x = Math.cos(direction) * skill.Speed;
    this.speed.y = Math.sin(direction) * skill.Speed;
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_GO_HOME, this, this.remove);
    EventBus.On(EventNames.MVC_Player_Death, this, this.remove);
    this.owner.getTransition('anim')?.play({ done: () => this.remove() });
  }

  override update(ms: number): void {
    const hasDuelEnded = this.target.disposed;
    if (hasDuelEnded) {
      this.remove();
      return;
    }
    this.moveOneStep();
    this.tryToHit(ms);
    this.removeIfFinished();
  }

  private moveOneStep(): void {
    const { owner, speed } = this;
    owner.moveTo(owner.x + speed.x, owner.y + speed.y);
    this.travelledPx += this.skill.Speed;
  }

  protected get hasReachedRange(): boolean {
    return this.travelledPx >= this.skill.Range;
  }

  protected tryToHit(_ms: number): void {
    if (this.isOver || !this.isTouchingTarget()) return;
    this.isOver = true;
    this.hit();
  }

  protected hit(): void {
    this.target.beAtk(this.damage, this.skill.ID);
  }

  protected isTouchingTarget(): boolean {
    return isInHitArea(this.owner, this.target);
  }

  protected removeIfFinished(): void {}

  protected removeAfter(ms: number): void {
    gameClock.once(ms, this, this.remove);
  }

  /** The object stays visible, but causes no more damage. */
  protected becomeHarmless(): void {
    this.damage = 0;
    this.owner.alpha = HARMLESS_ALPHA;
  }

  protected remove(): void {
    this.owner.dispose();
  }
}
