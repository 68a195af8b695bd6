/** Chance of each level for a newly found box, in per cent. */
export const BoxGL: readonly number[] = [40, 45, 10, 5, 0, 0, 0];

/** One row per level of a box: the chances of the qualities 0 to 5 and of mecha pieces, in per cent. */
export const RewardGL: readonly (readonly number[])[] = [
  [30, 30, 25, 10, 0, 0, 5],
  [15, 30, 27, 15, 3, 0, 10],
  [0, 27, 30, 15, 8, 0, 20],
  [0, 0, 20, 30, 15, 5, 30],
  [0, 0, 0, 20, 20, 10, 50],
  [0, 0, 0, 0, 0, 25, 75],
  [0, 0, 0, 0, 0, 0, 100],
];

export const MAX_BOX_LEVEL = RewardGL.length - 1;
