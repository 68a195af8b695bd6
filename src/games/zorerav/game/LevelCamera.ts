import { clamp, Script } from '#engine';
import type { Picture } from '#toolkit';
import type { BackdropView } from './views.ts';
import type { ZoreravPlayerScript } from './ZoreravPlayerScript.ts';

/** How far before the runner the middle of the screen lies, in pixels: he must see what comes. */
const LOOK_AHEAD_PX = 210;
/** The part of the way there that is made in each step. */
const LOOK_AHEAD_LERP = 0.045;
/** How far the scenery moves for each pixel of the level: the farther away, the less, and never past its end. */
const FAR_SCROLL_SHARE = 0.04;
const NEAR_SCROLL_SHARE = 0.22;

/** Scrolls a level to the side, so that its player has the way before him in view. */
export class LevelCamera extends Script {
  private lookAhead = LOOK_AHEAD_PX;
  private direction = 1;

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
    this.direction = player.m_move || this.direction;
    this.lookAhead += (this.direction * LOOK_AHEAD_PX - this.lookAhead) * LOOK_AHEAD_LERP;
    const centerX = player.owner.x + player.owner.width / 2 + this.lookAhead;
    owner.x = clamp(backdrop.width / 2 - centerX, backdrop.width - owner.width, 0);
    this.scrollScenery(backdrop.m_far, FAR_SCROLL_SHARE);
    this.scrollScenery(backdrop.m_near, NEAR_SCROLL_SHARE);
  }

  private scrollScenery(scenery: Picture, scrollShare: number): void {
    const { owner, backdrop } = this;
    const maxShare = (scenery.width - backdrop.width) / (owner.width - backdrop.width);
    scenery.x = owner.x * Math.min(scrollShare, maxShare);
  }
}
