import type { DisplayObject } from '#engine';
import { stage, within } from '#engine';

/**
 * Moves a map so that somebody on it stands in the middle of the screen, but shows nothing that lies beyond the
 * map, or only so much above it: who stands at its upper edge is seen below the bars of the screen. A map that is smaller
 * than the screen lies at its right and its lower edge. Called in every step: `follow(this.view.m_game, this.player)`.
 */
export function follow(map: DisplayObject, target: DisplayObject, above = 0): void {
  const { x, y } = target.middleIn(stage);
  map.moveTo(
    within(map.x + stage.width / 2 - x, stage.width - map.width, 0),
    within(map.y + stage.height / 2 - y, stage.height - map.height, above),
  );
}
