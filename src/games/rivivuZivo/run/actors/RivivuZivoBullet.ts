import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Script } from '#engine';
import { BULLET_LIFE_TIME, BULLET_SPEED } from '../../constants.ts';
import type { RivivuZivoCamp } from '../../kinds.ts';
import type { Bullet } from '../../ui/GameRivivuZivo.gen.ts';

/** A shot of the weakest gun is drawn as it is; each that is ten times as strong is larger by so much. */
const [WEAKEST, GROWTH] = [60, 0.4];

/** Flies straight on, through walls too. Whoever is hit finds out by himself. */
export class RivivuZivoBullet extends Script<Bullet> {
  private m_flyTime = BULLET_LIFE_TIME;

  constructor(
    readonly Atk: number,
    /** Radians. */
    private readonly angle: number,
    readonly Camp: RivivuZivoCamp,
  ) {
    super();
  }

  override awake(): void {
    const { m_shot } = this.owner;
    m_shot.rotation = this.angle;
    m_shot.scale.set(1 + GROWTH * Math.max(0, Math.log10(this.Atk / WEAKEST)));
  }

  override update(ms: number): void {
    this.owner.x += Math.cos(this.angle) * BULLET_SPEED;
    this.owner.y += Math.sin(this.angle) * BULLET_SPEED;
    this.m_flyTime -= ms;
    if (this.m_flyTime > 0) return;
    this.m_flyTime = BULLET_LIFE_TIME;
    EventBus.Send(EventNames.MVC_RivivuZivo_BULLET_DESTROY, [this.owner]);
  }
}
