import type { Art, Landscape, Palette } from '#kit';

/** Where the beasts of a map live. */
export interface MapScenery {
  readonly palette: Palette;
  /** Stand around it. */
  readonly trees: readonly Art[];
  readonly land: Landscape;
  /** The middles of old floors in the lawn. */
  readonly templeFloors: readonly (readonly [x: number, y: number])[];
}
