import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { clamp, stage } from '#engine';
import type { MapMargins } from './mapMargins.ts';

/**
 * Moves a map so that somebody on it stands in the middle of the screen, but shows nothing that lies beyond the map,
 * or only its fringe: who stands at an edge is then seen beside the controls. A map that is smaller than the screen lies
 * at its right and its lower edge. Called in every step: `scrollMapTo(this.view.m_game, this.player)`.
 */
export function scrollMapTo(map: DisplayObject, target: DisplayObject, margins?: Partial<MapMargins>): void {
  scrollMapToPoint(map, target.middleIn(stage), stage.width, margins);
}

/** Moves a map so that a place that is seen at `x` and `y` of a view comes to the middle of it. */
export function scrollMapToPoint(
  map: DisplayObject,
  { x, y }: PointData,
  width: number,
  { above = 0, below = 0, side = 0 }: Partial<MapMargins> = {},
): void {
  map.moveTo(
    clamp(map.x + width / 2 - x, width - map.width - side, side),
    clamp(map.y + stage.height / 2 - y, stage.height - map.height - below, above),
  );
}
