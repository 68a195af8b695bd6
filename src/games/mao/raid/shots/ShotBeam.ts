import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Point } from '#engine';
import { Script, stage, Tween } from '#engine';
import type { Component } from '#toolkit';
import type { Target } from '../actors/Target.ts';
import { AIM_HEIGHT_PX } from '../actors/Target.ts';

/** Length of a shot without a target. */
const UNAIMED_RANGE_PX = 700;
/** Height of the beam at its full length, as a share of that length. */
const THICKNESS_SHARE = 0.1;

/** A shot: a beam that grows from the muzzle to the target and damages it at the end, even if the target has moved. */
export abstract class ShotBeam<Beam extends Component> extends Script<Beam> {
  /** How long the beam takes for each pixel. */
  protected abstract readonly msPerPx: number;
  /** After the cat's death, shots that are still in flight do no damage. */
  private m_isPlayerDeath = false;

  constructor(
    /** Damage to the target. */
    private readonly m_atk: number,
    private readonly m_aim: Target | null,
    /** The muzzle, in coordinates of the stage. */
    private readonly start: Point,
    /** Direction of a shot without a target. */
    private readonly degrees: number,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_Player_Death, this, this.onPlayerDeath);
    const { owner } = this;
    const { length, ms } = this.turnToTarget();
    const tweenOptions = { ease: 'linear', done: () => this.moveEnd() } as const;
    Tween.to(owner, { width: length, height: length * THICKNESS_SHARE }, ms, tweenOptions);
  }

  /**
   * Turns the beam to the place where the target is drawn, which can differ from its real position next to the cat. The
   * duration depends on the real position.
   */
  private turnToTarget(): { readonly length: number; readonly ms: number } {
    const { owner, m_aim, start, msPerPx } = this;
    owner.angle = this.degrees;
    const Comp = m_aim?.Comp;
    if (!Comp || Comp.disposed) return { length: UNAIMED_RANGE_PX, ms: UNAIMED_RANGE_PX * msPerPx };
    const offsetTo = ({ x, y }: PointData) => ({ x: x - start.x, y: y - AIM_HEIGHT_PX - start.y });
    const feet = { x: Comp.width * Comp.anchorX, y: Comp.height * Comp.anchorY };
    const drawnOffset = offsetTo(Comp.convertPointTo(stage, feet));
    const realOffset = offsetTo(Comp.convertPointTo(stage, Comp.pivot));
    owner.rotation = Math.atan2(drawnOffset.y, drawnOffset.x);
    return {
      length: Math.max(1, Math.hypot(drawnOffset.x, drawnOffset.y)),
      ms: Math.max(1, Math.hypot(realOffset.x, realOffset.y)) * msPerPx,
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
