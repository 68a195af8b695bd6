import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { vSkill1 } from '../../ui/Game.gen.ts';
import { summon } from './summon.ts';
import { VillagerSkillScript } from './VillagerSkillScript.ts';

const GHOST_HITS_EVERY_MS = 200;

/** Flies on until it hits or has come to its range. */
export class Missile extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    this.owner.rotation = this.angle;
  }

  protected override endIfSpent(): void {
    if (this.isOver || this.isFar) this.remove();
  }
}

/** Where it ends it draws its thrower to itself. */
export class Hook extends Missile {
  override update(ms: number): void {
    super.update(ms);
    const { owner, skill } = this;
    if (owner instanceof vSkill1 && !owner.disposed) owner.m_rope.width += skill.Speed;
  }

  protected override endIfSpent(): void {
    const { x, y } = this.owner;
    if (this.isOver || this.isFar) EventBus.Send(EventNames.MVC_ZZ_END, [x, y, this.target]);
    super.endIfSpent();
  }
}

/** Goes through whom it meets, and hits him again and again meanwhile. */
export class Ghost extends VillagerSkillScript {
  private hitCd = 0;

  override awake(): void {
    super.awake();
    summon(this.owner, this.skill, this.angle);
  }

  protected override tryToHit(ms: number): void {
    this.hitCd -= ms;
    if (this.hitCd > 0 || !this.touches()) return;
    this.hitCd = GHOST_HITS_EVERY_MS;
    this.hit();
  }

  protected override endIfSpent(): void {
    if (this.isFar) this.remove();
  }
}
