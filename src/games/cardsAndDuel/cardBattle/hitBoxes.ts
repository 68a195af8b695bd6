import { Script } from '#engine';
import type { AttackType } from '../shared/camps.ts';
import { isInHitArea } from '../shared/HitArea.ts';
import type { HitBoxComp } from '../ui/Game.gen.ts';
import type { Fighter } from './Fighter.ts';

/** The area of an attack. One step after its creation, it damages the fighters in it and disappears. */
abstract class HitBox extends Script<HitBoxComp> {
  constructor(
    private readonly m_atk: number,
    private readonly targets: readonly Fighter[],
  ) {
    super();
  }

  protected abstract damageFighters(hitFighters: readonly Fighter[], damage: number): void;

  override update(): void {
    const hitFighters = this.targets.filter((target) => !target.isDead && isInHitArea(this.owner, target));
    // Disposed first, because the damage can end the whole map.
    this.owner.dispose();
    this.damageFighters(hitFighters, this.m_atk);
  }
}

/** An attack of the hero. It damages only one enemy. */
export class OwnUnitScript extends HitBox {
  protected override damageFighters([first]: readonly Fighter[], damage: number): void {
    first?.beAtk(damage);
  }
}

/** An attack of an enemy. It damages all targets in its area. */
export class EnemyUnitScript extends HitBox {
  constructor(
    readonly attackType: AttackType,
    atk: number,
    targets: readonly Fighter[],
  ) {
    super(atk, targets);
  }

  protected override damageFighters(hitFighters: readonly Fighter[], damage: number): void {
    for (const target of hitFighters) target.beAtk(damage);
  }
}
