import type { Art, Color, Decoration, Landscape, Point } from '#kit';
import type { Area } from './plan.ts';

export type Gate = 'left' | 'right' | 'top' | 'bottom';

/** What lies and grows in a place. */
export interface Scene extends Omit<Landscape, 'tracks'> {
  readonly area: Area;
  /** From gate to gate. */
  readonly tracks?: readonly (readonly (Gate | Point)[])[];
}

/** A place of monsters. */
export interface Country extends Scene {
  readonly name: string;
  readonly floor: Art;
  readonly edge: Color;
  /** What grows at the foot of its upper wall. */
  readonly tall: readonly Decoration[];
}
