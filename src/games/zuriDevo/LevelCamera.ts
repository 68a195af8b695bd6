import type { DisplayObject } from '#engine';
import { clamp, Script } from '#engine';
import type { GameWnd } from './ui/zuriDevo.gen.ts';

/** How far the scenery moves for each pixel that the level scrolls. Distant layers move less. */
const HILLS_SCROLL_SHARE = 0.12;
const WOODS_SCROLL_SHARE = 0.28;
/** A player who hangs far down on the rope stays this far above the lower edge of the screen. */
const BOTTOM_MARGIN_PX = 50;
const MAX_SCROLL_DOWN_PX = 200;
/** Share of the remaining vertical distance that the camera moves in each step. */
const VERTICAL_LERP = 0.08;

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
    const { view, owner } = this;
    const middleX = (this.player1.x + this.player2.x) / 2;
    owner.x = clamp(view.width / 2 - middleX, view.width - owner.width, 0);
    view.m_backdrop.m_hills.x = owner.x * HILLS_SCROLL_SHARE;
    view.m_backdrop.m_woods.x = owner.x * WOODS_SCROLL_SHARE;

    const lowerFeetY = Math.max(this.player1.y, this.player2.y) + this.player1.height;
    const scrollDown = clamp(lowerFeetY + BOTTOM_MARGIN_PX - view.height, 0, MAX_SCROLL_DOWN_PX);
    view.m_levelRoot.y += (-scrollDown - view.m_levelRoot.y) * VERTICAL_LERP;
  }
}
