import type { Art, Block, Color, GroundKind, Palette } from '#kit';
import { scaledBlock } from '#kit';
import type { BoxLook } from '../boxes.ts';
import type { FloorAreaKind } from './floorAreas.ts';
import type { WallDecoration } from './wallDecorations.ts';

/** One letter of a plan is a square of this many px. */
export const CELL_SIZE = 80;
export const toPixels = (block: Block): Block => scaledBlock(CELL_SIZE, block);

/** What stands on the map and cannot be walked through: its picture stands on the middle of its lower edge. */
export interface Furniture {
  readonly art: Art;
  /** How many letters side by side it takes. */
  readonly cells: 1 | 2;
  /** How far up from its foot nobody may walk; at least its square. */
  readonly blockedDepth?: number;
  /** What it throws on the floor around its foot. */
  readonly floorLight?: Art;
}

/** A ground of its own, in squares. */
interface FloorArea extends Block {
  readonly kind: FloorAreaKind;
}

interface FloorItem {
  readonly art: Art;
  readonly x: number;
  readonly y: number;
}

/**
 * A map of the school, drawn with letters:
 *
 *     #  wall          s  where players start     e  an enemy may begin here
 *     .  floor         h  the way out             n  a bystander
 *     b c d  boxes, each with its own look        A … Z  furniture, as `things` says
 */
export interface SchoolPlan {
  readonly name: string;
  /** The item id that the outside knows. */
  readonly id?: string;
  readonly palette: Palette;
  /** A kind that the kit has, or a tile of its own. */
  readonly floor: GroundKind | Art;
  /** A tile of what lies beyond its outer walls: most stand on a lawn. */
  readonly outsideTile?: Art;
  /** The lit top of its walls, and their front. */
  readonly wall: { readonly color: Color; readonly front: Color };
  /** What hangs on the long walls, in turn: on the outer one, and on those between rooms. */
  readonly wallDecorations: {
    readonly outer: readonly WallDecoration[];
    readonly inner: readonly WallDecoration[];
  };
  /** How "b", "c" and "d" look. */
  readonly boxLooks: readonly [BoxLook, BoxLook, BoxLook];
  readonly furniture: Readonly<Record<string, Furniture>>;
  readonly floorAreas?: readonly FloorArea[];
  /** What lies about on its floor. */
  readonly litter?: readonly Art[];
  /** What has its place on the floor, in squares: flat, or right at a wall. Nobody is stopped by it. */
  readonly floorItems?: readonly FloorItem[];
  readonly layout: string;
}
