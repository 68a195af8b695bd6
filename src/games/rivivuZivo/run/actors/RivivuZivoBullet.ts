import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Script } from '#engine';
import { BULLET_LIFE_TIME, BULLET_SPEED } from '../../constants.ts';
import type { RivivuZivoCamp } from '../../kinds.ts';
import type { Bullet } from '../../ui/GameRivivuZivo.gen.ts';

/** A shot of the weakest gun is drawn as it is; each that is ten times as strong is larger by so much. */
const [WEAKEST_GUN_ATTACK, GROWTH_PER_TENFOLD_ATTACK] = [60, 0.4];

/** Flies straight on, through walls too. Whoever is hit finds out by himself. */
export class RivivuZivoBullet extends Script<Bullet> {
  private m_flyTime = BULLET_LIFE_TIME;
  private readonly maxScale: number;

  constructor(
    readonly Atk: number,
    /** Radians. */
    private readonly angle: number,
    readonly Camp: RivivuZivoCamp,
  ) {
    super();
    this.maxScale = 1 + GROWTH_PER_TENFOLD_ATTACK * Math.max(0, Math.log10(Atk / WEAKEST_GUN_ATTACK));
  }

  override awake(): void {
    const { m_shot } = this.owner;
    m_shot.rotation = this.angle;
    m_shot.scale.set(0);
  }

  override update(ms: number): void {
    this.owner.x += Math.cos(this.angle) * BULLET_SPEED;
    this.owner.y += Math.sin(this.angle) * BULLET_SPEED;
    // Its tail is no longer than its way: none comes out of the shooter's back.
    const { m_shot, width } = this.owner;
    m_shot.scale.set(Math.min(this.maxScale, m_shot.scaleX + BULLET_SPEED / width));
    this.m_flyTime -= ms;
    if (this.m_flyTime > 0) return;
    this.m_flyTime = BULLET_LIFE_TIME;
    EventBus.Send(EventNames.MVC_RivivuZivo_BULLET_DESTROY, [this.owner]);
  }
}
