import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { vSkill1 } from '../../ui/Game.gen.ts';
import { addFigure } from './addFigure.ts';
import { VillagerSkillScript } from './VillagerSkillScript.ts';

const GHOST_HIT_INTERVAL_MS = 200;

/** A projectile that flies until it hits or has reached its range. */
export class Projectile extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    this.owner.rotation = this.direction;
  }

  protected override removeIfFinished(): void {
    if (this.isOver || this.hasReachedRange) this.remove();
  }
}

/** A hook that pulls its thrower to the position where it ends. */
export class Hook extends Projectile {
  override update(ms: number): void {
    super.update(ms);
    const { owner, skill } = this;
    if (owner instanceof vSkill1 && !owner.disposed) owner.m_rope.width += skill.Speed;
  }

  protected override removeIfFinished(): void {
    const { x, y } = this.owner;
    const hasFlightEnded = this.isOver || this.hasReachedRange;
    if (hasFlightEnded) EventBus.Send(EventNames.MVC_ZZ_END, [x, y, this.target]);
    super.removeIfFinished();
  }
}

/** A ghost that flies through the opponent and hits several times. */
export class Ghost extends VillagerSkillScript {
  private hitCooldownMs = 0;

  override awake(): void {
    super.awake();
    addFigure(this.owner, this.skill, this.direction);
  }

  protected override tryToHit(ms: number): void {
    this.hitCooldownMs -= ms;
    if (this.hitCooldownMs > 0 || !this.isTouchingTarget()) return;
    this.hitCooldownMs = GHOST_HIT_INTERVAL_MS;
    this.hit();
  }

  protected override removeIfFinished(): void {
    if (this.hasReachedRange) this.remove();
  }
}
