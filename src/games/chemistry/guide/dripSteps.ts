import { ChemicalKind } from '../kinds.ts';

const { FeCl3, NH3·H2O: AMMONIA_WATER, Ethanol, BlueCrystals } = ChemicalKind;
/** Ids of further chemicals. */
const COPPER_SULFATE = 3;
const POTASSIUM_THIOCYANATE = 7;
const COPPER_HYDROXIDE = 17;
const DEEP_BLUE_COMPLEX = 18;
const BLOOD_RED_COMPLEX = 23;

/** A liquid to drip into the tube until one of the listed chemicals is in it. */
interface DripStep {
  readonly chemicalId: number;
  readonly doneWhenPresent: readonly number[];
}

/** The steps of an experiment in which the player only drips liquids into a tube. */
export type DripSteps = readonly DripStep[];

/** A yellow and a colourless liquid become blood red. */
export const firstExperiment: DripSteps = [
  { chemicalId: FeCl3, doneWhenPresent: [FeCl3, BLOOD_RED_COMPLEX] },
  { chemicalId: POTASSIUM_THIOCYANATE, doneWhenPresent: [BLOOD_RED_COMPLEX] },
];

/** A blue powder forms, dissolves to a deep blue liquid, and finally forms crystals. */
export const blueCrystals: DripSteps = [
  {
    chemicalId: COPPER_SULFATE,
    doneWhenPresent: [COPPER_SULFATE, COPPER_HYDROXIDE, DEEP_BLUE_COMPLEX, BlueCrystals],
  },
  { chemicalId: AMMONIA_WATER, doneWhenPresent: [COPPER_HYDROXIDE, DEEP_BLUE_COMPLEX, BlueCrystals] },
  { chemicalId: AMMONIA_WATER, doneWhenPresent: [DEEP_BLUE_COMPLEX, BlueCrystals] },
  { chemicalId: Ethanol, doneWhenPresent: [BlueCrystals] },
];
