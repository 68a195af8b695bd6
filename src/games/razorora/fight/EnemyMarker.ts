import { Script, stage } from '#engine';
import type { FoeMark } from '../ui/GameAnnoying.gen.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';
import { showPortrait } from './showPortrait.ts';

/** Distance between the marker and the edge of the screen. */
const MARKER_EDGE_DISTANCE_PX = 130;

/** While the enemy is outside the screen, a marker at the edge of the screen points to them. */
export class EnemyMarker extends Script<FoeMark> {
  constructor(private readonly getEnemy: () => AnnoyingActor | null) {
    super();
  }

  override update(): void {
    const enemy = this.getEnemy();
    const enemyX = enemy ? enemy.owner.middleIn(stage).x : 0;
    const isOutside = enemyX < 0 || enemyX > stage.width;
    this.owner.visible = isOutside;
    if (enemy && isOutside) this.pointTo(enemy, enemyX < 0 ? 'left' : 'right');
  }

  private pointTo(enemy: AnnoyingActor, side: 'left' | 'right'): void {
    const { owner } = this;
    owner.m_side.selectedPage = side;
    showPortrait(owner.m_head, enemy);
    owner.x = side === 'left' ? MARKER_EDGE_DISTANCE_PX : stage.width - MARKER_EDGE_DISTANCE_PX;
  }
}
