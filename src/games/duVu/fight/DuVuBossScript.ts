import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { Box } from '#engine';
import type { DuVuPlayer } from '../ui/GameDuVu.gen.ts';
import type { EnemyStats } from './DuVuEnemyScript.ts';
import { DuVuEnemyScript } from './DuVuEnemyScript.ts';

const BOSS_STATS: EnemyStats = {
  appearances: [['DuVu/youhun', 'plain']],
  hp: 2500,
  damage: 65,
  attackIntervalMs: 2500,
  reward: 100,
  isStaggeredByHits: false,
};

/** The strongest enemy of a map. The run ends when it dies. */
export class DuVuBossScript extends DuVuEnemyScript {
  constructor(walls: readonly Box[], player: DuVuPlayer) {
    super(walls, player, false, BOSS_STATS);
  }

  /** An attack that is due during a stun is cancelled, not delayed. */
  protected override attack(): void {
    this.msUntilAttack = this.stats.attackIntervalMs;
    if (this.isStunned) return;
    super.attack();
    SoundMgr.instance.playSound('DuVu/boss');
  }

  protected override die(): void {
    super.die();
    EventBus.Send(EventNames.MVC_SHOW_RESULT);
  }
}
