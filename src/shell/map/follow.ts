import type { DisplayObject } from '#engine';
import { stage, within } from '#engine';
import type { Fringe } from './fringe.ts';

/**
 * Moves a map so that somebody on it stands in the middle of the screen, but shows nothing that lies beyond the map,
 * or only its fringe: who stands at an edge is then seen beside the controls. A map that is smaller than the screen lies
 * at its right and its lower edge. Called in every step: `follow(this.view.m_game, this.player)`.
 */
export function follow(
  map: DisplayObject,
  target: DisplayObject,
  { above = 0, below = 0, side = 0 }: Partial<Fringe> = {},
): void {
  const { x, y } = target.middleIn(stage);
  map.moveTo(
    within(map.x + stage.width / 2 - x, stage.width - map.width - side, side),
    within(map.y + stage.height / 2 - y, stage.height - map.height - below, above),
  );
}
