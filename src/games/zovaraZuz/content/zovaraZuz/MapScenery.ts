import type { Art, Landscape, Palette } from '#kit';

/** Everything that gives a map its own look. */
export interface MapScenery {
  readonly palette: Palette;
  /** Trees around the edge of the map. */
  readonly trees: readonly Art[];
  readonly land: Landscape;
  /** Middles of the old temple floors in the grass. */
  readonly templeFloors: readonly (readonly [x: number, y: number])[];
}
