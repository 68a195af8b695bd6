import type { Art, Color, Decoration, Landscape, Point } from '#kit';
import type { Area } from './plan.ts';

export type Gate = 'left' | 'right' | 'top' | 'bottom';

/** What lies and grows in a place. */
export interface AreaScenery extends Omit<Landscape, 'tracks'> {
  readonly area: Area;
  /** From gate to gate. */
  readonly tracks?: readonly (readonly (Gate | Point)[])[];
}

/** A place of monsters. */
export interface Region extends AreaScenery {
  readonly name: string;
  readonly floor: Art;
  readonly edgeColor: Color;
  /** What grows at the foot of its upper wall. */
  readonly wallDecorations: readonly Decoration[];
}
