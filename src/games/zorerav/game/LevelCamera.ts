import { clamp, Script } from '#engine';
import type { Picture } from '#toolkit';
import type { BackdropView } from './views.ts';
import type { ZoreravPlayerScript } from './ZoreravPlayerScript.ts';

/** Distance between the player and the middle of the screen, so that more of the way ahead is visible. */
const LOOK_AHEAD_PX = 210;
/** Share of the remaining distance that the camera moves per step after the player has turned. */
const LOOK_AHEAD_SHARE_PER_STEP = 0.045;
/** Pixels that distant scenery moves for each pixel that the level scrolls. */
const FAR_SCROLL_SHARE = 0.04;
/** Pixels that near scenery moves for each pixel that the level scrolls. */
const NEAR_SCROLL_SHARE = 0.22;

/** Scrolls a level with the player, and its backdrop more slowly. */
export class LevelCamera extends Script {
  private lookAheadPx = LOOK_AHEAD_PX;
  private lookDirection = 1;

  constructor(
    private readonly player: ZoreravPlayerScript,
    private readonly backdrop: BackdropView,
  ) {
    super();
  }

  override awake(): void {
    this.update();
  }

  /** Moves the level so that the player stays in view, but never shows what is beyond the ends of the level. */
  override update(): void {
    const { owner: level, player, backdrop } = this;
    const screenWidth = backdrop.width;
    // When the player stops, the camera keeps looking in the last direction.
    this.lookDirection = player.m_move || this.lookDirection;
    const targetLookAheadPx = this.lookDirection * LOOK_AHEAD_PX;
    this.lookAheadPx += (targetLookAheadPx - this.lookAheadPx) * LOOK_AHEAD_SHARE_PER_STEP;
    const centerX = player.owner.x + player.owner.width / 2 + this.lookAheadPx;
    const levelXAtRightEnd = screenWidth - level.width;
    level.x = clamp(screenWidth / 2 - centerX, levelXAtRightEnd, 0);
    this.scrollScenery(backdrop.m_far, FAR_SCROLL_SHARE);
    this.scrollScenery(backdrop.m_near, NEAR_SCROLL_SHARE);
  }

  private scrollScenery(scenery: Picture, scrollShare: number): void {
    const { owner, backdrop } = this;
    // Scrolling faster would show the end of the picture.
    const maxShare = (scenery.width - backdrop.width) / (owner.width - backdrop.width);
    scenery.x = owner.x * Math.min(scrollShare, maxShare);
  }
}
