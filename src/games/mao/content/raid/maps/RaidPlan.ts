import type { Art, Color, GroundKind, Palette } from '#kit';
import type { HouseLook } from './houses.ts';
import type { Horizon } from './scenery.ts';

/** One letter of a plan is a square of this many px. */
export const CELL = 80;

/** What covers the ground, in one colour, with its edge. */
interface Field {
  readonly color: Color;
  readonly edge: Color;
  /** How round its corners are, in px: those of roads would show where they meet. */
  readonly round?: number;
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
  readonly fields: Readonly<Record<'=' | '~', Field>>;
  readonly things: Readonly<Record<string, Art>>;
  /** Stands close together beyond the other edges. */
  readonly around: readonly Art[];
  /** Along the upper edge, where nobody can go. */
  readonly horizon: Horizon;
  readonly rows: string;
}
