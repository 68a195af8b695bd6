import type { DisplayObject } from '#engine';
import { clamp, Script } from '#engine';
import type { GameWnd } from './ui/zuriDevo.gen.ts';

/** How far the scenery moves for each pixel of the level: the farther away, the less. */
const HILLS = 0.12;
const WOODS = 0.28;
/** Whoever hangs deep on the rope is kept so many pixels above the screen's lower edge. */
const MARGIN = 50;
const DEEPEST = 200;
/** The part of the way down, or up again, that is made in each step. */
const SINKING = 0.08;

/** Scrolls a level so that the middle between the two friends is in the middle of the screen. */
export class LevelCamera extends Script {
  constructor(
    private readonly view: GameWnd,
    private readonly one: DisplayObject,
    private readonly other: DisplayObject,
  ) {
    super();
  }

  override update(): void {
    const { view, owner } = this;
    const middle = (this.one.x + this.other.x) / 2;
    owner.x = clamp(view.width / 2 - middle, view.width - owner.width, 0);
    view.m_backdrop.m_hills.x = owner.x * HILLS;
    view.m_backdrop.m_woods.x = owner.x * WOODS;

    const feet = Math.max(this.one.y, this.other.y) + this.one.height;
    const depth = clamp(feet + MARGIN - view.height, 0, DEEPEST);
    view.m_levelRoot.y += (-depth - view.m_levelRoot.y) * SINKING;
  }
}
