import { Script } from '#engine';
import type { FoeBar } from '../ui/GameAnnoying.gen.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';
import { showPortrait } from './showPortrait.ts';

/** Shows the hit points of the first enemy at the top of the screen. The bar is empty when no enemy is left. */
export class EnemyHpBar extends Script<FoeBar> {
  constructor(private readonly getEnemy: () => AnnoyingActor | null) {
    super();
  }

  override update(): void {
    const { owner } = this;
    const enemy = this.getEnemy();
    if (!enemy) {
      owner.value = 0;
      return;
    }
    owner.max = enemy.m_hpBar.max;
    owner.value = enemy.m_hpBar.value;
    showPortrait(owner.m_head, enemy);
  }
}
