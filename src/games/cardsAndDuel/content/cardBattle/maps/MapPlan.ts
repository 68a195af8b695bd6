import type { Art, GroundKind, Palette, StyledPath } from '#kit';
import type { Pond } from './pond.ts';

/** One letter of a plan is a square of this many px. */
export const CELL_SIZE_PX = 120;

/**
 * A map of the card battle, drawn with letters. Whatever the rules know stands on the middle of its square, things
 * stand about there. The lowest row lies beneath the player's cards, where nobody goes:
 *
 *     @      the hero's start              1 … 9  an enemy: 1 is of the map's first level, 2 of the next
 *     A … E  the way to the maps 0 … 4     X Y …  a boss: `bosses` tells its level
 *     a … z  things, as `things` says
 */
export interface MapPlan {
  /** The item id that the outside knows. */
  readonly id?: string;
  readonly palette: Palette;
  readonly ground: GroundKind;
  /** Roads, flat on the ground. */
  readonly roads: readonly StyledPath[];
  readonly ponds: readonly Pond[];
  readonly decorations: Readonly<Record<string, Art>>;
  /** Stands side by side along the upper edge, where nobody can go. */
  readonly topEdge: Art;
  /** Grows densely beside the map, or a strip that goes on there. */
  readonly sideEdges: readonly Art[] | Art;
  readonly firstLevel: number;
  readonly bossLevels?: Readonly<Record<string, number>>;
  /** Where among the map's children its start, its ways out, its bosses and its enemies begin. */
  readonly firstIndexes: {
    readonly start: number;
    readonly exits: number;
    readonly bosses?: number;
    readonly enemies: number;
  };
  readonly rows: string;
}
