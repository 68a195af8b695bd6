import type { SlotData } from '#animation';
import type { BodyBone, Limb } from './Body.ts';

/** A leg named "near" has the bones nearLeg, nearShin and nearFoot. */
export const legBones = (
  name: string,
  hip: { readonly parent: string; readonly x: number; readonly y: number },
  thigh: number,
  shin: number,
  foot = 'Foot',
): readonly BodyBone[] => [
  { name: `${name}Leg`, ...hip },
  { name: `${name}Shin`, parent: `${name}Leg`, x: 0, y: thigh },
  { name: `${name}${foot}`, parent: `${name}Shin`, x: 0, y: shin, steady: true },
];

export const legLimb = (name: string, bends: Limb['bends'], foot = 'Foot'): Limb => ({
  upper: `${name}Leg`,
  lower: `${name}Shin`,
  end: `${name}${foot}`,
  bends,
});

export const legSlots = (name: string, foot = 'Foot'): readonly SlotData[] => [
  { name: `${name}Leg`, bone: `${name}Leg`, bends: [`${name}Shin`] },
  { name: `${name}${foot}`, bone: `${name}${foot}` },
];
