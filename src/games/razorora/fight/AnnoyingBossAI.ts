import type { AnnoRole } from '#core/rows/razorora';
import type { Box } from '#engine';
import { AnnoyingCamp } from '../kinds.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';
import { AnnoyingFighter } from './AnnoyingFighter.ts';

/** The main enemy, with the boss skills and full hit points of its role. It turns to its target before each attack. */
export class AnnoyingBossAI extends AnnoyingFighter {
  constructor(walls: readonly Box[], role: AnnoRole, enemies: readonly AnnoyingActor[]) {
    super(walls, role, enemies, AnnoyingCamp.Enemy, { hp: role.Hp, skills: role.BossSkills });
  }

  /** Waits until the figure has loaded, so that no invisible boss attacks the player. */
  protected override startAi(): void {
    this.m_sk.listen('appear', this, () => super.startAi());
  }

  protected override attack(target: AnnoyingActor): void {
    this.turnToTarget(target);
    super.attack(target);
  }
}
