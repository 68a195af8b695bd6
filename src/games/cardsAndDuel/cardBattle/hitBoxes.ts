import { Script } from '#engine';
import type { AttackType } from '../shared/camps.ts';
import { hits } from '../shared/hits.ts';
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

  protected abstract strike(struck: readonly Fighter[], damage: number): void;

  override update(): void {
    const struck = this.targets.filter((target) => !target.isDown && hits(this.owner, target));
    // First, for a blow may end the whole map.
    this.owner.dispose();
    this.strike(struck, this.m_atk);
  }
}

/** The hero's blow meets one enemy. */
export class OwnUnitScript extends HitBox {
  protected override strike([first]: readonly Fighter[], damage: number): void {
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

  protected override strike(struck: readonly Fighter[], damage: number): void {
    for (const target of struck) target.beAtk(damage);
  }
}
