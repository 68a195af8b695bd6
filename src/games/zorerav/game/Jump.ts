import type { Body } from '#physics';

/** In metres a second. */
export const JUMP_SPEED = 25;
/** So high, in pixels, goes even the shortest jump: it carries over three fires in a row, and up every step. */
const LOWEST_JUMP = 130;

/** Goes as high as its button is held for. */
export class Jump {
  /** Whether he may: once for each new thing that he touches. */
  isReady = true;
  private beganAt = 0;
  /** The button was let go, but he is not high enough yet. */
  private isLetGo = false;

  constructor(private readonly body: Body) {}

  begin(): void {
    this.body.velocity.y = -JUMP_SPEED;
    this.beganAt = this.body.owner.y;
    this.isReady = false;
    this.isLetGo = false;
  }

  letGo(): void {
    this.isLetGo = true;
    this.rise();
  }

  /** In every step. Thumbs that only tap get over everything, too. */
  rise(): void {
    const { velocity, owner } = this.body;
    if (velocity.y >= 0) this.isLetGo = false;
    if (!this.isLetGo || this.beganAt - owner.y < LOWEST_JUMP) return;
    this.isLetGo = false;
    velocity.y = 0;
  }

  /** Something else throws him now. */
  cancel(): void {
    this.isLetGo = false;
  }
}
