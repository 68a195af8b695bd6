import type { Art, Color, Decoration, Landscape, Point } from '#kit';
import type { Area } from './plan.ts';

export type Gate = 'left' | 'right' | 'top' | 'bottom';

/** Ground decorations of a part of the map. Positions count from its upper left corner. */
export interface AreaScenery extends Omit<Landscape, 'tracks'> {
  readonly area: Area;
  /** Each track leads from one gate to another. */
  readonly tracks?: readonly (readonly (Gate | Point)[])[];
}

/** A region of the map with its own kind of monsters. */
export interface Region extends AreaScenery {
  readonly name: string;
  readonly floor: Art;
  readonly edgeColor: Color;
  /** At the foot of the upper wall. */
  readonly wallDecorations: readonly Decoration[];
}
