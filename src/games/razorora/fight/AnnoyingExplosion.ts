/*
 * Plays the sound and clip of an explosion, ends it after a fixed time and reports its removal.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock } from '#engine';
import { playClip } from '#shell/effects/playClip';
import type { Explosion } from '../ui/GameAnnoying.gen.ts';
import { DamageSource } from './DamageSource.ts';

const EXPLOSION_DURATION_MS = 800;

/** Damages every enemy that touches it, each of them once. */
export class AnnoyingExplosion extends DamageSource<Explosion> {
  override awake(): void {
    const { m_bg, width, height } = this.owner;
    SoundMgr.instance.playSound('Razorora/boom');
    playClip(m_bg, 'GameAnnoying', 'boom', width / 2, height / 2);
    // This timer ends the explosion, not the clip, so a longer clip also needs a longer duration.
    gameClock.once(EXPLOSION_DURATION_MS, this, () => this.owner.dispose());
  }

  override destroy(): void {
    // Passes the script itself, so that listeners can tell which explosion has ended.
    EventBus.Send(EventNames.MVC_REMOVE_EXPLOSION, [this]);
  }
}
