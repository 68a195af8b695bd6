import type { BoneData, SlotData } from '#animation';
import type { Move } from './Move.ts';

/** A skeleton with its moves, but without pictures. */
export interface Rig {
  /** Bounds in the rest pose, in design pixels. */
  readonly box: readonly [x: number, y: number, width: number, height: number];
  readonly bones: readonly BodyBone[];
  /** Legs and arms whose knee or elbow can be calculated from the position of the foot or hand. */
  readonly limbs: readonly Limb[];
  /** What is drawn on the bones, from back to front. */
  readonly slots: readonly SlotData[];
  readonly moves: Readonly<Record<string, Move>>;
}

/**
 * SVG markup for each slot, in the coordinates of its bone. Null leaves the slot empty. Other looks, which moves switch
 * to, have keys such as `face/blink`.
 */
export type MarkupBySlot = Readonly<Record<string, string | null>>;

/** A rig with a function that draws it in any look. */
export interface FigureBody<Look> extends Rig {
  readonly draw: (look: Look) => MarkupBySlot;
}

export interface BodyBone extends BoneData {
  /** Its rotation is relative to the ground, not to its parent: feet, heads and held items keep their direction. */
  readonly keepsDirection?: boolean;
  /** Swings when its parent moves: hair, tails, capes. */
  readonly swing?: SwingSettings;
  /** Stays on the ground below the named bone and shrinks when that bone rises. */
  readonly shadowOf?: string;
}

export interface SwingSettings {
  /** How strongly it returns to its rest angle, per second squared: about 60 for a cape, more for stiffer parts. */
  readonly stiffness: number;
  /** How strongly movements of its joint make it swing: 0 for not at all, 0.5 for a cape. */
  readonly inertia: number;
}

/** Two bones in a row, and the foot or hand at their end. */
export interface Limb {
  readonly upperBone: string;
  readonly lowerBone: string;
  readonly endBone: string;
  /** Direction in which the middle joint bends when the figure looks to the right: 1 for a knee, -1 for an elbow. */
  readonly bendDirection: 1 | -1;
  /**
   * Whether moves set the angles of both bones themselves, as for arms. The elbow is calculated only while the hand holds
   * on to something.
   */
  readonly isRotatedByMoves?: boolean;
}

export const shadowBone = (owner: string): BodyBone => ({ name: 'shadow', x: 0, y: 0, shadowOf: owner });
