import type { Art, Color, Patch, Point, Thing, Water, Way } from '#kit';
import type { Area } from './plan.ts';

export type Gate = 'left' | 'right' | 'top' | 'bottom';
type Group = readonly [x: number, y: number, count: number, apart: number, of: readonly Thing[]];

/**
 * A place of monsters. All that lies and grows in it is low: everybody walks over it. Places of things count from its left
 * upper corner.
 */
export interface Country {
  readonly name: string;
  readonly area: Area;
  readonly floor: Art;
  readonly edge: Color;
  /** From gate to gate, where everybody walks. */
  readonly tracks?: readonly (readonly (Gate | Point)[])[];
  readonly trodden?: { readonly color: Color; readonly edge: Color };
  readonly ways?: readonly Way[];
  readonly ponds?: readonly (Patch & { readonly water: Water; readonly along: readonly Thing[] })[];
  /** The ground under each group. */
  readonly lush: Color;
  readonly groups: readonly Group[];
  readonly alone: readonly (readonly [Thing, number, number])[];
  /** What grows at the foot of its upper wall. */
  readonly tall: readonly Thing[];
}
