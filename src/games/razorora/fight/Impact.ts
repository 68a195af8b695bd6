import { SoundMgr } from '#core/SoundMgr';
import { showDamage } from '#shell/effects/damageNumber';
import { flash } from '#shell/effects/flash';
import { showOnce } from '#shell/effects/showOnce';
import type { Figure } from '#shell/Figure';
import { AnnoyingCamp } from '../kinds.ts';
import { Star } from '../ui/GameAnnoying.gen.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';

/** From here on a hit is a heavy one: it sounds and looks so. */
const HEAVY = 28;
/** So much of a push is left after each step; below the least one it is over. */
const PUSH_LEFT = 0.8;
const LEAST_PUSH = 0.5;
const TREMBLE_PX = 5;

/** What a hit does to a body: it stops, trembles, glows, and is pushed back. */
export class Impact {
  private frozenMs = 0;
  private speed = 0;

  constructor(private readonly figure: Figure) {}

  take(victim: AnnoyingActor, damage: number, push: number): void {
    const { owner, camp } = victim;
    const layer = owner.parent;
    if (!layer || !damage) return;
    this.speed = push;
    flash(this.figure);
    const isHeavy = damage >= HEAVY;
    SoundMgr.instance.playSound(isHeavy ? 'Razorora/heavy' : 'Razorora/hit');
    const star = Star.createInstance();
    if (isHeavy) star.scale.set(1.5);
    showOnce(
      layer,
      star,
      owner.drawnX - Math.sign(push) * (victim.W / 4),
      victim.Y - victim.H * 0.55,
      star.m_burst,
    );
    const kind = camp === AnnoyingCamp.My ? 'lost' : isHeavy ? 'critical' : 'dealt';
    showDamage(layer, owner.m_hpBar.visible ? owner.m_hpBar : owner, damage, kind);
  }

  freeze(ms: number): void {
    this.frozenMs = Math.max(this.frozenMs, ms);
    this.figure.playbackRate = 0;
  }

  /** Whether the body is still held by a blow; who was hit himself trembles meanwhile. */
  holds(ms: number): boolean {
    if (this.frozenMs <= 0) return false;
    this.frozenMs -= ms;
    const isOver = this.frozenMs <= 0;
    if (this.speed) this.figure.pivot.x = isOver || this.figure.pivot.x > 0 ? 0 : TREMBLE_PX;
    if (isOver) this.figure.playbackRate = 1;
    return !isOver;
  }

  /** How far the push takes the body in this step. */
  push(): number {
    const { speed } = this;
    this.speed = Math.abs(speed) > LEAST_PUSH ? speed * PUSH_LEFT : 0;
    return speed;
  }
}
