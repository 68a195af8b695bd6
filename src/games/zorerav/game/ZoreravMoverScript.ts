import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { Body } from '#physics';
import { Figure } from '#shell/Figure';
import type { PlatformerConfig } from '../PlatformerConfig.ts';

/** In m/s. */
export const WALK_SPEED = 4;

/** A walker waits until the player has passed, then follows them. It turns back at posts. */
export class ZoreravMoverScript extends Script {
  /** -1 is left, 1 is right, 0 is standing. */
  m_move = 0;
  m_body!: Body;
  m_sk!: Figure;

  constructor(private readonly config: PlatformerConfig) {
    super();
  }

  override awake(): void {
    const { owner } = this;
    EventBus.On(EventNames.MVC_Player_Position, this, this.onPlayerPosition);
    this.m_body = owner.addScript(new Body({ fixedRotation: true, friction: 0, gravityScale: 10 }));
    this.m_sk = owner.addChild(new Figure(this.config.figures.walker).moveTo(owner.width / 2, owner.height));
    this.m_sk.play('daiji');
  }

  onPlayerPosition(x: number): void {
    if (x < this.owner.x) return;
    EventBus.Off(EventNames.MVC_Player_Position, this, this.onPlayerPosition);
    this.m_body.type = 'dynamic';
  }

  /** The walker starts when it touches the ground. It turns back when it touches a post, which is called "redP". */
  override contactBegin({ name }: DisplayObject): void {
    if (name.includes('redP')) this.m_move *= -1;
    if (this.m_move !== 0) return;
    this.m_move = 1;
    this.m_sk.play('yidong');
  }

  override update(): void {
    if (this.m_move === 0) return;
    this.m_body.velocity.x = WALK_SPEED * this.m_move;
    this.m_sk.scaleX = this.m_move;
  }
}
