import type { Box, DisplayObject } from '#engine';
import { clamp, Script } from '#engine';

/** The text of buttons extends beyond their edges by this distance. */
const CAPTION_MARGIN_PX = 24;
/** Distance over which a caption fades in. */
const FADE_DISTANCE_PX = 30;

/** A text on a map. */
export interface Caption {
  /** The text and what belongs to it, such as its background. All parts fade together. */
  readonly parts: readonly [DisplayObject, ...DisplayObject[]];
  /** Area that all parts cover together, in the coordinates of the first part. */
  readonly area: Box;
}

/** Add this script to a map. It fades out captions where a panel or a button would cover them. */
export class FadeCoveredCaptions extends Script {
  constructor(
    private readonly screen: DisplayObject,
    private readonly panels: readonly DisplayObject[],
    private readonly captions: readonly Caption[],
  ) {
    super();
  }

  /** The smaller the gap between a caption and the nearest panel, the more transparent the caption is. */
  override update(): void {
    const panelBoxes = this.panels.filter(({ visible }) => visible).map((panel) => panel.boundsInParent());
    for (const caption of this.captions) {
      const captionBox = this.boxOnScreen(caption);
      const gap = Math.min(...panelBoxes.map((panelBox) => gapBetween(captionBox, panelBox)));
      const alpha = clamp((gap - CAPTION_MARGIN_PX) / FADE_DISTANCE_PX, 0, 1);
      for (const part of caption.parts) part.alpha = alpha;
    }
  }

  private boxOnScreen({ parts: [firstPart], area }: Caption): Box {
    const { x, y } = firstPart.convertPointTo(this.screen, area);
    return { x, y, width: area.width, height: area.height };
  }
}

/** Returns a negative number if the boxes overlap. */
const gapBetween = (a: Box, b: Box): number =>
  Math.max(b.x - a.x - a.width, a.x - b.x - b.width, b.y - a.y - a.height, a.y - b.y - b.height);
