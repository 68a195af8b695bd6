import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoSkill } from '#core/rows/razorora';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Script } from '#engine';
import { playClip } from '#shell/effects/playClip';
import type { Box } from '#shell/map/boxes';
import { overlap } from '#shell/map/boxes';
import type { AnnoyingCamp } from '../kinds.ts';
import type { Explosion } from '../ui/GameAnnoying.gen.ts';

const LIFE_MS = 800;

/** Hurts every enemy who comes near while it burns, each of them once. */
export class AnnoyingExplosion extends Script<Explosion> {
  constructor(
    readonly SkillData: AnnoSkill,
    readonly Camp: AnnoyingCamp,
    readonly SkillIndex: number,
  ) {
    super();
  }

  get ATK(): number {
    return this.SkillData.Atk;
  }

  checkCollision(area: Box): boolean {
    return overlap(this.owner.boundsInParent(), area);
  }

  override awake(): void {
    const { m_bg, width, height } = this.owner;
    SoundMgr.instance.playSound('Razorora/boom');
    playClip(m_bg, 'GameAnnoying', 'boom', width / 2, height / 2);
    gameClock.once(LIFE_MS, this, () => this.owner.dispose());
  }

  override destroy(): void {
    EventBus.Send(EventNames.MVC_REMOVE_EXPLOSION, [this]);
  }
}
