import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock } from '#engine';
import { playClip } from '#shell/effects/playClip';
import type { Explosion } from '../ui/GameAnnoying.gen.ts';
import { Harm } from './Harm.ts';

const LIFE_MS = 800;

/** Hurts every enemy who comes near while it burns, each of them once. */
export class AnnoyingExplosion extends Harm<Explosion> {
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
