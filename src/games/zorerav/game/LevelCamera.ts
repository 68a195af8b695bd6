import { clamp, Script } from '#engine';
import type { Picture } from '#toolkit';
import type { BackdropView } from './views.ts';
import type { ZoreravPlayerScript } from './ZoreravPlayerScript.ts';

/** How far before the runner the middle of the screen lies, in pixels: he must see what comes. */
const AHEAD = 210;
/** The part of the way there that is made in each step. */
const TURNING = 0.045;
/** How far the scenery moves for each pixel of the level: the farther away, the less, and never past its end. */
const FAR = 0.04;
const NEAR = 0.22;

/** Scrolls a level to the side, so that its player has the way before him in view. */
export class LevelCamera extends Script {
  private ahead = AHEAD;
  private way = 1;

  constructor(
    private readonly player: ZoreravPlayerScript,
    private readonly backdrop: BackdropView,
  ) {
    super();
  }

  override awake(): void {
    this.update();
  }

  override update(): void {
    const { owner, player, backdrop } = this;
    // Whoever stands goes on looking where he ran.
    this.way = player.m_move || this.way;
    this.ahead += (this.way * AHEAD - this.ahead) * TURNING;
    const middle = player.owner.x + player.owner.width / 2 + this.ahead;
    owner.x = clamp(backdrop.width / 2 - middle, backdrop.width - owner.width, 0);
    this.pan(backdrop.m_far, FAR);
    this.pan(backdrop.m_near, NEAR);
  }

  private pan(scenery: Picture, part: number): void {
    const { owner, backdrop } = this;
    const most = (scenery.width - backdrop.width) / (owner.width - backdrop.width);
    scenery.x = owner.x * Math.min(part, most);
  }
}
