import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { gameClock, Tween } from '#engine';
import type { Component } from '#toolkit';
import type { KnifeCombo } from '../../ui/GameDivaZave.gen.ts';
import { BladeTrail } from './BladeTrail.ts';
import { Bursts } from './Bursts.ts';
import { Combo } from './Combo.ts';
import { FlyingPieces } from './FlyingPieces.ts';
import type { Knife } from './Knife.ts';
import type { Piece } from './Piece.ts';

const FISH_HOP_HEIGHT_PX = 26;
const [HOP_RISE_MS, HOP_FALL_MS] = [120, 300];

interface EffectLayers {
  readonly m_mouseComp: Component;
  /** Holds the trail of the blade and the flying pieces. */
  readonly m_skComp: Component;
  readonly m_combo: KnifeCombo;
}

/** Visuals and sounds of cutting. */
export class CutEffects {
  private readonly trail: BladeTrail;
  private readonly bursts: Bursts;
  private readonly flyingPieces: FlyingPieces;
  private readonly combo: Combo;
  /** Time of the last hit sound, by the game clock. */
  private lastHitSoundMs = Number.NEGATIVE_INFINITY;

  /** Cut pieces fly to `counter`. */
  constructor({ m_mouseComp, m_skComp, m_combo }: EffectLayers, counter: DisplayObject) {
    this.trail = m_skComp.addScript(new BladeTrail());
    this.flyingPieces = m_skComp.addScript(new FlyingPieces(counter));
    this.bursts = m_skComp.addScript(new Bursts());
    this.combo = m_combo.addScript(new Combo(m_mouseComp));
  }

  extendTrail(knife: Knife): void {
    this.trail.extendTo(knife.bladePointsIn(this.trail.owner));
  }

  /** Lets a cut piece fly away. `strokeSpeed` is in px per step. */
  showCutPiece({ object }: Piece, strokeSpeed: number): void {
    this.flyingPieces.throwPiece(object, strokeSpeed);
    this.bursts.playScaleEffect(object.x, object.y);
    this.combo.addPiece();
  }

  /** Plays the sound of a hit. Many pieces can be hit at once, so sounds closer than `minIntervalMs` are skipped. */
  playHitSound(sound: string, minIntervalMs: number): void {
    if (gameClock.now - this.lastHitSoundMs <= minIntervalMs) return;
    this.lastHitSoundMs = gameClock.now;
    SoundMgr.instance.playSound(sound);
  }

  endStroke(): void {
    this.combo.endCombo();
  }

  /** Lets the fish hop once when all of its pieces are off. */
  playFishHop(fish: DisplayObject): void {
    const startY = fish.y;
    const fallBack = () => Tween.to(fish, { y: startY }, HOP_FALL_MS, { ease: 'bounceOut' });
    Tween.to(fish, { y: startY - FISH_HOP_HEIGHT_PX }, HOP_RISE_MS, { ease: 'quadOut', done: fallBack });
  }
}
