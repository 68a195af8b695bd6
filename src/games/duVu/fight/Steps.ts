import type { DisplayObject } from '#engine';
import { RELEASED } from '#shell/controls/stick';
import type { Box } from '#shell/map/boxes';
import { walk } from '#shell/map/walk';

/** Pixels a step. */
const SPEED = 4;
const DASH = { speed: 24, ms: 180 } as const;

/** Where the fighter goes, and where he looks. */
export class Steps {
  /** Where the stick leads. */
  private m_angle: number | null = null;
  private readonly m_speed = { x: 0, y: 0 };
  private dashTime = 0;

  constructor(private readonly body: DisplayObject) {}

  get isDashing(): boolean {
    return this.dashTime > 0;
  }

  get walks(): boolean {
    return this.m_speed.x !== 0 || this.m_speed.y !== 0;
  }

  /** 1 to the right, -1 to the left. */
  get facing(): number {
    return Math.sign(this.body.scaleX) || 1;
  }

  /** Follows the stick, or stands where he may not walk. */
  steer(angle: number, mayWalk: boolean): void {
    if (this.isDashing) return;
    this.m_angle = angle === RELEASED ? null : angle;
    this.go(mayWalk ? SPEED : 0);
  }

  /** Without a stick he dashes where he looks. */
  dash(): void {
    this.dashTime = DASH.ms;
    this.m_angle ??= this.facing > 0 ? 0 : Math.PI;
    this.go(DASH.speed);
  }

  update(ms: number, walls: readonly Box[]): void {
    const { x, y } = this.m_speed;
    if (x || y) walk(this.body, x, y, walls);
    if (!this.isDashing) return;
    this.dashTime -= ms;
    // The stick, if it is held, counts again from the next step on.
    if (!this.isDashing) this.steer(RELEASED, true);
  }

  private go(speed: number): void {
    const { m_angle, m_speed } = this;
    m_speed.x = m_angle === null ? 0 : speed * Math.cos(m_angle);
    m_speed.y = m_angle === null ? 0 : speed * Math.sin(m_angle);
    // The cosine of straight up is not quite 0.
    if (Math.abs(m_speed.x) > 0.01) this.body.scaleX = Math.sign(m_speed.x);
  }
}
