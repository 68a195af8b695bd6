import type { AnnoRole } from '#core/rows/razorora';
import type { Box } from '#engine';
import { AnnoyingCamp } from '../kinds.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';
import { AnnoyingFighter } from './AnnoyingFighter.ts';

/** The one who has to be beaten: a fighter with all that his role has, who turns before he strikes. */
export class AnnoyingBossAI extends AnnoyingFighter {
  constructor(walls: readonly Box[], role: AnnoRole, enemies: readonly AnnoyingActor[]) {
    super(walls, role, enemies, AnnoyingCamp.Enemy, { hp: role.Hp, skills: role.BossSkills });
  }

  /** He waits until he can be seen. */
  protected override begin(): void {
    this.m_sk.listen('appear', this, () => super.begin());
  }

  protected override strike(target: AnnoyingActor): void {
    this.face(target);
    super.strike(target);
  }
}
