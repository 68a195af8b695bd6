import type { SlotData } from '#animation';
import type { BodyBone, FigureBody, Limb, Rig } from '../FigureBody.ts';
import { shadowBone } from '../FigureBody.ts';
import { legBones, legLimb, legSlots } from '../leg.ts';
import type { BodyBuild, BodyBuildName } from './bodyBuild.ts';
import { bodyBuilds, hipsHeightOf } from './bodyBuild.ts';
import { drawPerson } from './drawPerson.ts';
import type { CarryStyle } from './moves.ts';
import { personMoves } from './moves.ts';
import type { PersonLook } from './PersonLook.ts';

export interface PersonOptions {
  readonly build?: BodyBuildName;
  /** How the hands are held while standing and walking. Choose what fits the items that the skins hold. */
  readonly carries?: CarryStyle;
}

/** The body of a person or a creature on two legs, seen from the side and slightly from the front. */
export function person(options: PersonOptions = {}): FigureBody<PersonLook> {
  const build = bodyBuilds[options.build ?? 'plain'];
  return {
    box: boxOf(build),
    bones: bonesOf(build),
    limbs,
    slots,
    moves: personMoves(build, options.carries ?? 'nothing'),
    draw: (look) => drawPerson(build, look),
  };
}

/** Approximate size of a head before it is scaled, in px. */
const HEAD_SIZE = { width: 76, height: 92 } as const;
/** Approximate width of a trunk before it is scaled. */
const TRUNK_WIDTH_IN_HEADS = 0.75;

/** Returns the bounds of a person who stands at the origin. */
function boxOf(build: BodyBuild): Rig['box'] {
  const widthInHeads = Math.max(build.headScale, build.girthScale * TRUNK_WIDTH_IN_HEADS);
  const width = widthInHeads * HEAD_SIZE.width;
  const headHeight = HEAD_SIZE.height * build.headScale;
  const height = hipsHeightOf(build) + build.waistLength + build.chestLength + headHeight;
  return [-width / 2, -height, width, height];
}

/** Returns the skeleton. Each position is relative to the parent bone. */
function bonesOf(build: BodyBuild): readonly BodyBone[] {
  const { girthScale, chestLength } = build;
  return [
    ...trunkBones(build),
    ...looseBones(build),
    ...legBones('near', { parent: 'hips', x: -9 * girthScale, y: 0 }, build),
    ...legBones('far', { parent: 'hips', x: 9 * girthScale, y: 0 }, build),
    ...armBones('near', { parent: 'chest', x: -13 * girthScale, y: 7 - chestLength }, build),
    ...armBones('far', { parent: 'chest', x: 14 * girthScale, y: 7 - chestLength }, build),
    { name: 'slash', parent: 'chest', x: 0, y: 6 - chestLength, keepsDirection: true },
  ];
}

const trunkBones = (build: BodyBuild): readonly BodyBone[] => [
  { name: 'hips', x: 0, y: -hipsHeightOf(build) },
  shadowBone('hips'),
  { name: 'chest', parent: 'hips', x: 0, y: -build.waistLength },
  { name: 'head', parent: 'chest', x: 1, y: -build.chestLength - 1, keepsDirection: true },
];

/** Parts that swing when the body moves. The tail is the hair that hangs behind the head. */
const looseBones = ({ girthScale, chestLength }: BodyBuild): readonly BodyBone[] => [
  { name: 'tail', parent: 'head', x: -28, y: -34, swing: { stiffness: 90, inertia: 0.6 } },
  { name: 'tailEnd', parent: 'tail', x: 0, y: 22, swing: { stiffness: 60, inertia: 0.5 } },
  {
    name: 'cape',
    parent: 'chest',
    x: -8 * girthScale,
    y: 4 - chestLength,
    swing: { stiffness: 70, inertia: 0.5 },
  },
  { name: 'capeEnd', parent: 'cape', x: 0, y: 26, swing: { stiffness: 50, inertia: 0.5 } },
  { name: 'skirt', parent: 'hips', x: 0, y: 0, swing: { stiffness: 160, inertia: 0.25 } },
];

/** An arm, and the item in its hand. */
const armBones = (
  side: 'near' | 'far',
  shoulder: Pick<BodyBone, 'parent' | 'x' | 'y'>,
  { upperArmLength, foreArmLength }: BodyBuild,
): readonly BodyBone[] => [
  { name: `${side}Arm`, ...shoulder },
  { name: `${side}Fore`, parent: `${side}Arm`, x: 0, y: upperArmLength },
  { name: `${side}Hand`, parent: `${side}Fore`, x: 0, y: foreArmLength },
  { name: side === 'near' ? 'held' : 'other', parent: `${side}Hand`, x: 0, y: 1, keepsDirection: true },
];

const limbs: readonly Limb[] = [
  legLimb('near', 'front'),
  legLimb('far', 'front'),
  {
    upperBone: 'nearArm',
    lowerBone: 'nearFore',
    endBone: 'nearHand',
    bendDirection: -1,
    isRotatedByMoves: true,
  },
  {
    upperBone: 'farArm',
    lowerBone: 'farFore',
    endBone: 'farHand',
    bendDirection: -1,
    isRotatedByMoves: true,
  },
];

const slots: readonly SlotData[] = [
  { name: 'shadow', bone: 'shadow' },
  { name: 'back', bone: 'cape', bends: ['capeEnd'] },
  { name: 'tail', bone: 'tail', bends: ['tailEnd'] },
  { name: 'farArm', bone: 'farArm', bends: ['farFore'] },
  { name: 'other', bone: 'other' },
  ...legSlots('far'),
  ...legSlots('near'),
  { name: 'trunk', bone: 'hips', bends: ['chest'] },
  { name: 'skirt', bone: 'skirt' },
  { name: 'head', bone: 'head' },
  { name: 'face', bone: 'head' },
  { name: 'hair', bone: 'head' },
  { name: 'held', bone: 'held' },
  { name: 'nearArm', bone: 'nearArm', bends: ['nearFore'] },
  { name: 'slash', bone: 'slash' },
];
