import { Script } from '#engine';
import type { AttackType } from '../shared/camps.ts';
import { isInHitArea } from '../shared/HitArea.ts';
import type { HitBoxComp } from '../ui/Game.gen.ts';
import type { Fighter } from './Fighter.ts';

/** Where a blow lands: a step later it meets whoever stands there, and is gone. */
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
    // First, for a blow may end the whole map.
    this.owner.dispose();
    this.damageFighters(hitFighters, this.m_atk);
  }
}

/** The hero's blow meets one enemy. */
export class OwnUnitScript extends HitBox {
  protected override damageFighters([first]: readonly Fighter[], damage: number): void {
    first?.beAtk(damage);
  }
}

/** An enemy's blow meets everybody. */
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
