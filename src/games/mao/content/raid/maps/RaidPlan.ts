import type { Art, Color, GroundKind, Palette, WaterColors } from '#kit';
import type { Horizon } from './horizons.ts';
import type { HouseLook } from './houses.ts';

/** Size of the square that each letter of a plan stands for, in pixels. */
export const CELL_SIZE = 80;

/** Colours of a road or a basin. */
interface SurfaceStyle {
  readonly color: Color;
  readonly edgeColor: Color;
  /** In pixels. Roads have square corners, so that they join without gaps. */
  readonly cornerRadius?: number;
}

/** Dashed lines along a road: wheel tracks or lane markings. */
interface LaneMarkings {
  readonly color: Color;
  readonly width: number;
  readonly dashLength: number;
  readonly gapLength: number;
  /** Positions across the road, as a share of its width. */
  readonly positions: readonly number[];
}

/**
 * A map for raids, drawn with letters:
 *
 *     .  ground       0  upper left corner of a house; it is five squares wide and four high, filled with "h"
 *     =  road         o  area for crates, at least two squares wide and high
 *     ~  water, ice   A … Z  object from `objects`, at the lower edge of its square
 *
 * The cat lands in the upper left corner, so there must not be any large object.
 */
export interface RaidPlan {
  readonly name: string;
  readonly palette: Palette;
  readonly ground: GroundKind;
  readonly houses: HouseLook;
  readonly road: SurfaceStyle;
  readonly lanes: LaneMarkings;
  /** Colours of a round pond, or of a basin with straight walls. */
  readonly water: WaterColors | SurfaceStyle;
  /** Fighters walk over ice without foam at their feet. */
  readonly isFrozen?: boolean;
  readonly objects: Readonly<Record<string, Art>>;
  /** Flat decorations for free ground. */
  readonly groundDecorations: readonly Art[];
  /** Trees and other plants that surround the map, except at the upper edge. */
  readonly borderObjects: readonly Art[];
  /** The strip along the upper edge of the map. */
  readonly horizon: Horizon;
  readonly rows: string;
}
