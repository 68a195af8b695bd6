/*
 * Defines the body proportions from which a person is drawn. The lengths place the joints and
 * stretch the limbs and the trunk, while the scales change thickness and head size without
 * touching the lengths.
 */
import { namesOf } from '../namesOf.ts';

/** Lengths of a person's bones in design pixels. Scales are relative to an average adult. */
export interface BodyBuild {
  /**
   * Thigh, shin and `ANKLE_HEIGHT` add up to the height of the hips: 18 + 17 + 9 = 44 for the
   * average build, 58 for the tall one.
   */
  readonly thighLength: number;
  readonly shinLength: number;
  /**
   * Waist and chest together stretch the clothes, which are drawn for 36 px, the average 16 + 20.
   */
  readonly waistLength: number;
  readonly chestLength: number;
  readonly upperArmLength: number;
  readonly foreArmLength: number;
  /**
   * Widens the trunk and the skirt.
   */
  readonly girthScale: number;
  /**
   * Thickness of arms and legs and size of the hands.
   */
  readonly limbScale: number;
  readonly headScale: number;
}

const averageBuild: BodyBuild = {
  thighLength: 18,
  shinLength: 17,
  waistLength: 16,
  chestLength: 20,
  upperArmLength: 17,
  foreArmLength: 16,
  girthScale: 1,
  limbScale: 1,
  headScale: 0.92,
};

/**
 * Builds start from the average one, so a value left out, such as the arm lengths of `stout`,
 * follows any change made there.
 */
export const bodyBuilds = {
  plain: averageBuild,
  child: {
    ...averageBuild,
    thighLength: 12,
    shinLength: 12,
    waistLength: 12,
    chestLength: 15,
    upperArmLength: 12,
    foreArmLength: 12,
    girthScale: 0.84,
    limbScale: 0.88,
    headScale: 0.86,
  },
  stout: {
    ...averageBuild,
    thighLength: 15,
    shinLength: 15,
    waistLength: 18,
    girthScale: 1.42,
    limbScale: 1.18,
    headScale: 0.9,
  },
  tall: {
    ...averageBuild,
    thighLength: 25,
    shinLength: 24,
    waistLength: 19,
    chestLength: 23,
    upperArmLength: 20,
    foreArmLength: 19,
    girthScale: 1,
    headScale: 0.84,
  },
  strong: {
    ...averageBuild,
    thighLength: 18,
    shinLength: 18,
    waistLength: 18,
    chestLength: 25,
    upperArmLength: 20,
    foreArmLength: 19,
    girthScale: 1.36,
    limbScale: 1.35,
    headScale: 0.82,
  },
} satisfies Record<string, BodyBuild>;

/** Distance from the sole of the foot to the ankle. */
export const ANKLE_HEIGHT = 9;
/** Height of the hips while standing. */
export const hipsHeightOf = ({ thighLength, shinLength }: BodyBuild): number =>
  ANKLE_HEIGHT + shinLength + thighLength;

export type BodyBuildName = keyof typeof bodyBuilds;
export const bodyBuildNames = namesOf(bodyBuilds);
