import type { SlotData } from '#animation';
import type { BodyBone, Limb } from './FigureBody.ts';

/** A leg named `near` has the bones `nearLeg`, `nearShin` and `nearFoot`. */
export const legBones = (
  name: string,
  hip: { readonly parent: string; readonly x: number; readonly y: number },
  { thighLength, shinLength }: { readonly thighLength: number; readonly shinLength: number },
): readonly BodyBone[] => [
  { name: `${name}Leg`, ...hip },
  { name: `${name}Shin`, parent: `${name}Leg`, x: 0, y: thighLength },
  { name: `${name}Foot`, parent: `${name}Shin`, x: 0, y: shinLength, keepsDirection: true },
];

/** Describes how a leg bends. `legBones` creates its bones. */
export const legLimb = (name: string, kneePointsTo: 'front' | 'back'): Limb => ({
  upperBone: `${name}Leg`,
  lowerBone: `${name}Shin`,
  endBone: `${name}Foot`,
  bendDirection: kneePointsTo === 'front' ? 1 : -1,
});

/** The slots for the pictures of a leg from `legBones`: one from the hip to the ankle, and one for the foot. */
export const legSlots = (name: string): readonly SlotData[] => [
  { name: `${name}Leg`, bone: `${name}Leg`, bends: [`${name}Shin`] },
  { name: `${name}Foot`, bone: `${name}Foot` },
];
