import type { DisplayObject } from '#engine';
import { clamp, Script } from '#engine';
import type { GameWnd } from './ui/zuriDevo.gen.ts';

/** How far the scenery moves for each pixel that the level scrolls. Distant layers move less. */
const HILLS_SCROLL_SHARE = 0.12;
const WOODS_SCROLL_SHARE = 0.28;
/** A player who hangs far down on the rope stays this far above the lower edge of the screen. */
const MARGIN_BELOW_FEET_PX = 50;
const MAX_SCROLL_DOWN_PX = 200;
/** Share of the remaining vertical distance that the camera moves in each step. */
const VERTICAL_SCROLL_SHARE_PER_STEP = 0.08;

/** Scrolls a level so that the middle between the two players is in the middle of the screen. */
export class LevelCamera extends Script {
  constructor(
    private readonly view: GameWnd,
    private readonly player1: DisplayObject,
    private readonly player2: DisplayObject,
  ) {
    super();
  }

  override update(): void {
    this.scrollSideways();
    this.scrollDownToPlayers();
  }

  private scrollSideways(): void {
    const { view, owner: level } = this;
    const middleX = (this.player1.x + this.player2.x) / 2;
    level.x = clamp(view.width / 2 - middleX, view.width - level.width, 0);
    view.m_backdrop.m_hills.x = level.x * HILLS_SCROLL_SHARE;
    view.m_backdrop.m_woods.x = level.x * WOODS_SCROLL_SHARE;
  }

  private scrollDownToPlayers(): void {
    const { m_levelRoot, height: screenHeight } = this.view;
    const lowerFeetY = Math.max(this.player1.y, this.player2.y) + this.player1.height;
    const scrollDownPx = clamp(lowerFeetY + MARGIN_BELOW_FEET_PX - screenHeight, 0, MAX_SCROLL_DOWN_PX);
    m_levelRoot.y += (-scrollDownPx - m_levelRoot.y) * VERTICAL_SCROLL_SHARE_PER_STEP;
  }
}
