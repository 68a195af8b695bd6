import type { Art, Block, Color, GroundKind, Palette } from '#kit';
import { scaledBlock } from '#kit';
import type { BoxLook } from '../boxes.ts';
import type { FieldKind } from './fields.ts';
import type { Hung } from './hung.ts';

/** One letter of a plan is a square of this many px. */
export const CELL = 80;
export const inPixels = (block: Block): Block => scaledBlock(CELL, block);

/** What stands on the map and cannot be walked through: its picture stands on the middle of its lower edge. */
export interface Thing {
  readonly art: Art;
  /** How many letters side by side it takes. */
  readonly cells: 1 | 2;
  /** How far up from its foot nobody may walk; at least its square. */
  readonly depth?: number;
  /** What it throws on the floor around its foot. */
  readonly light?: Art;
}

/** A ground of its own, in squares. */
interface Field extends Block {
  readonly kind: FieldKind;
}

interface Laid {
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
  readonly ground: GroundKind | Art;
  /** A tile of what lies beyond its outer walls: most stand on a lawn. */
  readonly outside?: Art;
  /** The lit top of its walls, and their front. */
  readonly wall: { readonly color: Color; readonly front: Color };
  /** What hangs on the long walls, in turn: on the outer one, and on those between rooms. */
  readonly hung: { readonly outer: readonly Hung[]; readonly inner: readonly Hung[] };
  /** How "b", "c" and "d" look. */
  readonly boxes: readonly [BoxLook, BoxLook, BoxLook];
  readonly things: Readonly<Record<string, Thing>>;
  readonly fields?: readonly Field[];
  /** What lies about on its floor. */
  readonly litter?: readonly Art[];
  /** What has its place on the floor, in squares: flat, or right at a wall. Nobody is stopped by it. */
  readonly laid?: readonly Laid[];
  readonly rows: string;
}
