import type { Art, Color, Patch, Point, Thing, Water, Way } from '#kit';
import type { Area } from './plan.ts';

export type Gate = 'left' | 'right' | 'top' | 'bottom';
type Group = readonly [x: number, y: number, count: number, apart: number, of: readonly Thing[]];

/** What lies and grows in a place, all of it so low that everybody walks over it. Counted from its left upper corner. */
export interface Scene {
  readonly area: Area;
  /** From gate to gate, where everybody walks. */
  readonly tracks?: readonly (readonly (Gate | Point)[])[];
  readonly trodden?: { readonly color: Color; readonly edge: Color };
  readonly ways?: readonly Way[];
  readonly ponds?: readonly (Patch & { readonly water: Water; readonly along: readonly Thing[] })[];
  /** The ground under each group. */
  readonly lush: Color;
  readonly groups: readonly Group[];
  readonly alone: readonly (readonly [Thing, number, number])[];
}

/** A place of monsters. */
export interface Country extends Scene {
  readonly name: string;
  readonly floor: Art;
  readonly edge: Color;
  /** What grows at the foot of its upper wall. */
  readonly tall: readonly Thing[];
}
