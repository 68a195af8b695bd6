import type { BoneData, SlotData } from '#animation';
import type { Move } from './Move.ts';

/** Bones, what hangs on them, and what they can do. */
export interface Rig {
  readonly box: readonly [x: number, y: number, width: number, height: number];
  readonly bones: readonly BodyBone[];
  /** Legs, and arms that hold on to something: the end leads, the joints follow. */
  readonly limbs: readonly Limb[];
  /** From back to front. */
  readonly slots: readonly SlotData[];
  readonly moves: Readonly<Record<string, Move>>;
}

/**
 * By slot, and by "slot/look" for the looks that moves ask for: markup in the coordinates of the slot's bone,
 * or null for nothing.
 */
export type Parts = Readonly<Record<string, string | null>>;

/** A rig that can be drawn in any number of looks. */
export interface Body<Look> extends Rig {
  readonly draw: (look: Look) => Parts;
}

export interface BodyBone extends BoneData {
  /** Turns against the ground, not against its parent: feet, heads and held things keep their direction. */
  readonly steady?: boolean;
  /** Hangs and swings by itself: hair, tails, capes. */
  readonly loose?: SwingSettings;
  /** Stays on the ground below another bone and shrinks while that one is high up. */
  readonly shadowOf?: string;
}

export interface SwingSettings {
  /** How hard it goes back to its place, per second and second: 60 for a cape, 300 for an ear. */
  readonly spring: number;
  /** How much of a movement drags it along: 0 for none, 1 for a cape. */
  readonly drag: number;
}

/** Two bones in a line and what stands at their end. */
export interface Limb {
  readonly upper: string;
  readonly lower: string;
  readonly end: string;
  /** To which side the joint between them gives way: 1 for a knee of one who looks to the right, -1 for an elbow. */
  readonly bends: 1 | -1;
  /** Goes by its own joints, as arms do, unless a move has it hold on to something. */
  readonly free?: boolean;
}

export const shadowBone = (owner: string): BodyBone => ({ name: 'shadow', x: 0, y: 0, shadowOf: owner });
