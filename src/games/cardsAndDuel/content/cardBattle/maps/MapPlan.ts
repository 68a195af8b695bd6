import type { Art, GroundKind, Palette, StyledPath } from '#kit';
import type { Pond } from './pond.ts';

/** Each letter of a plan stands for a square of this size. */
export const CELL_SIZE_PX = 120;

/**
 * A map of the card battle, drawn with letters. Exits and characters are in the middle of their squares, decorations close
 * to it. The lowest row is behind the player's cards, so the hero can't go there:
 *
 *     @      the hero's start               1 … 9  an enemy: 1 has the first level of the map, 2 the next one
 *     A … E  the exits to the maps 0 … 4    X Y …  a boss. `bossLevels` contains its level
 *     a … z  the decorations in `decorations`
 */
export interface MapPlan {
  /** The fixed id of the component, if other code relies on it. */
  readonly id?: string;
  readonly palette: Palette;
  readonly ground: GroundKind;
  /** Roads on the ground, without collision. */
  readonly roads: readonly StyledPath[];
  readonly ponds: readonly Pond[];
  readonly decorations: Readonly<Record<string, Art>>;
  /** Tile for the upper edge, which nobody can enter. */
  readonly topEdge: Art;
  /** Trees or rocks to fill the areas beside the map, or a tile for them. */
  readonly sideScenery: readonly Art[] | Art;
  readonly firstLevel: number;
  readonly bossLevels?: Readonly<Record<string, number>>;
  /** The positions in the list of the map's children at which each kind of object starts. */
  readonly firstChildIndexes: {
    readonly start: number;
    readonly exits: number;
    readonly bosses?: number;
    readonly enemies: number;
  };
  readonly rows: string;
}
