import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { RivivuZivoEnemy } from './RivivuZivoEnemy.ts';

const SIZE = 2;

/** Twice as large as the others, and worth diamonds. */
export class RivivuZivoBoss extends RivivuZivoEnemy {
  protected override readonly bulletRange = 60;

  override awake(): void {
    super.awake();
    this.owner.m_name.text = '首领';
    this.owner.scale.set(SIZE);
  }

  protected override lose(damage: number): void {
    this.cry();
    super.lose(damage);
  }

  protected override fall(): void {
    EventBus.Send(EventNames.MVC_RivivuZivo_BOSS_DESTROY);
    this.leave();
  }
}
