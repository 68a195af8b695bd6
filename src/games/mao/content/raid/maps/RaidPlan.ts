import type { Art, Color, GroundKind, Palette, WaterColors } from '#kit';
import type { Horizon } from './horizons.ts';
import type { HouseLook } from './houses.ts';

/** One letter of a plan is a square of this many px. */
export const CELL_SIZE = 80;

/** What covers the ground, in one colour, with its edge. */
interface SurfaceStyle {
  readonly color: Color;
  readonly edge: Color;
  /** How round its corners are, in px: those of roads would show where they meet. */
  readonly cornerRadius?: number;
}

/** Broken lines along a road: wheel ruts, or the paint between its lanes. */
interface LaneMarkings {
  readonly color: Color;
  readonly width: number;
  readonly dashLength: number;
  readonly gapLength: number;
  /** Across the road, from 0 to 1. */
  readonly positions: readonly number[];
}

/**
 * A place for raids, drawn with letters:
 *
 *     .  ground       0  the upper left corner of a house of five squares by four; "h" fills the rest of it
 *     =  roads        o  crates may lie here, at least two squares each way
 *     ~  water, ice   A … Z  things that stand on the lower edge of their square, as `things` says
 *
 * The cat comes down in the upper left corner: nothing large may stand there.
 */
export interface RaidPlan {
  readonly name: string;
  readonly palette: Palette;
  readonly ground: GroundKind;
  readonly houses: HouseLook;
  readonly road: SurfaceStyle;
  readonly lanes: LaneMarkings;
  /** Round ponds, or basins with straight walls. */
  readonly water: WaterColors | SurfaceStyle;
  /** Nobody sinks into ice. */
  readonly isFrozen?: boolean;
  readonly objects: Readonly<Record<string, Art>>;
  /** Low things that lie about wherever nothing else is. */
  readonly groundDecorations: readonly Art[];
  /** Stands close together beyond the other edges. */
  readonly borderPlants: readonly Art[];
  /** Along the upper edge, where nobody can go. */
  readonly horizon: Horizon;
  readonly rows: string;
}
