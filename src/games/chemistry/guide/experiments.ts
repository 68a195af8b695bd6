/** A liquid to drip into the tube, until one of these chemicals is in it. */
interface Dose {
  readonly id: number;
  readonly until: readonly number[];
}

/** Yellow and clear make blood red. */
export const firstExperiment: readonly Dose[] = [
  { id: 6, until: [6, 23] },
  { id: 7, until: [23] },
];

/** A blue powder forms, dissolves into a deep blue, and comes out of it as crystals. */
export const complexes: readonly Dose[] = [
  { id: 3, until: [3, 17, 18, 19] },
  { id: 9, until: [17, 18, 19] },
  { id: 9, until: [18, 19] },
  { id: 5, until: [19] },
];

export type Experiment = typeof firstExperiment;
