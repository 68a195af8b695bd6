import { SoundMgr } from '#core/SoundMgr';
import { showDamage } from '#shell/effects/damageNumber';
import { flash } from '#shell/effects/flash';
import { showOnce } from '#shell/effects/showOnce';
import type { Figure } from '#shell/Figure';
import { AnnoyingCamp } from '../kinds.ts';
import { Star } from '../ui/GameAnnoying.gen.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';

/** Hits with at least this damage have a stronger sound and effect. */
const HEAVY_HIT_DAMAGE = 28;
/** In each step, the push is multiplied by this factor. */
const PUSH_FACTOR_PER_STEP = 0.8;
/** When the push is weaker than this, it ends. */
const MIN_PUSH_PX = 0.5;
const TREMBLE_DISTANCE_PX = 5;

/** Shows how a fighter reacts to a hit: the figure stops, trembles and flashes, and the fighter is pushed back. */
export class HitReaction {
  private frozenMs = 0;
  private pushPx = 0;

  constructor(private readonly figure: Figure) {}

  start(victim: AnnoyingActor, damage: number, initialPushPx: number): void {
    const { owner, camp } = victim;
    const layer = owner.parent;
    if (!layer || !damage) return;
    this.pushPx = initialPushPx;
    flash(this.figure);
    const isHeavy = damage >= HEAVY_HIT_DAMAGE;
    SoundMgr.instance.playSound(isHeavy ? 'Razorora/heavy' : 'Razorora/hit');
    const star = Star.createInstance();
    if (isHeavy) star.scale.set(1.5);
    showOnce(
      layer,
      star,
      owner.drawnX - Math.sign(initialPushPx) * (victim.W / 4),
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

  /** Returns whether the fighter is still stopped. While a hit fighter is stopped, its figure trembles. */
  updateFreeze(ms: number): boolean {
    if (this.frozenMs <= 0) return false;
    this.frozenMs -= ms;
    const isFreezeOver = this.frozenMs <= 0;
    if (this.pushPx) this.figure.pivot.x = isFreezeOver || this.figure.pivot.x > 0 ? 0 : TREMBLE_DISTANCE_PX;
    if (isFreezeOver) this.figure.playbackRate = 1;
    return !isFreezeOver;
  }

  /** Returns how far the fighter is pushed in this step, in pixels. */
  nextPush(): number {
    const { pushPx } = this;
    this.pushPx = Math.abs(pushPx) > MIN_PUSH_PX ? pushPx * PUSH_FACTOR_PER_STEP : 0;
    return pushPx;
  }
}
