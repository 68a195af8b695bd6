import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { RivivuZivoEnemy } from './RivivuZivoEnemy.ts';

const BOSS_SCALE = 2;

/** An enemy that is twice as large as the others. The player gets diamonds for defeating it. */
export class RivivuZivoBoss extends RivivuZivoEnemy {
  protected override readonly bulletHitRangePx = 60;

  override awake(): void {
    super.awake();
    this.owner.m_name.text = '首领';
    this.owner.scale.set(BOSS_SCALE);
  }

  protected override takeDamage(damage: number): void {
    this.cryOut();
    super.takeDamage(damage);
  }

  protected override die(): void {
    EventBus.Send(EventNames.MVC_RivivuZivo_BOSS_DESTROY);
    this.removeFromRun();
  }
}
