import { namesOf } from '../namesOf.ts';

/** Lengths of a person's bones in design pixels. Scales are relative to an average adult. */
export interface BodyBuild {
  readonly thigh: number;
  readonly shin: number;
  readonly waist: number;
  readonly chest: number;
  readonly upperArm: number;
  readonly foreArm: number;
  readonly girthScale: number;
  readonly limbScale: number;
  readonly headScale: number;
}

const averageBuild: BodyBuild = {
  thigh: 18,
  shin: 17,
  waist: 16,
  chest: 20,
  upperArm: 17,
  foreArm: 16,
  girthScale: 1,
  limbScale: 1,
  headScale: 0.92,
};

export const bodyBuilds = {
  plain: averageBuild,
  child: {
    ...averageBuild,
    thigh: 12,
    shin: 12,
    waist: 12,
    chest: 15,
    upperArm: 12,
    foreArm: 12,
    girthScale: 0.84,
    limbScale: 0.88,
    headScale: 0.86,
  },
  stout: {
    ...averageBuild,
    thigh: 15,
    shin: 15,
    waist: 18,
    girthScale: 1.42,
    limbScale: 1.18,
    headScale: 0.9,
  },
  tall: {
    ...averageBuild,
    thigh: 25,
    shin: 24,
    waist: 19,
    chest: 23,
    upperArm: 20,
    foreArm: 19,
    girthScale: 1,
    headScale: 0.84,
  },
  strong: {
    ...averageBuild,
    thigh: 18,
    shin: 18,
    waist: 18,
    chest: 25,
    upperArm: 20,
    foreArm: 19,
    girthScale: 1.36,
    limbScale: 1.35,
    headScale: 0.82,
  },
} satisfies Record<string, BodyBuild>;

/** Distance from the sole of the foot to the ankle. */
export const ANKLE_HEIGHT = 9;
/** Height of the hips while standing. */
export const hipsHeightOf = ({ thigh, shin }: BodyBuild): number => ANKLE_HEIGHT + shin + thigh;

export type BodyBuildName = keyof typeof bodyBuilds;
export const bodyBuildNames = namesOf(bodyBuilds);
