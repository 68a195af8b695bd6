import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { stage, within } from '#engine';
import type { Fringe } from './fringe.ts';

/**
 * Moves a map so that somebody on it stands in the middle of the screen, but shows nothing that lies beyond the map,
 * or only its fringe: who stands at an edge is then seen beside the controls. A map that is smaller than the screen lies
 * at its right and its lower edge. Called in every step: `follow(this.view.m_game, this.player)`.
 */
export function follow(map: DisplayObject, target: DisplayObject, fringe?: Partial<Fringe>): void {
  slide(map, target.middleIn(stage), stage.width, fringe);
}

/** Moves a map so that a place that is seen at `x` and `y` of a view comes to the middle of it. */
export function slide(
  map: DisplayObject,
  { x, y }: PointData,
  width: number,
  { above = 0, below = 0, side = 0 }: Partial<Fringe> = {},
): void {
  map.moveTo(
    within(map.x + width / 2 - x, width - map.width - side, side),
    within(map.y + stage.height / 2 - y, stage.height - map.height - below, above),
  );
}
