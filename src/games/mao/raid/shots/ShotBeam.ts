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
    const length = this.aim();
    const how = { ease: 'linear', done: () => this.moveEnd() } as const;
    Tween.to(owner, { width: length, height: length * THICKNESS }, length * this.msPerPx, how);
  }

  /** Turns to the target and tells how far it is. */
  private aim(): number {
    const { owner, m_aim, start } = this;
    owner.angle = this.degrees;
    if (!m_aim || m_aim.Comp.disposed) return FREE_PX;
    const { width, height, anchorX, anchorY } = m_aim.Comp;
    // Where he is seen, beside the cat perhaps.
    const goal = m_aim.Comp.convertTo(stage, { x: width * anchorX, y: height * anchorY });
    const [dx, dy] = [goal.x - start.x, goal.y - CHEST - start.y];
    owner.rotation = Math.atan2(dy, dx);
    return Math.max(1, Math.hypot(dx, dy));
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
