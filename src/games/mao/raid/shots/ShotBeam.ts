import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Point } from '#engine';
import { Script, stage, Tween } from '#engine';
import type { Component } from '#toolkit';
import type { Target } from '../actors/Target.ts';
import { AIM_HEIGHT_PX } from '../actors/Target.ts';

/** Length of a shot without a target. */
const UNAIMED_SHOT_LENGTH_PX = 700;
/** Height of the beam at its full length, as a share of that length. */
const BEAM_HEIGHT_SHARE = 0.1;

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
    /** In coordinates of the stage. */
    private readonly muzzle: Point,
    /** Direction of a shot without a target. */
    private readonly degrees: number,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_Player_Death, this, this.onPlayerDeath);
    const target = this.m_aim?.Comp;
    this.owner.angle = this.degrees;
    if (target && !target.disposed) this.growBeamTowards(target);
    else this.growBeam(UNAIMED_SHOT_LENGTH_PX, UNAIMED_SHOT_LENGTH_PX);
  }

  /**
   * Turns the beam to where the target is drawn. Next to the cat, enemies are drawn beside their real position, which
   * still decides how long the shot takes.
   */
  private growBeamTowards(target: Component): void {
    const drawnFeet = { x: target.width * target.anchorX, y: target.height * target.anchorY };
    const drawnOffset = this.offsetToBodyAbove(target.convertPointTo(stage, drawnFeet));
    const realOffset = this.offsetToBodyAbove(target.convertPointTo(stage, target.pivot));
    this.owner.rotation = Math.atan2(drawnOffset.y, drawnOffset.x);
    this.growBeam(lengthOf(drawnOffset), lengthOf(realOffset));
  }

  /** Offset from the muzzle to the body of a fighter whose feet are at this position on the stage. */
  private offsetToBodyAbove(feet: PointData): PointData {
    const { muzzle } = this;
    return { x: feet.x - muzzle.x, y: feet.y - AIM_HEIGHT_PX - muzzle.y };
  }

  private growBeam(length: number, distanceToTargetPx: number): void {
    const fullSize = { width: length, height: length * BEAM_HEIGHT_SHARE };
    Tween.to(this.owner, fullSize, distanceToTargetPx * this.msPerPx, {
      ease: 'linear',
      done: () => this.moveEnd(),
    });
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

/** At least 1, so that the beam is visible even if the target touches the muzzle. */
const lengthOf = ({ x, y }: PointData): number => Math.max(1, Math.hypot(x, y));
