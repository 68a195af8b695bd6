import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { flash } from '#shell/effects/flash';
import { playEffectOnce } from '#shell/effects/playEffectOnce';
import type { Figure } from '#shell/Figure';
import { AnnoyingCamp } from '../kinds.ts';
import { Star } from '../ui/GameAnnoying.gen.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';

/** Hits with at least this damage have a stronger sound and effect. */
const MIN_HEAVY_HIT_DAMAGE = 28;
/** In each step, the push is multiplied by this factor. */
const PUSH_SLOWDOWN_FACTOR_PER_STEP = 0.8;
/** When the push is weaker than this, it ends. */
const MIN_PUSH_PX_PER_STEP = 0.5;
const TREMBLE_DISTANCE_PX = 5;
const HEAVY_STAR_SCALE = 1.5;
/** Distance of the star from the fighter's feet, as a share of the fighter's height. */
const STAR_HEIGHT_SHARE = 0.55;

/** Shows how a fighter reacts to a hit: the figure stops, trembles and flashes, and the fighter is pushed back. */
export class HitReaction {
  private remainingFreezeMs = 0;
  private pushPxPerStep = 0;

  constructor(
    private readonly fighter: AnnoyingActor,
    private readonly figure: Figure,
  ) {}

  /** Shows the hit and starts the push. `initialPushPx` is its length in the first step, negative to the left. */
  start(damage: number, initialPushPx: number): void {
    const { owner } = this.fighter;
    const layer = owner.parent;
    if (!layer || !damage) return;
    this.pushPxPerStep = initialPushPx;
    flash(this.figure);
    const isHeavy = damage >= MIN_HEAVY_HIT_DAMAGE;
    SoundMgr.instance.playSound(isHeavy ? 'Razorora/heavy' : 'Razorora/hit');
    this.showHitStar(layer, isHeavy);
    const objectBelowNumber = owner.m_hpBar.visible ? owner.m_hpBar : owner;
    showDamage(layer, objectBelowNumber, damage, damageKindFor(this.fighter, isHeavy));
  }

  /** Shows a star on the side from which the hit came. */
  private showHitStar(layer: DisplayObject, isHeavy: boolean): void {
    const { owner, W, Y, H } = this.fighter;
    const star = Star.createInstance();
    if (isHeavy) star.scale.set(HEAVY_STAR_SCALE);
    const x = owner.drawnX - Math.sign(this.pushPxPerStep) * (W / 4);
    const y = Y - H * STAR_HEIGHT_SHARE;
    playEffectOnce(layer, star, x, y, star.m_burst);
  }

  freeze(ms: number): void {
    this.remainingFreezeMs = Math.max(this.remainingFreezeMs, ms);
    this.figure.playbackRate = 0;
  }

  get isFrozen(): boolean {
    return this.remainingFreezeMs > 0;
  }

  /** Call this in every step. A strong hit stops all fighters, but only the one that it pushes trembles. */
  continueFreeze(ms: number): void {
    if (!this.isFrozen) return;
    this.remainingFreezeMs -= ms;
    const isPushed = this.pushPxPerStep !== 0;
    if (isPushed) this.figure.pivot.x = this.isFrozen ? this.nextTrembleX : 0;
    if (!this.isFrozen) this.figure.playbackRate = 1;
  }

  /** A trembling figure moves to and fro in every step. */
  private get nextTrembleX(): number {
    const isMovedAside = this.figure.pivot.x > 0;
    return isMovedAside ? 0 : TREMBLE_DISTANCE_PX;
  }

  /** Returns how far the fighter is pushed in this step, in pixels. The next push will be weaker. */
  continuePush(): number {
    const { pushPxPerStep } = this;
    this.pushPxPerStep =
      Math.abs(pushPxPerStep) > MIN_PUSH_PX_PER_STEP ? pushPxPerStep * PUSH_SLOWDOWN_FACTOR_PER_STEP : 0;
    return pushPxPerStep;
  }
}

function damageKindFor({ camp }: AnnoyingActor, isHeavy: boolean): 'lost' | 'critical' | 'dealt' {
  if (camp === AnnoyingCamp.My) return 'lost';
  return isHeavy ? 'critical' : 'dealt';
}
