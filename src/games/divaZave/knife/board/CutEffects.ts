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

/** Px, and ms. */
const HOP_HEIGHT_PX = 26;
const [HOP_RISE_MS, HOP_FALL_MS] = [120, 300];

interface Layers {
  readonly m_mouseComp: Component;
  readonly m_skComp: Component;
  readonly m_combo: KnifeCombo;
}

/** What is seen and heard of a stroke. */
export class CutEffects {
  private readonly trail: BladeTrail;
  private readonly bursts: Bursts;
  private readonly flyingPieces: FlyingPieces;
  private readonly combo: Combo;
  /** When the latest hit was heard. */
  private lastHitSoundMs = Number.NEGATIVE_INFINITY;

  /** `counter` is where pieces fly. */
  constructor({ m_mouseComp, m_skComp, m_combo }: Layers, counter: DisplayObject) {
    this.trail = m_skComp.addScript(new BladeTrail());
    this.flyingPieces = m_skComp.addScript(new FlyingPieces(counter));
    this.bursts = m_skComp.addScript(new Bursts());
    this.combo = m_combo.addScript(new Combo(m_mouseComp));
  }

  extendTrail(knife: Knife): void {
    this.trail.addBlade(knife.bladePointsIn(this.trail.owner));
  }

  /** A piece comes off by a stroke of so many px a step. */
  showCutPiece({ object }: Piece, strokeSpeed: number): void {
    this.flyingPieces.add(object, strokeSpeed);
    this.bursts.playScaleEffect(object.x, object.y);
    this.combo.add();
  }

  /** A piece has taken a blow. Many are hit at once, but so many ms lie between two sounds. */
  playHitSound(sound: string, minIntervalMs: number): void {
    if (gameClock.now - this.lastHitSoundMs <= minIntervalMs) return;
    this.lastHitSoundMs = gameClock.now;
    SoundMgr.instance.playSound(sound);
  }

  endStroke(): void {
    this.combo.end();
  }

  /** What has nothing left on it hops up once. */
  playFishHop(fish: DisplayObject): void {
    const { y } = fish;
    const fallBack = () => Tween.to(fish, { y }, HOP_FALL_MS, { ease: 'bounceOut' });
    Tween.to(fish, { y: y - HOP_HEIGHT_PX }, HOP_RISE_MS, { ease: 'quadOut', done: fallBack });
  }
}
