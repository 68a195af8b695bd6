import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Script } from '#engine';
import { BULLET_LIFE_TIME, BULLET_SPEED } from '../../constants.ts';
import type { RivivuZivoCamp } from '../../kinds.ts';
import type { Bullet } from '../../ui/GameRivivuZivo.gen.ts';

/** Bullets of the weakest gun have scale 1. */
const WEAKEST_GUN_ATTACK = 60;
/** The scale grows by this number whenever the attack power is ten times as high. */
const SCALE_GROWTH_PER_TENFOLD_ATTACK = 0.4;

/** A bullet that flies straight on, even through walls. The enemies check whether it hits them. */
export class RivivuZivoBullet extends Script<Bullet> {
  /** Remaining flight time in milliseconds. */
  private m_flyTime = BULLET_LIFE_TIME;
  private readonly maxScale: number;

  constructor(
    readonly Atk: number,
    /** In radians. */
    private readonly angle: number,
    readonly Camp: RivivuZivoCamp,
  ) {
    super();
    this.maxScale = 1 + SCALE_GROWTH_PER_TENFOLD_ATTACK * Math.max(0, Math.log10(Atk / WEAKEST_GUN_ATTACK));
  }

  override awake(): void {
    const { m_shot } = this.owner;
    m_shot.rotation = this.angle;
    m_shot.scale.set(0);
  }

  override update(ms: number): void {
    this.owner.x += Math.cos(this.angle) * BULLET_SPEED;
    this.owner.y += Math.sin(this.angle) * BULLET_SPEED;
    this.grow();
    this.m_flyTime -= ms;
    if (this.m_flyTime <= 0) EventBus.Send(EventNames.MVC_RivivuZivo_BULLET_DESTROY, [this.owner]);
  }

  /** The bullet reaches its full length in flight. Otherwise its tail would stick out behind the player. */
  private grow(): void {
    const { m_shot, width } = this.owner;
    const growthPerStep = BULLET_SPEED / width;
    m_shot.scale.set(Math.min(this.maxScale, m_shot.scaleX + growthPerStep));
  }
}
