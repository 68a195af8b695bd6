/** A liquid to drip into the tube until one of the listed chemicals is in it. */
interface DripStep {
  readonly chemicalId: number;
  readonly doneWhenPresent: readonly number[];
}

/** The steps of an experiment in which the player only drips liquids into a tube. */
export type DripSteps = readonly DripStep[];

/** The first experiment: a yellow and a colourless liquid become blood red. */
export const bloodRedSteps: DripSteps = [
  { chemicalId: 6, doneWhenPresent: [6, 23] },
  { chemicalId: 7, doneWhenPresent: [23] },
];

/** A blue powder forms, dissolves to a deep blue liquid, and finally forms crystals. */
export const blueCrystalSteps: DripSteps = [
  { chemicalId: 3, doneWhenPresent: [3, 17, 18, 19] },
  { chemicalId: 9, doneWhenPresent: [17, 18, 19] },
  { chemicalId: 9, doneWhenPresent: [18, 19] },
  { chemicalId: 5, doneWhenPresent: [19] },
];
