import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Point } from '#engine';
import { Script, stage, Tween } from '#engine';
import type { Component } from '#toolkit';
import type { Target } from '../actors/Target.ts';
import { CHEST } from '../actors/Target.ts';

/** How far a shot goes that was fired at nobody. */
const FREE_PX = 700;
/** How thick it is when it arrives, as a share of its length. */
const THICKNESS = 0.1;

/** A shot: it grows from the muzzle to its target, whatever that does, and hurts it on arrival. */
export abstract class ShotBeam<Beam extends Component> extends Script<Beam> {
  protected abstract readonly msPerPx: number;
  /** Nothing in flight hurts anybody any more once the cat is down. */
  private m_isPlayerDeath = false;

  constructor(
    private readonly m_atk: number,
    private readonly m_aim: Target | null,
    /** On the stage. */
    private readonly start: Point,
    /** Where it goes without a target. */
    private readonly degrees: number,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_Player_Death, this, this.onPlayerDeath);
    const { owner } = this;
    const { length, ms } = this.aim();
    const how = { ease: 'linear', done: () => this.moveEnd() } as const;
    Tween.to(owner, { width: length, height: length * THICKNESS }, ms, how);
  }

  /** Turns to where the target is seen, perhaps beside the cat. The way to where it stands tells how long it takes. */
  private aim(): { readonly length: number; readonly ms: number } {
    const { owner, m_aim, start, msPerPx } = this;
    owner.angle = this.degrees;
    const Comp = m_aim?.Comp;
    if (!Comp || Comp.disposed) return { length: FREE_PX, ms: FREE_PX * msPerPx };
    const wayTo = ({ x, y }: PointData) => ({ x: x - start.x, y: y - CHEST - start.y });
    const feet = { x: Comp.width * Comp.anchorX, y: Comp.height * Comp.anchorY };
    const seen = wayTo(Comp.convertPointTo(stage, feet));
    const real = wayTo(Comp.convertPointTo(stage, Comp.pivot));
    owner.rotation = Math.atan2(seen.y, seen.x);
    return {
      length: Math.max(1, Math.hypot(seen.x, seen.y)),
      ms: Math.max(1, Math.hypot(real.x, real.y)) * msPerPx,
    };
  }

  private onPlayerDeath(): void {
    this.m_isPlayerDeath = true;
  }

  private moveEnd(): void {
    const { m_aim, m_atk } = this;
    if (m_aim && !this.m_isPlayerDeath) EventBus.Send(EventNames.MVC_BULLET_HIT, [m_aim, m_atk]);
    this.owner.dispose();
  }
}
