import type { Box, DisplayObject } from '#engine';
import { clamp, Script } from '#engine';

/** The words of buttons reach so far out of them. */
const CAPTION_MARGIN_PX = 24;
/** On so many pixels a caption comes into sight. */
const FADE_DISTANCE_PX = 30;

/** What is written over a place on a map. */
export interface Caption {
  readonly parts: readonly [DisplayObject, ...DisplayObject[]];
  /** Where it is read, as its first part measures. */
  readonly area: Box;
}

/** For a map: its captions are read in the open. Where one would come beneath a panel or a button, it fades out. */
export class FadeCoveredCaptions extends Script {
  constructor(
    private readonly screen: DisplayObject,
    private readonly panels: readonly DisplayObject[],
    private readonly captions: readonly Caption[],
  ) {
    super();
  }

  override update(): void {
    const panelBoxes = this.panels.filter(({ visible }) => visible).map((panel) => panel.boundsInParent());
    for (const { parts, area } of this.captions) {
      const captionBox = this.boxOnScreen(parts[0], area);
      const gap = Math.min(...panelBoxes.map((panel) => gapBetween(captionBox, panel)));
      const alpha = clamp((gap - CAPTION_MARGIN_PX) / FADE_DISTANCE_PX, 0, 1);
      for (const part of parts) part.alpha = alpha;
    }
  }

  private boxOnScreen(part: DisplayObject, area: Box): Box {
    const { x, y } = part.convertPointTo(this.screen, area);
    return { x, y, width: area.width, height: area.height };
  }
}

/** Below 0 where they overlap. */
const gapBetween = (a: Box, b: Box): number =>
  Math.max(b.x - a.x - a.width, a.x - b.x - b.width, b.y - a.y - a.height, a.y - b.y - b.height);
