import type { Art, Block, Color, GroundKind, Palette } from '#kit';
import { scaledBlock } from '#kit';
import type { BoxLook } from '../boxes.ts';
import type { FloorAreaKind } from './floorAreas.ts';
import type { WallDecoration } from './wallDecorations.ts';

/** Width and height of a cell in px. Each letter of a layout is one cell. */
export const CELL_SIZE = 80;
export const toPixels = (block: Block): Block => scaledBlock(CELL_SIZE, block);

/** An object that players can't walk through. The origin of its picture is the middle of its lower edge. */
export interface Furniture {
  readonly art: Art;
  /** Number of cells side by side. */
  readonly cells: 1 | 2;
  /** Height of the blocked area in px, measured from the lower edge. Defaults to about one cell. */
  readonly blockedDepth?: number;
  /** Light on the floor around the object. */
  readonly floorLight?: Art;
}

/** An area with its own floor, in cells. */
interface FloorArea extends Block {
  readonly kind: FloorAreaKind;
}

/** An object on the floor. The position is in cells. */
interface FloorItem {
  readonly art: Art;
  readonly x: number;
  readonly y: number;
}

/**
 * A map of the school. Each letter of the layout is one cell:
 *
 *     #  wall          s  start of the players    e  possible start of an enemy
 *     .  floor         h  exit                    n  start of a bystander
 *     b c d  boxes, see `boxLooks`                A … Z  pieces of `furniture`
 */
export interface SchoolPlan {
  readonly name: string;
  /** Fixed component id that other systems use. */
  readonly id?: string;
  readonly palette: Palette;
  /** The floor: a kind of ground that `groundTile` can draw, or a tile of its own. */
  readonly floor: GroundKind | Art;
  /** Tile for the area outside the outer walls. Defaults to grass. */
  readonly outsideTile?: Art;
  /** Colours of the upper side and the front. */
  readonly wall: { readonly color: Color; readonly front: Color };
  /** Decorations of the outer wall and of the walls between rooms. They are repeated in this order. */
  readonly wallDecorations: {
    readonly outer: readonly WallDecoration[];
    readonly inner: readonly WallDecoration[];
  };
  /** Looks of the boxes "b", "c" and "d". */
  readonly boxLooks: readonly [BoxLook, BoxLook, BoxLook];
  /** The furniture for the letters A to Z of the layout. */
  readonly furniture: Readonly<Record<string, Furniture>>;
  readonly floorAreas?: readonly FloorArea[];
  /** Small objects that are scattered on the floor. They don't block the way. */
  readonly litter?: readonly Art[];
  /** Objects with a fixed position on the floor, in cells. They don't block the way. */
  readonly floorItems?: readonly FloorItem[];
  readonly layout: string;
}
